import type {RootState} from '@vandro/ke-common/store/types'
import type {OrderRecord} from '../OrderRecord'
import type {OrderId} from './orderDetailsActions'

/** No screen reaches it. */
export const getOrderDetailsMap = (state: RootState) => state.orderDetailsMap

export const createOrderDetailSelector = (orderId: OrderId) => (state: RootState) =>
  state.orderDetailsMap[orderId]

export const createOrderSelector = (orderId: OrderId) => (state: RootState) =>
  state.orderDetailsMap[orderId]?.order ?? undefined

export const createOrderIsBiddingSelector = (orderId: OrderId) => (state: RootState) =>
  state.orderDetailsMap[orderId]?.orderIsBidding ?? false

export const createClientDataSelector = (orderId: OrderId) => (state: RootState) =>
  state.orderDetailsMap[orderId]?.clientCardData ?? undefined

export const createIsClientDataLoadingSelector = (orderId: OrderId) => (state: RootState) =>
  state.orderDetailsMap[orderId]?.clientCardDataIsLoading ?? false

/** What events say about the tariffs that an order offers. */
export function tariffAnalyticsDataOf(order?: OrderRecord | null) {
  const block = order?.full_view?.tariffs_block
  return {
    monotariff: block?.monotariff ? block.tariffs[0]?.type : undefined,
    preselected_tariff: block?.defaultTariffType,
  }
}

/** Gives a new record at each call: subscribe with `shallowEqual`. No screen reaches it. */
export const createTariffAnalyticsDataSelector = (orderId: OrderId) => (state: RootState) =>
  tariffAnalyticsDataOf(state.orderDetailsMap[orderId]?.order)

/** What the order says about the bids of others. */
export const getOrderCompetitionInfo = (order?: OrderRecord | null) =>
  order?.full_view?.params?.find(({code}) => code === 'additionalInfo')?.txt
