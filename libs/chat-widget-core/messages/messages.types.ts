/*
 * Describes the variables and answers of the message requests: reading pages, deleting, editing,
 * marking as shown and reacting. The main field of each answer may be missing or null, so a
 * request that resolves doesn't by itself prove that it had a result.
 */
import type * as Schema from '@vandro/network/schema.generated'
import type {MessagePayload, Received, ReceivedMessages} from '../records/fragments.types'
import type {ChatProps, MessageReaction} from '../records/records'

export type ChatWidgetMessengerChatMessagesQueryVariables = ChatProps & {
  /**
   * loggable keeps this record by its name, then filters the fields inside it in the same way.
   */
  pageParam: Schema.MessagesPageParams
  includeSupportFields?: boolean
}
/**
 * One chat's messages, with flags that tell whether there are pages on either side.
 */
export interface ChatWidgetMessengerChatMessagesQuery {
  messengerChatMessages?: (ReceivedMessages & {hasPrev: boolean; hasNext: boolean}) | null
}

export type ChatWidgetDeleteMessageMutationVariables = Schema.DeleteMessageInput
export type ChatWidgetDeleteMessageMutation = {deleteMessage?: MessagePayload | null}

export interface ChatWidgetEditMessageMutationVariables {
  messageId: string
  /**
   * loggable doesn't keep this name, so the text stays out of the graphql part of a log record,
   * while messageId and savedImageIds pass by their endings.
   */
  text?: string
  savedImageIds?: string[]
  includeSupportFields?: boolean
}
export type ChatWidgetEditMessageMutation = {editMessage?: MessagePayload | null}
/**
 * The image edits, with or without an upload, share the variables and answer of the text edit, so
 * a change there reaches all three.
 */
export type ChatWidgetEditImageMessageMutationVariables = ChatWidgetEditMessageMutationVariables
export type ChatWidgetEditImageMessageMutation = ChatWidgetEditMessageMutation
export type ChatWidgetEditImageMessageUploadMutationVariables = ChatWidgetEditMessageMutationVariables
export type ChatWidgetEditImageMessageUploadMutation = ChatWidgetEditMessageMutation

export type ChatWidgetMessageChangeQueryVariables = {messageIds: string[]}
export type ChatWidgetMessageChangeQuery = {getMessageChangesById?: Received<Schema.MessageChange>[] | null}

export type ChatWidgetMessageShownMutationVariables = {shownMessagesIds: string[]}
export type ChatWidgetMessageShownMutation = {messageShown?: Schema.MessageShownPayload | null}

export type ChatWidgetAddMessageReactionMutationVariables = Schema.AddMessageReactionInput
export interface ChatWidgetAddMessageReactionMutation {
  /**
   * Besides the reaction, the answer carries its own published flag, which is separate from the
   * request having succeeded.
   */
  addMessageReaction?: Received<{published: boolean; reaction: MessageReaction}> | null
}

export type ChatWidgetRemoveMessageReactionMutationVariables = Schema.RemoveMessageReactionInput
export interface ChatWidgetRemoveMessageReactionMutation {
  removeMessageReaction?: Schema.RemoveMessageReactionPayload | null
}
