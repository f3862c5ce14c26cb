/*
 * Turns chat records into the objects that answer queries, from a messenger down to its chats,
 * messages, people and reactions. The larger views are built from the smaller ones: a chat shows
 * its last message and both people, and a message shows its author, readers and pictures. Some
 * functions among the fields serve to put off work until the field is asked for. Nothing here
 * changes a record.
 */
import upperFirst from 'lodash/upperFirst'
import type {Anyone} from '../../contract'
import {siteOf} from '../../siteOf'
import {
  type Action,
  type Chat,
  isUnread,
  lastMessage,
  type Message,
  type Messenger,
  type Person,
  type Picture,
  type Reaction,
  unreadCount,
} from './chat'

/** The records in the shapes of the schema. A function is a field that depends on its arguments or on the caller. */

const KINDS = {
  PROFILE: {__typename: 'ProfileChatUser', field: 'profile', name: 'Специалист'},
  CLIENT: {__typename: 'ClientChatUser', field: 'client', name: 'Клиент'},
  ADMIN: {__typename: 'AdminChatUser', field: 'admin', name: 'Поддержка'},
  BOT: {__typename: 'BotChatUser', field: 'bot', name: 'Бот'},
}

/**
 * Compares with undefined, so a time of 0 still gives a date and not null.
 */
const isoTime = (at?: number) => (at === undefined ? null : new Date(at).toISOString())

/**
 * `address` reads the host from the request, so the same person gets a picture address on
 * whichever host the caller used. Without an avatar the whole set is null.
 */
function enrichView({extUserId, type, name, gender, avatar}: Person) {
  // The app completes it by the protocol.
  const address = (_: unknown, {headers}: Anyone) => `//${headers.host}${avatar}`
  return {
    userId: extUserId,
    userType: type,
    userTypeName: KINDS[type].name,
    name,
    gender,
    avatars: avatar
      ? {default: address, avatar35x45: address, avatar40x53: address, avatar75x100: address}
      : null,
  }
}

function userView(person: Person) {
  const {id, extUserId, type, name, gender, isOnline, lastOnlineTs} = person
  return {
    __typename: KINDS[type].__typename,
    _id: id,
    extUserId,
    extUserType: type,
    isBanned: false,
    isMember: true,
    status: isOnline ? 'ONLINE' : 'OFFLINE',
    lastOnlineTs,
    containerRole: 'MEMBER',
    userMsngrEnrich: enrichView(person),
    [KINDS[type].field]: {_id: extUserId, login: extUserId, name, shortName: name.split(' ')[0], gender},
  }
}

/**
 * `__typename` follows the action's own type: 'call' becomes 'MessageActionCall'. It stands after
 * the spread, so it wins over a field of that name in the action.
 */
export const actionView = (action: Action, uiType?: string) => ({
  ...action,
  __typename: `MessageAction${upperFirst(action.type)}`,
  uiType,
})

export const reactionView = (message: Message, {id, type, createdAt, author}: Reaction) => ({
  id,
  messageId: message.id,
  reactionType: type,
  createdAt: isoTime(createdAt),
  author: userView(author),
})

/** The two kinds of chats keep their pictures in different places. */
export function picturesView({messenger}: Chat, pictures: Picture[]) {
  const files = pictures.map(({id, ...picture}) => ({
    ...picture,
    _id: id,
    host: (_: unknown, {headers}: Anyone) => headers.host,
    urlOriginal: (_: unknown, caller: Anyone) => siteOf(caller) + picture.original,
    urlPreview: (_: unknown, caller: Anyone) => `${siteOf(caller)}${picture.original}-ppage300.jpg`,
  }))
  // Both lists are present for either kind of chat, and the one not in use is empty.
  return messenger.relType === 'ORDER' ? {oFiles: files, iFiles: []} : {oFiles: [], iFiles: files}
}

/**
 * Pictures outrank html, and html outranks plain text, so a message with both pictures and html is
 * an ImageMessage. The stored message decides, therefore a deleted one keeps its kind although
 * `messageView` blanks its content.
 */
function kindOf({pictures, html, isSplit}: Message) {
  if (pictures.length) return 'ImageMessage'
  if (html) return isSplit ? 'FormatSplitMessage' : 'FormatMessage'
  return isSplit ? 'SplitMessage' : 'TextMessage'
}

export function messageView(message: Message): object {
  const {chat, isDeleted, readBy} = message
  const text = isDeleted ? '' : message.text
  const canChange = message.author === chat.me && !isDeleted
  // The quoted message is looked up in the same chat and stays undefined when it isn't there. Its
  // view is wrapped in a function below, so a chain of replies is built one link at a time, as far
  // as the query goes.
  const quoted = message.replyToId ? chat.messages.findLast(({id}) => id === message.replyToId) : undefined
  return {
    __typename: kindOf(message),
    _id: message.id,
    containerId: chat.id,
    dateCreated: isoTime(message.at),
    dateEdited: isoTime(message.editedAt),
    text,
    rawText: text,
    caption: text,
    formattedText: isDeleted ? '' : message.html,
    ...picturesView(chat, isDeleted ? [] : message.pictures),
    replyToId: message.replyToId,
    replyTo: quoted && (() => messageView(quoted)),
    intercomOrderId: message.intercomOrderId,
    isCensored: false,
    isUseless: false,
    isDeleted,
    isHiddenDeleted: message.isHiddenDeleted,
    isUnread: isUnread(message),
    deletable: canChange,
    editable: canChange,
    author: userView(message.author),
    // Without `types` the test falls back to true and all readers are listed; an empty `types`
    // matches nobody.
    whoRead: ({types}: {types?: string[]}) =>
      readBy.filter(reader => types?.includes(reader.type) ?? true).map(userView),
    reactions: message.reactions.map(reaction => reactionView(message, reaction)),
    actions: message.actions?.map(action => actionView(action)),
    buttons: message.buttons?.map(action => actionView(action, 'button')),
    routes: message.routes?.map(action => actionView(action)),
  }
}

function greetingAt(timeZoneOffset: string) {
  // Adding 24 keeps the sum from going negative for western zones: 2 o'clock UTC at "-05:00" gives
  // (2 − 5 + 24) % 24 = 21, an evening greeting. Only the whole hours of the offset count.
  const hour = (new Date().getUTCHours() + Number.parseInt(timeZoneOffset, 10) + 24) % 24
  if (hour < 5) return 'Здравствуйте!'
  if (hour < 12) return 'Доброе утро!'
  return hour < 18 ? 'Добрый день!' : 'Добрый вечер!'
}

export function chatView(chat: Chat) {
  const {id, type, status, writable, isActive, isVisible, me, partner, messages} = chat
  const last = lastMessage(chat)
  // Authors are compared by identity, so messages must hold the very `me` and `partner` objects of
  // the chat.
  const countOf = (person: Person) => messages.filter(({author}) => author === person).length
  return {
    _id: id,
    type,
    status,
    writable,
    isActive,
    isVisible,
    isMember: true,
    messagesCount: messages.length,
    unreadMessageCount: unreadCount(chat),
    messageCountByType: () =>
      [me, partner].map(person => ({id: `${id}-${person.type}`, type: person.type, value: countOf(person)})),
    lastMessage: last && messageView(last),
    users: [me, partner].map(userView),
    currentUser: userView(me),
    msngrEnrich: {
      ...enrichView(partner),
      prepName: me.name,
      actions: chat.actions.map(action => ({...action, chatId: id})),
    },
    // Icebreakers are offered until the account's own side has written its first message.
    icebreakers: ({timeZoneOffset}: {timeZoneOffset: string}) =>
      countOf(me) ? [] : chat.icebreakers.map(phrase => ({...phrase, greeting: greetingAt(timeZoneOffset)})),
  }
}

export const messengerView = ({relType, relValue, chats}: Messenger) => ({
  __typename: relType === 'ORDER' ? 'OrderMessenger' : 'IntercomMessenger',
  messengerType: relType,
  messengerExtId: relValue,
  chats: () => chats.map(chatView),
})
