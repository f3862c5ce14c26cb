import type {EventParams} from '@vandro/analytics/events'
import {getAppStore} from '@vandro/ke-common/store/getAppStore'
import {showRetryAlert} from '@vandro/ke-common/store/showRetryAlert'
import {type KeSearchSnippet, OrdersBoardAnalytics} from '~/entities/ke-orders-entity'
import type {OnRefuse} from './RefusePayload'
import type {RefuseRequest} from './refuseRequests'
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

/** The order is back at once. If the server keeps it refused, the specialist tries again or lets it go. */
export function undoSwipe(swipe: Swipe, request: RefuseRequest) {
  cancelSwipe(swipe)

  async function takeBack() {
    if (await request.undo()) return
    const store = await getAppStore()
    const isOffered = store.dispatch(
      showRetryAlert({
        error: undefined,
        title: 'Не удалось вернуть заказ',
        onPressRetry: () => void takeBack(),
        onPressCancel: swipe.row.collapse,
      }),
    )
    if (!isOffered) swipe.row.collapse()
  }
  void takeBack()
}
