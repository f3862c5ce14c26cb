import {sleep} from '@vandro/utils'
import {getDefaultStore} from 'jotai'
import {profileAtom} from '~/entities/ke-profile-entity'
import {useBalanceTransactionsQuery} from './balance/transactions.generated'
import {inHistory, type MoneyMove} from './evidence'

let mockBalance: number | Promise<number>
jest.mock('~/entities/ke-profile-entity', () => ({
  ...jest.requireActual('~/entities/ke-profile-entity/profileAtoms'),
  fetchProfile: async () => ({balance: await mockBalance}),
}))

const topUp = (money: number, date = '') => ({type: 'Пополнение', amount: {money}, date})
const bid = (money: number) => ({type: 'Отклик', amount: {money: -money}, orderId: '7'})
const bids = (count: number) => Array.from({length: count}, (_, index) => bid(index + 1))
const premium = (money: number) => ({type: 'Подписка', amount: {money: -money}})
const refund = (money: number) => ({type: 'Возврат', amount: {money}, orderId: '7'})

function showHistory(operations: object[], isTransactionsListRkeAvailable = true) {
  getDefaultStore().set(profileAtom, {id: '1', updatedFromBackend: true, isTransactionsListRkeAvailable})
  const history = jest.fn(async () => Object({balanceTransactions: {transactions: [...operations]}}))
  jest.spyOn(useBalanceTransactionsQuery, 'fetcher').mockReturnValue(history)
  return history
}

const noteOf = async (move: MoneyMove) => {
  const note = await inHistory(move).note()
  if (!note || note === 'there') throw new Error('Nothing was noted')
  return note
}

test.each<[string, MoneyMove, object[], object[], boolean]>([
  ['a top-up of this sum', {topUp: 500}, [bid(90)], [topUp(500), bid(90)], true],
  ['the same as an earlier one', {topUp: 500}, [topUp(500)], [topUp(500), topUp(500)], true],
  ['one that is entered among older ones', {topUp: 500}, [bid(90)], [bid(90), topUp(500)], true],
  [
    'an earlier one below a late refund',
    {topUp: 500},
    [bid(90), topUp(500)],
    [bid(90), refund(9), topUp(500)],
    false,
  ],
  ['an earlier one on the next day', {topUp: 500}, [topUp(500, 'Сегодня')], [topUp(500, 'Вчера')], false],
  [
    'the same as one that has left the page',
    {topUp: 500},
    [...bids(19), topUp(500)],
    [topUp(500), ...bids(19)],
    true,
  ],
  [
    'an earlier one that has come onto the page',
    {topUp: 500},
    bids(20),
    [...bids(20).slice(1), topUp(500)],
    false,
  ],
  ['another sum', {topUp: 500}, [], [topUp(300)], false],
  ['a refund of this sum', {topUp: 500}, [], [refund(500)], false],
  ['a bid for the price of a subscription', {spent: 171}, [], [bid(171)], false],
  ['the subscription', {spent: 171}, [], [bid(171), premium(171)], true],
])('%s', async (_, move, before, now, isShown) => {
  showHistory(before)
  const note = await noteOf(move)
  showHistory(now)
  expect(await inHistory(move).isShown(note)).toBe(isShown)
})

test.each<[string, MoneyMove, number, number, boolean]>([
  ['a top-up', {topUp: 500}, 100, 600, true],
  ['a top-up and a commission', {topUp: 500}, 100, 450, true],
  ['a top-up that ends a debt', {topUp: 500}, -500, 0, true],
  ['nothing that has come', {topUp: 500}, 100, 100, false],
  ['a purchase', {spent: 0.1}, 0.3, 0.2, true],
  ['another purchase', {spent: 171}, 500, 200, false],
])('without a history, the balance after %s', async (_, move, before, now, isShown) => {
  showHistory([], false)
  mockBalance = before
  const note = await noteOf(move)
  mockBalance = now
  expect(await inHistory(move).isShown(note)).toBe(isShown)
})

test('a history that fails once is asked again; one that is down keeps nobody from paying, and proves nothing', async () => {
  const history = showHistory([])
  history.mockRejectedValueOnce(new Error('No gateway'))
  expect(await inHistory({topUp: 500}).note()).toEqual({move: {topUp: 500}, operations: []})

  history.mockRejectedValue(new Error('No gateway'))
  expect(await inHistory({topUp: 500}).note()).toBeUndefined()
})

test.each([
  ['history, which proves it all the same', true],
  ['balance, which proves nothing then', false],
])('a payment waits ten seconds for a slow %s', async (_, hasHistory) => {
  jest.useFakeTimers()
  const inTwelveSeconds = <Answer,>(answer: Answer) => sleep(12_000).then(() => answer)
  showHistory([], hasHistory).mockReturnValue(inTwelveSeconds({balanceTransactions: {transactions: []}}))
  mockBalance = inTwelveSeconds(100)
  const noting = noteOf({topUp: 500})
  await jest.advanceTimersByTimeAsync(10_000)
  const note = await noting
  const isShown = () => inHistory({topUp: 500}).isShown(note)

  showHistory([topUp(500)], hasHistory)
  mockBalance = 600
  expect(await isShown()).toBe(false)
  await jest.advanceTimersByTimeAsync(2000)
  expect(await isShown()).toBe(hasHistory)
})
