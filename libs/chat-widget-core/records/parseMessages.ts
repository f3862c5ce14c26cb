/*
 * Turns received messages and their parts into complete records. parseMessage does the central
 * work: it requires an id, a complete author and a known type, fills gaps with defaults, and calls
 * itself for the quoted message. The list parsers drop what can't be parsed, and the page parser
 * also needs a valid chat.
 */
import {getImageSource} from '@vandro/utils'
import {IMAGE_PREVIEW_SUFFIX, IMAGE_PROBE_SUFFIX} from '../shared/constants'
import type {Maybe, Received, ReceivedFile, ReceivedMessage, ReceivedMessages} from './fragments.types'
import {getMessageImageKey} from './messageKeys'
import {parseChatInfo, parseChatUser, parseChatUserIdentity, parseEach} from './parseChats'
import type {
  ChatMessage,
  ChatUserIdentity,
  MessageAction,
  MessageImage,
  MessageReaction,
  MessengerPage,
} from './records'

export const parseWhoRead = (users: Maybe<Received<ChatUserIdentity[]>>) =>
  parseEach(users ?? [], parseChatUserIdentity)

export function parseMessagesReaction(
  reaction: Maybe<Received<MessageReaction>>,
): MessageReaction | undefined {
  const author = parseChatUser(reaction?.author)
  // The schema promises the other fields.
  return author && ({...reaction, author} as MessageReaction)
}

export const parseMessagesReactions = (reactions: Maybe<Received<MessageReaction[]>>) =>
  reactions ? parseEach(reactions, parseMessagesReaction) : undefined

export const parseMessageAction = (action: Maybe<Received<MessageAction>>): MessageAction | undefined =>
  action?._id && action.type ? {...action, _id: action._id, type: action.type} : undefined

export const parseMessageActions = (actions: Maybe<Received<MessageAction[]>>) =>
  parseEach(actions ?? [], parseMessageAction)

export const parseIOFiles = (files: Maybe<Maybe<ReceivedFile>[]>, messageKey = '') =>
  parseEach(files ?? [], (file): MessageImage | undefined => {
    // These defaults replace only a missing size, so a width of 0 stays 0.
    const {_id, host, original, width = null, height = null} = file ?? {}
    if (!_id || !host || !original) return undefined
    const url = getImageSource(host, original).uri
    const addresses = {url, previewUrl: url + IMAGE_PREVIEW_SUFFIX, probeUrl: url + IMAGE_PROBE_SUFFIX}
    return {$key: getMessageImageKey(messageKey, _id), _id, host, original, ...addresses, width, height}
  })

export function parseMessage(message: Maybe<ReceivedMessage>, key?: string): ChatMessage | undefined {
  const author = parseChatUser(message?.author)
  // A quoted message that fails here becomes null in replyTo, and the message that quotes it
  // survives.
  if (!message?._id || !author) return undefined

  // Taken out of the rest so that caption, formattedText and images appear only on the types that
  // set them below, and the raw file lists on none.
  const {__typename, caption, formattedText, iFiles, oFiles, ...received} = message
  const common = {
    ...received,
    $key: key ?? message._id,
    _id: message._id,
    dateCreated: message.dateCreated ?? '',
    text: message.text ?? '',
    isDeleted: message.isDeleted === true,
    author,
    whoRead: parseWhoRead(message.whoRead),
    actions: parseMessageActions(message.actions),
    buttons: parseMessageActions(message.buttons),
    routes: parseMessageActions(message.routes),
    replyTo: parseMessage(message.replyTo) ?? null,
    reactions: parseMessagesReactions(message.reactions) ?? [],
  }

  switch (__typename) {
    case 'TextMessage':
    case 'SplitMessage':
      return {...common, __typename}
    case 'FormatMessage':
    case 'FormatSplitMessage':
      return {...common, __typename, formattedText: formattedText ?? ''}
    case 'ImageMessage': {
      // Uses the final $key, so that the picture keys follow a key given by the caller.
      const images = parseIOFiles([...(iFiles ?? []), ...(oFiles ?? [])], common.$key)
      return {...common, __typename, caption: caption ?? '', images}
    }
    // An unknown type is dropped like an incomplete message.
    default:
      return undefined
  }
}

/**
 * parseEach passes on the item alone. Giving parseMessage straight to map would put the list index
 * into its key parameter.
 */
export const parseMessages = (messages: ReceivedMessages['messages']) =>
  parseEach(messages ?? [], parseMessage)

function parseChatWithMessages(entry: Maybe<ReceivedMessages>) {
  const chat = parseChatInfo(entry?.chat)
  return chat && {chat, messages: parseMessages(entry?.messages)}
}

export function parseMessengerChatMessages(data: {
  messengerChatMessages?: Maybe<ReceivedMessages & Pick<MessengerPage, 'hasNext' | 'hasPrev'>>
}): MessengerPage | undefined {
  const answer = data.messengerChatMessages
  const parsed = parseChatWithMessages(answer)
  // Undefined if the chat has no id, even when messages came; fetchPage turns that into an error.
  return answer && parsed ? {hasNext: answer.hasNext, hasPrev: answer.hasPrev, ...parsed} : undefined
}

export const parseMessengerMessages = (data: {messengerMessages?: Maybe<Maybe<ReceivedMessages>[]>}) =>
  parseEach(data.messengerMessages ?? [], parseChatWithMessages)
