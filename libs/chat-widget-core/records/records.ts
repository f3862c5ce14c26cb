import type {ContainerRelationTypeEnum, MessageReactionTypeEnum} from '@vandro/network/schema.generated'
import type {FilePart} from '~/platform/http/contract'

/** Names a container of chats: an order, or the talk with support. */
export interface ChatRelation {
  relType: ContainerRelationTypeEnum
  relValue: string
}

/** The address of one chat. */
export interface ChatProps extends ChatRelation {
  chatId: string
}

/** A field that the server may leave out or send as null. */
type Optional<Fields> = {[Name in keyof Fields]?: Fields[Name] | null}

export interface ChatUserIdentity {
  /** The id inside the chat service. */
  _id: string
  extUserId: string
  /** "PROFILE", "CLIENT", "ADMIN", "BOT" and others. */
  extUserType: string
}

export type ChatUser = ChatUserIdentity &
  Optional<{
    isBanned: boolean
    status: string
    userMsngrEnrich: Optional<{
      name: string
      userTypeName: string
      avatars: Optional<Record<'default' | 'avatar35x45' | 'avatar40x53' | 'avatar75x100', string>>
    }>
    admin: Optional<{login: string; name: string}>
    client: Optional<{name: string}>
    profile: Optional<{name: string; shortName: string}>
  }>

export type ChatInfo = {_id: string} & Optional<{messagesCount: number; unreadMessageCount: number}>

export type MsngrChatAction = {_id: string; actionParams?: {name: string; value: string}[]} & Optional<{
  chatId: string
  actionType: string
  name: string
  nameShort: string
  url: string
  wizard: Optional<{_id: string; rootId: string; wizardId: string; title: string}>
}>

export interface Icebreaker {
  label: string
  greeting?: string | null
  text: string
}

export type Chat = ChatInfo & {
  type: string
  currentUser: ChatUser
  msngrEnrich?: {actions: MsngrChatAction[]}
} & Optional<{
    status: string
    writable: boolean
    isActive: boolean
    isVisible: boolean
    isMember: boolean
    icebreakers: Icebreaker[]
  }>

export type ReactionType = MessageReactionTypeEnum

export interface MessageReaction {
  /** Empty until the server has confirmed the reaction. */
  id: string
  messageId: string
  reactionType: ReactionType
  createdAt?: string | null
  deletedAt?: string | null
  author: ChatUser
}

export type MessageAction = {_id: string; type: string} & Optional<{
  label: string
  confirm: string
  icon: Optional<{name: string; position: string}>
  uiStyle: Optional<{type: string}>
  uiType: string
  url: string
  title: string
  phone: string
  wizardId: string
  externalTargetId: string
}>

export interface MessageImage {
  $key: string
  _id: string
  host: string
  original: string
  url: string
  previewUrl: string
  probeUrl: string
  width: number | null
  height: number | null
}

/** Pictures to upload, by the names of their parts in the form. */
export type ChatFiles = Record<string, FilePart>

export type MessageKind =
  'TextMessage' | 'SplitMessage' | 'FormatMessage' | 'FormatSplitMessage' | 'ImageMessage'
export type MessageState = 'send' | 'error' | 'edit' | 'delete'
export type MessageDirection = 'inbound' | 'outbound' | 'system'

/** Where the chat stood when a message was sent. The server's copy of that message can only lie after it. */
export interface SendMark {
  /** The newest id that was known; "0" for none. */
  id: string
  /** When the chat's end was not loaded, the phone's clock has to tell the copy from what lay unseen before it. */
  time?: number
  /** Ids of messages that look like its copy, but that the server has confirmed for other sends. */
  except?: string[]
}

/** What an edit has put into a message. */
export type EditedContent = Pick<ChatMessage, 'rawText' | 'caption' | 'images'> & {text?: string}

/** A message as the cache holds it. Fields that begin with "$" are the engine's own; the others, the server's. */
export type ChatMessage = {
  __typename: MessageKind
  _id: string
  /** The identity of its row: the id, or the key of the stub whose place it took. */
  $key: string
  $state?: MessageState
  /** The newest edit, until the server has confirmed it. */
  $edit?: EditedContent
  /** Of a stub, and of a failed message that may have arrived all the same. */
  $sentAfter?: SendMark
  dateCreated: string
  text: string
  isDeleted: boolean
  author: ChatUser
  whoRead: ChatUserIdentity[]
  reactions: MessageReaction[]
  actions?: MessageAction[]
  buttons?: MessageAction[]
  routes?: MessageAction[]
  replyTo?: ChatMessage | null
  /** Of the two formatted kinds. */
  formattedText?: string
  /** Of an "ImageMessage". */
  caption?: string
  images?: MessageImage[]
} & Optional<{
  dateEdited: string
  replyToId: string
  rawText: string
  isCensored: boolean
  isHiddenDeleted: boolean
  isUnread: boolean
  deletable: boolean
  editable: boolean
  intercomOrderId: string
  isUseless: boolean
  tag: string
  replyTemplate: Optional<{name: string}>
  intercomTemplateAnsweredWith: Optional<{name: string}>
}>

export type ImageMessage = ChatMessage & {caption: string; images: MessageImage[]}

export interface HtmlContent {
  html: string
  text: string
  /** The HTML was made from plain text, whose line breaks count. */
  isPlainText?: true
}

export type MessageContent = {text: string} | HtmlContent

/** A message as the screens draw it. */
export type EnrichedMessage = Omit<ChatMessage, 'replyTo'> & {
  $type: MessageDirection
  $content: MessageContent
  $whoRead: ChatUserIdentity[]
  replyTo?: EnrichedMessage | null
}

export interface MessengerPage {
  hasNext: boolean
  hasPrev: boolean
  chat: ChatInfo
  /** Oldest first. */
  messages: ChatMessage[]
  /** The ends of what the server answered for this page; live messages don't move them. None on a page made here. */
  loaded?: {firstId?: string; lastId?: string}
}
