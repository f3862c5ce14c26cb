/** The messengers of one relation type. */
export interface MessengersData {
  /** Keys, in the order in which they are shown. */
  messengersList: string[]
  /** Also holds messengers that aren't listed. */
  messengersMap: Record<string, Messenger>
}

/** The chats that belong to one order, or the support chat. */
export interface Messenger {
  order: MessengerOrder | null
  chatsList: string[]
  chatsMap: Record<string, MessengerChat>
  /** Whether its chats have been loaded in full. */
  isInited: boolean
  currentChatId: string | null
}

export interface MessengerOrder {
  id: string
  /** When the specialist last made a bid on it. */
  lastRZayavkaDate?: string | null
}

export interface MessengerChat {
  _id: string
  type: string
  lastMessage: MessengerMessage | null
  /** Ids of the loaded messages, oldest first. */
  messagesList: string[]
  messagesMap: Record<string, MessengerMessage>
  /** When its first page of messages was loaded; null while none is held. */
  initMessagesLoadedTs: number | null
  hasPrev: boolean
  hasNext: boolean
}

export interface MessengerMessage {
  _id: string
  dateCreated: string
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
export interface MeInfo {
  _id?: string
  name?: string | null
  userType?: string | null
  rkeMessengerFilterTypes?: FilterType[] | null
}
