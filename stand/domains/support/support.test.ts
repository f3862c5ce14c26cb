/*
 * Checks the support chats and the list of orders that a client can ask support about. Each test
 * builds its own world and reaches the shared chats and orders through `world.use`, so nothing is
 * carried over. The first test drives a conversation with fake timers, the second calls the
 * operations of two domains in one world.
 */
import {SAMPLE_ACCOUNTS} from '../../accounts'
import {createWorld} from '../../world'
import {createOrders} from '../board/createOrders'
import {createChats} from '../chats/createChats'
import {wakeClients} from '../chats/wakeClients'
import {domain as orderCard} from '../orderCard'
import {domain} from '.'
import {createSupportChats} from './createSupportChats'

const caller = {account: SAMPLE_ACCOUNTS.marina, token: '', headers: {host: 'stand'}}

test('support waits for the question that follows the choice of an order', () => {
  // Must come before the world is made, so that the delayed replies land on the fake clock and
  // `runAllTimers` can play them at once.
  jest.useFakeTimers()
  const world = createWorld(() => {})
  world.use(wakeClients)
  const {chatOf, takeOrder} = world.use(createSupportChats)
  const chat = chatOf(caller.account)
  takeOrder(chat, world.use(createOrders).all()[0]?.id)
  jest.runAllTimers()
  expect(chat.messages.at(-1)?.text).toMatch(/^Нашли ваш заказ/)

  world.use(createChats).specialistWrites(chat, 'Клиент не отвечает')
  jest.runAllTimers()
  jest.useRealTimers()
  expect(chat.messages.at(-1)?.text).toMatch(/^Спасибо, что написали/)
})

test('the orders to ask support about begin with the one that was opened last', async () => {
  const world = createWorld(() => {})
  const {mobile} = orderCard(world)
  const {query} = domain(world)
  const [one = '', other = ''] = world
    .use(createOrders)
    .all()
    .map(({id}) => id)
  // Awaited one by one, since the sequence is what counts. `other` is opened first and again last,
  // so it must lead; if only first openings counted, `one` would.
  for (const id of [other, one, other]) await mobile?.getOrder?.({order_id: Number(id)}, caller)
  expect(await query?.prepLastViewedOrders?.({first: 2}, caller)).toMatchObject({
    edges: [{cursor: other}, {cursor: one}],
  })
})
