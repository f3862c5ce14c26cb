/*
 * Turns what happens on the orders map into events with the parameter names of the reports. A
 * caller passes the session and camel-case fields; `mapEvent` puts the session's parameters first
 * and adds those picked by the function that the table pairs with the event.
 */
import type {EventParams} from '@vandro/analytics/events'
import {eventTable, mappedEvent} from '@vandro/analytics/events/eventTable'
import type {MapBounds} from '../map/geometry'
import type {SearchSession} from '../session/SearchSession'
import {getDefaultMapParams, getMapBoundariesParams, type getPlacemarksAnalyticsData} from './mapParams'

interface MapEvent {
  sessionData: SearchSession
  fromPage?: string
  searchQueryEntities?: string
  searchQuerySource?: string | null
}

interface ListEvent extends MapEvent {
  mapBoundaries?: MapBounds
  ordersFound?: number
}

/**
 * The counts keep the names that `getPlacemarksAnalyticsData` gives them, so a caller can spread
 * its result straight into the event.
 */
interface AreaEvent extends ListEvent, Partial<ReturnType<typeof getPlacemarksAnalyticsData>> {
  emptyStateErrorMessage?: string
}

export interface MapSnippetEvent extends MapEvent {
  orderId: string
  /** The place among the sheet's rows, from 1. */
  itemIndex: number
  ordersFound?: number
  /** Their labels. */
  order_badges?: (string | null | undefined)[]
}

/**
 * Shared by the other builders, and enough alone for the buttons, which have nothing more to tell.
 */
const queryParams = (event: MapEvent) => ({
  board_search_query_entities: event.searchQueryEntities,
  board_search_query_source: event.searchQuerySource,
})

/**
 * Fields are picked by name, so a new one in `AreaEvent` isn't sent until it is listed here.
 * Without bounds, `boundaries` is still sent, as a list of four nulls.
 */
const areaParams = (event: AreaEvent) => ({
  ...getMapBoundariesParams(event.mapBoundaries),
  ...queryParams(event),
  board_search_orders_found: event.ordersFound,
  map_orders_type: event.map_orders_type,
  map_orders_cnt: event.map_orders_cnt,
  clusters_cnt: event.clusters_cnt,
  pins_cnt: event.pins_cnt,
  error_message: event.emptyStateErrorMessage,
})

/**
 * An update of the area, a cluster and a pin share one event name; `map_filter` marks the last
 * two.
 */
const clusterParams = (event: ListEvent) => ({
  ...getMapBoundariesParams(event.mapBoundaries),
  map_filter: 'cluster',
  board_search_orders_found: event.ordersFound,
  ...queryParams(event),
})

const pinParams = (event: MapEvent & {orderId: string}) => ({
  map_filter: 'pin',
  order_id: event.orderId,
  ...queryParams(event),
})

/**
 * The same place, counted from 1, goes out under both index names.
 */
const snippetParams = (event: MapSnippetEvent) => ({
  order_id: event.orderId,
  board_order_index: event.itemIndex,
  board_item_index: event.itemIndex,
  board_search_orders_found: event.ordersFound,
  ...queryParams(event),
  order_badges: event.order_badges,
})

/**
 * The event's own parameters are spread last, so they replace a session parameter or a filter of
 * the same name.
 */
const mapEvent = <Event extends MapEvent>(name: string, paramsOf: (event: Event) => EventParams) =>
  mappedEvent(name, (event: Event) => ({
    ...getDefaultMapParams(event.sessionData, event.fromPage),
    ...paramsOf(event),
  }))

/** Most are the board's own names; `board_type` tells them apart. */
export const OrdersMapAnalytics = eventTable({
  OrdersMapUpdated: mapEvent('BoardOpen', areaParams),
  ClusterClicked: mapEvent('BoardOpen', clusterParams),
  PinClicked: mapEvent('BoardOpen', pinParams),
  SnippetViewed: mapEvent('BoardOrderView', snippetParams),
  SnippetClicked: mapEvent('BoardOrderClick', snippetParams),
  MyPositionButtonClicked: mapEvent('MapMyPositionClick', queryParams),
  ZoomIn: mapEvent('MapZoomIn', queryParams),
  ZoomOut: mapEvent('MapZoomOut', queryParams),
  ExitButtonClicked: mapEvent('BoardBack', queryParams),
})
