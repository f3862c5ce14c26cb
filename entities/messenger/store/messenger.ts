// The changes of one messenger and of its chats. Each is given a reducer's draft.
import keyBy from 'lodash/keyBy'
import {MESSENGER_REL_TYPE_ORDER} from '../constants'
import type {
  ChatStatus,
  ChatUserStatus,
  Messenger,
  MessengerChat,
  MessengerOrder,
  PagesAvailability,
  ServerChat,
} from '../types'
import type {ChatsToClear} from './actions'

/**
 * Builds new nested maps on each call, so two messengers never share one. The key in `connection`
 * stays null until an action fills it in.
 */
export const emptyMessenger = (): Messenger => ({
  order: null,
  connection: {type: MESSENGER_REL_TYPE_ORDER, id: null},
  currentTab: {type: 'CHAT', id: null},
  chatsList: [],
  chatsMap: {},
  chatUsersStatusesMap: {},
  isInited: false,
  isLoading: false,
  myMessages: {},
  chatsIsWritingMap: {},
  cursor: null,
  currentChatId: null,
})

const emptyCurrentUser = {id: null, role: null, chatRole: null}

export function mergeOrder(messenger: Messenger, order?: MessengerOrder | null) {
  if (!order) return
  // Read before the merge, since the next line may replace `listView` and with it the colour that
  // is to be kept.
  const before = messenger.order?.listView?.status
  // A shallow merge: fields that the new order lacks stay, but a `listView` that comes replaces
  // the stored one whole.
  messenger.order = {...messenger.order, ...order}
  const {listView} = order
  // The socket's orders name the status without its colour.
  if (before?.statusTheme && listView?.status?.s4status === before.s4status)
    messenger.order.listView = {...listView, status: {statusTheme: before.statusTheme, ...listView?.status}}
}

interface GotChats {
  chats?: ServerChat[] | null
  cursor?: string | null
  messagePagesAvailability?: PagesAvailability
  initial?: boolean
}

export function mergeChats(
  messenger: Messenger,
  {chats, cursor, messagePagesAvailability, initial}: GotChats,
) {
  // Only ever raised here. A later call without `initial` doesn't take it back;
  // `clearChatsMessages` can.
  if (initial) messenger.isInited = true
  // A null or missing cursor leaves the stored one, so news without a cursor doesn't lose the
  // messenger's place.
  if (cursor) messenger.cursor = cursor

  // Chats are added or renewed, never dropped: one that is missing from `chats` stays, and one
  // that is known keeps its position. The page flags are spread last, so they win over the stored
  // ones for each chat given.
  for (const chat of chats ?? []) {
    if (!messenger.chatsList.includes(chat._id)) messenger.chatsList.push(chat._id)
    messenger.chatsMap[chat._id] = {
      ...inflateChat(chat, messenger.chatsMap[chat._id]),
      ...messagePagesAvailability,
    }
    noteStatuses(messenger, chat)
  }
}

/**
 * Replaces the whole entry of a user, so a field missing here is lost. Users without `extUserId`
 * are skipped, as the map has no key for them.
 */
export function noteStatuses({chatUsersStatusesMap}: Messenger, {users}: Pick<ServerChat, 'users'>) {
  for (const {_id, extUserId, status, lastOnlineTs, extUserType} of users ?? [])
    if (extUserId) chatUsersStatusesMap[extUserId] = {_id, extUserId, status, lastOnlineTs, extUserType}
}

/** Of the stored chat there stay its loaded messages, and what only some documents select. */
const inflateChat = (chat: ServerChat, stored?: MessengerChat): MessengerChat => ({
  writable: true,
  currentUser: emptyCurrentUser,
  lastMessage: null,
  msngrEnrich: stored?.msngrEnrich,
  initMessagesLoadedTs: stored?.initMessagesLoadedTs ?? null,
  hasNext: stored?.hasNext,
  hasPrev: stored?.hasPrev,
  ...chat,
  users: keyBy(chat.users, '_id'),
  messagesList: stored?.messagesList ?? [],
  messagesMap: stored?.messagesMap ?? {},
  messageCountByType: chat.messageCountByType ?? stored?.messageCountByType ?? [],
})

/** A change of `writable` alone is not taken. */
export function changeChatsStatuses(messenger: Messenger, list?: ChatStatus[] | null) {
  for (const {containerId, isVisible, isActive, writable, status, msngrEnrich} of list ?? []) {
    const chat = messenger.chatsMap[containerId]
    if (!chat) continue
    // The enrichment is compared by its text, so another order of its keys counts as a change.
    const isSame =
      chat.isVisible === isVisible &&
      chat.isActive === isActive &&
      chat.status === status &&
      JSON.stringify(chat.msngrEnrich) === JSON.stringify(msngrEnrich)
    if (!isSame) Object.assign(chat, {isVisible, isActive, writable, status, msngrEnrich})
  }
}

/**
 * Takes over just these three fields, also when they come undefined. A chat that isn't held is not
 * created.
 */
export function renewChat(messenger: Messenger, {_id, currentUser, msngrEnrich, writable}: ServerChat) {
  const chat = messenger.chatsMap[_id]
  if (chat) Object.assign(chat, {currentUser, msngrEnrich, writable})
}

/**
 * Updates only a user whom `noteStatuses` has recorded before; a status of anybody else is
 * dropped.
 */
export function changeUserStatus(messenger: Messenger, {extUserId, status, lastOnlineTs}: ChatUserStatus) {
  const user = extUserId && messenger.chatUsersStatusesMap[extUserId]
  if (user) Object.assign(user, {status, lastOnlineTs})
}

/**
 * The id is kept even if the chat isn't held yet. Without `loadedTs` the earlier time of loading
 * stays.
 */
export function makeChatCurrent(messenger: Messenger, chatId: string, loadedTs: number | null) {
  messenger.currentChatId = chatId
  const chat = messenger.chatsMap[chatId]
  if (chat && loadedTs) chat.initMessagesLoadedTs = loadedTs
}

/**
 * The chats themselves stay listed. With no messages held, the loading time goes back to null and
 * both flags say that there may be more to load.
 */
export function clearChatsMessages(messenger: Messenger, {chats, resetIsInited}: ChatsToClear) {
  if (resetIsInited) messenger.isInited = false
  for (const id of chats) {
    const chat = messenger.chatsMap[id]
    if (!chat) continue
    chat.messagesList = []
    chat.messagesMap = {}
    chat.initMessagesLoadedTs = null
    chat.hasPrev = true
    chat.hasNext = true
  }
}
