/*
 * Runs the payment domain with its ledger and sales in memory, calling the handlers directly.
 * `setUp` makes a new world for a test and returns helpers that share it. `pay` keeps the posted
 * data of its answer, and `decide` sends that to the bank's route with a decision, so `pay` has to
 * come first. `moves` then shows what reached the ledger.
 */
import type {CreatePaymentRequest} from '~/entities/payment/paymentRecords'
import {SAMPLE_ACCOUNTS} from '../../accounts'
import {createLedger} from '../../ledger/createLedger'
import {createWorld} from '../../world'
import {domain} from '.'
import {createPayments} from './createPayments'
import {createSales, type Offer} from './createSales'

const {andrey} = SAMPLE_ACCOUNTS
const caller = {account: andrey, token: '', headers: {host: 'stand'}}
/**
 * The offer and the purchase use the same condition, and `pay` sets `zubsV2`, so its requests
 * match both.
 */
const isFor = ({zubsV2}: CreatePaymentRequest) => !!zubsV2

/** A shop with one thing for 190 roubles. */
function setUp() {
  const world = createWorld(() => {})
  const {mobile, routes} = domain(world)
  const payments = world.use(createPayments)
  const ledger = world.use(createLedger)
  const offer: Offer = {price: {kind: 'subscription', money: 190}, isFor}
  // Gives undefined when the thing is sold and the refusal otherwise, hence the negation in
  // `onPaidAtOnce`. With `checkTransaction` the sale needs a payment that has come, not just a
  // sufficient balance.
  const buy = (price: number, checkTransaction = false) =>
    world.use(createSales).take(andrey.id, offer, {price, checkTransaction})
  payments.addPurchase({
    isFor,
    // Returns the shared object, so a test that changes `offer.price` changes what both the
    // payment and the sale see.
    offerOf: () => offer,
    onPaidAtOnce: () => ({success: !buy(190, true)}),
  })
  const bank = routes?.find(({method}) => method === 'POST')
  let postData: string | undefined

  return {
    payments,
    offer,
    buy,
    async pay(payInfo: string, price: number) {
      const answer = await mobile?.createPayment?.(
        {payInfo, amount: {value: String(price)}, zubsV2: true},
        caller,
      )
      // Only a page inside the app answers with `postData`; after an alert or a payment at once
      // there is nothing for `decide` to send.
      postData = answer?.postData
      return answer
    },
    decide: (decision: string) =>
      bank?.answer({
        path: '',
        query: new URLSearchParams(),
        headers: {},
        caller,
        body: Buffer.from(`${postData}&decision=${decision}`),
      }),
    setBalance: (sum: number) => ledger.setBalance(andrey.id, sum),
    // Corrections are left out so that the sum from `setBalance` doesn't show: after
    // `setBalance(1000)` the list is still empty.
    moves: () =>
      ledger.newEntries(andrey.id).flatMap(({kind, money}) => (kind === 'correction' ? [] : [money])),
  }
}

// Runs after a failed test too, so fake timers don't leak into the next one.
afterEach(() => jest.useRealTimers())

test('a page pays once, and its money buys once, only after it has come, also on an account in debt', async () => {
  jest.useFakeTimers()
  const {payments, pay, decide, buy, moves} = setUp()
  payments.settings.bankDelay = 5000
  await pay('newCardCanSave', 190)
  await decide('pay')
  await decide('pay')
  expect(buy(190, true)).toMatchObject({title: 'Оплата не поступила'})

  jest.runAllTimers()
  expect(buy(190, true)).toBeUndefined()
  // The first sale used up the payment, so the same 190 can't buy again.
  expect(buy(190, true)).toMatchObject({title: 'Оплата не поступила'})
  expect(moves()).toEqual([190, -190])
})

test('a cancelled page can no longer be paid', async () => {
  const {pay, decide, buy, moves} = setUp()
  await pay('newCardCanSave', 190)
  await decide('cancel')
  await decide('pay')
  expect(buy(190, true)).toMatchObject({title: 'Оплата не поступила'})
  expect(moves()).toEqual([])
})

test('what is taken is what was shown: another price is told before any money moves', async () => {
  const {pay, buy, setBalance, moves} = setUp()
  setBalance(1000)
  const refused = {title: 'Цена изменилась', message: 'Новая цена — 190 ₽. Деньги не списаны.'}
  expect(await pay('card-503', 90)).toEqual({alert: refused})
  // 290 is above the price and 90 below it: a difference either way is refused, for a card and for
  // the page.
  expect(await pay('newCardCanSave', 290)).toEqual({alert: refused})
  expect(buy(90)).toEqual(refused)
  expect(moves()).toEqual([])

  // Array items are evaluated in order: the card brings 190 and spends it, then the plain `buy`
  // takes another 190 from the balance.
  expect([await pay('card-503', 190), buy(190)]).toEqual([{success: true}, undefined])
  expect(moves()).toEqual([190, -190, -190])
})

test('money that came for an old price stays on the balance, as the refusal says, and buys nothing unasked', async () => {
  const {pay, decide, offer, buy, moves} = setUp()
  await pay('newCardCanSave', 190)
  await decide('pay')
  // The price drops after the money has come. The payment was for 190, so neither the old price
  // nor the new one can use it.
  offer.price = {...offer.price, money: 150}
  expect(buy(190, true)).toMatchObject({message: 'Новая цена — 150 ₽. Ваши деньги на балансе.'})
  expect(buy(150, true)).toMatchObject({title: 'Оплата не поступила'})
  expect(moves()).toEqual([190])
})

test('what the balance does not cover is not sold', () => {
  const {buy, setBalance, moves} = setUp()
  // One kopeck short, to test the very edge of the price.
  setBalance(189.99)
  expect(buy(190)).toMatchObject({title: 'Не хватает денег'})
  expect(moves()).toEqual([])
})
