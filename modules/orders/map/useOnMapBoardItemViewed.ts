import {useAtomValue} from 'jotai'
import {type RefObject, useEffect} from 'react'
import type {FlatList, ViewToken} from 'react-native'
import {type BoardItemPosition, mapSessionDataAtom} from '~/entities/ke-orders-entity'
import {reportMapOrderSeen} from './mapAnalytics'

const VIEWABILITY = {viewAreaCoveragePercentThreshold: 90, waitForInteraction: true}

/** Takes `viewableItems` and not `changed`, which after a load also holds rows of the former list. */
function reportRows({viewableItems}: {viewableItems: ViewToken<BoardItemPosition>[]}) {
  for (const {item, index} of viewableItems) {
    if (item.type === 'SNIPPET' && index !== null) reportMapOrderSeen(item.id, index + 1)
  }
}

/** The list's props that report each order once in a session of the map, beginning when the sheet opens. */
export function useOnMapBoardItemViewed(
  list: RefObject<FlatList<BoardItemPosition> | null>,
  isSheetOpened: boolean,
) {
  const {sessionId} = useAtomValue(mapSessionDataAtom)

  useEffect(() => {
    if (isSheetOpened && sessionId) list.current?.recordInteraction()
  }, [list, isSheetOpened, sessionId])

  return {
    viewabilityConfig: VIEWABILITY,
    onViewableItemsChanged: reportRows,
    // The list reports a key once, so a new session needs new ones. A later page can repeat an order, hence the index.
    keyExtractor: ({id}: BoardItemPosition, index: number) => `${sessionId} ${id} ${index}`,
  }
}
