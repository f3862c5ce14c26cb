import type {EventParams} from '@vandro/analytics/events'
import {ClickHouseEventCreator} from '@vandro/analytics/features/ClickHouseEventCreator'
import type {MapBounds} from '../map/geometry'
import type {SearchSession} from '../session/SearchSession'
import {getDefaultMapParams, getMapBoundariesParams, type getPlacemarksAnalyticsData} from './mapParams'

/** Most are the board's own names; `board_type` tells them apart. */
export const OrdersMapAnalyticsAction = {
  ACTION__SCREEN_OPENED: 'BoardOpen',
  ACTION__CLUSTER_CLICKED: 'BoardOpen',
  ACTION__PIN_CLICKED: 'BoardOpen',
  ACTION__SNIPPET_VIEWED: 'BoardOrderView',
  ACTION__SNIPPET_CLICKED: 'BoardOrderClick',
  ACTION__MY_POSITION_BUTTON_CLICKED: 'MapMyPositionClick',
  ACTION__ZOOM_IN_BUTTON_CLICKED: 'MapZoomIn',
  ACTION__ZOOM_OUT_BUTTON_CLICKED: 'MapZoomOut',
  ACTION__BOARD_BACK: 'BoardBack',
} as const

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

const queryParams = (event: MapEvent) => ({
  board_search_query_entities: event.searchQueryEntities,
  board_search_query_source: event.searchQuerySource,
})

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

const snippetParams = (event: MapSnippetEvent) => ({
  order_id: event.orderId,
  board_order_index: event.itemIndex,
  board_item_index: event.itemIndex,
  board_search_orders_found: event.ordersFound,
  ...queryParams(event),
  order_badges: event.order_badges,
})

const Action = OrdersMapAnalyticsAction

class OrdersMapAnalyticsClass extends ClickHouseEventCreator {
  OrdersMapUpdated = this.senderOf(Action.ACTION__SCREEN_OPENED, areaParams)
  ClusterClicked = this.senderOf(Action.ACTION__CLUSTER_CLICKED, clusterParams)
  PinClicked = this.senderOf(Action.ACTION__PIN_CLICKED, pinParams)
  SnippetViewed = this.senderOf(Action.ACTION__SNIPPET_VIEWED, snippetParams)
  SnippetClicked = this.senderOf(Action.ACTION__SNIPPET_CLICKED, snippetParams)
  MyPositionButtonClicked = this.senderOf(Action.ACTION__MY_POSITION_BUTTON_CLICKED, queryParams)
  ZoomIn = this.senderOf(Action.ACTION__ZOOM_IN_BUTTON_CLICKED, queryParams)
  ZoomOut = this.senderOf(Action.ACTION__ZOOM_OUT_BUTTON_CLICKED, queryParams)
  ExitButtonClicked = this.senderOf(Action.ACTION__BOARD_BACK, queryParams)

  private senderOf<Event extends MapEvent>(type: string, paramsOf: (event: Event) => EventParams) {
    return (event: Event) =>
      this.track(type, {...getDefaultMapParams(event.sessionData, event.fromPage), ...paramsOf(event)})
  }
}

export const OrdersMapAnalytics = new OrdersMapAnalyticsClass()
