/*
 * Subscribes components to the chat's GraphQL subscriptions and raw socket events, and merges what
 * arrives into the query cache. A subscription event is checked, reported and parsed, then written
 * by upsertChats, receiveMessages or the hear method of a message cache. The hooks return nothing:
 * components see a change by reading the cache. Raw events may carry numeric ids, which are turned
 * into strings before they are compared with cached ones.
 */
import {useQueryClient} from '@tanstack/react-query'
import {usePersistCallback} from '@vandro/hooks'
import type {GqlAnswer} from '@vandro/network/gql/gqlTypes'
import {useAtomValue} from 'jotai'
import groupBy from 'lodash/groupBy'
import uniqBy from 'lodash/uniqBy'
import {useCallback} from 'react'
import {upsertChats} from '../cache/chatsEntry'
import {receiveMessages} from '../cache/messagesEntry'
import {messagesCache, useMessagesCache} from '../cache/useMessagesCache'
import {CHAT_EVENTS, type ChatEventType, LogScopes} from '../events/chatEvents'
import {eventReporter} from '../events/eventReporter'
import {parseGqlDocumentToLogData} from '../events/requestLogging'
import {parseMessengerChats} from '../records/parseChats'
import {parseMessagesReactions, parseMessengerMessages} from '../records/parseMessages'
import type {ChatProps, ChatRelation} from '../records/records'
import {isSameMessageReactions} from '../records/stubs'
import {includeSupportFieldsAtom} from '../scope/optionsAtoms'
import {sentTimezoneOffset} from '../shared/dates'
import {
  ChatWidgetMessengerChatsDocument,
  ChatWidgetMessengerChatsJoinDocument,
  ChatWidgetMessengerMessagesDocument,
  ChatWidgetMessengerMessagesReactionsDocument,
} from './live.text.generated'
import type * as Live from './live.types'
import {useRtpEvent, useSubscription} from './socketHooks'

/** Live events are written straight into the cache; nothing is fetched for them. */

function report(type: ChatEventType, document: string, address: object, data: unknown, variables = address) {
  // The graphql part of the record gets the address, while msgData gets the full variables. They
  // are the same object unless a caller passes the fifth argument, as the chat subscriptions do to
  // add timeZoneOffset.
  eventReporter.info({
    type,
    ...parseGqlDocumentToLogData(document)(address),
    msgData: {variables},
    data,
    tags: [LogScopes.ws],
  })
}

const CHAT_STATE = {
  document: ChatWidgetMessengerChatsDocument,
  name: 'messengerChats',
  type: CHAT_EVENTS.CHAT_SUBSCRIPTION,
}
/**
 * Differs from CHAT_STATE in document, name and event type only. The shared handler reads
 * data.messengerChats for both, so the answer of the join document must use that field as well.
 */
const CHAT_JOIN = {
  document: ChatWidgetMessengerChatsJoinDocument,
  name: 'messengerChatsJoin',
  type: CHAT_EVENTS.CHAT_JOIN_SUBSCRIPTION,
}

function useChatsSubscription(
  {document, name, type}: typeof CHAT_STATE | typeof CHAT_JOIN,
  {relType, relValue}: ChatRelation,
  enabled: boolean,
) {
  const queryClient = useQueryClient()
  const timeZoneOffset = sentTimezoneOffset()
  // useSubscription has onEvent among its effect's dependencies, so a new function on each render
  // would subscribe anew each time. The dependencies are therefore the relation's two values and
  // not the relation object, which a caller may build on every render.
  const onEvent = useCallback(
    ({data}: GqlAnswer<Live.ChatWidgetMessengerChatsSubscription>) => {
      // An answer without chats, such as one that carries only errors, is neither reported nor
      // cached.
      const chats = parseMessengerChats(data?.messengerChats)
      if (!chats) return
      report(type, document, {relType, relValue}, data, {relType, relValue, timeZoneOffset})
      upsertChats(queryClient, {relType, relValue}, chats)
    },
    [queryClient, type, document, relType, relValue, timeZoneOffset],
  )
  useSubscription(document, {relType, relValue, timeZoneOffset}, onEvent, {enabled, name})
}

export const useChatSubscription = (relation: ChatRelation, enabled = true) =>
  useChatsSubscription(CHAT_STATE, relation, enabled)

export const useChatJoinSubscription = (relation: ChatRelation, enabled = true) =>
  useChatsSubscription(CHAT_JOIN, relation, enabled)

export function useMessagesSubscription(chat: ChatProps, enabled = true) {
  const {relType, relValue, chatId} = chat
  const queryClient = useQueryClient()
  const includeSupportFields = useAtomValue(includeSupportFieldsAtom)

  const onEvent = useCallback(
    ({data}: GqlAnswer<Live.ChatWidgetMessengerMessagesSubscription>) => {
      // Stops before the report, so an answer without messages leaves no trace in the log.
      if (!data?.messengerMessages) return
      report(
        CHAT_EVENTS.MESSAGE_SUBSCRIPTION,
        ChatWidgetMessengerMessagesDocument,
        {relType, relValue, chatId},
        data,
      )
      // One event may hold messages of several chats. Each group goes to the cache of the chat it
      // names, not to that of the subscribed chatId, which is why the cache is looked up inside
      // the loop.
      for (const received of parseMessengerMessages(data)) {
        const cache = messagesCache(queryClient, {relType, relValue, chatId: received.chat._id})
        // An empty group is skipped, so it can't create or touch an entry.
        if (received.messages.length) cache.updateOrCreate(entry => receiveMessages(entry, received.messages))
      }
    },
    [queryClient, relType, relValue, chatId],
  )

  // A new object on each render does no harm here, as useSubscription compares the variables by
  // their JSON.
  const variables = {includeSupportFields, relType, relValue, chatId}
  useSubscription(ChatWidgetMessengerMessagesDocument, variables, onEvent, {
    enabled,
    name: 'messengerMessages',
  })
  // These two listeners don't take the enabled flag, so deletions and read marks are handled even
  // while the subscription is off.
  useMessageDeletedRtpEvent(chat)
  useMessageReadRtpEvent(chat)
}

export function useMessageReactionsSubscription({relType, relValue, chatId}: ChatProps, enabled = true) {
  const address = {relType, relValue, chatId}
  const document = ChatWidgetMessengerMessagesReactionsDocument
  const cache = useMessagesCache(address)

  const onEvent = usePersistCallback(
    ({data}: GqlAnswer<Live.ChatWidgetMessengerMessagesReactionsSubscription>) => {
      // Reported before the chat is compared, so the log also shows events that are then ignored.
      report(CHAT_EVENTS.MESSAGE_REACTION_SUBSCRIPTION, document, address, data)
      const change = data?.messengerMessagesReactions
      // Also leaves when the change itself is missing, since undefined differs from chatId.
      if (change?.chatId !== chatId) return
      // Null reactions become an empty list, so the comparison below treats them as a message with
      // no reactions left.
      const reactions = parseMessagesReactions(change.reactions) ?? []
      // The callback returns the fields to change, or undefined for a message that stays as it is.
      // Equal reactions count as no change.
      cache.hear(({_id, reactions: shown}) =>
        _id === change.messageId && !isSameMessageReactions(reactions, shown) ? {reactions} : undefined,
      )
    },
  )
  useSubscription(document, address, onEvent, {enabled, name: 'messengerMessagesReactions'})
}

type RawId = string | number

export function useMessageDeletedRtpEvent(chat: ChatProps) {
  const cache = useMessagesCache(chat)
  useRtpEvent('MSG_CHAT_REMOVED', ({id, isHiddenDeleted}: {id?: RawId; isHiddenDeleted?: boolean | null}) => {
    if (!id) return
    // The message stays in the list and is only marked. An id of 42 matches the _id "42", and a
    // missing or null isHiddenDeleted keeps the value the message already has.
    cache.hear(message =>
      message._id === String(id)
        ? {$state: undefined, isDeleted: true, isHiddenDeleted: isHiddenDeleted ?? message.isHiddenDeleted}
        : undefined,
    )
  })
}

interface ReadMarks {
  shownMessages: {messageId: RawId; users: {userId: RawId; userType: string; extUserId: string}[]}[]
}

export function useMessageReadRtpEvent(chat: ChatProps) {
  const cache = useMessagesCache(chat)
  useRtpEvent('MSG_CHAT_WAS_READ', ({shownMessages}: ReadMarks) => {
    // Grouping turns message ids into string keys, so a mark for 7 is found under the _id "7". A
    // message that occurs twice in the payload gets the users of both marks.
    const marks = groupBy(shownMessages, 'messageId')
    cache.hear(({_id: messageId, whoRead}) => {
      const readers = marks[messageId]
        ?.flatMap(({users}) => users)
        .map(({userId, userType, extUserId}) => ({_id: String(userId), extUserType: userType, extUserId}))
      // uniqBy keeps the first of equal ids, so new readers must come first to replace older
      // records. With new reader 2 and whoRead 1, 2 the result is the new 2, then 1. A message
      // without marks gives undefined and isn't changed.
      return readers && {whoRead: uniqBy([...readers, ...whoRead], '_id')}
    })
  })
}
