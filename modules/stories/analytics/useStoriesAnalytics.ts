/*
 * Reports the showing of the stories row and taps on it. The number of stories comes from Redux,
 * focus and header from atoms, and a ref remembers whether the present visit is already reported.
 * Both events get their params from one function, which reads the board's search, filters and
 * session at the moment of the event.
 */
import {usePersistCallback} from '@vandro/hooks'
import {useAppSelector} from '@vandro/ke-common/store/hooks'
import {getDefaultStore, useAtomValue} from 'jotai'
import {useEffect, useRef} from 'react'
import {
  BoardType,
  boardAnalyticsDataAtom,
  boardItemsPositionListAtom,
  getItemIndexInBoardItems,
  isBoardFocusedAtom,
  isHeaderCollapsedAtom,
  selectedFiltersForAnalyticsAtom,
  sessionDataAtom,
  totalCountAtom,
} from '~/entities/ke-orders-entity'
import {getStoriesServiceStoriesCount} from '../iasStories'
import {StoriesAnalytics} from './StoriesAnalytics'

/** Reports the row once for each visit of the board, as soon as it has stories and is not scrolled away. */
export function useStoriesAnalytics() {
  const storiesCount = useAppSelector(getStoriesServiceStoriesCount)
  const isFocused = useAtomValue(isBoardFocusedAtom)
  const isCollapsed = useAtomValue(isHeaderCollapsedAtom)
  // A ref and not state, because marking the visit as reported needs no new render.
  const isReported = useRef(false)

  useEffect(() => {
    // The reset has to come before the return below, which also ends the effect when the board is
    // not focused. Collapsing the header does not reset, so opening it again in the same visit
    // reports nothing.
    if (!isFocused) isReported.current = false
    if (!isFocused || isCollapsed || storiesCount === 0 || isReported.current) return
    isReported.current = true
    // The reports want the row's place only with a tap.
    StoriesAnalytics.StoryBlockShow(paramsOf(storiesCount, 0))
  }, [storiesCount, isFocused, isCollapsed])

  // The positions are read from the store at the tap, without a subscription that would render the
  // row again whenever they change.
  const onStoryBlockClick = usePersistCallback(() => {
    const itemIndex = getItemIndexInBoardItems('STORIES', getDefaultStore().get(boardItemsPositionListAtom))
    StoriesAnalytics.StoryBlockClick(paramsOf(storiesCount, itemIndex))
  })
  return {onStoryBlockClick}
}

function paramsOf(storiesCount: number, itemIndex: number) {
  const {get} = getDefaultStore()
  const {sessionId, sessionDate, isBoardWithFilters} = get(sessionDataAtom)
  const query = get(boardAnalyticsDataAtom).boardSearchQuery ?? ''
  // The filters are spread last, so a filter with the name of a field above would replace it. A
  // missing search query is sent as '' with board_search_used 0.
  return {
    board_search_id: sessionId,
    board_search_dt: sessionDate,
    board_with_filter: Number(isBoardWithFilters),
    board_type: BoardType.NEW,
    story_cnt: storiesCount,
    board_item_index: itemIndex,
    board_search_used: query ? 1 : 0,
    board_search_query: query,
    board_search_orders_found: get(totalCountAtom),
    ...get(selectedFiltersForAnalyticsAtom),
  }
}
