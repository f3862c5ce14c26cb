import sortBy from 'lodash/sortBy'
import {SAMPLE_ACCOUNTS} from '../../accounts'
import type {World} from '../../world'
import {ORDERS_AT_START} from '../orderCard/orderKinds'
import {createSuitability} from './createSuitability'
import {createdAtOf, type Order} from './order'
import {CASES, type CaseOfTrade, caseOf} from './orders/cases'
import {countryDistricts} from './orders/districts'
import {makeOrder} from './orders/makeOrder'
import {REGULAR, URGENT} from './orders/marks'
import {seeded} from './orders/seeded'

const MINUTE = 60

/** Every order of the marketplace, the newest first. */
export function createOrders(world: World) {
  const startedAt = unixNow()
  const regulars = new Map<string, Order>()
  const orders = Array.from(agesInSeconds(), (age, index) => {
    const number = ORDERS_AT_START - 1 - index
    return withRegular(makeOrder(number, caseOf(number), {updatedAt: startedAt - age, now: startedAt}))
  })
  const ordersById = new Map(orders.map(order => [order.id, order]))
  let lastTime = startedAt
  // Whoever tries the app by hand sees new orders come; no test lasts until the first one.
  let nextArrival = startedAt + 4 * MINUTE
  let isWanted = world.use(createSuitability).of(SAMPLE_ACCOUNTS.marina.id)
  /** When each title was last asked for: the later, the greater the number. Of equal titles the newest is set last. */
  const lastAsked = new Map(orders.map(({title}, index) => [title, -index]).reverse() as [string, number][])

  /** Orders that have a chat. Their clients have found somebody, or may yet, and don't ask again. */
  const talkedOver = new Set<string>()

  /** A regular client has several orders: here those of all regular clients of one name are one person's. */
  function withRegular(order: Order): Order {
    if (!order.clientTags.includes(REGULAR)) return order
    const known = regulars.get(order.client.name)
    if (!known) {
      regulars.set(order.client.name, order)
      return order
    }
    const isUrgent = order.badges.includes(URGENT)
    const badges = [...(isUrgent ? [URGENT] : []), ...known.badges.filter(badge => badge !== URGENT)]
    const isSameHome = isInTheCountry(order) === isInTheCountry(known)
    return {...order, badges, client: known.client, location: isSameHome ? known.location : order.location}
  }

  /** The same words from somebody else would look made up: whoever has found nobody asks again. */
  function askAgain(earlier: Order, {updatedAt, ...made}: Order): Order {
    const isDayOver = !!earlier.schedule?.day && earlier.schedule.day < updatedAt
    const schedule = isDayOver ? made.schedule : earlier.schedule
    return {
      ...earlier,
      createdAt: createdAtOf(earlier),
      updatedAt,
      schedule,
      isReposted: true,
      noticeLabel: undefined,
    }
  }

  /** What nobody has asked for in the longest time, among the orders that are wanted. */
  function nextOrder(number: number, times: {updatedAt: number; now: number}): Order {
    const cases = sortBy(CASES, ({orderCase}) => lastAsked.get(orderCase.title) ?? Number.NEGATIVE_INFINITY)
    for (const oneOf of cases) {
      const order = withRegular(makeOrder(number, oneOf, times))
      const earlier = orders.find(({title}) => title === order.title)
      if (earlier && talkedOver.has(earlier.id)) continue
      const next = earlier ? askAgain(earlier, order) : order
      if (isWanted(next)) return next
    }
    return makeOrder(number, cases[0] as CaseOfTrade, times)
  }

  function arrive(at: number): Order {
    lastTime = Math.max(at, lastTime + 1)
    const order = nextOrder(ordersById.size, {updatedAt: lastTime, now: lastTime})
    order.client.lastOnlineTs = Math.max(order.client.lastOnlineTs ?? 0, lastTime * 1000)
    lastAsked.set(order.title, lastTime)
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

    noteTalk: (orderId: string) => void talkedOver.add(orderId),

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

const isInTheCountry = ({location}: Order) => countryDistricts.includes(location.district)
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
