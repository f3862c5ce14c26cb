import {forgetAccount} from '@vandro/ke-common/account/accountState'
import {logger} from '@vandro/ke-logger'
import {ApiV2Error} from '@vandro/network/mobileApi/apiErrors'
import {rkeNavigation} from '@vandro/rke-navigation/rkeNavigation'
import {getDefaultStore} from 'jotai'
import {profileAtom} from '~/entities/ke-profile-entity'
import {appStateHand} from '~/platform/appState/index.web'
import {links} from '~/platform/links'
import {BlockedPageError} from '~/platform/links/contract'
import {showToast} from '~/shared/ui/uikit/components/Toast/toastApi'
import {type CreatePaymentParams, createPayment} from './createPayment'
import {PaymentService} from './PaymentService'
import type {CreatePaymentAnswer} from './paymentRecords'
import {lastPayment} from './sendPayment'
import {showMovedMoney} from './showMovedMoney'
import {fakeMethod, paymentStore, watchAlerts} from './testing/fakePayments'

jest.mock('./showMovedMoney', () => ({showMovedMoney: jest.fn()}))
jest.mock('~/shared/ui/uikit/components/Toast/toastApi')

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
afterEach(() => {
  forgetAccount()
  jest.restoreAllMocks()
  jest.clearAllMocks()
})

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

test("the server's alert is neither a success nor a failure, and the balance may have changed", async () => {
  const {pay, calls, alerts, log} = setUp({alert: {message: 'Оплатите в терминале'}})
  await pay()
  expect([calls, alerts.shown(), log.mock.calls]).toEqual([
    [],
    [{title: '', message: 'Оплатите в терминале'}],
    [],
  ])
  expect(showMovedMoney).toHaveBeenCalledTimes(1)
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
  [new ApiV2Error({detail: 'Карта заблокирована'}), 'Карта заблокирована'],
  [new Error('Network request failed'), 'Не удалось завершить платёж'],
  [undefined, 'Не удалось завершить платёж'],
])('%s is shown as "%s", and can be repeated', async (answer, message) => {
  const {pay, alerts, server} = setUp(answer)
  const loadingSetter = jest.fn()
  await pay({loadingSetter})
  expect(alerts.shown()).toMatchObject([{message}])
  expect(loadingSetter.mock.calls).toEqual([[true], [true], [false]])

  alerts.pressRetry()
  await jest.runAllTimersAsync()
  expect(server).toHaveBeenCalledTimes(2)
})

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

describe('a payment that can be found', () => {
  const LOST = new Error('Network request failed')

  /** `looks`: what the marketplace says of the payment each time, the last of them from then on. */
  function traceWith(looks: (boolean | Error)[]) {
    const onPaid = jest.fn()
    const isPaid = jest.fn(async () => {
      const look = looks.length > 1 ? looks.shift() : looks[0]
      if (look instanceof Error) throw look
      return !!look
    })
    return {onPaid, isPaid, trace: {subject: 'balance', watch: async () => isPaid, onPaid}}
  }

  test.each([
    ['a lost answer of a payment that went through', 'savedCard', LOST, [true], 1, 1],
    ['a lost answer, with money that takes its time', 'sbp', LOST, [false, false, true], 1, 1],
    ['a lost answer of a payment that never arrived', 'savedCard', LOST, [false], 2, 0],
    ['a lost answer, and then no network', 'savedCard', LOST, [LOST], 1, 0],
    ["a lost answer before the bank's page", 'newCardCanSave', LOST, [LOST], 2, 0],
    ['a refusal', 'savedCard', new ApiV2Error({detail: 'Нет денег'}), [LOST], 2, 0],
  ])('%s: "Ещё раз" pays only what surely was not paid', async (_, type, answer, looks, requests, found) => {
    const {pay, alerts, server} = setUp(answer)
    const {trace, onPaid} = traceWith([...looks])
    await pay({paymentMethod: fakeMethod(type), trace})
    alerts.pressRetry()
    // The retry fails like the first attempt, and is not repeated.
    await jest.advanceTimersByTimeAsync(15_000)
    expect([server.mock.calls.length, onPaid.mock.calls.length]).toEqual([requests, found])
  })

  test.each([
    ['cancelled', [false, false, false, true], 1],
    ['cancelled without a network, which is back by the next press', [LOST, LOST, LOST, false], 2],
  ])(
    'after a lost answer and a retry that was %s, the next press looks first',
    async (_, looks, requests) => {
      const {pay, alerts, server} = setUp(LOST)
      const {trace} = traceWith([...looks])
      await pay({trace})
      alerts.pressCancel()
      await jest.advanceTimersByTimeAsync(15_000)
      server.mockResolvedValue({})
      const next = pay({trace})
      await jest.runAllTimersAsync()
      await next
      expect(server).toHaveBeenCalledTimes(requests)
    },
  )

  test('what was found with the alert still open is not paid by its "Ещё раз"', async () => {
    const {pay, alerts, server} = setUp(LOST)
    const {trace, onPaid} = traceWith([false, false, false, true])
    await pay({trace})
    await jest.advanceTimersByTimeAsync(15_000)
    getDefaultStore().set(profileAtom, {id: '1', updatedFromBackend: true})
    await jest.runAllTimersAsync()
    expect(onPaid).toHaveBeenCalledTimes(1)

    alerts.pressRetry()
    await jest.runAllTimersAsync()
    expect(server).toHaveBeenCalledTimes(1)
  })

  test.each([
    ['before the payment', 'watch', 1],
    ['of the payment', 'server', 2],
    ['of the look for it', 'isPaid', 2],
  ] as const)(
    "an answer %s that never comes doesn't keep the specialist from paying later",
    async (_, silent, requests) => {
      const {pay, server} = setUp(LOST)
      const {trace, isPaid} = traceWith([false])
      const watch = jest.fn(trace.watch)
      const never = () => new Promise<never>(() => {})
      const calls = {watch, server, isPaid}
      calls[silent].mockImplementationOnce(never)
      void pay({trace: {...trace, watch}})
      await jest.advanceTimersByTimeAsync(65_000)
      void pay({trace: {...trace, watch}})
      await jest.advanceTimersByTimeAsync(10_000)
      expect(server).toHaveBeenCalledTimes(requests)
    },
  )

  test('what the marketplace has accepted, but is slow to show, is not paid again', async () => {
    const {pay, server} = setUp({})
    const {trace} = traceWith([false])
    await pay({trace})
    await jest.advanceTimersByTimeAsync(20_000)
    void pay({trace})
    await jest.advanceTimersByTimeAsync(20_000)
    expect([server.mock.calls.length, jest.mocked(showToast).mock.calls.length]).toEqual([1, 1])

    await jest.advanceTimersByTimeAsync(300_000)
    void pay({trace})
    await jest.advanceTimersByTimeAsync(20_000)
    expect(server).toHaveBeenCalledTimes(2)
  })

  test('a look that a log-out ends says nothing to the next account', async () => {
    const {pay, alerts} = setUp(LOST)
    await pay({trace: traceWith([LOST]).trace})
    alerts.pressRetry()
    forgetAccount()
    await jest.runAllTimersAsync()
    expect(showToast).not.toHaveBeenCalled()
  })

  test('what could not leave the phone is paid by "Ещё раз", although an earlier payment went through', async () => {
    const {pay, alerts, server} = setUp({})
    const {trace} = traceWith([true])
    await pay({trace})
    lastPayment('balance')?.end('paid')
    await pay({trace: {...trace, watch: jest.fn(trace.watch).mockRejectedValueOnce(LOST)}})
    alerts.pressRetry()
    await jest.runAllTimersAsync()
    expect(server).toHaveBeenCalledTimes(2)
  })

  test('two presses make one payment', async () => {
    const {pay, server} = setUp({})
    const {trace} = traceWith([true])
    await Promise.all([pay({trace}), pay({trace})])
    expect(server).toHaveBeenCalledTimes(1)
  })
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
