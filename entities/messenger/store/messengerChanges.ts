/*
 * Maps the type of each single-messenger action to the change it makes. The reducer looks a type
 * up here and calls the entry with the action and a function that finds the messenger; the entry
 * checks the payload, fetches the messenger's draft and mutates it in place. Changes to chats and
 * messages are handed to the neighbouring modules, while loading flags, typing marks and the
 * composer's drafts are handled here. A type without an entry leaves the state alone.
 */
import {type ActionCreatorWithPreparedPayload, original, type UnknownAction} from '@reduxjs/toolkit'
import type {RelType} from '../constants'
import type {Messenger, MyMessage} from '../types'
import * as messages from './messages'
import * as chats from './messenger'
import * as actions from './messengerActions'

interface Address {
  relType: RelType
  relValue: string
}

/**
 * Finding may also create: the reducer's function adds an empty messenger under an unknown key.
 */
type MessengerAt = (address: Address) => Messenger

/**
 * Ties a change to its creator's payload type, so that the entries below are checked by the
 * compiler. Returns a key and value pair for the `Map`.
 */
const on = <Args extends unknown[], Payload extends Address>(
  creator: ActionCreatorWithPreparedPayload<Args, Payload>,
  change: (messenger: Messenger, payload: Payload) => void,
) =>
  [
    creator.type,
    (action: UnknownAction, messengerAt: MessengerAt) => {
      // The key is checked before `messengerAt` is called; otherwise an action without one would
      // leave an empty messenger in the map.
      if (creator.match(action) && action.payload.relValue)
        change(messengerAt(action.payload), action.payload)
    },
  ] as const

/**
 * A function and not a constant, so that each chat gets its own `files` array to push into.
 */
const emptyMyMessage = (): MyMessage => ({
  text: '',
  type: 'TEXT',
  isSending: false,
  replyToId: null,
  editMessageId: null,
  files: [],
})

/**
 * The draft of a chat exists from the first change to it, so callers needn't check for one.
 */
function draftOf(messenger: Messenger, chatId: string) {
  messenger.myMessages[chatId] ??= emptyMyMessage()
  return messenger.myMessages[chatId]
}

/**
 * Puts a new draft in place of the old one, which also ends `isSending` and forgets the edited
 * message.
 */
function clearDraft(messenger: Messenger, {chatId}: {chatId: string}) {
  messenger.myMessages[chatId] = emptyMyMessage()
}

/** What each action that names one messenger does to it, by the action's type. */
export const MESSENGER_CHANGES = new Map([
  on(actions.gotNewRelValue, (messenger, {relType, relValue}) => {
    // Both values come from the address, so the record ends up knowing the key under which it is
    // stored.
    messenger.connection = {type: relType, id: relValue}
  }),
  on(actions.messengerIsLoading, messenger => {
    messenger.isLoading = true
  }),
  on(actions.messengerIsLoaded, messenger => {
    messenger.isLoading = false
  }),
  on(actions.showTab, (messenger, {tabType, id}) => {
    messenger.currentTab = {type: tabType, id}
  }),
  on(actions.setOrder, (messenger, {order}) => chats.mergeOrder(messenger, order)),
  on(actions.setCurrentChatId, (messenger, {chatId, loadedTs}) =>
    chats.makeChatCurrent(messenger, chatId, loadedTs),
  ),
  on(actions.gotChats, chats.mergeChats),
  on(actions.chatsStatusesChanged, (messenger, {list}) => chats.changeChatsStatuses(messenger, list)),
  on(actions.renewChatData, (messenger, {chat}) => chats.renewChat(messenger, chat)),
  on(actions.userStatusChanged, (messenger, {userStatus}) => chats.changeUserStatus(messenger, userStatus)),

  on(actions.gotMessages, (messenger, {chatMessagesBuckets, opts}) =>
    messages.addMessages(messenger, chatMessagesBuckets, opts),
  ),
  on(actions.newMessage, (messenger, {message}) => messages.addMessageToChat(messenger, message)),
  on(actions.messageIsDeleted, messages.markMessageAsDeleted),
  on(actions.messagesWasRead, messages.markMessagesAsRead),
  on(actions.setMessageEditable, (messenger, {chatId, messageId, isEditable}) => {
    // Nothing happens for a message that isn't loaded; the mark is not kept for later.
    const message = messages.heldMessage(messenger, chatId, messageId)
    if (message) message.editable = isEditable
  }),
  on(actions.gotMessageAction, (messenger, {containerId, messageId, action}) => {
    const message = messages.heldMessage(messenger, containerId, messageId)
    if (!message) return
    message.actions ??= []
    // With two actions held, an unknown `_id` gives -1 and the action is written at index 2, the
    // end. One found at 0 is overwritten there, so the order stays.
    const place = message.actions.findIndex(({_id}) => _id === action._id)
    message.actions[place === -1 ? message.actions.length : place] = action
  }),

  on(actions.actionIsLoading, (messenger, {chatId, actionId, isLoading}) => {
    // Each step of the path may be missing: the chat, its enrichment or the action. The flag is
    // then dropped.
    const action = messenger.chatsMap[chatId]?.msngrEnrich?.actions?.find(({_id}) => _id === actionId)
    if (action) action.isLoading = isLoading
  }),
  on(actions.isUploadingPhoto, (messenger, {chatId, isUploadingPhoto}) => {
    const chat = messenger.chatsMap[chatId]
    if (chat) chat.isUploadingPhoto = isUploadingPhoto
  }),
  on(actions.isWritingAction, ({chatsIsWritingMap}, {chatId, userType, extUserId, isWriting}) => {
    // Both ids serve as keys below. When somebody stops writing, the entry stays with `isWriting`
    // false, and the marks of the others in the chat are kept.
    if (!chatId || !extUserId) return
    chatsIsWritingMap[chatId] = {
      ...chatsIsWritingMap[chatId],
      [extUserId]: {chatId, userType, extUserId, isWriting},
    }
  }),

  on(actions.myMessageChange, (messenger, {chatId, text, replyToId, editMessageId}) => {
    const draft = draftOf(messenger, chatId)
    // The edited message is kept when none is named, so typing on doesn't turn an edit into a new
    // message. The reply isn't: without `replyToId` it is dropped.
    Object.assign(draft, {text, replyToId, editMessageId: editMessageId ?? draft.editMessageId})
  }),
  on(actions.clearMyMessage, clearDraft),
  on(actions.cancelMessageEdit, clearDraft),
  on(actions.messageIsSending, (messenger, {chatId, isSending}) => {
    draftOf(messenger, chatId).isSending = isSending
  }),
  on(actions.addImagesToChat, (messenger, {chatId, files}) => {
    draftOf(messenger, chatId).files.push(...files)
  }),
  on(actions.removeImagesFromChat, (messenger, {chatId, files}) => {
    // Read directly and not through `draftOf`, so that removing files from a chat without a draft
    // doesn't create one.
    const draft = messenger.myMessages[chatId]
    if (!draft || files.length === 0) return
    // Files are told apart by identity, which a draft of them doesn't have.
    draft.files = (original(draft) ?? draft).files.filter(file => !files.includes(file))
  }),
])
