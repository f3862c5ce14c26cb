/*
 * Runs the real hook with a real form state and reads the card number off the bid handed to the
 * replaced sendBidPpk.
 */
import {act, renderHook} from '@testing-library/react'
import type {PropsWithChildren} from 'react'
import {Provider} from 'react-redux'
import type {BidData} from '~/entities/order'
import {fakeMethod, paymentStore} from '~/entities/payment/testing/fakePayments'
import type {BidForm} from './BidForm'
import {createBidFormState} from './createBidFormState'
import {useSubmitBid} from './useSubmitBid'

/**
 * Returns a thunk that does nothing, so the bid never counts as sent and no chat is opened.
 */
const mockSend = jest.fn((_bid: BidData) => () => undefined)
jest.mock('~/entities/order', () => ({
  ...jest.requireActual('~/entities/order'),
  // The arrow puts off reading mockSend until a bid is sent: jest.mock is hoisted above the
  // constant, which isn't set yet when the factory runs.
  sendBidPpk: (bid: BidData) => mockSend(bid),
}))

// Card 5 comes from the options and counts only without a method; a method that has no card gives
// '0', not 5.
test.each([
  ['the card of the page before, where the form has no pay panel', undefined, '5'],
  ["the panel's card", fakeMethod('savedCard', {cardId: 8}), '8'],
  ['the balance, when the panel says so', fakeMethod('fromBalance'), '0'],
])('a contact is paid from %s', async (_, method, card) => {
  const {store} = paymentStore()
  const form = {orderId: '7', bidType: 'tml', state: createBidFormState(7)} as BidForm
  const options = {cardId: 5, paymentMethodType: 'savedCard', isFromChat: false, isLoading: false}
  const wrapper = ({children}: PropsWithChildren) => <Provider store={store}>{children}</Provider>
  const {result} = renderHook(() => useSubmitBid(form, options), {wrapper})
  await act(async () => result.current.submit(method))
  expect(mockSend).toHaveBeenLastCalledWith(expect.objectContaining({bank_card_id: card}))
})
