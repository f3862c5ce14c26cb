/*
 * Types what a message mutation sends and what it answers; the file variants are aliases, so a
 * change to the first pair reaches them too.
 */
import type {MessagePayload} from '../records/fragments.types'

export interface ChatWidgetSendMessageMutationVariables {
  chatId: string
  /** The caption, where there are pictures. */
  text?: string
  replyToId?: string | null
  intercomOrderId?: string | null
  includeSupportFields?: boolean
}
/**
 * The message can be null or absent, even in an answer.
 */
export type ChatWidgetSendMessageMutation = {sendMessage?: MessagePayload | null}

export type ChatWidgetSendMessageIFileMutationVariables = ChatWidgetSendMessageMutationVariables
export type ChatWidgetSendMessageIFileMutation = ChatWidgetSendMessageMutation
export type ChatWidgetSendMessageOFileMutationVariables = ChatWidgetSendMessageMutationVariables
export type ChatWidgetSendMessageOFileMutation = ChatWidgetSendMessageMutation
