import type {OrderForPayment} from '~/entities/payment/balance/BalanceScreenData'
import {SAMPLE_ACCOUNTS} from '../../accounts'
import {DAY, dayOf} from '../../dates'
import type {World} from '../../world'
import {createOrders} from '../board/createOrders'
import {ageOfDeal, sampleDealsOf} from '../messenger/sampleDeals'
import {createSales} from '../payments/createSales'
import type {Operation} from './transactions'

/** Of the price of the work. */
const COMMISSION = 0.15
const DAYS_TO_PAY = 7

interface Commissions {
  toPay: OrderForPayment[]
  refused: Operation[]
}

/** The commissions that an account has still to pay, and those that it has refused. No money has moved for either. */
export function createCommissions(world: World) {
  const byAccount = new Map<string, Commissions>()

  const titleOf = (orderId: string) => world.use(createOrders).byId(orderId)?.title ?? ''

  function samples(): Commissions {
    const deals = sampleDealsOf(SAMPLE_ACCOUNTS.marina.id)
    const unpaid = deals.filter(({kind}) => kind === 'unpaid')
    return {
      toPay: unpaid.map(({orderId}, index) => ({
        id: orderId,
        title: titleOf(orderId),
        payment_deadline: `Оплатите до ${dayOf(Date.now() + (2 + index * 3) * DAY)}`,
        sum: 450 + index * 170,
      })),
      // Of older deals than those that are unpaid.
      refused: deals.slice(-25).map((deal, index) => ({
        kind: 'commission',
        money: -(300 + (index % 7) * 90),
        bonus: 0,
        at: Date.now() - ageOfDeal(deal),
        subject: titleOf(deal.orderId),
        // The client has deleted this one.
        orderId: index === 1 ? undefined : deal.orderId,
      })),
    }
  }

  function of(accountId: string) {
    const known =
      byAccount.get(accountId) ??
      (accountId === SAMPLE_ACCOUNTS.marina.id ? samples() : {toPay: [], refused: []})
    byAccount.set(accountId, known)
    return known
  }

  return {
    of,

    /** A finished order whose bid was free. */
    owe(accountId: string, orderId: string, price: number) {
      of(accountId).toPay.push({
        id: orderId,
        title: titleOf(orderId),
        payment_deadline: `Оплатите до ${dayOf(Date.now() + DAYS_TO_PAY * DAY)}`,
        sum: Math.round(price * COMMISSION),
      })
    },

    /** From the balance. False when there is too little on it. */
    pay(accountId: string, {id, title, sum}: OrderForPayment) {
      const price = {kind: 'commission', money: sum, subject: title, orderId: String(id)} as const
      if (world.use(createSales).take(accountId, {price}, {price: sum})) return false
      const known = of(accountId)
      known.toPay = known.toPay.filter(order => order.id !== id)
      return true
    },
  }
}
