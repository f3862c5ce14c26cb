import {SAMPLE_ACCOUNTS} from '../accounts'
import type {Order} from '../domains/board/order'
import {kopecks, type NewEntry} from './entry'

const HOUR = 60 * 60 * 1000

/** Some weeks of work on the oldest orders, which the sample chats are about. The newest entry first. */
const workOn = (orders: readonly Order[]) =>
  orders.slice(-45, -1).map(({id: orderId, title: subject}, index): NewEntry => {
    const price = 120 + ((index * 37) % 19) * 10
    if (index % 9 === 2) return {kind: 'topUp', money: 1000 + (index % 4) * 500, source: 'VISA *4242'}
    if (index % 11 === 5) return {kind: 'commission', money: -price * 4, subject, orderId}
    if (index % 13 === 7) return {kind: 'refund', money: price, subject, orderId}
    return {kind: 'bid', money: -price, bonus: index % 5 === 1 ? -50 : 0, subject, orderId}
  })

/** Begins the history with the top-up that makes it end at this balance. */
function endingAt(balance: number, history: NewEntry[]): NewEntry[] {
  const first = history.reduce((rest, {money}) => rest - kopecks(money), kopecks(balance)) / 100
  return [...history, {kind: 'topUp', money: first, source: 'СБП'}]
}

const HISTORIES: Record<string, (orders: readonly Order[]) => NewEntry[]> = {
  [SAMPLE_ACCOUNTS.marina.id]: orders => endingAt(12345.67, workOn(orders)),
  [SAMPLE_ACCOUNTS.andrey.id]: () =>
    endingAt(-480, [
      {kind: 'commission', money: -1200, subject: 'Установка бойлера'},
      {kind: 'bid', money: -280, subject: 'Замена смесителя'},
    ]),
}

/** What happened to an account's money before the stand started, the oldest first. */
export const sampleEntries = (accountId: string, orders: readonly Order[]): NewEntry[] =>
  (HISTORIES[accountId]?.(orders) ?? [])
    .map((entry, index) => ({...entry, at: Date.now() - (3 + index * 29) * HOUR, isSample: true}))
    .reverse()
