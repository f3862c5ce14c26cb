import {lazyAccountAtom} from '@vandro/ke-common/account/accountState'
import type {RootState} from '@vandro/ke-common/store/types'
import {getDefaultStore} from 'jotai'
import {createOrderSelector} from '../details/orderSelectors'
import {orderApi} from './orderApi'

const orderIdsAtom = lazyAccountAtom(() => new Set<string>())

/**
 * The orders whose bid may have been placed although the order as the app holds it doesn't show it: the answer was lost,
 * a bank's page was open, or the reload after the bid is still under way.
 */
export const bidsInDoubt = () => getDefaultStore().get(orderIdsAtom)

/** Only then can the order tell of a new bid. One that already shows a bid may take a second, as on the commission tariff. */
export function looksUnanswered(state: RootState, orderId: string) {
  const order = createOrderSelector(orderId)(state)
  return Boolean(order && !order.full_view?.last_zayavka)
}

/** Whether the server is to be asked before another bid is sent or paid. */
export const isBidInDoubt = (state: RootState, orderId: string) =>
  bidsInDoubt().has(orderId) && looksUnanswered(state, orderId)

export const serverHoldsBid = async (orderId: string) =>
  Boolean((await orderApi.getOrder(orderId)).full_view?.last_zayavka)
