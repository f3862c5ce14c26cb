// The changes of one messenger. Each is given a reducer's draft.
import type {Messenger} from '../types'
import type {ChatsToClear} from './actions'

export const emptyMessenger = (): Messenger => ({
  order: null,
  chatsList: [],
  chatsMap: {},
  isInited: false,
  currentChatId: null,
})

export function makeChatCurrent(messenger: Messenger, chatId: string, loadedTs: number | null) {
  messenger.currentChatId = chatId
  const chat = messenger.chatsMap[chatId]
  if (chat && loadedTs) chat.initMessagesLoadedTs = loadedTs
}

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
