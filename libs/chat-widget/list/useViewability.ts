import {usePersistCallback} from '@vandro/hooks'
import {useCallback, useEffect, useRef} from 'react'
import type {ViewToken} from 'react-native'
import type {EnrichedMessage} from '~/libs/chat-widget-core'
import {useScrollContext} from './ScrollContainer'
import {useIsChatSeen} from './useIsChatSeen'

type Tokens = ViewToken<EnrichedMessage>[]

const VIEWABILITY = {minimumViewTime: 300, itemVisiblePercentThreshold: 0}

/**
 * The tokens without an index are the date lines. A token's own `item` is what stood at its place when the wait began:
 * a message that has come since then is told of this once, under the item of its neighbour.
 */
const messagesOf = (tokens: Tokens): EnrichedMessage[] =>
  tokens.flatMap(
    ({index, isViewable, section}) => (index !== null && isViewable && section.data[index]) || [],
  )

/**
 * The list's props that tell of seen messages. What it passes on its way to a far message has not been seen, nor what
 * stands in a chat that the specialist doesn't see.
 */
export function useViewability(onMessagesSeen: (messages: EnrichedMessage[]) => void) {
  const {isSettled} = useScrollContext()
  const isChatSeen = useIsChatSeen()
  const onScreen = useRef<Tokens>([])
  const wait = useRef<ReturnType<typeof setInterval>>(undefined)

  const endWait = useCallback(() => {
    clearInterval(wait.current)
    wait.current = undefined
  }, [])

  /** The list tells of a row only once, and some of those that were held back may still be there in the end. */
  const reportWhenSettled = usePersistCallback(() => {
    endWait()
    wait.current = setInterval(() => {
      if (!isSettled()) return
      endWait()
      onMessagesSeen(messagesOf(onScreen.current))
    }, VIEWABILITY.minimumViewTime)
  })

  useEffect(() => {
    if (isChatSeen) reportWhenSettled()
    return endWait
  }, [isChatSeen, reportWhenSettled, endWait])

  const onViewableItemsChanged = usePersistCallback(
    ({viewableItems, changed}: {viewableItems: Tokens; changed: Tokens}) => {
      onScreen.current = viewableItems
      if (!isChatSeen) return
      if (isSettled() && wait.current === undefined) onMessagesSeen(messagesOf(changed))
      else reportWhenSettled()
    },
  )

  return {viewabilityConfig: VIEWABILITY, onViewableItemsChanged}
}
