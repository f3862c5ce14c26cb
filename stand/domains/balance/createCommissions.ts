import type {OrderForPayment} from '~/entities/payment/balance/BalanceScreenData'
import {SAMPLE_ACCOUNTS} from '../../accounts'
import {DAY, dayOf} from '../../dates'
import type {World} from '../../world'
import {createOrders} from '../board/createOrders'
import type {Operation} from './transactions'

interface Commissions {
  toPay: OrderForPayment[]
  refused: Operation[]
}

/** The commissions that an account has still to pay, and those that it has refused. No money has moved for either. */
export function createCommissions(world: World) {
  const byAccount = new Map<string, Commissions>()

  function samples(): Commissions {
    const oldest = world.use(createOrders).all().slice(-30)
    return {
      toPay: oldest.slice(0, 5).map(({id, title}, index) => ({
        id,
        title,
        payment_deadline: `Оплатите до ${dayOf(Date.now() + (2 + index * 3) * DAY)}`,
        sum: 450 + index * 170,
      })),
      refused: oldest.slice(5).map(({id, title}, index) => ({
        kind: 'commission',
        money: -(300 + (index % 7) * 90),
        bonus: 0,
        at: Date.now() - (4 + index * 6) * DAY,
        subject: title,
        // The client has deleted this one.
        orderId: index === 1 ? undefined : id,
      })),
    }
  }

  return {
    of(accountId: string) {
      const known =
        byAccount.get(accountId) ??
        (accountId === SAMPLE_ACCOUNTS.marina.id ? samples() : {toPay: [], refused: []})
      byAccount.set(accountId, known)
      return known
    },
  }
}
