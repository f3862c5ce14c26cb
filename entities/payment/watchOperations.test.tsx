import {getDefaultStore} from 'jotai'
import {profileAtom} from '~/entities/ke-profile-entity'
import {useBalanceTransactionsQuery} from './balance/transactions.generated'
import {watchOperations} from './watchOperations'

let mockBalance = 100
jest.mock('~/entities/ke-profile-entity', () => ({
  ...jest.requireActual('~/entities/ke-profile-entity/profileAtoms'),
  fetchProfile: async () => ({balance: mockBalance}),
}))

test.each([
  ['fails once', 1, 'history'],
  ['is down', 2, 'balance'],
])('a top-up can be made and found also when the history %s', async (_, failures, witness) => {
  getDefaultStore().set(profileAtom, {
    id: '1',
    updatedFromBackend: true,
    isTransactionsListRkeAvailable: true,
  })
  const transactions = [{type: 'Пополнение', amount: {money: 300}}]
  const history = jest.fn(async () => ({balanceTransactions: {transactions: [...transactions]}}))
  for (let count = 0; count < failures; count++) history.mockRejectedValueOnce(new Error('No gateway'))
  jest.spyOn(useBalanceTransactionsQuery, 'fetcher').mockReturnValue(history)

  const isPaid = await watchOperations({topUp: 500})
  expect(await isPaid()).toBe(false)
  if (witness === 'history') transactions.unshift({type: 'Пополнение', amount: {money: 500}})
  else mockBalance += 500
  expect(await isPaid()).toBe(true)
})
