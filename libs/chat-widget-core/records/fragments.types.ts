import type {Chat, ChatInfo, ChatMessage, MessageImage} from './records'

export type Maybe<Value> = Value | null | undefined

/** A record as the server may send it: any field can be missing. The parsers decide what is whole enough. */
export type Received<Whole> = Whole extends readonly (infer Item)[]
  ? (Received<Item> | null)[]
  : Whole extends object
    ? {[Name in keyof Whole]?: Received<Whole[Name]> | null}
    : Whole

export type ReceivedChat = Received<Chat>
export type ReceivedFile = Received<Pick<MessageImage, '_id' | 'host' | 'original' | 'width' | 'height'>>

export type ReceivedMessage = Received<
  Omit<ChatMessage, '__typename' | `$${string}` | 'images' | 'replyTo'> & {
    __typename: string
    iFiles: ReceivedFile[]
    oFiles: ReceivedFile[]
  }
> & {replyTo?: ReceivedMessage | null}

export interface ReceivedMessages {
  chat?: Received<ChatInfo> | null
  messages?: (ReceivedMessage | null)[] | null
}

/** The answer to a send, an edit or a deletion. */
export interface MessagePayload {
  published?: boolean | null
  message?: ReceivedMessage | null
}
