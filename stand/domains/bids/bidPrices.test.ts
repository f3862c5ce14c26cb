/*
 * Checks what a bid costs and what pays for it: a subscription's discount, a package, the balance
 * or money from a bank. Each test creates a world of its own, calls the bidding code directly with
 * a hand-made caller, and then reads the prices, the ledger, the package or the order history.
 * Nothing goes through the network, so the tests see the state that the operations share.
 */
import type {SubscriptionTariff} from '~/modules/subscriptions/packages/packageRecords'
import {SAMPLE_ACCOUNTS} from '../../accounts'
import {createLedger} from '../../ledger/createLedger'
import {createWorld} from '../../world'
import {createOrderHistory} from '../board/createOrderHistory'
import {createOrders} from '../board/createOrders'
import {findOrders} from '../board/findOrders'
import type {Order} from '../board/order'
import {createComfortStates, newSubscription} from '../comfortSubscription/createComfortStates'
import {BASIC_MONTH} from '../comfortSubscription/tariffs'
import {orderIdOf} from '../orderCard/orderKinds'
import {createPayments} from '../payments/createPayments'
import {createPackages} from '../subscriptions/createPackages'
import {usualBidPriceOf} from './bidPrices'
import {bidsShareOf} from './bidsShare'
import {claims} from './claims'
import {createBids} from './createBids'

test('a paid subscription makes bids cheaper by what it has promised, until it ends', () => {
  const world = createWorld(() => {})
  const {polina: account} = SAMPLE_ACCOUNTS
  const caller = {account, token: '', headers: {host: 'localhost'}}
  const order = world.use(createOrders).all()[20] as Order
  // A function, because the price is asked again after each change of the subscription.
  const price = () => bidsShareOf(world, order, caller).full_view.price?.price ?? 0
  const usual = price()

  const subscription = newSubscription(BASIC_MONTH)
  world.use(createComfortStates).of(account.id).subscription = subscription
  // Discounted prices are rounded to whole roubles, so the plain factor fits a usual price that is
  // a multiple of 5: 150 becomes 120.
  expect(price()).toBe(usual * 0.8)
  const ledger = world.use(createLedger)
  ledger.setBalance(account.id, 1000)
  claims(world).claimOrder?.({order_id: Number(order.id)} as never, caller)
  expect(ledger.balance(account.id)).toBe(1000 - usual * 0.8)

  // This is the very object that was put into the world above, so an end in the past takes effect
  // at the next question.
  subscription.paidUntil = Date.now() - 1
  expect(price()).toBe(usual)
})

test('the price before a discount is told the same with bonuses as without', () => {
  const world = createWorld(() => {})
  const caller = {account: SAMPLE_ACCOUNTS.polina, token: '', headers: {host: 'localhost'}}
  // 1800 / 200 is 9, so the bid costs 50 + 9 * 10 = 140 before the discount of its kind and 126
  // after it. The 140 is the old price expected below.
  const bid = {order_id: Number(orderIdOf('exactPrice')), nk_stoim: 1800}
  const told = () => claims(world).calcPrice?.(bid as never, caller)
  const before = told()
  expect(before).toMatchObject({old_price: '140 ₽'})
  // Once bonuses can pay a part, bidPriceOf gives the price itself as the base. An old price taken
  // from there would vanish, so this top-up tests that calcPrice takes it from usualBidPriceOf.
  world.use(createLedger).add(caller.account.id, {kind: 'topUp', money: 2000, bonus: 100, source: 'СБП'})
  expect(told()).toEqual(before)
})

test('a package of bids pays for those of its specialties, one by one, until it is used up', () => {
  const world = createWorld(() => {})
  const {andrey: account} = SAMPLE_ACCOUNTS
  const caller = {account, token: '', headers: {host: 'localhost'}}
  const ledger = world.use(createLedger)
  ledger.setBalance(account.id, 10_000)
  // Free orders are left out, since a bid on them does not use up the package and would spoil the
  // count.
  const orders = findOrders(world, account.id, {filter: {}}).filter(
    order => order.specialty.id === 211 && usualBidPriceOf(order).price > 0,
  )
  const trial = {id: 9, price: {total: 0}} as SubscriptionTariff
  world.use(createPackages).buy(account.id, {tariff: trial, selectedServicesIds: [211]})
  // Makes sure that there are five orders for the package and a sixth for the balance.
  expect(orders.length).toBeGreaterThan(5)

  const bid = ({id}: Order) => claims(world).claimOrder?.({order_id: Number(id)} as never, caller)
  // These five use up the package. The balance stays whole, because a bid that a package covers is
  // priced at 0.
  for (const order of orders.slice(0, 5)) bid(order)
  expect(ledger.balance(account.id)).toBe(10_000)
  expect(world.use(createPackages).screen(account.id, {initial: true}, '').purchased?.limitLeftTitle).toBe(
    'Осталось 0 откликов',
  )
  // No bids are left in the package, so this one is paid from the balance.
  bid(orders[5] as Order)
  expect(ledger.balance(account.id)).toBeLessThan(10_000)
})

test('late money from a bank does not pay once more for a bid that the balance has paid for', () => {
  const world = createWorld(() => {})
  const {andrey: account} = SAMPLE_ACCOUNTS
  const caller = {account, token: '', headers: {host: 'localhost'}}
  const bid = {order_id: Number(orderIdOf('leadGeneration')), is_lidgen: true}
  const [ledger, payments] = [world.use(createLedger), world.use(createPayments)]
  ledger.setBalance(account.id, 1000)
  const {claimOrder} = claims(world)
  const request = {claimOrder: true, claimOrderParams: bid, payInfo: '', amount: {value: '171'}}
  const late = payments.create({caller, request, money: 171, source: 'СБП'})

  // The order of these two calls is the case under test. The balance pays 171 for the bid, then
  // the bank's 171 arrives and must stay on the balance: 1000 - 171 + 171 = 1000.
  claimOrder?.(bid, caller)
  payments.payOnPage(late)
  expect(ledger.balance(account.id)).toBe(1000)
})

test('the commission is reckoned from the price of the bid, also when it names only the highest one', () => {
  const world = createWorld(() => {})
  const {polina} = SAMPLE_ACCOUNTS
  const order = world.use(createOrders).all()[20] as Order
  // The hash follows the pattern of priceHashOf: order, kind, price. The bid goes straight to
  // place, so it isn't compared with the forms on offer.
  const bid = {order_id: Number(order.id), nk_stoim_max: 1234, price_hsh: `${order.id}-tml-80`}
  world.use(createBids).place(polina, order, bid)
  expect(world.use(createOrderHistory).of(polina.id).onCommission.get(order.id)).toBe(1234)
})
