import {
  type BoardType,
  mapBoardAnalyticsDataForOrder,
  PageSource,
  type SearchSession,
} from '~/entities/ke-orders-entity'

interface PlaceInList {
  orderId: string
  boardType: BoardType
  /** Among the orders of the list, from 1. */
  boardOrderIndex: number
  /** Among all the items of the board, from 1. The map has none. */
  boardItemIndex?: number
}

/** What the order's card is opened with: its events tell where the specialist has found the order. */
export type SnippetPressParams = ReturnType<typeof createPressParams>

export const createPressParams = (
  place: PlaceInList,
  session: SearchSession,
  analytics: {ofOrder?: object | null; ofList: object},
) => ({
  ...place,
  // The map and a strip of orders count as the board too: `boardType` tells them apart.
  fromPage: PageSource.BOARD,
  searchId: session.sessionId,
  searchDate: session.sessionDate,
  boardWithFilter: session.isBoardWithFilters,
  boardAnalyticsData: mapBoardAnalyticsDataForOrder(analytics.ofOrder, analytics.ofList),
})
