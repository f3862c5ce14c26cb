import {createLedger} from '../../ledger/createLedger'
import type {World} from '../../world'
import {createPayments, isTopUp} from '../payments/createPayments'

export interface Paying {
  /** What the specialist was shown. */
  price: number
  /** The money has come from a card or a bank for this purchase. */
  checkTransaction?: boolean | null
}

export const PRICE_HAS_CHANGED = {
  success: false,
  title: 'Цена изменилась',
  description: 'Проверьте новую цену и попробуйте ещё раз.',
}

const NOT_PAID = {
  success: false,
  title: 'Оплата не прошла',
  description: 'Банк не подтвердил платёж. Деньги не списаны.',
}

const NO_MONEY = {
  success: false,
  title: 'Не хватает денег',
  description: 'Пополните баланс или выберите другой способ оплаты.',
  button: {text: 'Пополнить баланс', deeplink: 'kedesk-react-app://zelko.example/balance'},
}

/** How all subscriptions are paid for. */
export function createSales(world: World) {
  const ledger = world.use(createLedger)
  const payments = world.use(createPayments)
  return {
    /** Charges the price, or gives the refusal to answer with. */
    takeMoney(accountId: string, subject: string, {price: money, checkTransaction}: Paying) {
      if (money === 0) return null
      const entry = {kind: 'subscription', money, subject} as const
      if (checkTransaction)
        return payments.chargeCompleted(accountId, request => !isTopUp(request), entry) ? null : NOT_PAID
      if (ledger.balance(accountId) < money) return NO_MONEY
      ledger.charge(accountId, entry)
      return null
    },
  }
}
