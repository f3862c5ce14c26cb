/*
 * Plays a specialist's deal from the bid to the payment and checks that the card, the list, the
 * chat's actions, the offer and the money agree on the way. beginDeal builds a fresh world for
 * each test and returns the helpers: bid places a bid, press runs one action of the chat, seen
 * reads the state from three places. The client's replies wait on timers, so they come only when a
 * test runs the pending ones.
 */
import {SAMPLE_ACCOUNTS} from '../../accounts'
import {createLedger} from '../../ledger/createLedger'
import {createWorld} from '../../world'
import {createCommissions} from '../balance/createCommissions'
import {createBids} from '../bids/createBids'
import {createOrders} from '../board/createOrders'
import {findOrders} from '../board/findOrders'
import type {Order} from '../board/order'
import {createChats} from '../chats/createChats'
import {wakeClients} from '../chats/wakeClients'
import {kindOf} from '../orderCard/orderKinds'
import {orderRecordOf} from '../orderCard/orderRecord'
import {createOffers} from '../orderOffers/createOffers'
import {sendOffer} from '../orderOffers/dealings'
import {orderOffersOf} from '../orderOffers/history'
import {createProfiles} from '../profile/createProfiles'
import {publicPage} from '../profile/publicPage'
import {moveDeal} from './orderChats'
import {orderSummary} from './orderSummary'

const {polina: account} = SAMPLE_ACCOUNTS
const caller = {account, token: '', headers: {host: 'localhost'}}

beforeEach(() => jest.useFakeTimers())
afterEach(() => jest.useRealTimers())

/** A newcomer's deal with a client who reads and answers. */
function beginDeal() {
  const world = createWorld(() => {})
  world.use(wakeClients)
  // The sums that the tests name are offers for such an order.
  const isMeant = (order: Order) => kindOf(order) === 'plain' && order.price?.amount === 2500
  const order = world.use(createOrders).all().find(isMeant) as Order
  // Looked up again on each call, so that seen and press work with the current actions.
  const chat = () => world.use(createChats).orderChat(account, order.id)
  const seen = () => ({
    card: orderRecordOf(world, order, caller).full_view?.status?.s4status,
    list: orderSummary(world, order, caller).listView.status.s4status,
    actions: chat()?.actions.map(({name}) => name),
  })
  return {
    world,
    order,
    seen,
    bid: (data: object) => world.use(createBids).place(account, order, {order_id: Number(order.id), ...data}),
    async press(name: string) {
      const pressed = chat()
      // An action that is not offered is passed over silently, so the expectations after a press
      // have to catch it.
      pressed?.actions.find(action => action.name === name)?.run?.(pressed)
      // Runs the timers that wait now, but not those they set in turn.
      await jest.runOnlyPendingTimersAsync()
    },
  }
}

test('card, list, chat, board and profile tell the same of a deal, from the bid to the reviews', async () => {
  const {world, order, seen, bid, press} = beginDeal()
  const isOnBoard = () => findOrders(world, account.id, {filter: {}}).includes(order)
  // Taken as a number before the bid, since placing one raises the count on the same order object.
  const {answers} = order
  expect(isOnBoard()).toBe(true)

  bid({nk_comment: 'Здравствуйте!'})
  expect(order.answers).toBe(answers + 1)
  expect(isOnBoard()).toBe(false)
  const answered = 'Вы откликнулись'
  expect(seen()).toEqual({
    card: answered,
    list: answered,
    actions: ['Мы договорились', 'Отказаться от заказа'],
  })

  await press('Мы договорились')
  expect(seen()).toEqual({
    card: 'В работе',
    list: 'В работе',
    actions: ['Заказ выполнен', 'Отказаться от заказа'],
  })

  await press('Заказ выполнен')
  const done = 'Заказ выполнен'
  expect(seen()).toEqual({card: done, list: done, actions: ['Оставить отзыв о клиенте']})
  expect(world.use(createProfiles).of(account).reviews).toMatchObject([{orderId: order.id, mark: 5}])
  const page = await publicPage(world).answer({path: `/profile/${account.id}`} as never)
  expect(page.body).toContain(order.title)
})

test('the client accepts the terms that were sent, and the money is there once the work is done', async () => {
  const {world, order, seen, bid, press} = beginDeal()
  bid({})
  sendOffer(world, account, order.id, {PRICE: '3200'})
  const offer = () => world.use(createOffers).onOrder(account.id, order.id)?.stage
  expect(offer()).toBe('sent')
  expect(seen().card).toBe('Вы откликнулись')

  // The client reads the terms and accepts them here; nobody presses "Мы договорились", the
  // acceptance itself starts the work.
  await jest.runOnlyPendingTimersAsync()
  expect([offer(), seen().card]).toEqual(['held', 'В работе'])
  await press('Заказ выполнен')
  expect(orderOffersOf(world, caller).balanceHistory.forWithdrawal.balanceText).toBe('3200 ₽')
})

test('work that is reported as done before the client has read the terms stays done', async () => {
  const {world, order, seen, bid} = beginDeal()
  bid({})
  sendOffer(world, account, order.id, {PRICE: '3200'})
  // The client's answer is still waiting on a timer when the deal is moved to done. When it runs,
  // it must not take the deal back to "В работе".
  moveDeal(world, account, order.id, 'done')
  await jest.runOnlyPendingTimersAsync()
  expect(seen().card).toBe('Заказ выполнен')
  expect(world.use(createOffers).onOrder(account.id, order.id)?.stage).toBe('done')
})

test('the commission of a free bid is due when the work is done, and is paid once there is money', async () => {
  const {world, order, bid, press} = beginDeal()
  const due = () => world.use(createCommissions).of(account.id).toPay
  bid({price_hsh: `${order.id}-tml-80`, nk_stoim: 2500})
  await press('Мы договорились')
  // Agreeing alone makes no commission due; it appears once the work is done. The 375 is 15% of
  // 2500.
  expect(due()).toEqual([])
  await press('Заказ выполнен')
  expect(due()).toMatchObject([{id: order.id, sum: 375}])

  await press('Оплатить комиссию 375 ₽')
  // The first press finds too little money, so the commission stays due.
  expect(due()).toHaveLength(1)
  world.use(createLedger).setBalance(account.id, 500)
  await press('Оплатить комиссию 375 ₽')
  // The payment leaves 500 - 375 = 125.
  expect([due(), world.use(createLedger).balance(account.id)]).toEqual([[], 125])
})
