import {getMessageImageKey} from './messageKeys'
import {isFormatMessage, isImageMessage} from './messageKinds'
import type {
  ChatMessage,
  ChatUser,
  EnrichedMessage,
  MessageImage,
  MessageReaction,
  ReactionType,
} from './records'

type StubFields = Pick<EnrichedMessage, 'author'> &
  Partial<Pick<EnrichedMessage, '$key' | '$state' | '$type' | 'text' | 'dateCreated' | 'replyTo'>>

/** A message that the server doesn't know, or not yet. */
export function createStubMessage(fields: StubFields, images?: MessageImage[]): EnrichedMessage {
  const {$key = '', $state, $type = 'outbound', text = '', author, replyTo = null} = fields
  const stub: EnrichedMessage = {
    __typename: 'TextMessage',
    $key,
    _id: $key,
    $state,
    $type,
    $whoRead: [],
    whoRead: [],
    reactions: [],
    $content: {text},
    text,
    rawText: text,
    dateCreated: fields.dateCreated ?? new Date().toISOString(),
    dateEdited: null,
    author,
    replyTo,
    replyToId: replyTo?._id,
    isCensored: false,
    isHiddenDeleted: false,
    isDeleted: false,
    isUnread: false,
    isUseless: false,
    editable: false,
    deletable: false,
  }
  if (!images?.length) return stub

  const keyed = images.map(image => {
    const key = getMessageImageKey($key, image._id)
    return {...image, $key: key, _id: key}
  })
  return {...stub, __typename: 'ImageMessage', caption: text, images: keyed}
}

export const createStubMessageReaction = (
  author: ChatUser,
  messageId: string,
  reactionType: ReactionType,
): MessageReaction => ({
  id: '',
  author,
  createdAt: new Date().toISOString(),
  deletedAt: null,
  messageId,
  reactionType,
})

/** What may have been typed. Where the server has changed a text, such as a phone number, it gives the original too. */
export const typedTexts = ({isCensored, rawText, text}: ChatMessage, shown = text) =>
  isCensored && rawText ? [shown, rawText] : [shown]

/** The server gives no key back, so its copy of a stub is known by what it says. */
export function isSameMessage(stub: ChatMessage, message: ChatMessage) {
  if (stub.$key === message.$key || stub._id === message._id) return true
  if (stub.author._id !== message.author._id) return false
  if (isImageMessage(stub) !== isImageMessage(message)) return false
  if (isImageMessage(stub) && isImageMessage(message)) {
    // A failed message of an earlier run has lost its pictures.
    const count = stub.images.length || message.images.length
    return typedTexts(message, message.caption).includes(stub.caption) && count === message.images.length
  }
  if (isFormatMessage(stub) && isFormatMessage(message)) return stub.formattedText === message.formattedText
  // The server may put the quoted words before an answer.
  if (stub.replyToId && typedTexts(message).some(text => text.endsWith(stub.text))) return true
  return typedTexts(message).includes(stub.text)
}

export const isSameMessageReactions = (first: MessageReaction[], second: MessageReaction[]) =>
  first.length === second.length &&
  first.every(({id, deletedAt}) => second.some(other => other.id === id && other.deletedAt === deletedAt))
