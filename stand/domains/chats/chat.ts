import type {
  CallMessageActionPayload,
  ContainerRelationTypeEnum,
  MessageReactionTypeEnum,
  MsngrChatAction,
} from '@vandro/network/schema.generated'
import type {Account} from '../../contract'

export interface Person {
  /** The id inside the chat service. */
  id: string
  extUserId: string
  type: 'PROFILE' | 'CLIENT' | 'ADMIN' | 'BOT'
  name: string
  gender?: 'man' | 'woman'
  /** A path of the picture host. */
  avatar?: string
  isOnline?: boolean
  /** Unix time in milliseconds. */
  lastOnlineTs?: number
}

/** The chats that one specialist has about one order, or with support. */
export interface Messenger {
  id: string
  account: Account
  relType: ContainerRelationTypeEnum
  relValue: string
  chats: Chat[]
}

export interface ChatState {
  status: string
  writable: boolean
  isActive: boolean
  isVisible: boolean
  actions: ChatAction[]
  /** Offered until the specialist has written. The greeting is added by the time of day. */
  icebreakers: {label: string; text: string}[]
}

export interface Chat extends ChatState {
  id: string
  messenger: Messenger
  type: 'MSNGR_PREP_CLIENT' | 'MSNGR_ADMIN_PREP' | 'MSNGR_ADMIN_CLIENT' | 'INTERCOM_ADMIN_ANON'
  me: Person
  partner: Person
  /** Oldest first. */
  messages: Message[]
}

export interface ChatAction extends Omit<MsngrChatAction, 'chatId'> {
  /** What "callChatAction" does. */
  run?(chat: Chat): void
}

export interface Action {
  _id: string
  type: 'api' | 'url' | 'deeplink' | 'webview' | 'call' | 'wizard' | 'route'
  label?: string
  confirm?: string
  icon?: {name: string; position?: string}
  uiStyle?: {type: string}
  url?: string
  title?: string
  phone?: string
  wizardId?: string
  externalTargetId?: string
  /** What the server does on a press. An action that it gives takes the place of the button with the same id. */
  run?(message: Message, targetId?: string | null): ActionOutcome | undefined
}

type ActionOutcome = Omit<CallMessageActionPayload, 'action'> & {action?: Action}

export interface Picture {
  id: string
  /** A path of the picture host. */
  original: string
  width?: number
  height?: number
}

export interface Reaction {
  id: string
  author: Person
  type: MessageReactionTypeEnum
  createdAt: number
}

export interface Draft {
  /** The caption, where there are pictures. */
  text?: string
  /** Makes it a formatted message; the text is then what the list of chats shows. */
  html?: string
  /** A line across the chat rather than a bubble. */
  isSplit?: boolean
  pictures?: Omit<Picture, 'id'>[]
  replyToId?: string | null
  intercomOrderId?: string | null
  /** Named by "data-action-id" in the HTML. */
  actions?: Action[]
  buttons?: Action[]
  routes?: Action[]
  /** Unix time in milliseconds, for a history; now when left out. */
  at?: number
  /** The other side has read it already. */
  isRead?: boolean
}

export interface Message extends Omit<Draft, 'isRead'> {
  id: string
  chat: Chat
  author: Person
  at: number
  text: string
  pictures: Picture[]
  editedAt?: number
  /** What it said before each edit. */
  changes: {id: string; at: number; text: string; pictures: Picture[]}[]
  isDeleted: boolean
  isHiddenDeleted: boolean
  readBy: Person[]
  reactions: Reaction[]
}

export type ChatChange = {account: Account; messenger: Messenger; chat: Chat} & (
  | {event: 'MSG_CHAT_JOINED' | 'status'}
  | {event: 'MSG_CHAT_RECEIVED' | 'MSG_CHAT_CHANGED' | 'MSG_CHAT_REMOVED' | 'reactions'; message: Message}
  | {event: 'read'; reader: Person; messages: Message[]}
  | {event: 'typing'; person: Person; isWriting: boolean}
)

export const isUnread = ({chat, author, readBy}: Message) => author !== chat.me && !readBy.includes(chat.me)

export const unreadCount = (chat: Chat) => chat.messages.filter(isUnread).length

export const lastMessage = (chat: Chat) => chat.messages.findLast(message => !message.isHiddenDeleted)
