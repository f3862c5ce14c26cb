import {forgetAccount} from '@vandro/ke-common/account/accountState'
import {getBalanceModal, getSuccessPaymentModal, setBalanceModal} from '@vandro/ke-common/store/shutters'
import {logger} from '@vandro/ke-logger'
import {rkeNavigation} from '@vandro/rke-navigation/rkeNavigation'
import {getDefaultStore} from 'jotai'
import {profileAtom} from '~/entities/ke-profile-entity'
import {PaymentService} from '~/entities/payment'
import {fakeMethod, paymentStore, watchAlerts} from '~/entities/payment/testing/fakePayments'
import {showToast} from '~/shared/ui/uikit'
import {createTopUp} from './createTopUp'

const mockLoadProfile = jest.fn()
jest.mock('~/entities/ke-profile-entity/loadProfile', () => ({loadProfile: () => mockLoadProfile}))
jest.mock('~/shared/ui/uikit/components/Toast/toastApi')

const atoms = getDefaultStore()
const setBalance = (balance: number) => atoms.set(profileAtom, {id: '1', balance, updatedFromBackend: true})

/** `balances`: the one at the press, and then what each load of the profile brings. */
function setUp([first = 0, ...later]: number[], isSheet = false) {
  const {dispatch, getState} = paymentStore()
  const topUp = createTopUp(isSheet)
  topUp.setAmount('500,5')
  setBalance(first)
  mockLoadProfile.mockImplementation(async () => setBalance(later.shift() ?? Number.NaN))
  return {
    topUp,
    dispatch,
    server: jest.spyOn(PaymentService, 'createPayment').mockResolvedValue({}),
    pay: () => dispatch(topUp.pay(fakeMethod('savedCard'), {moneyPrice: 500.5})),
    sheet: () => getBalanceModal(getState()),
    popup: () => getSuccessPaymentModal(getState()),
  }
}

beforeEach(() => jest.useFakeTimers())
afterEach(() => {
  forgetAccount()
  jest.restoreAllMocks()
  jest.resetAllMocks()
})

test.each([
  ['at the first load', [1000, 1500], true],
  ['at the second load', [1000, 1000, 1500], true],
  ['as a debt paid to nothing', [-500, 0], true],
  ['at neither load', [1000, 1000, 1000], false],
])('money that shows %s', async (_, balances, isPaid) => {
  const {topUp, pay, popup} = setUp(balances)
  await pay()
  await jest.runAllTimersAsync()

  expect(mockLoadProfile).toHaveBeenCalledTimes(balances.length - 1)
  expect([!!popup().isVisible, jest.mocked(showToast).mock.calls.length]).toEqual([isPaid, isPaid ? 0 : 1])
  expect([atoms.get(topUp.amountAtom), atoms.get(topUp.isCheckingPaymentStatusAtom)]).toEqual([
    isPaid ? '' : '500,5',
    false,
  ])
})

test.each([
  ['another top-up is not taken for this one', 2000, 2000, false],
  ['spent money does not hide this one', 100, 600, true],
])('the balance counts from the press: %s', async (_, atPress, after, isPaid) => {
  const {pay, popup} = setUp([1000, after, after])
  setBalance(atPress)
  await pay()
  await jest.runAllTimersAsync()
  expect(!!popup().isVisible).toBe(isPaid)
})

test('two presses of one frame, and one during the checks, make one payment', async () => {
  const {pay, server} = setUp([0, 500])
  await Promise.all([pay(), pay()])
  await pay()
  expect(server.mock.calls).toEqual([
    [
      {
        payInfo: 'by savedCard',
        amount: {value: '500.5', currency: 'RUB'},
        moneyPrice: 500.5,
        returnUrl: expect.stringMatching(/^kedesk-react-app:.*\/balance$/),
      },
    ],
  ])
})

test('a form that is opened while the payment of another one is under way makes no second', async () => {
  const {pay, server, dispatch} = setUp([0, 500])
  const next = createTopUp(false)
  await Promise.all([pay(), dispatch(next.pay(fakeMethod('savedCard')))])
  expect(server).toHaveBeenCalledTimes(1)
})

test.each([
  ['has not grown', () => setBalance(0), 2],
  ['has grown', () => setBalance(500), 1],
  ['grows only at the second load', () => setBalance(mockLoadProfile.mock.calls.length > 1 ? 500 : 0), 1],
  ['cannot be loaded', () => {}, 1],
])(
  'a retry after a lost answer pays only if the first attempt did not: the balance %s',
  async (_, load, requests) => {
    jest.spyOn(logger, 'error').mockReturnValue()
    const alerts = watchAlerts()
    const {topUp, pay, server} = setUp([0])
    mockLoadProfile.mockImplementation(load)
    server.mockRejectedValueOnce(new Error('Network request failed'))
    await pay()
    alerts.pressRetry()
    await jest.runAllTimersAsync()
    expect([server.mock.calls.length, atoms.get(topUp.isCheckingPaymentStatusAtom)]).toEqual([
      requests,
      false,
    ])
  },
)

test.each([
  ['has paid', () => setBalance(500), 1, true],
  ['has not paid', () => setBalance(0), 2, false],
  ['still cannot be found out', () => {}, 1, false],
])(
  'with the network gone after a lost answer, the next press looks first, in another form too: it %s',
  async (_, load, requests, isPaid) => {
    jest.spyOn(logger, 'error').mockReturnValue()
    const alerts = watchAlerts()
    const {pay, dispatch, server, popup} = setUp([0])
    mockLoadProfile.mockImplementation(() => {})
    server.mockRejectedValueOnce(new Error('Network request failed'))
    await pay()
    alerts.pressCancel()
    await jest.runAllTimersAsync()

    mockLoadProfile.mockImplementation(load)
    const next = createTopUp(false)
    next.setAmount('500,5')
    await dispatch(next.pay(fakeMethod('savedCard'), {moneyPrice: 500.5}))
    await jest.runAllTimersAsync()
    expect([server.mock.calls.length, !!popup().isVisible]).toEqual([requests, isPaid])
  },
)

test("the next account is told nothing of this one's top-up", async () => {
  const {pay, popup} = setUp([0])
  await pay()
  forgetAccount()
  setBalance(9000)
  await jest.runAllTimersAsync()
  expect([popup(), mockLoadProfile.mock.calls, jest.mocked(showToast).mock.calls]).toEqual([{}, [], []])
})

describe('in the sheet', () => {
  const opener = () => ({
    isVisible: true,
    orderId: '7',
    returnUrl: 'to the order',
    onSuccess: jest.fn(),
    closePaymentSuccessModalAction: {label: 'К отклику', onClose: jest.fn()},
  })

  test("it waits hidden for the bank's page with all that its opener gave, and forgets that after the success", async () => {
    const goTo = jest.spyOn(rkeNavigation, 'goTo').mockReturnValue()
    const {dispatch, pay, server, sheet, popup} = setUp([0, 500], true)
    const opening = opener()
    server.mockResolvedValue({redirect: 'https://bank.example', isWebview: true})
    dispatch(setBalanceModal(opening))

    await pay()
    expect(server.mock.calls).toMatchObject([[{returnUrl: 'to the order'}]])
    expect(sheet()).toEqual({...opening, isVisible: false})
    Object(goTo.mock.calls[0]?.[1]).onUnmount()
    expect(sheet()).toEqual(opening)

    await jest.runAllTimersAsync()
    expect(opening.onSuccess).toHaveBeenCalledTimes(1)
    expect([sheet(), popup().closePaymentSuccessModalAction?.label]).toEqual([
      {isVisible: false},
      'К отклику',
    ])
  })

  test.each([
    ['with no payment', false],
    ['during checks that find nothing', true],
  ])('closed %s, it keeps nothing for the next opening', async (_, pays) => {
    const {topUp, dispatch, pay, sheet} = setUp([0, 0, 0], true)
    dispatch(setBalanceModal(opener()))
    if (pays) await pay()
    dispatch(topUp.closeSheet())
    expect('onSuccess' in sheet()).toBe(pays)

    await jest.runAllTimersAsync()
    expect(sheet()).toEqual({isVisible: false})
  })
})
