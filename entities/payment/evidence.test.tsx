import {getDefaultStore} from 'jotai'
import {profileAtom} from '~/entities/ke-profile-entity'
import {useBalanceTransactionsQuery} from './balance/transactions.generated'
import {inHistory, type MoneyMove} from './evidence'

let mockBalance: number
jest.mock('~/entities/ke-profile-entity', () => ({
  ...jest.requireActual('~/entities/ke-profile-entity/profileAtoms'),
  fetchProfile: async () => ({balance: mockBalance}),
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

test.each([
  ['this sum', 100.1, 600.1, true],
  ['less, as after a commission', 100, 450, false],
  ['more, as after a refund too', 100, 650, false],
])('without a history, a balance that has grown by %s', async (_, before, now, isShown) => {
  showHistory([topUp(500)], false)
  mockBalance = before
  const note = await noteOf({topUp: 500})
  mockBalance = now
  expect(await inHistory({topUp: 500}).isShown(note)).toBe(isShown)
})

test('a history that fails once is asked again; one that is down keeps nobody from paying, and proves nothing', async () => {
  const history = showHistory([])
  history.mockRejectedValueOnce(new Error('No gateway'))
  expect(await inHistory({topUp: 500}).note()).toEqual({move: {topUp: 500}, operations: []})

  history.mockRejectedValue(new Error('No gateway'))
  expect(await inHistory({topUp: 500}).note()).toBeUndefined()
})
