import {
  CONTAINER_TYPE_MSNGR_ADMIN_CLIENT,
  CONTAINER_TYPE_MSNGR_ADMIN_PREP,
  CONTAINER_TYPE_MSNGR_PREP_CLIENT,
} from '@vandro/ke-common/constants/appConstants'

export const MESSENGER_REL_TYPE_ORDER = 'ORDER'
export const MESSENGER_REL_TYPE_INTERCOM = 'INTERCOM'

/** What a messenger is about: an order, whose id is then its key, or the support chat. */
export const MESSENGER_REL_TYPE = {
  ORDER: MESSENGER_REL_TYPE_ORDER,
  INTERCOM: MESSENGER_REL_TYPE_INTERCOM,
} as const

export type RelType = keyof typeof MESSENGER_REL_TYPE

/** The filter that hides nothing. Its badge is the sum of the others. */
export const ALL_FILTER = 'all'

/** The chats of an order. */
export const CHAT_TYPES_LIST = [
  CONTAINER_TYPE_MSNGR_ADMIN_PREP,
  CONTAINER_TYPE_MSNGR_ADMIN_CLIENT,
  CONTAINER_TYPE_MSNGR_PREP_CLIENT,
]

/** The kinds of chat users. */
export const ROLE_CLIENT = 'CLIENT'
/** The specialist. */
export const ROLE_PROFILE = 'PROFILE'
export const ROLE_ADMIN = 'ADMIN'
/** A client who has no account. */
export const ROLE_SESSION = 'SESSION'
export const ROLE_BOT = 'BOT'
export const ROLE_DEFAULT = 'DEFAULT'

export const USER_ONLINE_STATUSES = {ONLINE: 'ONLINE', OFFLINE: 'OFFLINE'} as const

export const MESSAGE_TYPES = {
  TextMessage: 'TextMessage',
  FormatMessage: 'FormatMessage',
  FormatSplitMessage: 'FormatSplitMessage',
  ImageMessage: 'ImageMessage',
} as const

export const MESSAGE_PAGE_SIZE = 30
export const MESSAGE_FROM_FIRST_UNREAD_ALL = 'FIRST_ALL'
export const FIRST_MESSAGES_PAGE = {
  first: MESSAGE_PAGE_SIZE,
  fromUnread: MESSAGE_FROM_FIRST_UNREAD_ALL,
} as const

export const CHAT_ACTION_TYPES = {KE_FORM: 'KE_FORM', ICEBREAKER: 'ICEBREAKER'} as const

/** The ids of the chat actions that the app treats in a way of its own. */
export const ACTION_ZAYAVKA = 'msngr_r_zayavka'
export const ACTION_REFUSE_ORDER = 'msngr_r_order_refused'
export const ACTION_SEARCH_ORDER = 'intercom-ask-order-num'
/** The server carries it out, even when it has an address to open. */
export const ACTION_P_P_NAZN = 'msngr_p_p_nazn'

/** Where the phone remembers that a banner of the chats list was closed. */
export const MESSENGER_BANNER_HIDDEN_STORAGE_KEYS = {
  CHATS_BANNER_TYPE_AUTO_SELECTION: 'chats_banner_auto_selection_hidden',
  CHATS_BANNER_TYPE_PREMIUM: 'chats_banner_premium_hidden',
} as const
