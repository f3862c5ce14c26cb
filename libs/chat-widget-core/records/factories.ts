// No screen reaches this: tests make whole records from partial ones with it.
import type {Chat, ChatInfo, ChatMessage, ChatUser} from './records'

/**
 * Shared by all calls in this module, so that default ids differ: the first user is fake-user-1,
 * the second fake-user-2. A given _id doesn't advance its counter.
 */
const made = {users: 0, chats: 0, messages: 0}

export function createChatUser(user: Partial<ChatUser> = {}): ChatUser {
  const {_id = `fake-user-${++made.users}`, extUserId = _id, extUserType = 'CLIENT'} = user
  return {...user, _id, extUserId, extUserType}
}

export function createChatInfo(chat: Partial<ChatInfo> = {}): ChatInfo {
  const {_id = `fake-chat-${++made.chats}`, messagesCount = 0, unreadMessageCount = 0} = chat
  // Other fields are dropped here; createChat keeps them by spreading its argument first.
  return {_id, messagesCount, unreadMessageCount}
}

export function createChat(chat: Partial<Chat> = {}): Chat {
  const {currentUser = createChatUser(), type = 'MSNGR_PREP_CLIENT', writable = true} = chat
  return {...chat, ...createChatInfo(chat), currentUser, type, writable}
}

export function createMessage(message: Partial<ChatMessage> = {}): ChatMessage {
  const {
    __typename = 'TextMessage',
    _id = `fake-message-id-${++made.messages}`,
    $key = _id,
    author = createChatUser(),
    dateCreated = new Date().toISOString(),
    isDeleted = false,
    text = '<plain text content>',
    reactions = [],
    whoRead = [],
  } = message
  // The defaults come after the spread, so a field passed as undefined still gets its default.
  const whole = {...message, __typename, _id, $key, author, dateCreated, isDeleted, text, reactions, whoRead}

  if (__typename === 'ImageMessage')
    return {...whole, caption: message.caption || '', images: message.images ?? []}
  const isFormatted = __typename === 'FormatMessage' || __typename === 'FormatSplitMessage'
  // An empty formattedText is replaced by the text, because isFormatMessage rejects an empty one.
  return isFormatted ? {...whole, formattedText: message.formattedText || text} : whole
}
