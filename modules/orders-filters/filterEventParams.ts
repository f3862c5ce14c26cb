import {type BoardType, readSessionAnalyticsData} from '~/entities/ke-orders-entity'

/** What the events of the filters start with. */
export function filterEventParams(boardType: BoardType) {
  const {board_search_id, board_search_dt} = readSessionAnalyticsData(boardType)
  return {board_search_id, board_search_dt, board_type: boardType}
}
