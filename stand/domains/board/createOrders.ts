import sortBy from 'lodash/sortBy'
import {SAMPLE_ACCOUNTS} from '../../accounts'
import type {World} from '../../world'
import type {Person} from '../chats/chat'
import {createSuitability} from './createSuitability'
import type {Order} from './order'
import {CASES, type CaseOfTrade, caseOf} from './orders/cases'
import {makeOrder} from './orders/makeOrder'
import {REGULAR} from './orders/marks'
import {ORDERS_AT_START} from './orders/orderNumbers'
import {seeded} from './orders/seeded'

const MINUTE = 60

/** Every order of the marketplace, the newest first. */
export function createOrders(world: World) {
  const startedAt = unixNow()
  const regulars = new Map<string, Person>()
  const orders = Array.from(agesInSeconds(), (age, index) => {
    const number = ORDERS_AT_START - 1 - index
    return withRegular(makeOrder(number, caseOf(number), {updatedAt: startedAt - age, now: startedAt}))
  })
  const ordersById = new Map(orders.map(order => [order.id, order]))
  let lastTime = startedAt
  // Whoever tries the app by hand sees new orders come; no test lasts until the first one.
  let nextArrival = startedAt + 4 * MINUTE
  let isWanted = world.use(createSuitability).of(SAMPLE_ACCOUNTS.marina.id)
  /** By title, a greater number for a later order. At the start the newest order of each title counts. */
  const lastAsked = new Map(orders.map(({title}, index) => [title, -index]).reverse() as [string, number][])

  /** Clients have nothing but their names here: the orders of a regular one are those of their name. */
  function withRegular(order: Order) {
    const {client, clientTags} = order
    if (!clientTags.includes(REGULAR)) return order
    order.client = regulars.get(client.name) ?? client
    regulars.set(client.name, order.client)
    return order
  }

  /** What nobody has asked for in the longest time, among the orders that are wanted. */
  function nextOrder(number: number, times: {updatedAt: number; now: number}): Order {
    const cases = sortBy(CASES, ({orderCase}) => lastAsked.get(orderCase.title) ?? Number.NEGATIVE_INFINITY)
    // With other luck the same case may be for another place.
    for (const luck of [number, 1000 + number, 2000 + number]) {
      for (const oneOf of cases) {
        const order = makeOrder(number, oneOf, times, luck)
        if (isWanted(order)) return order
      }
    }
    return makeOrder(number, cases[0] as CaseOfTrade, times)
  }

  function arrive(at: number): Order {
    lastTime = Math.max(at, lastTime + 1)
    const order = withRegular(nextOrder(ordersById.size, {updatedAt: lastTime, now: lastTime}))
    lastAsked.set(order.title, ordersById.size)
    // The same words twice on one board would look made up.
    const earlier = orders.findIndex(({title}) => title === order.title)
    if (earlier >= 0) orders.splice(earlier, 1)
    orders.unshift(order)
    ordersById.set(order.id, order)
    return order
  }

  function catchUp() {
    for (; nextArrival <= unixNow(); nextArrival += 7 * MINUTE) arrive(nextArrival)
  }

  return {
    all(): readonly Order[] {
      catchUp()
      return orders
    },

    /** From now on only such orders come, so that whoever looks at the board gets new ones. */
    want(isSuitable: (order: Order) => boolean) {
      isWanted = isSuitable
    },

    byId: (id: string) => ordersById.get(id),

    /** Lets this many new orders come now. */
    publish: (count = 1): Order[] => Array.from({length: count}, () => arrive(unixNow())),

    /**
     * The server's time in unix seconds. It never lies before an order that has come, and every later order lies
     * after it: so an order is newer than an answer exactly when it came after it, within one second too.
     */
    time() {
      catchUp()
      lastTime = Math.max(unixNow(), lastTime)
      return lastTime
    },
  }
}

const unixNow = () => Math.floor(Date.now() / 1000)

/** From two minutes to two weeks; the older, the further apart. */
function* agesInSeconds() {
  const random = seeded(1)
  let age = 2 * MINUTE
  for (let index = 0; index < ORDERS_AT_START; index++) {
    yield Math.round(age)
    age += (1 + index * 0.155 * random.next()) * MINUTE
  }
}
