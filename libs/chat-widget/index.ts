export {
  CHAT_EVENTS,
  ChatClientProvider,
  ChatPersistedStorageProvider,
  ChatScopeBoundary,
  convertEventToLog,
  createDebugLogger,
  getFilesValidationErrorMessage,
  getMessageText,
  hasHtmlContent,
  hasImageContent,
  initChatClient,
  isFormatMessage,
  isFormatMessage as hasFormattedContent,
  isPhoneAction,
  queryKeys,
  useCallMessageActionMutation,
  useCallSupportChatScenarioAction,
  useChatActions,
  useChatCallMessageActionMutation,
  useChatIcebreakers,
  useCreateSupportTicketIfPossible,
  useInputControlQueue,
  useInputControlQueue as useChatControlQueue,
  useNotifyIsTypingQuery,
  usePresetMessageText,
  useScrollControls,
  useSendMessageMutation,
  useSendMutationAdditionalVariables,
} from '~/libs/chat-widget-core'
export {ChatRoot as Chat, type ChatRootProps} from './ChatRoot'
export {chatPersister, handChatsOverTo} from './chatPersister'
export {ChatIcebreakers} from './composer/ChatIcebreakers'
export {useIsChatSeen} from './list/useIsChatSeen'
export {ContextMenuPortalProvider as ChatContextMenuPortalProvider} from './menu/ContextMenuPortalProvider'
export {AuthorName as DefaultAuthorName} from './message/AuthorName'
export {
  mergePublicPlatformHandlers as mergeChatHandlers,
  useHandlers as useChatHandlers,
} from './options/handlers'
export {mergePublicOptions as mergeChatOptions} from './options/options'
export type {ChatHandlers, PartialChatOptions} from './options/types'
export {useAskingAgain, useAskingWithoutSocket} from './screen/useAskingAgain'
export {EmptyState, ErrorState, LoadingState, StateLayout} from './states/stateViews'
