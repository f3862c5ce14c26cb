import {usePersistCallback} from '@vandro/hooks'
import {useCallback, useEffect, useRef} from 'react'
import type {ViewToken} from 'react-native'
import type {EnrichedMessage} from '~/libs/chat-widget-core'
import {useScrollContext} from './ScrollContainer'
import {useIsChatSeen} from './useIsChatSeen'

type Tokens = ViewToken<EnrichedMessage>[]

/** The wait below is our own, since the list's would tell under the wrong name of a message that comes during it. */
const VIEWABILITY = {minimumViewTime: 0, itemVisiblePercentThreshold: 0}
const SEEN_AFTER_MS = 300

/** The tokens without an index are the date lines. */
const messagesOf = (tokens: Tokens) => tokens.flatMap(({index, item}) => (index === null ? [] : item))

/**
 * The list's props that tell of seen messages. What it passes on its way to a far message has not been seen, nor what
 * stands in a chat that the specialist doesn't see, or that isn't placed at its first unread message yet.
 */
export function useViewability(onMessagesSeen: (messages: EnrichedMessage[]) => void, isPlaced: boolean) {
  const {isSettled, isStill} = useScrollContext()
  const isChatSeen = useIsChatSeen() && isPlaced
  const onScreen = useRef<Tokens>([])
  const wait = useRef<ReturnType<typeof setInterval>>(undefined)

  const report = usePersistCallback(() => {
    clearInterval(wait.current)
    onMessagesSeen(messagesOf(onScreen.current))
  })
  const reportWhenSettled = useCallback(() => {
    clearInterval(wait.current)
    // After a long pause of a busy phone the timer runs before the list has told where it stands by now.
    const reportIfStill = () => isSettled() && report()
    wait.current = setInterval(() => isSettled() && requestAnimationFrame(reportIfStill), SEEN_AFTER_MS)
  }, [isSettled, report])

  useEffect(() => {
    if (!isChatSeen) return
    reportWhenSettled()
    return () => {
      clearInterval(wait.current)
      // Who has read a short answer may leave sooner than the list settles.
      if (isStill()) report()
    }
  }, [isChatSeen, isStill, report, reportWhenSettled])

  const onViewableItemsChanged = usePersistCallback(({viewableItems}: {viewableItems: Tokens}) => {
    onScreen.current = viewableItems
    if (isChatSeen) reportWhenSettled()
  })

  return {viewabilityConfig: VIEWABILITY, onViewableItemsChanged}
}
