import sortBy from 'lodash/sortBy'
import {SAMPLE_ACCOUNTS} from '../accounts'
import {DAY, HOUR} from '../dates'
import {kopecks, type NewEntry} from './entry'

/** From 120 to 300 roubles, in no order that one would notice. */
const priceOf = (index: number) => 120 + ((index * 37) % 19) * 10

export interface SampleBid {
  orderId: string
  subject?: string
  at: number
  /** And its commission is paid. */
  isDone: boolean
}

const bidOn = ({isDone: _, ...bid}: SampleBid, index: number): NewEntry => ({
  kind: 'bid',
  money: -priceOf(index),
  bonus: index % 5 === 1 ? -50 : 0,
  ...bid,
})

/** Now and then a top-up stands in the place of a bid, or a bid is refunded. */
const workOn = (bids: SampleBid[]) =>
  bids.flatMap((sample, index): NewEntry | NewEntry[] => {
    const [price, bid] = [priceOf(index), bidOn(sample, index)]
    if (index % 9 === 2)
      return {kind: 'topUp', money: 1000 + (index % 4) * 500, source: 'VISA *4242', at: sample.at}
    if (sample.isDone) return {...bid, kind: 'commission', money: -price * 4, bonus: 0}
    if (index % 13 === 7) return [bid, {...bid, kind: 'refund', money: price, bonus: 0, at: sample.at + HOUR}]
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
const HISTORIES: Record<string, (bids: SampleBid[]) => [balance: number, history: NewEntry[]]> = {
  [marina.id]: bids => [12345.67, workOn(bids)],
  // The commission for the one order that is done has brought him into debt.
  [andrey.id]: bids => [
    -480,
    bids.map((bid, index) =>
      bid.isDone
        ? {...bidOn(bid, index), kind: 'commission', money: -1200, bonus: 0, at: Date.now() - 3 * HOUR}
        : bidOn(bid, index),
    ),
  ],
  [maxim.id]: bids => [310, [...bids.map(bidOn), tariff('Комфорт', 1990, 31)]],
  [vera.id]: bids => [1450, [...bids.map(bidOn), tariff('Стандарт', 2990, 12)]],
}

/** What happened to an account's money before the stand started, the oldest first. It begins with a top-up. */
export function sampleEntries(accountId: string, bids: SampleBid[]): NewEntry[] {
  const [balance, history] = HISTORIES[accountId]?.(bids) ?? [0, []]
  if (history.length === 0) return []
  const sorted = sortBy(history, ({at}) => at)
  const money = sorted.reduce((rest, {money}) => rest - kopecks(money), kopecks(balance)) / 100
  const first: NewEntry = {kind: 'topUp', money, source: 'СБП', at: (sorted[0]?.at ?? 0) - 29 * HOUR}
  return [first, ...sorted].map(entry => ({...entry, isSample: true}))
}
