import type {EnrichedMessage} from '~/libs/chat-widget-core'

export const idsOf = (messages: {_id: string}[]) => messages.map(({_id}) => _id)

/** Who has seen a message has read all above it too. The ids are sorted as text. */
export function planReadMarks(seen: EnrichedMessage[], messages: EnrichedMessage[]) {
  const seenIds = idsOf(seen).sort()
  const anchor = messages.findIndex(({_id}) => _id === seenIds[0])
  const above = messages.slice(0, Math.max(anchor, 0)).filter(({isUnread}) => isUnread)
  return {seenIds, markedIds: [...seenIds, ...idsOf(above)], readMessages: [...seen, ...above]}
}
