import type {AppThunk} from '@vandro/ke-common/store/types'
import {lastPayment, type PaymentTrace} from '~/entities/payment'
import {createOrderSelector} from '../details/orderSelectors'
import {orderApi} from './orderApi'

/** Free bids too: one that has got lost isn't to reach the client twice. */
const subjectOf = (orderId: string) => `order ${orderId}`

/** The last bid for an order that was sent since the sign-in, by whatever road. */
export const lastBid = (orderId: string) => lastPayment(subjectOf(orderId))

/** A bid is found by its order, which shows it. */
export const traceOfBid =
  (orderId: string, onPaid: PaymentTrace['onPaid']): AppThunk<PaymentTrace> =>
  (_dispatch, getState) => {
    lastBid(orderId)?.tell(onPaid)
    return {
      subject: subjectOf(orderId),
      async watch() {
        const order = createOrderSelector(orderId)(getState())
        const shown = order?.full_view?.last_zayavka
        // The reload after the last bid may have failed, or is still under way.
        const isUnseen = !shown && lastBid(orderId)?.known() === 'paid'
        const before = isUnseen || !order ? await bidNow(orderId) : shown
        if (isUnseen && before) return undefined
        // An order that has a bid may take a second, as on the commission tariff, and can't tell of it.
        return async () => !before && !!(await bidNow(orderId))
      },
      onPaid,
    }
  }

const bidNow = async (orderId: string) => (await orderApi.getOrder(orderId)).full_view?.last_zayavka
