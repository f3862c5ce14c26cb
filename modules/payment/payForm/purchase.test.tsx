import {forgetAccount} from '@vandro/ke-common/account/accountState'
import {logger} from '@vandro/ke-logger'
import {mobileCall, sendPlain} from '@vandro/network/plainRequest'
import {rkeNavigation} from '@vandro/rke-navigation/rkeNavigation'
import {sleep} from '@vandro/utils'
import {getDefaultStore} from 'jotai'
import {profileAtom} from '~/entities/ke-profile-entity'
import {PaymentService, PaymentType} from '~/entities/payment'
import {fakeMethod, paymentStore} from '~/entities/payment/testing/fakePayments'
import {showToast} from '~/shared/ui/uikit'
import {purchase} from './purchase'

const mockIsShown = jest.fn(async () => false)
jest.mock('~/entities/payment/evidence', () => ({
  inHistory: (move: object) => ({note: async () => ({move, operations: []}), isShown: mockIsShown}),
}))
jest.mock('~/entities/payment/showMovedMoney', () => ({showMovedMoney: () => {}}))
jest.mock('~/shared/ui/uikit/components/Toast/toastApi')
jest.mock('@vandro/network/plainRequest', () => ({
  ...jest.requireActual('@vandro/network/plainRequest'),
  sendPlain: jest.fn(),
}))

const signIn = () =>
  getDefaultStore().set(profileAtom, {
    id: '1',
    updatedFromBackend: true,
    isTransactionsListRkeAvailable: true,
  })

beforeEach(() => jest.useFakeTimers())
afterEach(() => {
  forgetAccount()
  localStorage.clear()
  jest.restoreAllMocks()
})

test("what a bank's page has paid for isn't told as unpaid when its second request is refused", async () => {
  signIn()
  jest.spyOn(logger, 'error').mockReturnValue()
  const goTo = jest.spyOn(rkeNavigation, 'goTo').mockReturnValue()
  const redirect = 'https://bank.example/pay'
  jest.spyOn(PaymentService, 'createPayment').mockResolvedValue({redirect, isWebview: true})
  const buy = jest
    .mocked(sendPlain)
    .mockRejectedValueOnce(new Error('Network request failed'))
    .mockImplementationOnce(() => sleep(5000).then(() => ({success: false})))
  const onResult = jest.fn()
  await paymentStore().dispatch(
    purchase({
      paymentType: PaymentType.AUTO_SELECTION_SUBSCRIPTION,
      paymentMethod: fakeMethod('newCard'),
      requestParams: {payInfo: 'card', amount: {value: '490', currency: 'RUB'}},
      requestFor: () => mobileCall('claimOrder', {order_id: 7}),
      onPaidAtOnce() {},
      onResult,
      reload() {},
    }),
  )
  Object(goTo.mock.calls[0]?.[1]).onUnmount()
  // The first request, and the looks after it.
  await jest.advanceTimersByTimeAsync(10_000)
  expect(buy).toHaveBeenCalledTimes(2)

  mockIsShown.mockResolvedValue(true)
  signIn()
  await jest.runAllTimersAsync()
  expect(onResult).not.toHaveBeenCalled()
  expect(jest.mocked(showToast).mock.calls).toEqual([['Услуга подключена', expect.anything()]])
})
