import {randomUUID} from 'node:crypto'
import type {CreatePaymentAnswer, CreatePaymentRequest} from '~/entities/payment/paymentRecords'
import type {Account, Caller} from '../../contract'
import {createLedger} from '../../ledger/createLedger'
import {kopecks} from '../../ledger/entry'
import type {World} from '../../world'
import {TOP_UP_PROMO} from '../interface/interfaceData'
import {bonusesOf} from '../profile/bonusesOf'
import {createProfiles} from '../profile/createProfiles'
import type {Offer} from './createSales'
import {createSavedMethods} from './createSavedMethods'

export interface Payment {
  id: string
  caller: Caller
  request: CreatePaymentRequest
  /** What leaves the card. */
  money: number
  source: string
  /** "paid" has reached the balance; "spent" no longer waits there for what it was to buy. */
  state: 'waiting' | 'cancelled' | 'onItsWay' | 'paid' | 'spent'
}

/** How a domain sells something through "createPayment". */
export interface Purchase {
  isFor(request: CreatePaymentRequest): boolean
  /** For who has it already: the answer, and no payment is made. */
  answerUnpaid?(request: CreatePaymentRequest, caller: Caller): CreatePaymentAnswer | undefined
  /** Asked before any money moves: a payment of another sum is refused. */
  offerOf(request: CreatePaymentRequest, caller: Caller): Offer
  /** A saved card has paid. What it gives is the answer of "createPayment". */
  onPaidAtOnce(request: CreatePaymentRequest, caller: Caller): CreatePaymentAnswer
  /** The money of a bank's page has come. */
  onPaidOnPage?(request: CreatePaymentRequest, caller: Caller): void
}

/** Money that comes from a card or a bank. It always reaches the balance first, and a purchase takes it from there. */
export function createPayments(world: World) {
  const ledger = world.use(createLedger)
  const savedMethods = world.use(createSavedMethods)
  const payments: Payment[] = []
  const purchases: Purchase[] = []
  const settings = {
    /** How many milliseconds the money of a bank's page takes. */
    bankDelay: 0,
  }

  const purchaseOf = (request: CreatePaymentRequest) => purchases.find(purchase => purchase.isFor(request))

  function credit(payment: Payment) {
    const {caller, request, money, source} = payment
    payment.state = 'paid'
    ledger.add(caller.account.id, {
      kind: 'topUp',
      money,
      bonus: purchaseOf(request) ? 0 : promoBonus(money),
      source,
    })
    if (request.saveCard) savedMethods.addCard(caller.account.id)
    if (request.saveSBP) savedMethods.addSbp(caller.account.id)
  }

  return {
    settings,
    purchaseOf,
    addPurchase: (purchase: Purchase) => void purchases.push(purchase),

    /** Every payment that was created, paid or not. */
    of: (accountId: string) => payments.filter(({caller}) => caller.account.id === accountId),
    byId: (id: string | null) => payments.find(payment => payment.id === id),

    create(fields: Omit<Payment, 'id' | 'state'>) {
      const payment: Payment = {...fields, id: randomUUID(), state: 'waiting'}
      payments.push(payment)
      return payment
    },

    payAtOnce(payment: Payment): CreatePaymentAnswer {
      credit(payment)
      return purchaseOf(payment.request)?.onPaidAtOnce(payment.request, payment.caller) ?? {success: true}
    },

    payOnPage(payment: Payment) {
      payment.state = 'onItsWay'
      function arrive() {
        credit(payment)
        purchaseOf(payment.request)?.onPaidOnPage?.(payment.request, payment.caller)
      }
      if (settings.bankDelay) setTimeout(arrive, settings.bankDelay)
      else arrive()
    },

    /** A payment whose money has come, and waits on the balance for what it was to buy. */
    completed: (accountId: string, isFor: Purchase['isFor']) =>
      payments.find(
        ({caller, state, request}) => caller.account.id === accountId && state === 'paid' && isFor(request),
      ),

    /** Bonuses pay up to half of a bid. */
    splitBidPrice(account: Account, price: number) {
      const bonuses = bonusesOf(world.use(createProfiles).of(account), ledger.newEntries(account.id))
      const bonus = Math.min(
        Math.floor(price / 2),
        bonuses.reduce((sum, {count}) => sum + count, 0),
      )
      return {money: (kopecks(price) - kopecks(bonus)) / 100, bonus}
    },
  }
}

function promoBonus(money: number) {
  const {maxSum, minAffectedSum, multiplier} = TOP_UP_PROMO
  return kopecks(Math.max(0, Math.min(money, maxSum) - minAffectedSum) * multiplier) / 100
}
