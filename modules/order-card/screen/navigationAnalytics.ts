/*
 * Turns the route parameters of an order's screen into the fields of its events and fills some of
 * the gaps.
 */
import type {ParamsOf} from '@vandro/rke-navigation'
import {generateSessionDate} from '~/entities/ke-orders-entity'
import type {OrderNavigationData} from '~/entities/order'

export type OrderScreenParams = ParamsOf<'orderDetailsScreen'>

/**
 * A missing filter flag or index becomes 0, while a missing page, link kind, search id or board
 * type stays undefined. A session date is generated only when no search date was given.
 */
export const mapOrderNavigationParamsToAnalytics = (
  params: Partial<OrderScreenParams> = {},
): OrderNavigationData => ({
  from_page: params.fromPage,
  msg_type: params.deepLinkKind,
  board_search_id: params.searchId,
  board_search_dt: params.searchDate ?? generateSessionDate(),
  board_type: params.boardType,
  board_with_filter: params.boardWithFilter ? 1 : 0,
  board_order_index: params.boardOrderIndex ?? 0,
  board_item_index: params.boardItemIndex ?? 0,
})
