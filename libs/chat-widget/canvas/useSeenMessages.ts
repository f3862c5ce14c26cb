import {usePersistCallback} from '@vandro/hooks'
import {
  CHAT_EVENTS,
  type ChatProps,
  type EnrichedMessage,
  eventReporter,
  useBatchFnCalls,
  useReadMessagesMutation,
} from '~/libs/chat-widget-core'
import {useOptions} from '../options/options'
import {idsOf, planReadMarks} from './readMarks'

function registerMessageShown(shownMessages: EnrichedMessage[]) {
  eventReporter.info({
    type: CHAT_EVENTS.MESSAGES_SHOWN,
    msgData: {shownMessagesIds: idsOf(shownMessages)},
    data: {shownMessages},
  })
}

/**
 * Messages that are reported, or wait in a batch: the list tells of all that it shows, each time that this changes. One
 * that has changed is a new object, and is looked at again.
 */
const taken = new WeakSet<EnrichedMessage>()

/** Takes the messages that come into view, and in batches marks them read and reports them. */
export function useSeenMessages(chatProps: ChatProps, messages: EnrichedMessage[]) {
  const {reportMessageShownPredicate} = useOptions().behaviour
  const {mutate: markRead} = useReadMessagesMutation(chatProps)

  const addRead = useBatchFnCalls(
    usePersistCallback((seen: EnrichedMessage[]) => {
      const open = messages.filter(message => !taken.has(message) || seen.includes(message))
      const {seenIds, markedIds, readMessages} = planReadMarks(seen, open)
      for (const message of readMessages) taken.add(message)
      markRead({shownMessagesIds: markedIds})
      eventReporter.info({
        type: CHAT_EVENTS.MESSAGES_READ,
        msgData: {shownMessagesIds: seenIds, readMessagesIds: idsOf(readMessages)},
        data: {readMessages},
      })
    }),
  )
  const addShown = useBatchFnCalls(registerMessageShown)

  return usePersistCallback((onScreen: EnrichedMessage[]) => {
    // What has stood there for a while may have been read since.
    const ids = new Set(idsOf(onScreen))
    const seen = messages.filter(message => ids.has(message._id) && !taken.has(message))
    for (const message of seen) taken.add(message)
    const unread = seen.filter(({isUnread, $type}) => isUnread && $type !== 'outbound')
    const shown = seen.filter(message => reportMessageShownPredicate?.(message))
    if (unread.length > 0) addRead(unread)
    if (shown.length > 0) addShown(shown)
  })
}
