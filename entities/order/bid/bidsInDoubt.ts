import {lazyAccountAtom} from '@vandro/ke-common/account/accountState'
import type {RootState} from '@vandro/ke-common/store/types'
import {getDefaultStore} from 'jotai'
import {createOrderSelector} from '../details/orderSelectors'
import {orderApi} from './orderApi'

const orderIdsAtom = lazyAccountAtom(() => new Set<string>())

/** The orders whose bid may have been placed without the app's hearing of it: by a lost answer, or on a bank's page. */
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
