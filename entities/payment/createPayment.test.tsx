import {forgetAccount} from '@vandro/ke-common/account/accountState'
import {logger} from '@vandro/ke-logger'
import {ApiV2Error} from '@vandro/network/mobileApi/apiErrors'
import {rkeNavigation} from '@vandro/rke-navigation/rkeNavigation'
import {appStateHand} from '~/platform/appState/index.web'
import {links} from '~/platform/links'
import {BlockedPageError} from '~/platform/links/contract'
import {type CreatePaymentParams, createPayment} from './createPayment'
import {PaymentService} from './PaymentService'
import type {CreatePaymentAnswer} from './paymentRecords'
import {fakeMethod, paymentStore, watchAlerts} from './testing/fakePayments'

const BANK = 'https://bank.example/pay'

function setUp(answer: CreatePaymentAnswer | Error | undefined) {
  const calls: unknown[] = []
  const goTo = jest.spyOn(rkeNavigation, 'goTo').mockReturnValue()
  const params: CreatePaymentParams = {
    paymentMethod: fakeMethod('savedCard'),
    requestParams: {payInfo: 'card', amount: {value: '100', currency: 'RUB'}},
    onComplete: () => calls.push('complete'),
    onSuccess: result => calls.push(result),
    onRedirect: isWebView => calls.push(isWebView ? 'in the app' : 'outside'),
  }
  return {
    calls,
    alerts: watchAlerts(),
    log: jest.spyOn(logger, 'error').mockReturnValue(),
    openOutside: jest.spyOn(links, 'open').mockResolvedValue(),
    server: jest.spyOn(PaymentService, 'createPayment').mockImplementation(async () => {
      if (answer instanceof Error) throw answer
      return answer
    }),
    webView: () => Object(goTo.mock.calls[0]?.[1]),
    pay: (own?: Partial<CreatePaymentParams>) => paymentStore().dispatch(createPayment({...params, ...own})),
  }
}

beforeEach(() => jest.useFakeTimers())
afterEach(() => jest.restoreAllMocks())

test('a page in the app is posted to without the session, and completes when it is closed', async () => {
  const {pay, calls, webView, alerts} = setUp({
    redirect: BANK,
    isWebview: true,
    postData: 'id=1',
    alert: {message: 'Нет'},
  })
  await pay()
  await jest.runAllTimersAsync()
  expect(webView()).toMatchObject({uri: BANK, title: '', needAuth: false, postData: 'id=1'})
  expect([calls, alerts.shown()]).toEqual([['in the app'], []])

  webView().onUnmount()
  expect(calls).toEqual(['in the app', 'complete'])
})

test('a page outside completes after three seconds, also when nothing opens it', async () => {
  const {pay, calls, openOutside} = setUp({redirect: BANK})
  openOutside.mockRejectedValue(new Error('No app takes the address'))
  await pay()
  await jest.advanceTimersByTimeAsync(2999)
  expect(calls).toEqual(['outside'])
  await jest.advanceTimersByTimeAsync(1)
  expect(calls).toEqual(['outside', 'complete'])
})

test("the money isn't looked for while the specialist is still in the bank's app", async () => {
  const {pay, calls} = setUp({redirect: BANK})
  await pay()
  appStateHand.state('background')
  await jest.advanceTimersByTimeAsync(60_000)
  expect(calls).toEqual(['outside'])

  appStateHand.state('active')
  expect(calls).toEqual(['outside', 'complete'])
})

test('a page that comes while the app is in the background opens at the return', async () => {
  const {pay, openOutside} = setUp({redirect: BANK})
  appStateHand.state('background')
  await pay()
  expect(openOutside).not.toHaveBeenCalled()

  appStateHand.state('active')
  expect(openOutside).toHaveBeenCalledTimes(1)
})

test('a page that the browser blocks opens in the app, and completes only from there', async () => {
  const {pay, calls, openOutside, webView} = setUp({redirect: BANK})
  openOutside.mockRejectedValue(new BlockedPageError())
  await pay()
  await jest.runAllTimersAsync()
  expect([webView().uri, calls]).toEqual([BANK, ['outside', 'in the app']])
})

test("the server's alert is neither a success nor a failure", async () => {
  const {pay, calls, alerts, log} = setUp({alert: {message: 'Оплатите в терминале'}})
  await pay()
  expect([calls, alerts.shown(), log.mock.calls]).toEqual([
    [],
    [{title: '', message: 'Оплатите в терминале'}],
    [],
  ])
})

test.each([
  ['throws', () => JSON.parse('')],
  ['rejects', async () => JSON.parse('')],
])(
  'a callback that %s after the payment is logged, and no second payment is offered',
  async (_, onSuccess) => {
    const {pay, alerts, log} = setUp({showBidCounter: true})
    await pay({onSuccess})
    await jest.runAllTimersAsync()
    expect([alerts.shown(), log.mock.calls.length]).toEqual([[], 1])
  },
)

test.each([
  [new ApiV2Error({detail: 'Карта заблокирована'}), 'Карта заблокирована', 2],
  [new Error('Network request failed'), 'Не удалось завершить платёж', 1],
  [undefined, 'Не удалось завершить платёж', 1],
])(
  '%s is shown as "%s"; only a refusal is repeated when the caller finds the money gone',
  async (answer, message, requests) => {
    const {pay, alerts, server} = setUp(answer)
    const loadingSetter = jest.fn()
    await pay({loadingSetter, shouldRepeat: async () => false})
    expect(alerts.shown()).toMatchObject([{message}])
    expect(loadingSetter.mock.calls).toEqual([[true], [false]])

    alerts.pressRetry()
    await jest.runAllTimersAsync()
    expect(server).toHaveBeenCalledTimes(requests)
  },
)

test('a failure that comes on another screen names its payment', async () => {
  const routes = [{key: 'form'}]
  rkeNavigation.setTopLevelNavigator(Object({getRootState: () => ({routes}), addListener: jest.fn()}))
  const {pay, alerts} = setUp(new ApiV2Error({detail: 'Недостаточно средств'}))
  const paying = pay()
  routes.push({key: 'board'})
  await paying
  expect(alerts.shown()).toMatchObject([
    {title: 'Платёж на 100 ₽ не завершён', message: 'Недостаточно средств'},
  ])
  rkeNavigation.setTopLevelNavigator(null)
})

test.each([
  ['savedCard', 'pressRetry', 1, 1],
  ['savedCard', 'pressCancel', 1, 1],
  ['sbp', 'pressRetry', 1, 1],
  ['newCardCanSave', 'pressRetry', 0, 2],
] as const)(
  'a lost answer by %s, then %s: %i looks at the outcome, %i requests',
  async (type, press, looks, requests) => {
    const {pay, alerts, server} = setUp(new Error('Network request failed'))
    const shouldRepeat = jest.fn(async () => false)
    await pay({paymentMethod: fakeMethod(type), shouldRepeat})
    alerts[press]()
    await jest.advanceTimersByTimeAsync(2999)
    expect(shouldRepeat).not.toHaveBeenCalled()

    await jest.runAllTimersAsync()
    expect([shouldRepeat.mock.calls.length, server.mock.calls.length]).toEqual([looks, requests])
  },
)

test('a cancelled retry pays nothing, also when the first attempt did not', async () => {
  const {pay, alerts, server} = setUp(new Error('Network request failed'))
  await pay({shouldRepeat: async () => true})
  alerts.pressCancel()
  await jest.runAllTimersAsync()
  expect(server).toHaveBeenCalledTimes(1)
})

test('the outcome is looked at also when the support chat is offered in place of a retry', async () => {
  const {pay, alerts} = setUp(new Error('Network request failed'))
  const shouldRepeat = jest.fn(async () => true)
  await pay({shouldRepeat})
  alerts.pressRetry()
  await jest.runAllTimersAsync()
  expect([alerts.shown().length, shouldRepeat.mock.calls.length]).toEqual([1, 2])
})

test('neither a retry nor a completion acts for the next account', async () => {
  const {pay, alerts, server, calls} = setUp(new Error('Network request failed'))
  await pay()
  server.mockResolvedValue({redirect: BANK})
  await pay()

  forgetAccount()
  alerts.pressRetry()
  await jest.runAllTimersAsync()
  expect([server.mock.calls.length, calls]).toEqual([2, ['outside']])
})
