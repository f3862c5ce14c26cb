import type {AppThunk} from '@vandro/ke-common/store/types'
import {NAVIGATION, rkeNavigation} from '@vandro/rke-navigation'
import {PageSource} from '~/entities/ke-orders-entity'
import {
  getOrderMessengersList,
  getOrderMessengersMap,
  loadMoreMessengers,
  MESSENGER_REL_TYPE_ORDER,
} from '~/entities/messenger'

/** While the bid has not reached the client, or the order has no chat, its card opens in place of the chat. */
export const navigateToMessengerOrOrder =
  (orderId: number): AppThunk =>
  (_dispatch, getState) => {
    const messenger = getOrderMessengersMap(getState())[orderId]
    if (!messenger?.order) return

    const fromPage = PageSource.CHAT
    const hasChat = messenger.chatsList.length > 0 || messenger.isLoading
    if (hasChat && !messenger.order.listView?.has_zayavka_wait)
      rkeNavigation.goTo(NAVIGATION.Chat, {orderId, fromPage})
    else
      rkeNavigation.goTo(NAVIGATION.OrderDetails, {
        orderId: String(orderId),
        shouldHideOrderActions: true,
        fromPage,
      })
  }

export const loadNextPage = (): AppThunk => (dispatch, getState) => {
  const messengers = getOrderMessengersMap(getState())
  const listed = getOrderMessengersList(getState()).flatMap(key => messengers[key] ?? [])
  // A messenger that came over the socket, or by being opened, has no cursor.
  const cursor = listed.findLast(messenger => messenger.cursor)?.cursor
  if (listed.length > 0) void dispatch(loadMoreMessengers(MESSENGER_REL_TYPE_ORDER, cursor))
}
