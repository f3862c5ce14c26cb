import sortBy from 'lodash/sortBy'
import {SAMPLE_ACCOUNTS} from '../accounts'
import {DAY} from '../dates'
import type {Order} from '../domains/board/order'
import {kopecks, type NewEntry} from './entry'

const HOUR = DAY / 24

const priceOf = (index: number) => 120 + ((index * 37) % 19) * 10

const bidOn = ({id: orderId, title: subject}: Order, index: number): NewEntry => ({
  kind: 'bid',
  money: -priceOf(index),
  bonus: index % 5 === 1 ? -50 : 0,
  subject,
  orderId,
})

/** Some weeks of work with everything that happens in them. The newest entry first. */
const workOn = (orders: Order[]) =>
  orders.map((order, index): NewEntry => {
    const [price, bid] = [priceOf(index), bidOn(order, index)]
    if (index % 9 === 2) return {kind: 'topUp', money: 1000 + (index % 4) * 500, source: 'VISA *4242'}
    if (index % 11 === 5) return {...bid, kind: 'commission', money: -price * 4, bonus: 0}
    if (index % 13 === 7) return {...bid, kind: 'refund', money: price, bonus: 0}
    return bid
  })

const tariff = (title: string, price: number, daysAgo: number): NewEntry => ({
  kind: 'subscription',
  money: -price,
  subject: `Тариф «${title}»`,
  at: Date.now() - daysAgo * DAY,
})

const {marina, andrey, maxim, vera} = SAMPLE_ACCOUNTS

/** What is left at the end, and what led to it. */
const HISTORIES: Record<string, (orders: Order[]) => [balance: number, history: NewEntry[]]> = {
  [marina.id]: orders => [12345.67, workOn(orders)],
  // A commission is due for the one order on which he has agreed with the client.
  [andrey.id]: orders => [
    -480,
    [
      {kind: 'commission', money: -1200, subject: orders[4]?.title, orderId: orders[4]?.id},
      ...orders.map(bidOn),
    ],
  ],
  [maxim.id]: orders => [310, [...orders.map(bidOn), tariff('Комфорт', 1990, 31)]],
  [vera.id]: orders => [1450, [...orders.map(bidOn), tariff('Стандарт', 2990, 12)]],
}

/** What happened to an account's money before the stand started, the oldest first. It begins with a top-up. */
export function sampleEntries(accountId: string, answeredOrders: Order[]): NewEntry[] {
  const [balance, history] = HISTORIES[accountId]?.(answeredOrders) ?? [0, []]
  if (history.length === 0) return []
  const dated = history.map((entry, index) => ({at: Date.now() - (3 + index * 29) * HOUR, ...entry}))
  const sorted = sortBy(dated, ({at}) => at)
  const money = sorted.reduce((rest, {money}) => rest - kopecks(money), kopecks(balance)) / 100
  const first: NewEntry = {kind: 'topUp', money, source: 'СБП', at: (sorted[0]?.at ?? 0) - 29 * HOUR}
  return [first, ...sorted].map(entry => ({...entry, isSample: true}))
}
