/*
 * Checks how a saved card is named, and what follows when the answer to a removal comes. The
 * second part goes the user's way, from the list through the editing sheet to the confirmation,
 * and counts the reloads with and without a log-out in between.
 */
import {screen} from '@testing-library/react'
import {forgetAccount} from '@vandro/ke-common/account/accountState'
import {createManageablePromise} from '@vandro/utils'
import {BalanceService} from '~/entities/payment'
import {fakeGateway, renderOffer, settle, tap} from '~/entities/payment/testing/renderOffer'
import {methodName, type SavedMethod} from './removeMethod'
import {SavedPaymentMethods} from './SavedPaymentMethods'

/**
 * `displayName` differs from the expected 'Банк • 1234', so the test shows that a card's name is
 * put together from its other fields.
 */
const CARD = {
  __typename: 'SavedBankCard',
  cardId: '5',
  bankCard: '1234',
  bankName: 'Банк',
  displayName: 'Банк 1234',
}

beforeEach(() => jest.useFakeTimers())

test.each([
  [{}, 'Банк • 1234'],
  [{bankName: null, cardType: 'MIR'}, 'MIR • 1234'],
  [{bankName: null, cardType: null}, '1234'],
])('a saved card with %j is called "%s"', (changes, name) => {
  expect(methodName({...CARD, ...changes} as SavedMethod)).toBe(name)
})

test.each([
  ['asks for the methods that are left', false, 1],
  [
    "asks nothing after a log-out: the next account would be refused another's methods, and logged out",
    true,
    0,
  ],
])('the answer to a removal %s', async (_what, isLoggedOut, reloads) => {
  const load = jest.fn(() => ({savedPaymentMethods: {savedBankCards: [CARD], savedSBP: []}}))
  fakeGateway({SavedPaymentMethods: load})
  // Stays pending until the test rejects it, which leaves room for a log-out while the removal is
  // under way.
  const removal = createManageablePromise<never>()
  jest.spyOn(BalanceService, 'deleteCard').mockReturnValue(removal.promise)
  const onRemoved = jest.fn()
  await renderOffer(() => <SavedPaymentMethods prepId="1" onRemoved={onRemoved} />)
  await tap(screen.getByTestId('saved_payment_methods'))
  await tap(screen.getByTestId('delete_method'))
  await tap(screen.getByText('Удалить'))
  // Forgets the loads made so far, so that only those after the removal are counted.
  load.mockClear()

  if (isLoggedOut) forgetAccount()
  // The removal fails in both cases, so the log-out alone makes the difference between one reload
  // and none.
  removal.rej(new Error('Network request failed'))
  await settle()
  expect([load.mock.calls.length, onRemoved.mock.calls.length]).toEqual([reloads, reloads])
})
