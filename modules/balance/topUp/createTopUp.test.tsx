import {forgetAccount} from '@vandro/ke-common/account/accountState'
import {getBalanceModal, getSuccessPaymentModal, setBalanceModal} from '@vandro/ke-common/store/shutters'
import {logger} from '@vandro/ke-logger'
import {rkeNavigation} from '@vandro/rke-navigation/rkeNavigation'
import {getDefaultStore} from 'jotai'
import {profileAtom} from '~/entities/ke-profile-entity'
import {PaymentService} from '~/entities/payment'
import {fakeMethod, paymentStore} from '~/entities/payment/testing/fakePayments'
import {links} from '~/platform/links'
import {showToast} from '~/shared/ui/uikit'
import {createTopUp} from './createTopUp'

const mockIsShown = jest.fn()
jest.mock('~/entities/payment/evidence', () => ({
  inHistory: (move: object) => ({note: async () => ({move, operations: []}), isShown: mockIsShown}),
}))
jest.mock('~/entities/payment/showMovedMoney', () => ({showMovedMoney: () => {}}))
jest.mock('~/shared/ui/uikit/components/Toast/toastApi')

const atoms = getDefaultStore()
const LOST = new Error('Network request failed')

/** `looks`: what the marketplace says of the money each time, the last of them from then on. */
function setUp(looks: (boolean | Error)[], isSheet = false) {
  const {dispatch, getState} = paymentStore()
  const topUp = createTopUp(isSheet)
  topUp.setAmount('500,5')
  mockIsShown.mockImplementation(async () => {
    const look = looks.length > 1 ? looks.shift() : looks[0]
    if (look instanceof Error) throw look
    return look
  })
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
  localStorage.clear()
  jest.restoreAllMocks()
  jest.resetAllMocks()
})

test.each([
  ['shows at once', [true], true],
  ['takes a bank some seconds', [false, true], true],
  ['does not come', [false], false],
  ['cannot be looked for', [LOST], false],
])('money that %s', async (_, looks, isPaid) => {
  jest.spyOn(logger, 'error').mockReturnValue()
  const {topUp, pay, popup} = setUp([...looks])
  await pay()
  await jest.advanceTimersByTimeAsync(10_000)

  expect([!!popup().isVisible, jest.mocked(showToast).mock.calls.length]).toEqual([isPaid, isPaid ? 0 : 1])
  expect([atoms.get(topUp.amountAtom), atoms.get(topUp.isCheckingPaymentStatusAtom)]).toEqual([
    isPaid ? '' : '500,5',
    false,
  ])
})

test('money whose look had no network is found with the next profile, and not paid again', async () => {
  jest.spyOn(logger, 'error').mockReturnValue()
  const {pay, popup, server} = setUp([LOST, LOST, true])
  await pay()
  await jest.advanceTimersByTimeAsync(10_000)
  expect(popup().isVisible).toBeFalsy()

  atoms.set(profileAtom, {id: '1', updatedFromBackend: true})
  await jest.advanceTimersByTimeAsync(0)
  expect([popup().isVisible, server.mock.calls.length]).toEqual([true, 1])
})

test('two presses of one frame, and one during the checks, make one payment', async () => {
  const {pay, server} = setUp([true])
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
  const {pay, server, dispatch} = setUp([true])
  const next = createTopUp(false)
  await Promise.all([pay(), dispatch(next.pay(fakeMethod('savedCard')))])
  expect(server).toHaveBeenCalledTimes(1)
})

test("the next account is told nothing of this one's top-up", async () => {
  const {pay, popup} = setUp([true])
  await pay()
  forgetAccount()
  await jest.runAllTimersAsync()
  expect([popup(), jest.mocked(showToast).mock.calls]).toEqual([{}, []])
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
    const {dispatch, pay, server, sheet, popup} = setUp([true], true)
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

  test('closed by hand while a page outside is open, it stays closed', async () => {
    jest.spyOn(links, 'open').mockResolvedValue()
    const {topUp, dispatch, pay, server, sheet} = setUp([false], true)
    server.mockResolvedValue({redirect: 'https://bank.example'})
    dispatch(setBalanceModal(opener()))
    await pay()
    dispatch(topUp.closeSheet())
    await jest.advanceTimersByTimeAsync(4000)
    expect(sheet().isVisible).toBe(false)
  })

  test.each([
    ['with no payment', false],
    ['during checks that find nothing', true],
  ])('closed %s, it keeps nothing for the next opening', async (_, pays) => {
    const {topUp, dispatch, pay, sheet} = setUp([false], true)
    dispatch(setBalanceModal(opener()))
    if (pays) await pay()
    dispatch(topUp.closeSheet())
    expect('onSuccess' in sheet()).toBe(pays)

    await jest.runAllTimersAsync()
    expect(sheet()).toEqual({isVisible: false})
  })
})
