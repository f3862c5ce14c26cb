/*
 * Sends the map's queries through the `fetcher` of each generated hook, so no React component is
 * needed, and unwraps the answers.
 */
import type {MapPlacemarksAnswer} from './MapPlacemark'
import {
  type KeFindNearestOrdersQueryVariables,
  type KeSearchMapBBoxCoordinatesQueryVariables,
  type KeSearchMapPlacemarksQueryVariables,
  useKeFindNearestOrdersQuery,
  useKeSearchMapBBoxCoordinatesQuery,
  useKeSearchMapPlacemarksQuery,
} from './map.generated'

/** Every failure passes to the caller. */
export const OrdersMapService = {
  // The default stands in only for an undefined `filter`; a null one is sent as it is.
  async getMapPlacemarks({
    filter = {},
    ...search
  }: Partial<KeSearchMapPlacemarksQueryVariables>): Promise<MapPlacemarksAnswer> {
    // `fetcher` only prepares the request; the second call sends it.
    const answer = await useKeSearchMapPlacemarksQuery.fetcher({...search, filter})()
    // A null answer becomes an object without pins or clusters, so callers needn't check for null.
    return answer.keSearchMapPlacemarks ?? {}
  },

  async getDefaultMapPosition(variables: KeSearchMapBBoxCoordinatesQueryVariables) {
    const answer = await useKeSearchMapBBoxCoordinatesQuery.fetcher(variables)()
    return {coordinates: answer.keSearchMapBBoxCoordinates ?? undefined}
  },

  /** No screen reaches it. */
  async getNearestMapPlacemarksArea(variables: KeFindNearestOrdersQueryVariables) {
    const answer = await useKeFindNearestOrdersQuery.fetcher(variables)()
    return {coordinates: answer.keFindNearestOrders ?? undefined}
  },
}
