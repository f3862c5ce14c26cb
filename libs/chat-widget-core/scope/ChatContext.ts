import {createContext, useContext} from 'react'
import type {ChatUser, EnrichedMessage, MessageAction, MessageImage, ReactionType} from '../records/records'

/** What the messages of the shown chat know of it, and what their presses do. */
export interface ChatContextValue {
  currentUser: ChatUser
  isReadOnly: boolean
  /** Staff may delete a message of any age. */
  isAdminMode: boolean
  highlightMessageId?: string | null
  highlightMessage(messageId?: string | null): void
  /** Fails when the server's call does. The host has been told by then. */
  onMessageAction(action: MessageAction, messageId: string, extra?: unknown): Promise<void>
  onMessageContextMenuAction(menuItemId: string, message: EnrichedMessage): unknown
  onMessageImage?(image: Pick<MessageImage, 'url'>, message?: EnrichedMessage, extra?: unknown): unknown
  onMessageReactionAdd(messageId: string, reactionType: ReactionType): unknown
  onMessageReactionRemove(messageId: string, reactionId: string): unknown
  onCallSupportChatScenarioAction(
    messageId: string,
    actionId: string,
    targetId?: string | null,
  ): Promise<unknown>
}

export const ChatContext = createContext<ChatContextValue | undefined>(undefined)
ChatContext.displayName = 'ChatContext'

export function useChatContext() {
  const value = useContext(ChatContext)
  if (!value) throw new Error('ChatContext should be used within the ChatContext.Provider!')
  return value
}
