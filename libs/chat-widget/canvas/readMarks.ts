import type {EnrichedMessage} from '~/libs/chat-widget-core'

export const idsOf = (messages: {_id: string}[]) => messages.map(({_id}) => _id)

/**
 * Who has seen a message has read all above it too, also those that a quick scroll has skipped between two seen ones.
 * The seen ids are sorted as text, because the reports of read messages list them so.
 */
export function planReadMarks(seen: EnrichedMessage[], messages: EnrichedMessage[]) {
  const seenIds = idsOf(seen).sort()
  const lowestSeen = messages.map(({_id}) => seenIds.includes(_id)).lastIndexOf(true)
  const above = messages
    .slice(0, Math.max(lowestSeen, 0))
    .filter(({_id, isUnread}) => isUnread && !seenIds.includes(_id))
  return {seenIds, markedIds: [...seenIds, ...idsOf(above)], readMessages: [...seen, ...above]}
}
