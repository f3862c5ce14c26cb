import type {Order} from './order'
import {makeOrder} from './orders/makeOrder'
import {ORDERS_AT_START} from './orders/orderNumbers'
import {seeded} from './orders/seeded'

const MINUTE = 60

/** Every order of the marketplace, the newest first. */
export function createOrders() {
  const startedAt = unixNow()
  const orders = Array.from(agesInSeconds(), (age, index) =>
    makeOrder(ORDERS_AT_START - 1 - index, startedAt - age, startedAt),
  )
  const ordersById = new Map(orders.map(order => [order.id, order]))
  let lastTime = startedAt
  // Whoever tries the app by hand sees new orders come; no test lasts until the first one.
  let nextArrival = startedAt + 4 * MINUTE

  function arrive(at: number): Order {
    lastTime = Math.max(at, lastTime + 1)
    const order = makeOrder(ordersById.size, lastTime, lastTime)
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
    age += (1 + index * 0.2 * random.next()) * MINUTE
  }
}
