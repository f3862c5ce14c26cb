export {usePersistCallback as usePersistentCallback} from '@vandro/hooks'
export {NBSP, noop, plural} from '@vandro/utils'
export {
  type ContextMenuItem,
  contextMenuPermissionsPredicate,
  isRecentMessage,
  useContextMenuItems,
} from './actions/contextMenu'
export {
  useCallMessageActionMutation,
  useChatCallMessageActionMutation,
  useMessageActionHandler,
} from './actions/messageActions'
export {useCallSupportChatScenarioAction, useCreateSupportTicketIfPossible} from './actions/supportActions'
export {isChatWidgetQuery, queryKeys} from './cache/queryKeys'
export {useChatActions} from './chats/useChatActions'
export {useChatQuery, useMessengerChatsQuery} from './chats/useChatsQuery'
export {ChatClientProvider, chatClientAtom, useChatClient} from './client/ChatClientProvider'
export {composeChatClient as initChatClient} from './client/chatClient'
export {
  type FocusMode,
  type FocusState,
  type SetText,
  useFocusMessage,
  useInputControlQueue,
  useInputControls,
  usePresetMessageText,
  useScrollControls,
  useSetInputControls,
  useSetScrollControls,
} from './composer/inputControls'
export {useChatIcebreakers} from './composer/useChatIcebreakers'
export {useSenderState, useTextWithSuggestion} from './composer/useSenderState'
export {
  byteToMbyte,
  type FileRejection,
  getFilesValidationErrorMessage,
  validateFiles,
} from './composer/validateFiles'
export {
  getIconSize,
  hasTypographyAttributes,
  isAcceptedTypographyToken,
  MESSAGE_ACTION_ATTRNAME,
  MESSAGE_HTML_ATTRNAMES,
} from './content/markupAttributes'
export {
  getChatState,
  getMessageAuthorName,
  getUnreadsBadge,
  groupMessagesBy,
  groupMessagesByCreatedDate,
  useEnrichedMessages,
  useFirstUnreadMessageId,
} from './content/messageList'
export {CHAT_EVENTS, type ChatEvent, type ChatEventListener, convertEventToLog} from './events/chatEvents'
export {createDebugLogger, eventReporter, useEventListener} from './events/eventReporter'
export {
  useChatJoinSubscription,
  useChatSubscription,
  useMessageReactionsSubscription,
  useMessagesSubscription,
} from './live/chatSubscriptions'
export {useRtpState, useSubscription} from './live/socketHooks'
export {useNotifyIsTyping, useNotifyIsTypingQuery, useNotifyIsTypingRtpEvent} from './live/typing'
export {useWidgetQueriesRefetch} from './live/useWidgetQueriesRefetch'
export {useAddMessageReactionMutation, useRemoveMessageReactionMutation} from './messages/reactionMutations'
export {useDeleteMessageMutation} from './messages/useDeleteMessageMutation'
export {
  type EditMessageVariables,
  useEditMessageMutation,
  useMessageChangeQuery,
} from './messages/useEditMessageMutation'
export {useMessagesQuery} from './messages/useMessagesQuery'
export {useReadMessagesMutation} from './messages/useReadMessagesMutation'
export {createChat, createChatInfo, createChatUser, createMessage} from './records/factories'
export {
  getMessageText,
  hasHtmlContent,
  hasImageContent,
  isFormatMessage,
  isImageMessage,
  isPhoneAction,
} from './records/messageKinds'
export type * from './records/records'
export {createStubMessage} from './records/stubs'
export {ChatContext, type ChatContextValue, useChatContext} from './scope/ChatContext'
export {ChatScopeBoundary} from './scope/ChatScopeBoundary'
export {
  type CoreHandlers,
  createChatHandlersAtom,
  type LocalActionHandler,
  mergePublicHandlers,
  setupCoreHandlers,
} from './scope/handlers'
export {
  type ContextMenuOptions,
  type CoreBehaviour,
  type CoreLabels,
  type CoreLayout,
  coreOptionsMerger,
  mergeCoreOptions,
  mergeCorePublicOptions,
} from './scope/options'
export {createChatOptionsAtom} from './scope/optionsAtoms'
export {registerScopedAtom} from './scope/scopedAtoms'
export {useVirtualChat} from './scope/virtualChat'
export {useFailedMessageActions} from './sending/useFailedMessageActions'
export {
  type SendMessageVariables,
  useSendMessageMutation,
  useSendMutationAdditionalVariables,
} from './sending/useSendMessageMutation'
export {type AlbumPicture, composeAlbum} from './shared/composeAlbum'
export {
  CENSORED_MESSAGE_STAMP,
  CONFIRM_CANCEL_EDIT_MESSAGE,
  CONFIRM_DELETE_MESSAGE,
  CONFIRM_UNABLE_EDIT_MESSAGE,
  DEFAULT_DROPZONE_TEXT,
  EDITED_MESSAGE_STAMP,
  LIST_SCROLL_SPY_OFFSET,
  UNREAD_ELEMENT_ID,
} from './shared/constants'
export {
  getDateString,
  getLocalDateString,
  getReadableDate,
  getReadableTime,
  setGlobalTimezone,
} from './shared/dates'
export {
  getChatImageCdnUrl,
  getImageCdnUrl,
  getMessageReactions,
  isBlobImage,
  MESSAGE_REACTIONS_LIST,
} from './shared/pictures'
export {type DeepPartial, pureMergeWith} from './shared/pureMergeWith'
export {useBatchFnCalls, useOnUpdateLayoutEffect} from './shared/timingHooks'
export {useSyncAtomEffect} from './shared/useSyncAtomEffect'
export {ErrorBoundary, withErrorBoundary} from './shared/withErrorBoundary'
export {chatMemory, forgetChatMemory} from './storage/chatMemory'
export {ChatPersistedStorageProvider, createChatPersister} from './storage/chatPersister'
export {
  useWidgetDraftTextUpdate,
  useWidgetFailedMessages,
  useWidgetFailedMessagesUpdate,
  useWidgetSenderState,
  useWidgetStorage,
} from './storage/useWidgetStorage'
