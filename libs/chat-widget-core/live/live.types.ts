/*
 * Describes the variables and answers of the live operations for chatSubscriptions and typing. The
 * main field of each answer may be missing or null, so handlers check it before they read further.
 */
import type {IsWritingTextToChatInput, IsWritingTextToChatPayload} from '@vandro/network/schema.generated'
import type {Received, ReceivedChat, ReceivedMessages} from '../records/fragments.types'
import type {ChatProps, ChatRelation, MessageReaction} from '../records/records'

/**
 * The offset travels with the relation, so a changed offset changes the variables' JSON and starts
 * a new subscription.
 */
export type ChatWidgetMessengerChatsSubscriptionVariables = ChatRelation & {timeZoneOffset: string}
export type ChatWidgetMessengerChatsSubscription = {messengerChats?: (ReceivedChat | null)[] | null}
export type ChatWidgetMessengerChatsJoinSubscriptionVariables = ChatWidgetMessengerChatsSubscriptionVariables
/**
 * Same shape as the chats subscription, which lets one handler serve both.
 */
export type ChatWidgetMessengerChatsJoinSubscription = ChatWidgetMessengerChatsSubscription

export type ChatWidgetMessengerMessagesSubscriptionVariables = ChatProps & {includeSupportFields?: boolean}
export type ChatWidgetMessengerMessagesSubscription = {messengerMessages?: (ReceivedMessages | null)[] | null}

export type ChatWidgetMessengerMessagesReactionsSubscriptionVariables = ChatProps
export interface ChatWidgetMessengerMessagesReactionsSubscription {
  messengerMessagesReactions?: {
    chatId: string
    messageId: string
    /**
     * Null is allowed here and is handled as an empty list.
     */
    reactions?: Received<MessageReaction[]> | null
  } | null
}

export type ChatWidgetNotifyIsTypingMutationVariables = IsWritingTextToChatInput
export type ChatWidgetNotifyIsTypingMutation = {isWritingTextToChat?: IsWritingTextToChatPayload | null}
