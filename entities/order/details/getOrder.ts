import {
  $$_startPerf,
  $$_stopPerf,
  measure,
  PerfKeysBidForm,
  PerfKeysOrder,
} from '@vandro/analytics/performance'
import {DefaultAnalytics} from '@vandro/analytics/usage/DefaultAnalytics'
import {createAttempts} from '@vandro/ke-common/account/accountState'
import {showRetryAlert} from '@vandro/ke-common/store/showRetryAlert'
import type {AppThunk} from '@vandro/ke-common/store/types'
import {chooseErrorLogLevel, DomainEnum, LogTags, logger} from '@vandro/ke-logger'
import {getDefaultStore} from 'jotai'
import memoize from 'lodash/memoize'
import {sentBidAtom, setOrderSeenAtom, setOrderViewAtom} from '~/entities/ke-orders-entity'
import {MESSENGER_REL_TYPE, setOrder} from '~/entities/messenger'
import {orderApi} from '../bid/orderApi'
import {type OrderId, orderIsLoading, orderIsLoadingSilently, setOrderId} from './orderDetailsActions'
import {createOrderDetailSelector} from './orderSelectors'

export const OrderGetterSourceScreen = {BID_SCREEN: 'bid_screen', ORDER_SCREEN: 'order_screen'} as const

interface OrderLoad {
  orderId: OrderId
  showLoadingState?: boolean
  /** Reports that the order was viewed. */
  sendStat?: boolean
  /** Nobody has asked for it, so nobody is told of its failure. */
  isUnasked?: boolean
  sourceScreen?: (typeof OrderGetterSourceScreen)[keyof typeof OrderGetterSourceScreen]
}

/** Only the newest load of an order writes: an answer from before a bid would offer the bid again. */
const loadsOf = memoize((_orderId: string) => createAttempts())

/** Loads an order into the store. Never fails. */
export const getOrder =
  (load: OrderLoad): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const {orderId, showLoadingState, sendStat, sourceScreen} = load
    const key = String(orderId)
    const attempt = loadsOf(key).begin()
    const keys = sourceScreen === OrderGetterSourceScreen.BID_SCREEN ? PerfKeysBidForm : PerfKeysOrder

    const entry = () => createOrderDetailSelector(key)(getState())
    // A load without a card leaves an entry too.
    const isAwaited = !load.isUnasked && (showLoadingState || Boolean(entry()?.orderCounter))

    $$_startPerf(keys.CompleteLoad)
    dispatch(showLoadingState ? orderIsLoading(orderId, true) : orderIsLoadingSilently(orderId, true))
    try {
      const order = await measure(PerfKeysOrder.Request, () => orderApi.getOrder(orderId))
      if (sendStat) DefaultAnalytics.viewOrder(orderId, order.facebook)
      if (!attempt.isCurrent()) return

      $$_startPerf(PerfKeysOrder.Dispatch)
      dispatch(setOrderId(orderId))
      getDefaultStore().set(setOrderSeenAtom, key)
      // It may have been answered elsewhere, as by taking it in its chat: its row leaves the board.
      if (order.full_view?.last_zayavka) getDefaultStore().set(sentBidAtom, {order_id: key})
      dispatch(setOrder(MESSENGER_REL_TYPE.ORDER, key, order))
      $$_stopPerf(PerfKeysOrder.Dispatch)
    } catch (error) {
      chooseErrorLogLevel(
        {error, orderId, sourceScreen, tags: [DomainEnum.KE_ORDER]},
        `${LogTags.Order} Failed to fetch order.`,
      )
      // Once the card is closed, nobody waits for the order.
      if (attempt.isCurrent() && isAwaited && entry())
        dispatch(showRetryAlert({error, onPressRetry: () => void dispatch(getOrder(load))}))
    } finally {
      if (attempt.isCurrent()) {
        dispatch(orderIsLoading(orderId, false))
      }
      $$_stopPerf(keys.CompleteLoad)
    }
  }

export const loadOrder = (orderId: OrderId, showLoadingState = false, sendStat = false) =>
  getOrder({orderId, showLoadingState, sendStat})

/** Brings the order of an open card up to date, without its skeleton. */
export const reloadUnlessLoading =
  (load: OrderLoad): AppThunk =>
  (dispatch, getState) => {
    const isLoading = createOrderDetailSelector(load.orderId)(getState())?.orderIsLoadingSilently
    if (!isLoading) void dispatch(getOrder(load))
  }

/** Gives the order's row on the board its present status. Never fails. */
export async function reloadOrderView(orderId: OrderId) {
  if (!orderId) return
  try {
    const order = (await orderApi.getOrdersStatusesByIds([String(orderId)])).orders?.[0]
    if (order) getDefaultStore().set(setOrderViewAtom, {orderId: String(order._id), order})
  } catch (error) {
    logger.warn(
      {msgData: {error, orderId}, tags: [DomainEnum.KE_ORDER]},
      `${LogTags.Order} Failed to reload order view.`,
    )
  }
}
