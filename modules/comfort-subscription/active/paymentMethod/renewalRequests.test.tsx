/*
 * Plays through the binding of a new card when the first answer to its choice is lost, against a
 * fake gateway and a fake clock. bindCard brings each test to the same point: the rouble is paid,
 * the choice has been sent once and has failed. The tests then differ in whether the rouble shows
 * up in the history and in what the specialist does meanwhile. They judge by the order of the
 * choices sent, or by the number of payments.
 */
import {screen} from '@testing-library/react'
import {forgetAccount} from '@vandro/ke-common/account/accountState'
import {createAppStoreWith} from '@vandro/ke-common/store/getAppStore'
import {getDefaultStore} from 'jotai'
import {type ComfortActiveScreen, profileAtom} from '~/entities/ke-profile-entity'
import {PAYMENT_TIMEOUT, PaymentService} from '~/entities/payment'
import {fakeMethod, paymentStore, watchAlerts} from '~/entities/payment/testing/fakePayments'
import {fakeGateway, noNetwork, renderOffer, tap} from '~/entities/payment/testing/renderOffer'
import {links} from '~/platform/links'
import {AutoBill} from '../AutoBill'
import {saveRenewal, submitNewPaymentMethod} from './renewalRequests'

jest.mock('~/shared/ui/uikit/components/Toast/toastApi')

/** Pays one rouble at the bank, and loses the first answer to the choice of the new card. */
async function bindCard({hasArrived}: {hasArrived: boolean}) {
  // BalanceTransactions reads this variable at each call, so the history is empty until it is
  // reassigned below.
  let transactions: object[] = []
  const save = jest.fn((_variables?: object): unknown => ({
    setKePrepComfortSubscriptionPaymentType: {success: true},
  }))
  // Only the first call fails; later ones fall back to the successful answer above.
  save.mockImplementationOnce(noNetwork)
  fakeGateway({
    BalanceTransactions: () => ({balanceTransactions: {transactions}}),
    SetKePrepComfortSubscriptionPaymentType: save,
    SetKePrepComfortSubscriptionAutobill: () => ({setKePrepComfortSubscriptionAutobill: {success: true}}),
  })
  jest.spyOn(links, 'open').mockResolvedValue()
  const pay = jest
    .spyOn(PaymentService, 'createPayment')
    .mockResolvedValue({redirect: 'https://bank.example/pay'})
  const card = fakeMethod('newCardCanSave')
  await submitNewPaymentMethod(card)
  // A top-up of 1 is the evidence that submitNewPaymentMethod names in the trace of its payment.
  if (hasArrived) transactions = [{type: 'Пополнение', amount: {money: 1}}]
  // The confirmation sleeps for one PAYMENT_TIMEOUT before it sends the choice, so two are enough
  // for the first attempt. The check after it makes sure that no repeat has slipped in yet.
  await jest.advanceTimersByTimeAsync(2 * PAYMENT_TIMEOUT)
  expect(save).toHaveBeenCalledTimes(1)
  // choices is a function because the tests move the clock on before they read the calls.
  return {card, pay, choices: () => save.mock.calls.map(([variables]) => Object(variables).paymentType)}
}

beforeAll(() => createAppStoreWith(async () => paymentStore().store as never))
beforeEach(() => {
  jest.useFakeTimers()
  // What one test leaves in the account's state or in localStorage must not reach the next.
  forgetAccount()
  localStorage.clear()
  getDefaultStore().set(profileAtom, {id: '1', isTransactionsListRkeAvailable: true} as never)
})
afterEach(() => jest.restoreAllMocks())

test('a bound card whose choice got lost is chosen again when its rouble is found', async () => {
  const {choices} = await bindCard({hasArrived: true})
  await jest.advanceTimersByTimeAsync(5 * PAYMENT_TIMEOUT)
  expect(choices()).toEqual(['BANK_CARD', 'BANK_CARD'])
})

// Switching the renewal on goes through another mutation and is no choice of a method. It must not
// make the card's choice outdated, so BANK_CARD is still sent twice.
test('also when the specialist has switched the automatic renewal on since', async () => {
  const {choices} = await bindCard({hasArrived: true})
  const buttons = [{text: 'Включить', action: 'ZELKO_COMFORT_SUBSCRIPTION_AUTOBILL_ENABLE'}]
  const subscription = {autoBill: {isActive: false, modalInfo: {buttons}}} as ComfortActiveScreen
  await renderOffer(() => <AutoBill subscription={subscription} />)
  await tap(screen.getByText('Подключить снова'))
  await tap(screen.getByText('Включить'))
  await jest.advanceTimersByTimeAsync(5 * PAYMENT_TIMEOUT)
  expect(choices()).toEqual(['BANK_CARD', 'BANK_CARD'])
})

test('but not over what the specialist has chosen since', async () => {
  const {choices} = await bindCard({hasArrived: true})
  // A newer save under the same subject: onPaid then finds that its choice is no longer current
  // and sends nothing. The second entry is BALANCE, not a repeated BANK_CARD.
  await saveRenewal({paymentType: 'BALANCE'})
  await jest.advanceTimersByTimeAsync(5 * PAYMENT_TIMEOUT)
  expect(choices()).toEqual(['BANK_CARD', 'BALANCE'])
})

test('while its rouble is not found, another is paid only by a specialist who was told of the first', async () => {
  const {card, pay} = await bindCard({hasArrived: false})
  const alerts = watchAlerts()
  // Not awaited, as the alert is answered further down, with this payment still pending.
  void submitNewPaymentMethod(card)
  await jest.advanceTimersByTimeAsync(10 * PAYMENT_TIMEOUT)
  // One alert, and still just the payment from bindCard. Only after pressRetry does the count
  // reach 2.
  expect([alerts.shown().length, pay.mock.calls.length]).toEqual([1, 1])
  alerts.pressRetry()
  await jest.advanceTimersByTimeAsync(PAYMENT_TIMEOUT)
  expect(pay).toHaveBeenCalledTimes(2)
})
