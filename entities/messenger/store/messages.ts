// The changes of the messages that a messenger holds. Each is given a reducer's draft.
import isEqual from 'lodash/isEqual'
import unionWith from 'lodash/unionWith'
import type {ChatMessagesBucket, Messenger, MessengerChat, MessengerMessage} from '../types'
import {noteStatuses} from './messenger'
import type {PageChecks, ReadEvent} from './messengerActions'

const timeOf = (message: MessengerMessage) => new Date(message.dateCreated).getTime()

const oldestFirst = (a: MessengerMessage, b: MessengerMessage) =>
  timeOf(a) - timeOf(b) || Number(a._id) - Number(b._id)

export const heldMessage = (messenger: Messenger, chatId: string | number, messageId: string | number) =>
  messenger.chatsMap[chatId]?.messagesMap[messageId]

/** A message may come before its chat. Such a chat is not listed. */
function chatOf(messenger: Messenger, chatId: string) {
  messenger.chatsMap[chatId] ??= {_id: chatId, messagesList: [], messagesMap: {}}
  return messenger.chatsMap[chatId]
}

export function addMessages(
  messenger: Messenger,
  buckets?: (ChatMessagesBucket | null)[] | null,
  {checkGotPrev, checkGotNext}: PageChecks = {},
) {
  const lastBefore = new Map(Object.values(messenger.chatsMap).map(chat => [chat._id, chat.lastMessage]))

  for (const bucket of buckets ?? []) {
    // Whoever writes is there.
    if (bucket?.chat) noteStatuses(messenger, bucket.chat)
    const pageChat = bucket?.chat && messenger.chatsMap[bucket.chat._id]
    if (pageChat && checkGotPrev) pageChat.hasPrev = bucket.hasPrev ?? pageChat.hasPrev
    if (pageChat && checkGotNext) pageChat.hasNext = bucket.hasNext ?? pageChat.hasNext

    for (const message of bucket?.messages ?? []) {
      if (!message?.containerId) continue
      const chat = chatOf(messenger, message.containerId)
      const last = putMessage(chat, message)
      // An edit of an old message, or a page from the middle of a chat, says nothing about its end.
      const before = lastBefore.get(chat._id)
      if (!before || oldestFirst(last, before) >= 0) chat.lastMessage = last
    }
  }
}

/** Gives the message that now stands for the chat: a new one itself, after an edit the newest of those held. */
function putMessage(chat: MessengerChat, message: MessengerMessage) {
  const wasHeld = message._id in chat.messagesMap
  chat.messagesMap[message._id] = message
  const sorted = Object.values(chat.messagesMap).sort(oldestFirst)
  chat.messagesList = sorted.map(({_id}) => _id)
  return (wasHeld && sorted.at(-1)) || message
}

/** At the end, whatever its date. */
export function addMessageToChat(messenger: Messenger, message: MessengerMessage) {
  if (!message.containerId || heldMessage(messenger, message.containerId, message._id)) return
  const chat = chatOf(messenger, message.containerId)
  chat.messagesList.push(message._id)
  chat.messagesMap[message._id] = message
  chat.lastMessage = message
}

export function markMessagesAsRead(messenger: Messenger, {containerId, shownMessages = []}: ReadEvent) {
  for (const {messageId, users} of shownMessages) {
    const message = heldMessage(messenger, containerId, messageId)
    if (message) message.whoRead = unionWith(message.whoRead, users, isEqual)
  }
}

/** Leaves the chat's `lastMessage` as it was: the chats list goes on showing the text until its next load. */
export function markMessageAsDeleted(
  messenger: Messenger,
  {
    containerId,
    messageId,
    isHiddenDeleted,
  }: {containerId: string; messageId: string; isHiddenDeleted?: boolean},
) {
  const message = heldMessage(messenger, containerId, messageId)
  if (!message) return
  Object.assign(message, {
    text: '',
    isDeleted: true,
    isHiddenDeleted: isHiddenDeleted === true,
    deletable: false,
  })
}
