// Each document selects another part of a record, so nearly every field of the server may be missing.
import type {RelType} from './constants'

type Sent<Fields> = {[Name in keyof Fields]?: Fields[Name] | null}

/** The messengers of one relation type. */
export interface MessengersData {
  /** Keys, in the order in which they are shown. */
  messengersList: string[]
  /** Also holds messengers that aren't listed. */
  messengersMap: Record<string, Messenger>
  messengersCountsMap: Record<string, MessengerCounts>
  /** What the server says about a filter without chats. */
  messengersEmptyState: MessengersEmptyState | null
  isMessengersLoading: boolean
  isLoadingMoreMessengers: boolean
  /** The one that was loaded for display last. */
  currentMessengerId: string | null
}

export type MessengersEmptyState = Sent<{title: string; description: string}>

/** Unread messages. */
export interface MessengerCounts {
  total: number
  chatCountsMap: Record<string, number>
}

/** The chats that belong to one order, or the support chat. */
export interface Messenger {
  order: MessengerOrder | null
  /** No screen reads it. */
  connection: {type: RelType; id: string | null}
  /** Its `id` is the chat on the screen. */
  currentTab: {type: string; id: string | null}
  chatsList: string[]
  chatsMap: Record<string, MessengerChat>
  /** By `extUserId`. */
  chatUsersStatusesMap: Record<string, ChatUserStatus>
  /** Whether its chats have been loaded in full. */
  isInited: boolean
  isLoading: boolean
  /** By chat id. */
  myMessages: Record<string, MyMessage>
  /** By chat id, then by `extUserId`. */
  chatsIsWritingMap: Record<string, Record<string, ChatWritingEntry>>
  /** Its place in the list. Only a messenger that came with a page has one. */
  cursor: string | null
  /** The chat that was loaded for display last. */
  currentChatId: string | null
}

/** The order card's record is merged into it as well. */
export type MessengerOrder = {id: string | number} & Sent<{
  /** The client's. */
  name: string
  isLidgen: boolean
  is_safe_deal: boolean | number
  /** The filter of the chats list that it belongs to. */
  rkeFilterId: string
  /** When the specialist last made a bid on it. */
  lastRZayavkaDate: string
  orderClient: Sent<{isVerifiedPhone: boolean}>
  orderOfferFlow: Sent<{isEnabled: boolean}>
  listView: Sent<{
    subjects: string[]
    status: Sent<{s4status: string; s4legend: string; color4status: string; statusTheme: string}>
    avatars: Avatars
    alloc: string
    region: string
    /** The client waits for a bid, so there is nothing to talk about yet. */
    has_zayavka_wait: boolean
    tml_payment_status: Sent<{message: string; color: string}>
  }>
}>

/** Addresses without a scheme. */
export type Avatars = Sent<{default: string; avatar35x45: string; avatar40x53: string; avatar75x100: string}>

type Person = Sent<{userId: string; userType: string; userTypeName: string; name: string; avatars: Avatars}>

/** The other side of a chat, and what the specialist may do there. */
export type ChatEnrichment = Person & Sent<{actions: Sent<{_id: string; isLoading: boolean}>[]}>

export type ChatUserStatus = Sent<{
  _id: string
  extUserId: string
  extUserType: string
  status: string
  lastOnlineTs: number | string
}>

export type ChatUser = ChatUserStatus & Sent<{userMsngrEnrich: Person}>

export type ChatState = Sent<{
  isActive: boolean
  isVisible: boolean
  status: string
  writable: boolean
  msngrEnrich: ChatEnrichment
}>

export type ChatStatus = ChatState & {containerId: string}

export type ServerChat = {_id: string} & ChatState &
  Sent<{
    type: string
    unreadMessageCount: number
    messagesCount: number
    /** By the kind of their author. */
    messageCountByType: Sent<{type: string; value: number}>[]
    lastMessage: MessengerMessage
    users: ChatUser[]
    /** The specialist as a member of the chat. Until the server has sent one, its `id` and roles are null. */
    currentUser: ChatUser & Sent<{id: null; role: null; chatRole: null}>
  }>

export type MessengerChat = Omit<ServerChat, 'users'> &
  PagesAvailability & {
    users?: Record<string, ChatUser>
    /** Ids of the loaded messages, oldest first. */
    messagesList: string[]
    messagesMap: Record<string, MessengerMessage>
    /** When its first page of messages was loaded; null while none is held. */
    initMessagesLoadedTs?: number | null
    isUploadingPhoto?: boolean
  }

/**
 * Whether the server holds older and newer messages than the loaded ones. No screen reads it: the chat widget has flags of
 * its own.
 */
export type PagesAvailability = Sent<{hasPrev: boolean; hasNext: boolean}>

export type MessageReader = Sent<{_id: string; extUserId: string; userType: string}>

export type MessageAction = Sent<{_id: string; label: string}>

export type MessengerMessage = {_id: string; dateCreated: string} & Sent<{
  __typename: string
  /** The chat's id. */
  containerId: string
  text: string
  caption: string
  author: ChatUser
  whoRead: MessageReader[]
  actions: MessageAction[]
  isUnread: boolean
  isDeleted: boolean
  isHiddenDeleted: boolean
  deletable: boolean
  editable: boolean
}>

export interface ServerMessenger<Chat = ServerChat> {
  messengerExtId: string
  chats?: Chat[] | null
  order?: MessengerOrder | null
}

export interface MessengerEdge {
  node: ServerMessenger
  cursor?: string | null
}

export type ChatMessagesBucket = PagesAvailability &
  Sent<{chat: ServerChat; messages: (MessengerMessage | null)[]}>

export interface MessengerMessages {
  messengerExtId: string
  order?: MessengerOrder | null
  chatsMessages?: (ChatMessagesBucket | null)[] | null
}

/** What the specialist has typed into a chat and not yet sent. */
export interface MyMessage {
  text: string
  type: string
  isSending: boolean
  replyToId?: string | null
  editMessageId: string | null
  files: object[]
}

export interface ChatWritingEntry {
  chatId: string
  userType: string
  extUserId: string
  isWriting: boolean
}

export interface FilterType {
  id: string
  title: string
  selected: boolean
  sort: number
}

/** A count may come before the filter itself, and then only the badge is known. */
export type MessengerFilter = Partial<FilterType> & {badge: number}

/** Unread messages by filter id. */
export type FilterCounts = Record<string, number | null | undefined>

/** The signed-in user as the messenger knows them. Empty until the socket has told. */
export type MeInfo = Sent<{
  _id: string
  name: string
  userType: string
  rkeMessengerFilterTypes: FilterType[]
}>
