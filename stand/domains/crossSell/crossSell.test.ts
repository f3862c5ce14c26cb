/*
 * Asks the cross-sell query about every order that a sample specialist is offered, once while it
 * is open and once as answered, and checks the rules for what comes back. besideAll gathers the
 * answers, and each test looks at them for a specialist whose orders show one rule. The answered
 * state is written straight into the shared order history.
 */
import {SAMPLE_ACCOUNTS, type SampleAccount} from '../../accounts'
import {openBoard} from '../board/boardForTests'
import {createOrderHistory} from '../board/createOrderHistory'
import {isFreeFor} from '../board/findOrders'
import type {Order} from '../board/order'
import {domain} from '.'

const BESIDE = `query ($orderId: ID!) {
  answer: keSearchCrossSellItems(orderId: $orderId) {items {id type}}
}`

/** The orders beside each one that a specialist is offered, before they answer it and after. */
async function besideAll(who: SampleAccount) {
  const board = openBoard(domain)
  const {stages} = board.use(createOrderHistory).of(SAMPLE_ACCOUNTS[who].id)
  const beside = async ({id: orderId}: Order) => {
    const {items} = await board.ask<{items: {id: string}[]}>(who, BESIDE, {orderId})
    // The answer ends with a divider, whose id belongs to no order. Mapping a missing order to an
    // empty list drops it.
    return items.flatMap(({id}) => board.orders.byId(id) ?? [])
  }
  const found = []
  // One order at a time, because all questions read the same history: run side by side, the
  // answered stage of one order could show in the answer about another.
  for (const order of board.offered(who)) {
    const before = await beside(order)
    stages.set(order.id, 'answered')
    found.push({order, before, after: await beside(order)})
    // Takes the stage away again, so that the next order is asked about with this one unanswered.
    stages.delete(order.id)
  }
  return found
}

/** Within some seven kilometres each way: around Moscow a degree of longitude is about half of one of latitude. */
const isNear = (one: Order, other: Order) =>
  Math.abs(one.location.lat - other.location.lat) < 0.07 &&
  Math.abs(one.location.lon - other.location.lon) < 0.12

test('beside an open order stand others of its kind, and beside an answered one visits on the way', async () => {
  const found = await besideAll('andrey')
  // The checks below pass on empty lists too, so first there must be enough orders in both states.
  for (const moment of ['before', 'after'] as const)
    expect(found.flatMap(({[moment]: beside}) => beside).length).toBeGreaterThan(10)
  for (const {order, before, after} of found) {
    expect(before.map(({specialty}) => specialty)).toEqual(before.map(() => order.specialty))
    // Allows slightly more than the domain does: 0.07 degrees of latitude are about 7.8 km,
    // against its limit of 7.
    expect(after.filter(other => !other.places.includes('client') || !isNear(order, other))).toEqual([])
  }
})

test("no order stands there that has long been somebody else's", async () => {
  const found = await besideAll('polina')
  const beside = found.flatMap(({before, after}) => [...before, ...after])
  expect(beside.filter(order => !isFreeFor(SAMPLE_ACCOUNTS.polina.id, order))).toEqual([])
})

test('nothing lies near a lesson that is given remotely', async () => {
  const found = await besideAll('irina')
  const remote = found.filter(({order}) => !order.places.includes('client'))
  // Makes sure that there are remote lessons at all, as the last check would pass without them.
  expect(remote.length).toBeGreaterThan(3)
  expect(remote.flatMap(({after}) => after)).toEqual([])
})
