import type {CreatePaymentRequest} from '~/entities/payment/paymentRecords'
import {createLedger} from '../../ledger/createLedger'
import {kopecks, type NewEntry} from '../../ledger/entry'
import type {World} from '../../world'
import {createPayments} from './createPayments'

/** Why something isn't sold, as the specialist reads it. */
export interface Refused {
  title: string
  message: string
  button?: {text: string; deeplink: string}
}

/** Something as one specialist can buy it at this moment. */
export interface Offer {
  /** What leaves the balance. */
  price: NewEntry
  /** Why the specialist can't have it. */
  refusal?: Refused
  /** Whether a card or a bank was to pay for it; absent where only the balance can. */
  isFor?(request: CreatePaymentRequest): boolean
}

export interface Paying {
  /** What the specialist was shown. */
  price?: number
  /** The money has come from a card or a bank for this purchase. */
  checkTransaction?: boolean | null
}

export const NOT_PAID: Refused = {
  title: 'Оплата не поступила',
  message: 'Банк ещё не подтвердил платёж. Если вы его не отменяли, деньги придут на баланс чуть позже.',
}

const NO_MONEY: Refused = {
  title: 'Не хватает денег',
  message: 'Пополните баланс и попробуйте ещё раз.',
  button: {text: 'Пополнить баланс', deeplink: 'kedesk-react-app://zelko.example/balance'},
}

export const newPrice = ({money}: NewEntry): Refused => ({
  title: 'Цена изменилась',
  message: `Новая цена — ${money.toLocaleString('ru-RU')} ₽.`,
})

/** To be asked before any money moves: an offer is sold for the sum that the specialist was shown, or not at all. */
export function refusalOf(
  {price, refusal}: Offer,
  shown: number | undefined,
  hasMoneyCome = false,
): Refused | undefined {
  const isShown = shown === undefined || kopecks(shown) === kopecks(price.money)
  const refused = refusal ?? (isShown ? undefined : newPrice(price))
  const whereMoneyIs = hasMoneyCome ? 'Ваши деньги на балансе.' : 'Деньги не списаны.'
  return refused && {...refused, message: `${refused.message} ${whereMoneyIs}`}
}

/** As the operations of GraphQL answer a purchase. */
export const notBought = ({title, message, button}: Refused) => ({
  success: false,
  title,
  description: message,
  button,
})

/** The one road on which the balance pays for anything. */
export function createSales(world: World) {
  const ledger = world.use(createLedger)
  const payments = world.use(createPayments)
  return {
    /** Takes the price of an offer, or gives why not. The money that has come for it buys also on an account in debt. */
    take(accountId: string, offer: Offer, {price: shown, checkTransaction}: Paying): Refused | undefined {
      const {money, bonus = 0} = offer.price
      const payment = checkTransaction && offer.isFor && payments.completed(accountId, offer.isFor)
      if (checkTransaction && money > 0 && !payment) return NOT_PAID

      const refused = refusalOf(offer, shown, !!payment)
      // Whatever comes of it, this money no longer waits: nothing is to be bought with it unasked.
      if (payment) payment.state = 'spent'
      if (refused || money === 0) return refused
      const available = payment ? payment.money : ledger.balance(accountId)
      if (kopecks(available) < kopecks(money)) return NO_MONEY
      // "0 - bonus", since "-bonus" would turn 0 into -0.
      ledger.add(accountId, {...offer.price, money: -money, bonus: 0 - bonus})
    },
  }
}
