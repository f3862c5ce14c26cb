import type {KeSearchEmptyStateView} from '@vandro/network/schema.generated'
import {getDefaultStore} from 'jotai'
import {
  type BoardType,
  filtersForAnalyticsAtom,
  OrdersBoardAnalytics,
  readSessionAnalyticsData,
} from '~/entities/ke-orders-entity'

const paramsOf = ({title, imageKey}: KeSearchEmptyStateView, boardType: BoardType) => ({
  ...readSessionAnalyticsData(boardType),
  board_item_index: 1,
  board_type: boardType,
  text: title,
  board_notification_type: `empty_state_${imageKey}`,
})

/** An empty map is reported with the board's filters too. */
const filters = () => getDefaultStore().get(filtersForAnalyticsAtom)

/** Says nothing before the list has a session. */
export function reportEmptyStateShown(
  view: KeSearchEmptyStateView,
  boardType: BoardType,
  button?: string | null,
) {
  const params = {...paramsOf(view, boardType), button, board_search_orders_found: 0}
  if (params.board_search_id) OrdersBoardAnalytics.BoardNotificationShow(params, filters())
}

export const reportEmptyStateClick = (view: KeSearchEmptyStateView, boardType: BoardType) =>
  OrdersBoardAnalytics.BoardNotificationClick(
    {...paramsOf(view, boardType), button: view.button?.label},
    filters(),
  )
