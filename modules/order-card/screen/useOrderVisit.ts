import type {EventParams} from '@vandro/analytics/events/AnalyticsEvent'
import {$$_startPerf, $$_stopPerf, PerfKeysOrder} from '@vandro/analytics/performance'
import {DefaultAnalytics} from '@vandro/analytics/usage/DefaultAnalytics'
import {useUpdateEffect} from '@vandro/hooks'
import {watchAccount} from '@vandro/ke-common/account/accountState'
import {orderIsOpened} from '@vandro/ke-common/store/appActions'
import {useAppDispatch, useAppSelector} from '@vandro/ke-common/store/hooks'
import type {AppThunk} from '@vandro/ke-common/store/types'
import {useRkeNavigation} from '@vandro/rke-navigation'
import {noop} from '@vandro/utils'
import {useEffect, useEffectEvent, useLayoutEffect, useRef, useState} from 'react'
import {
  convertKeSearchSnippetToSnippetData,
  type KeSearchSnippet,
  PageSource,
  useKeSearchCrossSellItemsQuery,
} from '~/entities/ke-orders-entity'
import {
  createOrderDetailSelector,
  createOrderSelector,
  getOrderCompetitionInfo,
  loadClientCardData,
  loadOrder,
  OrderAnalytics,
  type OrderRecord,
  orderIsClosed,
  reloadUnlessLoading,
  startLoggingOrderIsOpen,
  tariffAnalyticsDataOf,
  OrderNavigationSourceTracker as tracker,
} from '~/entities/order'
import {useMovedMoney} from '~/entities/payment'
import {appState} from '~/platform/appState'
import type {AppStateName} from '~/platform/appState/contract'
import {mapOrderNavigationParamsToAnalytics, type OrderScreenParams} from './navigationAnalytics'

export interface CrossSellState {
  crossSellData: {orders: KeSearchSnippet[]}
  isCrossSellLoading: boolean
}

/** All that happens because an order's card is open: its loads, its heartbeat, its counting and its events. */
export function useOrderVisit(params: OrderScreenParams, analyticsExtraData?: EventParams): CrossSellState {
  const {orderId, shouldReloadOrderOnFocus: loadsOrder = true} = params
  const dispatch = useAppDispatch()
  const navigation = useRkeNavigation()
  const order = useAppSelector(createOrderSelector(orderId))
  const [crossSell, setCrossSell] = useState<CrossSellState>({
    crossSellData: {orders: []},
    isCrossSellLoading: loadsOrder,
  })

  const followFocus = () => {
    let stopHeartbeat: (() => void) | undefined
    let hasLeft = false
    function focus() {
      stopHeartbeat ??= startLoggingOrderIsOpen(orderId)
      if (hasLeft && loadsOrder) dispatch(reloadUnlessLoading({orderId, sendStat: true}))
    }
    function blur() {
      stopHeartbeat?.()
      stopHeartbeat = undefined
      hasLeft = true
    }
    // The client may have chosen the specialist meanwhile, and the answer that the card offers would be paid needlessly.
    function followReturn(state: AppStateName) {
      if (state === 'active' && loadsOrder && navigation.isFocused())
        dispatch(reloadUnlessLoading({orderId, isUnasked: true}))
    }
    if (navigation.isFocused()) focus()
    const stops = [
      navigation.addListener('focus', focus),
      navigation.addListener('blur', blur),
      appState.subscribe(followReturn),
      blur,
    ]
    return () => {
      for (const stop of stops) stop()
    }
  }

  const arrive = useEffectEvent(() => {
    $$_startPerf(PerfKeysOrder.Screen)
    const initialFromPage = tracker.getNavigationSource(orderId)?.from_page
    tracker.trackOrderOpened(orderId, mapOrderNavigationParamsToAnalytics(params))
    if (loadsOrder) {
      dispatch(openOrder(orderId))
      void loadCrossSell(orderId).then(orders =>
        setCrossSell({crossSellData: {orders}, isCrossSellLoading: false}),
      )
    }
    params.onOrderViewed?.()
    return {initialFromPage, account: watchAccount(), stopFollowingFocus: followFocus()}
  })

  const leave = useEffectEvent((visit: ReturnType<typeof arrive>) => {
    visit.stopFollowingFocus()
    // A log-out has emptied the store: closing would leave a count of -1 to the next account.
    if (loadsOrder && visit.account.isCurrent()) dispatch(orderIsClosed(orderId))
    if (orderId) params.onGoBack?.()
    // The card below, from which the bid form was opened, keeps its own page source.
    if (params.fromPage === PageSource.BID_FORM) tracker.forceRollbackFromPage(orderId, visit.initialFromPage)
    tracker.trackOrderClosed(orderId)
  })

  // Before the first frame is painted, so that the requests don't wait for it.
  useLayoutEffect(() => {
    const visit = arrive()
    return () => leave(visit)
  }, [])

  useMovedMoney(() => loadsOrder && dispatch(reloadUnlessLoading({orderId, isUnasked: true})))
  useUpdateEffect(() => $$_stopPerf(PerfKeysOrder.Screen), [order])
  useOrderOpenEvent(params, analyticsExtraData)

  return crossSell
}

const openOrder =
  (orderId: string): AppThunk =>
  (dispatch, getState) => {
    dispatch(orderIsOpened(orderId, getState().appFirstStartDate))
    DefaultAnalytics.orderOpened().catch(noop)
    void dispatch(loadOrder(orderId, true, true))
    void dispatch(loadClientCardData(orderId, false))
  }

/** After a failure the card goes without similar orders. */
async function loadCrossSell(orderId: string) {
  const answer = await useKeSearchCrossSellItemsQuery.fetcher({orderId})().catch(noop)
  return (answer?.keSearchCrossSellItems?.items ?? []).flatMap(item =>
    item?.type === 'SNIPPET' && 'lastUpdateDate' in item
      ? (convertKeSearchSnippetToSnippetData(item) ?? [])
      : [],
  )
}

/** Sent when the first load has ended, and again when a link gives the open card another page source. */
function useOrderOpenEvent({orderId, fromPage}: OrderScreenParams, extraData?: EventParams) {
  const dispatch = useAppDispatch()
  const isLoading = useAppSelector(state => createOrderDetailSelector(orderId)(state)?.orderIsLoading)
  const sent = useRef<{fromPage?: string}>(undefined)

  const report = useEffectEvent(() => {
    // From the store itself: the first drawing doesn't know yet of the load that its mount has begun.
    const entry = dispatch((_, getState) => createOrderDetailSelector(orderId)(getState()))
    if (entry?.orderIsLoading || (sent.current && sent.current.fromPage === fromPage)) return
    sent.current = {fromPage}
    OrderAnalytics.OrderOpen({order_id: orderId, ...orderOpenParams(entry?.order, extraData)})
  })
  // biome-ignore lint/correctness/useExhaustiveDependencies: these are the occasions of the event.
  useEffect(() => report(), [isLoading, fromPage])
}

const orderOpenParams = (order?: OrderRecord | null, extraData?: EventParams) => ({
  ...tariffAnalyticsDataOf(order),
  ...extraData,
  overlay_type: order?.full_view?.disabled?.type ?? '',
  order_competition_info: getOrderCompetitionInfo(order),
  order_limit_type: order?.analyticsData?.order_limit_type ?? '',
  order_badges: order?.full_view?.badges?.map(({label}) => label),
})
