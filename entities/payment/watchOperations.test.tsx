import {getDefaultStore} from 'jotai'
import {profileAtom} from '~/entities/ke-profile-entity'
import {useBalanceTransactionsQuery} from './balance/transactions.generated'
import {watchOperations} from './watchOperations'

let mockBalance = 100
jest.mock('~/entities/ke-profile-entity', () => ({
  ...jest.requireActual('~/entities/ke-profile-entity/profileAtoms'),
  fetchProfile: async () => ({balance: mockBalance}),
}))

/** `transactions`: the newest first; the test adds to it. */
function showHistory(transactions: object[]) {
  getDefaultStore().set(profileAtom, {
    id: '1',
    updatedFromBackend: true,
    isTransactionsListRkeAvailable: true,
  })
  const history = jest.fn(async () => Object({balanceTransactions: {transactions: [...transactions]}}))
  jest.spyOn(useBalanceTransactionsQuery, 'fetcher').mockReturnValue(history)
  return history
}

test('a bid is not taken for a subscription of the same price', async () => {
  const transactions: object[] = []
  showHistory(transactions)
  const isPaid = await watchOperations({spent: 171})
  transactions.unshift({type: 'Отклик', amount: {money: -171}, orderId: '7'})
  expect(await isPaid()).toBe(false)
  transactions.unshift({type: 'Подписка', amount: {money: -171}})
  expect(await isPaid()).toBe(true)
})

test.each([
  ['fails once', 1, 'history'],
  ['is down', 2, 'balance'],
])('a top-up can be made and found also when the history %s', async (_, failures, witness) => {
  const transactions = [{type: 'Пополнение', amount: {money: 300}}]
  const history = showHistory(transactions)
  for (let count = 0; count < failures; count++) history.mockRejectedValueOnce(new Error('No gateway'))

  const isPaid = await watchOperations({topUp: 500})
  expect(await isPaid()).toBe(false)
  if (witness === 'history') transactions.unshift({type: 'Пополнение', amount: {money: 500}})
  else mockBalance += 500
  expect(await isPaid()).toBe(true)
})
