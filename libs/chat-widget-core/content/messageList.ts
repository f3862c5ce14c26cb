import {convertNumberBadgeCountToText} from '@vandro/utils'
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

interface UnreadLine {
  isReady: boolean
  /** The first message under the line, or null where there is none. Absent until that is known. */
  id?: string | null
  /** The newest message that was known when the list last went out of date. */
  newestKnown?: string
}

/**
 * Where the "unread" separator stands. It stays while the messages become read, and also while more come live. After a
 * load it moves on to the first of the messages that were missed, unless some above them are still unread.
 */
export function useFirstUnreadMessageId(
  messages: EnrichedMessage[],
  totalCount: number | null | undefined,
  isReady: boolean,
  isUnread: (message: EnrichedMessage) => boolean,
) {
  const [line, setLine] = useState<UnreadLine>({isReady: false})

  function place(): UnreadLine {
    const first = messages.findIndex(message => isUnread(message))
    const isMissed = first > messages.findIndex(({_id}) => _id === line.newestKnown)
    // Such a chat is read from its first message on, without a line.
    const isWholeChatUnread = first === 0 && messages.length === totalCount
    const id = isMissed && !isWholeChatUnread ? messages[first]?._id : undefined
    return {isReady, id: id ?? line.id ?? null}
  }

  const isDue = messages.length > 0 && !line.isReady
  if (isReady && isDue) setLine(place())
  else if (!isReady && line.isReady)
    setLine({...line, isReady, newestKnown: messages.findLast(({$state}) => !$state)?._id})
  return isReady && !messages.length ? null : line.id
}

/** No screen reaches these two: the phone's list is grouped newest first, in `chat-widget/list/sections.ts`. */
export const groupMessagesBy = <Message>(messages: Message[], keyOf: (message: Message) => string) =>
  groupBy(messages, keyOf)

export const groupMessagesByCreatedDate = <Message extends ChatMessage>(messages: Message[]) =>
  groupMessagesBy(messages, message => getLocalDateString(message.dateCreated))

export const getUnreadsBadge = (count?: number | null) => convertNumberBadgeCountToText(count ?? 0, 9)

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
