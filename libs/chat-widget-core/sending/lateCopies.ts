import uniqBy from 'lodash/uniqBy'
import {
  allMessages,
  areInterchangeable,
  findDelivered,
  isCopyOf,
  isStub,
  isUnclaimed,
  type MessengerCache,
} from '../cache/messagesEntry'
import type {ChatMessage} from '../records/records'

/** A send whose answer was lost may have arrived. Its copy turns up later: from the socket, or in a page. */
export const mayBeLateCopyOf = (failed: ChatMessage, message: ChatMessage) =>
  Boolean(failed.$sentAfter) && isUnclaimed(message) && isCopyOf(failed, message)

/** When one of two photos without a caption has arrived, nothing tells which, so neither passes for delivered. */
export function findLateCopy(failed: ChatMessage, allFailed: ChatMessage[], entry?: MessengerCache) {
  const listed = allMessages(entry)
  const copies = listed.filter(message => mayBeLateCopyOf(failed, message))
  const [copy] = copies
  if (!copy) return undefined

  const sources = uniqBy([failed, ...allFailed, ...listed.filter(isStub)], '$key').filter(
    source => mayBeLateCopyOf(source, copy) && !findDelivered(entry, source.$key),
  )
  return copies.length >= sources.length || areInterchangeable(sources) ? copy : undefined
}
