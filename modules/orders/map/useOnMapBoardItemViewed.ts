import {useAtomValue} from 'jotai'
import {type RefObject, useEffect, useRef} from 'react'
import type {FlatList, ViewToken} from 'react-native'
import {type BoardItemPosition, mapSessionDataAtom} from '~/entities/ke-orders-entity'
import {reportMapOrderSeen} from './mapAnalytics'

const VIEWABILITY = {viewAreaCoveragePercentThreshold: 90, waitForInteraction: true}

function reportRows({changed}: {changed: ViewToken<BoardItemPosition>[]}) {
  for (const {item, index} of changed) {
    if (item.type === 'SNIPPET' && index !== null) reportMapOrderSeen(item.id, index + 1)
  }
}

/** The list's props that report each order once in a session of the map, and none under a closed sheet. */
export function useOnMapBoardItemViewed(
  list: RefObject<FlatList<BoardItemPosition> | null>,
  isSheetOpened: boolean,
) {
  const {sessionId} = useAtomValue(mapSessionDataAtom)
  const handledSessionId = useRef('')

  useEffect(() => {
    if (!isSheetOpened || !sessionId || sessionId === handledSessionId.current) return
    handledSessionId.current = sessionId
    list.current?.recordInteraction()
  }, [list, isSheetOpened, sessionId])

  return {viewabilityConfig: VIEWABILITY, onViewableItemsChanged: reportRows}
}
