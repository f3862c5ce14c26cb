/*
 * Builds and sends the analytics of an order's row on the board: that it was seen, clicked or
 * hidden, and the parameters that a press hands on. The main parameters tell which order it was
 * and where it stood, and a second set adds filters and the server's own data. Both are put
 * together from the default store at the moment of the call.
 */
import {getDefaultStore} from 'jotai'
import {
  BoardType,
  boardAnalyticsDataAtom,
  filtersForAnalyticsAtom,
  getSnippetViewedData,
  type KeSearchSnippet,
  OrdersBoardAnalytics,
  oncePerSession,
  selectedFiltersForAnalyticsAtom,
  sessionAnalyticsDataAtom,
  sessionDataAtom,
  totalCountAtom,
  viewedSnippetsTracker,
} from '~/entities/ke-orders-entity'
import {badgeLabels} from './badgeLabels'
import {SNIPPET_CONTENT_WIDTH} from './body/layout'
import {createHideEvents} from './refusal/Swipe'
import {createPressParams} from './SnippetPressParams'

// The atoms are read when an event is sent: a row that subscribed to them would be drawn again for nothing.

export interface BoardOrder {
  item: KeSearchSnippet
  /** Among the orders of the board, from 1. */
  orderIndex: number
  /** Among all its items, from 1. */
  itemIndex: number
}

const isFirstView = oncePerSession(sessionDataAtom)

/**
 * The session's data is spread first, so the keys written out here win if it has the same ones.
 */
function mainParams({item, orderIndex, itemIndex}: BoardOrder) {
  const {get} = getDefaultStore()
  return {
    ...get(sessionAnalyticsDataAtom),
    board_type: BoardType.NEW,
    board_search_orders_found: get(totalCountAtom),
    order_id: item.id,
    board_order_index: orderIndex,
    board_item_index: itemIndex,
  }
}

/**
 * The board's extra data comes last and replaces a key that the order's own data also has.
 */
const serverParams = ({analyticsData}: KeSearchSnippet) => ({
  ...analyticsData,
  ...getDefaultStore().get(boardAnalyticsDataAtom).extra,
})

const shownParams = (item: KeSearchSnippet) => ({
  ...getDefaultStore().get(filtersForAnalyticsAtom),
  ...serverParams(item),
  order_badges: badgeLabels(item),
})

/** Once in a session, however often the order's row is mounted. */
export function reportOrderSeen(order: BoardOrder) {
  const {item} = order
  // A row that is mounted again stops here, before the tracker and before the event.
  if (!isFirstView(item.id)) return
  if (item.isFresh) viewedSnippetsTracker.track(item.id)

  const seen = getSnippetViewedData(item, SNIPPET_CONTENT_WIDTH)
  const readable = {
    order_title: seen.title,
    order_price: seen.fullPrice,
    order_showed_home_ids: seen.clientHomePlaceId,
    order_showed_away_ids: seen.clientAwayPlacesIds,
    order_showed_description: seen.viewedDescription,
  }
  OrdersBoardAnalytics.OrderPreviewShown({...mainParams(order), ...readable}, shownParams(item))
}

export const reportOrderClick = (order: BoardOrder) =>
  OrdersBoardAnalytics.BoardOrderClick(mainParams(order), shownParams(order.item))

/**
 * The atoms are read once, when the events are made, so hide, cancel and confirm carry the same
 * values. Unlike the other events these take the selected filters and no badges, and here the
 * filters win over the server's data on a shared key.
 */
export const hideEventsOf = (order: BoardOrder) =>
  createHideEvents(order.item, mainParams(order), {
    ...serverParams(order.item),
    ...getDefaultStore().get(selectedFiltersForAnalyticsAtom),
  })

export function pressParamsOf({item, orderIndex, itemIndex}: BoardOrder) {
  const {get} = getDefaultStore()
  return createPressParams(
    {orderId: item.id, boardType: BoardType.NEW, boardOrderIndex: orderIndex, boardItemIndex: itemIndex},
    get(sessionDataAtom),
    {ofOrder: item.analyticsData, ofList: get(sessionAnalyticsDataAtom)},
  )
}
