/*
 * Builds the parts of the map's event parameters: the session's, the visible bounds and the counts
 * of placemarks. They are plain functions of their arguments, which `OrdersMapAnalytics` and its
 * callers combine.
 */
import sumBy from 'lodash/sumBy'
import type {MapBounds} from '../map/geometry'
import type {MapPlacemarksAnswer} from '../map/MapPlacemark'
import type {SearchSession} from '../session/SearchSession'
import {BoardType} from './sources'

/** What every event of the map starts with. */
export const getDefaultMapParams = (session: SearchSession, fromPage?: string) => ({
  board_type: BoardType.MAP,
  board_search_id: session.sessionId,
  board_search_dt: session.sessionDate,
  board_with_filter: Number(session.isBoardWithFilters),
  board_search_query: session.searchQuery ?? '',
  board_search_used: session.searchQuery ? 1 : 0,
  from_page: fromPage,
  ...session.filtersForAnalytics,
})

/**
 * JSON turns a missing coordinate into null, so the list keeps its four places.
 */
export function getMapBoundariesParams({northEast, southWest}: Partial<MapBounds> = {}) {
  return {boundaries: JSON.stringify([northEast?.lat, northEast?.lon, southWest?.lat, southWest?.lon])}
}

/**
 * Two pins and one cluster of 3 give `['5']` orders, 1 cluster and 2 pins. `sumBy` of a missing
 * list is 0, so an empty answer counts as zeros.
 */
export function getPlacemarksAnalyticsData({pins, clusters}: MapPlacemarksAnswer = {}) {
  const pinCount = pins?.length ?? 0
  return {
    map_orders_type: ['map'],
    map_orders_cnt: [String(pinCount + sumBy(clusters, 'count'))],
    clusters_cnt: clusters?.length ?? 0,
    pins_cnt: pinCount,
  }
}
