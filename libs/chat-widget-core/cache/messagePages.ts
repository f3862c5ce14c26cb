import type {MessagesPageParams} from '@vandro/network/schema.generated'
import {updateMessageKeys} from '../records/messageKeys'
import type {ChatMessage, MessengerPage} from '../records/records'
import type {CoreBehaviour} from '../scope/options'
import {MESSAGES_PAGE_SIZE} from '../shared/constants'
import {allMessages, findStubOf, isStub, type MessengerCache, mapMessages, reconcile} from './messagesEntry'

/** Which page to ask for, and how its answer joins an entry that has gone on changing since the request left. */

/** "last" is the first load, and every refetch. */
export type PageKind = 'older' | 'newer' | 'last'

export type InitialScroll = Partial<Pick<CoreBehaviour, 'initialScroll' | 'highlightMessageId'>>

export interface PageRequest {
  params: MessagesPageParams
  /** The answer to which the page is to be joined. When that has been replaced meanwhile, the two may not meet. */
  edge: MessengerPage['loaded']
}

/** A page begins after the message that it is asked for, so two stand above the highlighted one. */
const ANCHOR_ABOVE_HIGHLIGHTED = 3

function getInitialPageParams({initialScroll, highlightMessageId}: InitialScroll): MessagesPageParams {
  const highlighted = highlightMessageId ? Number(highlightMessageId) : Number.NaN
  if (initialScroll === 'messageId' && !Number.isNaN(highlighted)) {
    return pageAfter(String(highlighted - ANCHOR_ABOVE_HIGHLIGHTED))
  }
  return initialScroll === 'end'
    ? {last: MESSAGES_PAGE_SIZE}
    : {fromUnread: 'FIRST_ALL', first: MESSAGES_PAGE_SIZE}
}

const pageAfter = (messageId: string) => ({first: MESSAGES_PAGE_SIZE, messageId})

/** Without a message, the newest page. */
export const pageBefore = (messageId?: string) => ({last: MESSAGES_PAGE_SIZE, messageId})

/** Nothing where there is no such page. Without `start`, a lone page is refetched from where it begins now. */
export function pageRequest(
  kind: PageKind,
  entry: MessengerCache | undefined,
  start?: InitialScroll,
): PageRequest | undefined {
  const pages = entry?.pages ?? []
  if (kind === 'older') {
    const {hasPrev, loaded} = pages[0] ?? {}
    return hasPrev ? {params: pageBefore(loaded?.firstId), edge: loaded} : undefined
  }

  const {hasNext, loaded} = pages.at(-1) ?? {}
  if (kind === 'newer')
    return hasNext && loaded?.lastId ? {params: pageAfter(loaded.lastId), edge: loaded} : undefined

  const ownPlace = !start && loaded?.firstId ? String(Number(loaded.firstId) - 1) : undefined
  const anchor = pages.at(-2)?.loaded?.lastId ?? ownPlace
  return {params: anchor ? pageAfter(anchor) : getInitialPageParams(start ?? {}), edge: loaded}
}

/** The page to load next when the one of this kind has brought nothing to see, as one of deleted messages does. */
export function pageForRows(kind: PageKind, entry?: MessengerCache) {
  // Newer pages are asked for one after another anyway, so any row will do.
  const messages = kind === 'older' ? entry?.pages[0]?.messages : allMessages(entry)
  if (messages?.some(message => !message.isHiddenDeleted)) return undefined
  return (['older', 'newer'] as const).find(further => pageRequest(further, entry))
}

interface Answer {
  kind: PageKind
  params: MessagesPageParams
  page: MessengerPage
  /** The entry as it stood when the request left. */
  atRequest?: MessengerCache
}

export function mergePage(entry: MessengerCache, {kind, params, page, atRequest}: Answer): MessengerCache {
  const byId = (source?: MessengerCache) =>
    new Map(allMessages(source).map(message => [message._id, message]))
  const listed = byId(entry)
  const before = byId(atRequest)
  const stubs = [...listed.values()].filter(isStub)
  /** What the answer brings anew. It leaves its old place. */
  const taken = new Set<ChatMessage>()

  const answered = page.messages.map(message => {
    const known = listed.get(message._id)
    const replaced =
      known ??
      findStubOf(
        stubs.filter(stub => !taken.has(stub)),
        message,
      )
    if (!replaced) return message
    taken.add(replaced)
    return known
      ? reconcile(message, known, before.get(message._id))
      : updateMessageKeys(message, replaced.$key)
  })
  const {pages} = mapMessages(entry, message => (taken.has(message) ? undefined : message))
  const {pageParams} = entry

  const last = pages.at(-1)
  if (kind === 'older' || !last) {
    return {pages: [{...page, messages: answered}, ...pages], pageParams: [params, ...pageParams]}
  }

  const lastId = Number(page.loaded?.lastId ?? 0)
  // What is being sent, or has come live since, is newer than the answer.
  const staysAtEnd = (message: ChatMessage) => isStub(message) || Number(message._id) > lastId
  const newLast = {...page, messages: [...answered, ...last.messages.filter(staysAtEnd)]}
  if (kind === 'last') return {pages: [...pages.slice(0, -1), newLast], pageParams: [...pageParams]}

  const formerLast = {...last, messages: last.messages.filter(message => !staysAtEnd(message))}
  return {pages: [...pages.slice(0, -1), formerLast, newLast], pageParams: [...pageParams, params]}
}
