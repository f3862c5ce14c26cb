export const ACTION_ORDER_ZAYAVKA = 'zayavka'
export const ACTION_ORDER_TAKE = 'take'
export const ACTION_ORDER_JOIN_CHAT = 'join_chat'
export const ACTION_ORDER_TML_FORM = 'tml_form'
export const ACTION_ORDER_NO_IMPORTANT_INFO = 'no_important_info'
export const ACTION_ORDER_REFUSE = 'refuse'

/** The keys of an order's buttons that the app can run. */
export const ORDER_ACTION_KEYS = [
  ACTION_ORDER_ZAYAVKA,
  ACTION_ORDER_TAKE,
  ACTION_ORDER_JOIN_CHAT,
  ACTION_ORDER_TML_FORM,
  ACTION_ORDER_NO_IMPORTANT_INFO,
  ACTION_ORDER_REFUSE,
] as const

export type OrderActionKey = (typeof ORDER_ACTION_KEYS)[number]

export const ADDITIONAL_INFO_TYPES = {
  INFO: 'info',
  WARN: 'warn',
  ERROR: 'error',
  SUCCESS: 'success',
  PREMIUM: 'premium',
} as const

/** The misspelt name is kept. */
export const PromotionBannerActonType = {
  NavigateToSubscriptions: 'nav_subscriptions',
  NavigateToLink: 'nav_link',
} as const

/** Where an order was refused. The refuse mutations take the name. No screen reaches it: they write the name. */
export enum RefuseSourcesType {
  ORDER = 0,
  BOARD = -1,
  CHAT = -2,
  UNKNOWN = -3,
  BOARD_QUICKLY = -5,
  CHAT_SHEET = -6,
}
