import type {AppThunk} from '@vandro/ke-common/store/types'
import {lastPayment, type PaymentTrace} from '~/entities/payment'
import {createOrderSelector} from '../details/orderSelectors'
import {orderApi} from './orderApi'

/** Free bids too: one that has got lost isn't to reach the client twice. */
export const subjectOf = (orderId: string) => `order ${orderId}`

/** The last bid for an order that was sent since the sign-in, by whatever road. */
export const lastBid = (orderId: string) => lastPayment(subjectOf(orderId))

/** What the server shows of the specialist's answer to the order. */
export const bidNow = async (orderId: string) => (await orderApi.getOrder(orderId)).full_view?.last_zayavka

const QUESTION = {
  title: 'Прошлый отклик мог уйти',
  message: 'Проверьте заказ и баланс: если отправить ещё раз, отклик может уйти и оплатиться дважды.',
  button: 'Отправить ещё раз',
}

/** A bid is found by its order, which shows it. */
export const traceOfBid =
  (
    orderId: string,
    {onPaid, showMoney}: Pick<PaymentTrace, 'onPaid' | 'showMoney'>,
  ): AppThunk<PaymentTrace> =>
  (_dispatch, getState) => ({
    subject: subjectOf(orderId),
    evidence: {
      async note() {
        const order = createOrderSelector(orderId)(getState())
        const shown = order?.full_view?.last_zayavka
        // The reload after the last bid may have failed, or is still under way.
        const isUnseen = !shown && lastBid(orderId)?.state === 'paid'
        const before = isUnseen || !order ? await bidNow(orderId) : shown
        if (isUnseen && before) return 'there'
        // An order that has a bid may take a second, as on the commission tariff, and can't tell of it.
        return before ? undefined : 'absent'
      },
      isShown: async () => !!(await bidNow(orderId)),
    },
    question: QUESTION,
    onPaid,
    showMoney,
  })
