/*
 * Checks which method of a fixed list findCurrentMethod takes for a renewal as the server keeps
 * it.
 */
import type {PaymentMethodRecord} from '~/entities/payment'
import {findCurrentMethod, type Renewal} from './renewalMethods'

/**
 * The card and the account share the id 7, so the type has to count as well. The card without an
 * id would match {paymentType: 'BANK_CARD'} if two absent ids were taken as equal.
 */
const METHODS = [
  {type: 'savedCard', displayName: 'card without an id'},
  {type: 'savedCard', displayName: 'card 7', cardId: 7},
  {type: 'sbp', displayName: 'account 7', savedPaymentId: 7},
  {type: 'fromBalance', displayName: 'balance'},
] as PaymentMethodRecord[]

test.each<[Renewal, string | undefined]>([
  [{paymentType: 'BALANCE', paymentId: ''}, 'balance'],
  [{paymentType: 'BANK_CARD', paymentId: '7'}, 'card 7'],
  [{paymentType: 'SBP', paymentId: '7'}, 'account 7'],
  [{paymentType: 'BANK_CARD', paymentId: '8'}, undefined],
  [{paymentType: 'BANK_CARD'}, undefined],
  [{}, undefined],
])('renewals kept as %j are paid by: %s', (renewal, name) => {
  expect(findCurrentMethod(METHODS, renewal)?.displayName).toBe(name)
})
