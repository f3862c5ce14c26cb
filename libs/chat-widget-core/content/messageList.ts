import groupBy from 'lodash/groupBy'
import {useMemo, useState} from 'react'
import type {ChatMessage, ChatUser, EnrichedMessage, MessengerPage} from '../records/records'
import {getLocalDateString} from '../shared/dates'
import {createEnricher, type EnrichOptions} from './enrichMessages'

const NONE: never[] = []

/** `extra` only makes the list be worked out anew when it changes. */
export function useEnrichedMessages(
  pages: MessengerPage[] | undefined,
  currentUser: ChatUser | undefined,
  options: EnrichOptions,
  failedMessages: ChatMessage[] = NONE,
  extra?: unknown,
): EnrichedMessage[] {
  // biome-ignore lint/correctness/useExhaustiveDependencies: `extra` is there to drop what the enricher remembers.
  const enrich = useMemo(
    () => currentUser && createEnricher(currentUser, options),
    [currentUser, options, extra],
  )
  return useMemo(
    () => (pages && enrich ? enrich([...pages.flatMap(page => page.messages), ...failedMessages]) : NONE),
    [pages, enrich, failedMessages],
  )
}

/** Where the "unread" separator stands. Decided once, so that it stays while the messages become read. */
export function useFirstUnreadMessageId(
  messages: EnrichedMessage[],
  totalCount: number | null | undefined,
  isReady: boolean,
  isUnread: (message: EnrichedMessage) => boolean,
) {
  const [decided, setDecided] = useState<string | null>()
  if (decided !== undefined || !isReady) return decided
  if (!messages.length) return null

  const first = messages.find(message => isUnread(message))
  const isWholeChatUnread = first === messages[0] && messages.length === totalCount
  const id = first && !isWholeChatUnread ? first._id : null
  setDecided(id)
  return id
}

export const groupMessagesBy = <Message>(messages: Message[], keyOf: (message: Message) => string) =>
  groupBy(messages, keyOf)

export const groupMessagesByCreatedDate = <Message extends ChatMessage>(messages: Message[]) =>
  groupMessagesBy(messages, message => getLocalDateString(message.dateCreated))

export function getUnreadsBadge(count?: number | null) {
  if (!count) return ''
  return count > 9 ? '9+' : String(count)
}

export function getMessageAuthorName({extUserType, profile, client, userMsngrEnrich}: ChatUser) {
  if (extUserType === 'PROFILE') return profile?.shortName ?? ''
  return (extUserType === 'CLIENT' ? client : userMsngrEnrich)?.name ?? ''
}

export type ChatState = 'loading' | 'error' | 'loaded' | 'empty'

export function getChatState(facts: {
  isLoading: boolean
  isInvalid: boolean
  hasContent: boolean
}): ChatState {
  if (facts.isLoading) return 'loading'
  if (facts.isInvalid) return 'error'
  return facts.hasContent ? 'loaded' : 'empty'
}
