/*
 * Orders messenger keys for display without changing the store data. Each key is paired with its
 * latest activity and order id, sorted on that pair, then stripped back to the key.
 */
import {logger} from '@vandro/ke-logger'
import type {Messenger, MessengersData} from './types'

interface Activity {
  time: number
  messageId: number
}

const newestFirst = (a: Activity, b: Activity) => b.time - a.time || b.messageId - a.messageId

/** The keys of the listed messengers, the one with the latest news first and those without any last. */
export function getReSortedList({messengersList, messengersMap}: MessengersData) {
  return messengersList
    .map(key => {
      const messenger = messengersMap[key]
      // A key in the list without a record in the map stops the whole sort.
      if (!messenger) throw new Error(`The listed messenger ${key} has no record`)
      return {key, activity: lastActivityOf(messenger), orderId: Number(messenger.order?.id)}
    })
    .sort((a, b) => compareActivities(a.activity, b.activity) || a.orderId - b.orderId)
    .map(({key}) => key)
}

function compareActivities(a?: Activity, b?: Activity) {
  // If only `a` lacks activity, 1 - 0 = 1 puts it after `b`; if both lack it, 0 leaves the choice
  // to the order id.
  return a && b ? newestFirst(a, b) : Number(!a) - Number(!b)
}

function lastActivityOf(messenger: Messenger): Activity | undefined {
  if (messenger.chatsList.length > 0) return getLastMessageFromChats(messenger)
  // Without chats the order's date counts, or else 1970, which still ranks above chats that hold
  // no message.
  return {time: new Date(messenger.order?.lastRZayavkaDate ?? 0).getTime(), messageId: 0}
}

function getLastMessageFromChats({chatsList, chatsMap}: Messenger) {
  const messages = chatsList.flatMap(chatId => {
    const chat = chatsMap[chatId]
    if (!chat) logger.warn({msgData: {chatId}}, 'Not found chat!')
    return chat?.lastMessage ?? []
  })
  return messages
    .map(({dateCreated, _id}) => ({time: new Date(dateCreated).getTime(), messageId: Number(_id)}))
    .sort(newestFirst)[0]
}
