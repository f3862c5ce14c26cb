import type {EventParams} from '@vandro/analytics/events'
import {type KeSearchSnippet, OrdersBoardAnalytics} from '~/entities/ke-orders-entity'
import type {OnRefuse} from './RefusePayload'
import type {SwipedRow} from './SwipeableSnippet'

/** The specialist has swiped an order out of the board or of the map's list. */
export interface Swipe {
  orderId: string
  row: SwipedRow
  events: ReturnType<typeof createHideEvents>
  onRefuse: OnRefuse
}

/** All three describe the list as it was at the swipe, even if it has been reloaded by the time they are sent. */
export function createHideEvents(order: KeSearchSnippet, main: EventParams, added: EventParams) {
  const params = (isChosen?: boolean | null) => ({...main, order__is_chosen: isChosen ? 1 : 0})
  const asksForReasons = order.shouldRequestRefuseReasons
  return {
    hide: () => OrdersBoardAnalytics.BoardOrderHide(params(asksForReasons), added),
    cancel: () => OrdersBoardAnalytics.BoardOrderHideCancel(params(asksForReasons), added),
    confirm: (hasChoices?: boolean) =>
      OrdersBoardAnalytics.BoardOrderHideConfirmed(params(hasChoices), added),
  }
}

export function cancelSwipe({row, events}: Swipe) {
  row.restore()
  events.cancel()
}
