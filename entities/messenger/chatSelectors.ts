// What is read from the record of one messenger.
import {upperFirst} from '@vandro/utils'
import type {Messenger, MessengerChat, MessengerMessage, MessengerOrder} from './types'

type ChatId = string | number | null | undefined

/** The chat on the screen, or the first one while none has been shown. */
export const getCurrentChatId = (messenger?: Messenger) =>
  Number.parseInt(messenger?.currentTab.id ?? messenger?.chatsList[0] ?? '', 10)

export const getChatByIdFromMessenger = (chatId: ChatId, messenger?: Messenger) =>
  chatId && messenger ? messenger.chatsMap[chatId] : null

/** No screen reaches it. */
export const getCurrentChatFromMessenger = (messenger?: Messenger) =>
  getChatByIdFromMessenger(getCurrentChatId(messenger), messenger)

export const getChatIdForChatType = (type: string, messenger?: Messenger) =>
  messenger?.chatsList.find(chatId => messenger.chatsMap[chatId]?.type === type) ?? null

export const getChatOfType = (type: string, messenger?: Messenger) =>
  getChatByIdFromMessenger(getChatIdForChatType(type, messenger), messenger)

/** Of the other side of the chat. */
export function getClientOnlineStatusData(chatId: ChatId, messenger?: Messenger) {
  const userId = getChatByIdFromMessenger(chatId, messenger)?.msngrEnrich?.userId
  const user = userId ? messenger?.chatUsersStatusesMap[userId] : undefined
  return user && {status: user.status, lastOnlineTs: user.lastOnlineTs}
}

export function getChatAvatarImage({msngrEnrich}: MessengerChat) {
  const avatars = msngrEnrich?.avatars
  return avatars ? avatars.avatar35x45 || avatars.default : ''
}

/** No screen reaches it: the chat widget keeps what is being typed. */
export const getMyMessageFromMessenger = (chatId: string, messenger?: Messenger) =>
  messenger ? messenger.myMessages[chatId] : null

/** No screen reaches it. */
export function getFirstUnreadMessageOrLastOneIndex(messages: MessengerMessage[]) {
  const firstUnread = messages.findIndex(({isUnread}) => isUnread)
  return firstUnread === -1 ? Math.max(messages.length - 1, 0) : firstUnread
}

export function getMessengerOrderTitle(order: MessengerOrder) {
  const subjects = order.listView?.subjects
  return Array.isArray(subjects) ? upperFirst(subjects.join(', ')) : undefined
}
