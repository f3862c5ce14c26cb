/*
 * Cuts one page out of a chat's messages as a half-open index range, placed by an anchor id, by
 * the first unread message or by an edge of the list.
 */
import type {MessagesPageParams} from '@vandro/network/schema.generated'
import {isUnread, type Message} from './chat'

const USUAL_SIZE = 30

/** The anchor itself is never in the page, and need not exist. */
export function pageOf(all: Message[], {first, last, messageId, fromUnread}: MessagesPageParams) {
  const size = first ?? last ?? USUAL_SIZE
  const countWhere = (isBefore: (id: number) => boolean) => all.filter(({id}) => isBefore(Number(id))).length
  const from = (start: number) => [start, start + size] as const
  const upTo = (end: number) => [Math.max(0, end - size), end] as const

  function range() {
    const anchor = Number(messageId)
    // With ids 1 to 50, messageId 20 and first 10, twenty ids pass `<= 20`, so the range is [20,
    // 30) and holds ids 21 to 30.
    if (messageId) return first ? from(countWhere(id => id <= anchor)) : upTo(countWhere(id => id < anchor))
    if (!fromUnread) return first ? from(0) : upTo(all.length)
    const firstUnread = all.findIndex(isUnread)
    return firstUnread < 0 ? upTo(all.length) : from(firstUnread)
  }

  const [start, end] = range()
  return {hasPrev: start > 0, hasNext: end < all.length, messages: all.slice(start, end)}
}
