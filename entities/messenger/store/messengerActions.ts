/*
 * Builds the actions that concern a single messenger. Every creator puts the messenger's address,
 * `relType` and `relValue`, into the payload and adds the fields that its own function returns.
 * The reducer finds the change for an action by its type in `MESSENGER_CHANGES`, and skips the
 * action if `relValue` is empty. Some changes receive the payload whole, so renaming a field here
 * means renaming it there too.
 */
import {createAction} from '@reduxjs/toolkit'
import type {RelType} from '../constants'
import type {
  ChatMessagesBucket,
  ChatStatus,
  ChatUserStatus,
  MessageAction,
  MessageReader,
  MessengerMessage,
  MessengerOrder,
  PagesAvailability,
  ServerChat,
} from '../types'

/** The creator takes the relation type and the messenger's key, and then the arguments of `fieldsOf`. */
const messengerAction = <Type extends string, Args extends unknown[], Fields>(
  type: Type,
  fieldsOf: (...args: Args) => Fields,
) =>
  createAction(type, (relType: RelType, relValue: string, ...args: Args) => ({
    payload: {relType, relValue, ...fieldsOf(...args)},
  }))

/**
 * For actions whose type says it all: the payload is then the address alone.
 */
const nothing = () => ({})
const chatOnly = (chatId: string) => ({chatId})
const chatFiles = (chatId: string, files: object[]) => ({chatId, files})

/** Makes the messenger's record, so that it can be loaded. */
export const gotNewRelValue = messengerAction('GOT_NEW_REL_VALUE', nothing)
/**
 * This and the next action set and unset one flag, so a loader has to send the second after a
 * failure too, or the messenger stays marked as loading.
 */
export const messengerIsLoading = messengerAction('MESSENGER_IS_LOADING', nothing)
export const messengerIsLoaded = messengerAction('MESSENGER_IS_LOADED', nothing)

/** The order card has loaded the order. */
export const setOrder = messengerAction('SET_ORDER', (order: MessengerOrder) => ({
  order,
  orderId: Number.parseInt(String(order.id), 10),
}))

/**
 * Changes `currentTab` alone; `currentChatId` is set by `setCurrentChatId`.
 */
export const showTab = messengerAction('NAVIGATION_SHOW_TAB', (tabType: string, id: string | null) => ({
  tabType,
  id,
}))

/** `loadedTs` is given when the chat's first page of messages has just been loaded. */
export const setCurrentChatId = messengerAction(
  'SET_CURRENT_CHAT_ID',
  (chatId: string, loadedTs: number | null = null) => ({chatId, loadedTs}),
)

/**
 * The payload goes to `mergeChats` as it is. Arguments are told apart by position, so page flags
 * without a cursor need a null in its place.
 */
export const gotChats = messengerAction(
  'GOT_CHATS',
  (
    chats?: ServerChat[] | null,
    cursor?: string | null,
    messagePagesAvailability?: PagesAvailability,
    initial?: boolean,
  ) => ({chats, cursor, messagePagesAvailability, initial}),
)

/**
 * A chat that the messenger doesn't hold is skipped, not created.
 */
export const chatsStatusesChanged = messengerAction('CHAT_STATUSES_CHANGED', (list: ChatStatus[]) => ({list}))

/**
 * Of the chat given, only `currentUser`, `msngrEnrich` and `writable` reach the store.
 */
export const renewChatData = messengerAction('RENEW_CHAT_DATA', (chat: ServerChat) => ({chat}))

/**
 * Has an effect only for a user already known by `extUserId`.
 */
export const userStatusChanged = messengerAction('USER_STATUS_CHANGED', (userStatus: ChatUserStatus) => ({
  userStatus,
}))

/** Which of a page's flags are to be taken over. */
export interface PageChecks {
  checkGotPrev?: boolean
  checkGotNext?: boolean
}

/**
 * A message that is already held may be sent again to bring its edited text.
 */
export const gotMessages = messengerAction(
  'NEW_MESSAGES',
  (chatMessagesBuckets?: (ChatMessagesBucket | null)[] | null, opts?: PageChecks) => ({
    chatMessagesBuckets,
    opts,
  }),
)

/**
 * The message stays held and is marked, with its text emptied; it doesn't leave the list.
 */
export const messageIsDeleted = messengerAction(
  'MESSAGE_DELETED',
  (containerId: string, messageId: string, isHiddenDeleted?: boolean) => ({
    containerId,
    messageId,
    isHiddenDeleted,
  }),
)

/**
 * `users` are the readers of that one message and end up in its `whoRead`.
 */
export interface ReadEvent {
  containerId: string
  shownMessages?: {messageId: string; users: MessageReader[]}[]
}

/**
 * Takes the event as one object and picks two fields, so whatever else the event carries stays out
 * of the payload.
 */
export const messagesWasRead = messengerAction(
  'MESSAGES_READ',
  ({shownMessages, containerId}: ReadEvent) => ({
    shownMessages,
    containerId,
  }),
)

// The rest keeps a composer, typing marks and buttons in the store. The chat widget keeps its own.

export const myMessageChange = messengerAction(
  'MY_MESSAGE_CHANGE',
  (chatId: string, text: string, editMessageId?: string, replyToId?: string) => ({
    chatId,
    text,
    editMessageId,
    replyToId,
  }),
)
/**
 * Clearing and cancelling an edit run the same change: text, files, reply and edit are all
 * dropped.
 */
export const clearMyMessage = messengerAction('MY_MESSAGE_CLEAR', chatOnly)
export const cancelMessageEdit = messengerAction('CANCEL_MESSAGE_EDIT', chatOnly)
export const messageIsSending = messengerAction(
  'MESSAGE_IS_SENDING',
  (chatId: string, isSending: boolean) => ({chatId, isSending}),
)
/**
 * Removal compares files by identity, so `removeImagesFromChat` needs the very objects that were
 * added here, not copies.
 */
export const addImagesToChat = messengerAction('ADD_IMAGES_TO_CHAT', chatFiles)
export const removeImagesFromChat = messengerAction('REMOVE_IMAGES_FROM_CHAT', chatFiles)

/**
 * Marks are kept per chat and per user, so several people can be writing in one chat at once.
 */
export const isWritingAction = messengerAction(
  'IS_WRITING_TO_CHAT',
  (chatId: string, userType: string, extUserId: string, isWriting: boolean) => ({
    chatId,
    userType,
    extUserId,
    isWriting,
  }),
)

export const newMessage = messengerAction('GOT_NEW_MESSAGE', (message: MessengerMessage) => ({message}))

/**
 * Leaving out `isEditable` makes the message not editable.
 */
export const setMessageEditable = messengerAction(
  'CHANGE_MESSAGE_EDITABLE',
  (chatId: string, messageId: string, isEditable: boolean = false) => ({chatId, messageId, isEditable}),
)

/**
 * `actionId` is looked up among the actions of the chat's `msngrEnrich`, not among those of a
 * message.
 */
export const actionIsLoading = messengerAction(
  'ACTION_IS_LOADING',
  (actionId: string, chatId: string, isLoading: boolean) => ({actionId, chatId, isLoading}),
)

/**
 * An action with a known `_id` replaces the held one; another is appended.
 */
export const gotMessageAction = messengerAction(
  'GOT_MESSAGE_ACTION',
  (containerId: string, messageId: string, action: MessageAction) => ({containerId, messageId, action}),
)

/**
 * The chat id is a number here, while chats are keyed by strings. The lookup still works, as a
 * property key is turned into a string: 1 finds "1".
 */
export const isUploadingPhoto = messengerAction(
  'IS_UPLOADING_PHOTO',
  (chatId: number, isUploading: boolean) => ({
    isUploadingPhoto: isUploading,
    chatId,
  }),
)
