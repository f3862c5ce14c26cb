import type {FlashListRef, ViewToken} from '@shopify/flash-list'
import {atom, getDefaultStore, useAtomValue} from 'jotai'
import {type RefObject, useCallback, useEffect, useRef, useState} from 'react'
import {
  type BoardListRow,
  isBoardFocusedAtom,
  OrdersBoardListViewType,
  sessionIdAtom,
  setCarouselInViewportAtom,
} from '~/entities/ke-orders-entity'
import {interactions} from '~/platform/interactions'
import {reportViewedRow} from './reportViewedRow'

/** The rows that the board opens with count at once; later ones only when they stay so long. */
const MINIMUM_VIEW_TIME_MS = 500

type Token = ViewToken<BoardListRow | undefined>

type List = Pick<FlashListRef<BoardListRow>, 'getLayout' | 'recomputeViewableItems' | 'recordInteraction'>

const watchedSessionIdAtom = atom(get => (get(isBoardFocusedAtom) ? get(sessionIdAtom) : ''))

/** Reports the rows that are on screen while the board is in front. Gives the list's props for that. */
export function useViewedAnalytics(listRef: RefObject<List | null>) {
  // The list keeps the first object that it is given, so this one is changed in place.
  const [viewabilityConfig] = useState({
    itemVisiblePercentThreshold: 90,
    waitForInteraction: true,
    minimumViewTime: 0,
  })

  const sessionId = useAtomValue(watchedSessionIdAtom)
  const startedSessionId = useRef('')
  useEffect(() => {
    if (!sessionId || sessionId === startedSessionId.current) return
    let cancelTask: (() => void) | undefined
    // A frame later: until the list has laid a shorter page out, it looks for the old page's places and throws. And not
    // before the first rows are painted: each is drawn again when it counts as seen.
    const frame = requestAnimationFrame(() => {
      cancelTask = interactions.runAfter(() => {
        startedSessionId.current = sessionId
        // The list remembers places, not rows: to it the first rows of a new session are nothing new.
        listRef.current?.recomputeViewableItems()
        listRef.current?.recordInteraction()
      })
    })
    return () => {
      cancelAnimationFrame(frame)
      cancelTask?.()
    }
  }, [sessionId, listRef])

  const onViewableItemsChanged = useCallback(
    ({viewableItems, changed}: {viewableItems: Token[]; changed: Token[]}) => {
      if (!getDefaultStore().get(isBoardFocusedAtom)) return
      viewabilityConfig.minimumViewTime = MINIMUM_VIEW_TIME_MS
      // The list takes a row that draws nothing, such as a paused survey, for a fully visible one.
      const drawn = viewableItems.filter(({index}) => listRef.current?.getLayout(index ?? -1)?.height)
      for (const {item} of drawn) if (item) reportViewedRow(item)
      noteCarousels(changed)
    },
    [viewabilityConfig, listRef],
  )

  return {viewabilityConfig, onViewableItemsChanged}
}

function noteCarousels(changed: Token[]) {
  for (const {item, isViewable} of changed)
    if (item?.type === OrdersBoardListViewType.carousel)
      getDefaultStore().set(setCarouselInViewportAtom, {carouselId: item.key, state: isViewable})
}
