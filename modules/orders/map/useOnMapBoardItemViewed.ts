import {useAtomValue} from 'jotai'
import {type RefObject, useEffect} from 'react'
import type {FlatList, ViewToken} from 'react-native'
import {type BoardItemPosition, mapSessionDataAtom} from '~/entities/ke-orders-entity'
import {reportMapOrderSeen} from './mapAnalytics'

const VIEWABILITY = {viewAreaCoveragePercentThreshold: 90, waitForInteraction: true}

/** Not the rows that have changed: after a load those include the ones of the list that is gone. */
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
    // The list tells only of new keys, and a later page can bring an order again.
    keyExtractor: ({id}: BoardItemPosition, index: number) => `${sessionId} ${id} ${index}`,
  }
}
