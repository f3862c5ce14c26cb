/*
 * Numbers a carousel's orders and turns the resulting cells into analytics events and press
 * parameters. `carouselCells` comes first, and the other functions take its cells, so views,
 * clicks and opened orders carry the same indexes. Session and filter data are read from the
 * default store at the moment of the event, not when the cell was built.
 */
import {getDefaultStore} from 'jotai'
import {
  BoardType,
  boardAnalyticsDataAtom,
  filtersForAnalyticsAtom,
  type KeSearchCarousel,
  OrdersBoardAnalytics,
  oncePerSession,
  sessionAnalyticsDataAtom,
  sessionDataAtom,
  viewedSnippetsTracker,
} from '~/entities/ke-orders-entity'
import {badgeLabels} from '../../snippet/badgeLabels'
import {createPressParams} from '../../snippet/SnippetPressParams'

export type CarouselCell = ReturnType<typeof carouselCells>[number]

/**
 * Orders without an id are dropped before the numbering: from '', '1' and '2' come indexes 1 and
 * 2, with `ordersFound` 2. The `key` serves both FlatList and the once-per-session check, so it
 * must be unique within the strip. A null carousel gives an empty list.
 */
export function carouselCells(carousel: KeSearchCarousel | null, itemIndex: number) {
  const orders = carousel?.snippets?.filter(({id}) => id) ?? []
  return orders.map((order, index) => ({
    key: `${carousel?.id} ${order.id}`,
    order,
    orderIndex: index + 1,
    itemIndex,
    ordersFound: orders.length,
  }))
}

/**
 * Created once for the module, so a strip that is mounted again in the same session does not
 * report its cells anew.
 */
const isFirstView = oncePerSession(sessionDataAtom)

function eventParams({order, orderIndex, itemIndex, ordersFound}: CarouselCell) {
  const {get} = getDefaultStore()
  const main = {
    ...get(sessionAnalyticsDataAtom),
    board_search_orders_found: ordersFound,
    order_id: order.id,
    board_order_index: orderIndex,
    board_item_index: itemIndex,
    board_type: BoardType.CAROUSEL,
  }
  // `as const` makes this a tuple, which lets the callers spread it into the two arguments of an
  // event.
  return [main, {...get(filtersForAnalyticsAtom), badges: badgeLabels(order)}] as const
}

export function reportCellSeen(cell: CarouselCell) {
  if (!isFirstView(cell.key)) return
  if (cell.order.isFresh) viewedSnippetsTracker.track(cell.order.id)
  OrdersBoardAnalytics.OrderPreviewShown(...eventParams(cell))
}

export const reportCellClick = (cell: CarouselCell) =>
  OrdersBoardAnalytics.BoardOrderClick(...eventParams(cell))

export function pressParamsOf({order, orderIndex, itemIndex}: CarouselCell) {
  const {get} = getDefaultStore()
  return createPressParams(
    {
      orderId: order.id,
      boardType: BoardType.CAROUSEL,
      boardOrderIndex: orderIndex,
      boardItemIndex: itemIndex,
    },
    get(sessionDataAtom),
    // To the reports a strip's orders have no score.
    {ofOrder: {score: 0}, ofList: {...get(boardAnalyticsDataAtom).extra, ...get(sessionAnalyticsDataAtom)}},
  )
}
