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

/** Takes the messages that come into view, and in batches marks them read and reports them. */
export function useSeenMessages(chatProps: ChatProps, messages: EnrichedMessage[]) {
  const {reportMessageShownPredicate} = useOptions().behaviour
  const {mutate: markRead} = useReadMessagesMutation(chatProps)

  const addRead = useBatchFnCalls(
    usePersistCallback((seen: EnrichedMessage[]) => {
      const {seenIds, markedIds, readMessages} = planReadMarks(seen, messages)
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
    const seen = messages.filter(({_id}) => ids.has(_id))
    const unread = seen.filter(({isUnread, $type}) => isUnread && $type !== 'outbound')
    const shown = seen.filter(message => reportMessageShownPredicate?.(message))
    if (unread.length > 0) addRead(unread)
    if (shown.length > 0) addShown(shown)
  })
}
