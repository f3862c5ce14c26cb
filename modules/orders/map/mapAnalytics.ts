/*
 * Gathers what the map's analytics need about an order: its place, the session and the list's
 * total. The values are read from the default store at the moment of the call, so these functions
 * work outside components and need no subscription. Views and clicks are sent from here, while the
 * parameters for hiding and opening are handed to the caller.
 */
import {getDefaultStore} from 'jotai'
import {
  BoardType,
  createMapSnippetByIdAtom,
  type KeSearchSnippet,
  mapEventParams,
  mapSessionAnalyticsDataAtom,
  mapSessionDataAtom,
  mapTotalCountAtom,
  OrdersMapAnalytics,
  oncePerSession,
} from '~/entities/ke-orders-entity'
import {badgeLabels} from '../snippet/badgeLabels'
import {createHideEvents} from '../snippet/refusal/Swipe'
import {createPressParams} from '../snippet/SnippetPressParams'

// `place` is that of an order among the rows of the map's list, from 1.

const isFirstView = oncePerSession(mapSessionDataAtom)

function snippetEvent(orderId: string, place: number) {
  const {get} = getDefaultStore()
  return {
    ...mapEventParams(),
    orderId,
    itemIndex: place,
    ordersFound: get(mapTotalCountAtom),
    order_badges: badgeLabels(get(createMapSnippetByIdAtom(orderId))),
  }
}

export function reportMapOrderSeen(orderId: string, place: number) {
  // The session guards views alone; a click is reported each time.
  if (isFirstView(orderId)) OrdersMapAnalytics.SnippetViewed(snippetEvent(orderId, place))
}

export const reportMapOrderClick = (orderId: string, place: number) =>
  OrdersMapAnalytics.SnippetClicked(snippetEvent(orderId, place))

/**
 * Reads the session now and not when an event is sent, so a confirmation after a reload of the map
 * still belongs to the search in which the order was hidden.
 */
export function mapHideEventsOf(order: KeSearchSnippet, place: number) {
  const {get} = getDefaultStore()
  const session = get(mapSessionDataAtom)
  // The map's list has one numbering, so both indexes are the same place. A search for "кран"
  // gives `board_search_used` 1 and the query itself; a missing or empty query gives 0 and an
  // empty string.
  const main = {
    board_type: BoardType.MAP,
    order_id: order.id,
    board_order_index: place,
    board_item_index: place,
    board_search_id: session.sessionId,
    board_search_dt: session.sessionDate,
    board_with_filter: Number(session.isBoardWithFilters),
    board_search_used: session.searchQuery ? 1 : 0,
    board_search_query: session.searchQuery ?? '',
    board_with_history_first: 0,
    board_search_orders_found: get(mapTotalCountAtom),
  }
  // Where both have a key, the session's filters win over the order's own data.
  return createHideEvents(order, main, {...order.analyticsData, ...session.filtersForAnalytics})
}

export function mapPressParamsOf(order: KeSearchSnippet, place: number) {
  const {get} = getDefaultStore()
  return createPressParams(
    {orderId: order.id, boardType: BoardType.MAP, boardOrderIndex: place},
    get(mapSessionDataAtom),
    {ofOrder: order.analyticsData, ofList: get(mapSessionAnalyticsDataAtom)},
  )
}
