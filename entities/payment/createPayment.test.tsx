import {forgetAccount} from '@vandro/ke-common/account/accountState'
import {logger} from '@vandro/ke-logger'
import {ApiV2Error} from '@vandro/network/mobileApi/apiErrors'
import {mobileCall, sendPlain} from '@vandro/network/plainRequest'
import {rkeNavigation} from '@vandro/rke-navigation/rkeNavigation'
import {sleep} from '@vandro/utils'
import {getDefaultStore} from 'jotai'
import {profileAtom} from '~/entities/ke-profile-entity'
import {appStateHand} from '~/platform/appState/index.web'
import {ask} from '~/platform/http/underWay'
import {links} from '~/platform/links'
import {BlockedPageError} from '~/platform/links/contract'
import {showToast} from '~/shared/ui/uikit/components/Toast/toastApi'
import {useBalanceTransactionsQuery} from './balance/transactions.generated'
import {type CreatePaymentParams, createPayment} from './createPayment'
import {inHistory, type Note} from './evidence'
import {PaymentService} from './PaymentService'
import type {CreatePaymentAnswer} from './paymentRecords'
import {lastPayment, lookForPayment, resumePayments} from './sendPayment'
import {showMovedMoney} from './showMovedMoney'
import {fakeMethod, paymentStore, watchAlerts} from './testing/fakePayments'

jest.mock('@vandro/network/plainRequest', () => ({
  ...jest.requireActual('@vandro/network/plainRequest'),
  sendPlain: jest.fn(),
}))
jest.mock('./showMovedMoney', () => ({showMovedMoney: jest.fn()}))
jest.mock('~/shared/ui/uikit/components/Toast/toastApi')

const BANK = 'https://bank.example/pay'
const LOST = new Error('Network request failed')
const EARLIER = 'Прошлый платёж на 100 ₽ прошёл'
const WITH_HISTORY = {id: '1', updatedFromBackend: true, isTransactionsListRkeAvailable: true}
const LOOKS_MS = 6000
const MAY_BE_TAKEN_TWICE = /дважды/

/** `looks`: what the marketplace says of the payment each time, the last of them from then on. */
function traceWith(looks: (boolean | Error)[] = [false]) {
  const onPaid = jest.fn()
  const isShown = jest.fn(async () => {
    const look = looks.length > 1 ? looks.shift() : looks[0]
    if (look instanceof Error) throw look
    return !!look
  })
  const note = jest.fn(async (): Promise<Note | undefined> => 'absent')
  return {onPaid, isShown, note, trace: {subject: 'balance', evidence: {note, isShown}, onPaid}}
}

/** Gives the marketplace's operations, to be added to. The first answer is that late. */
function keepHistory(firstDelayMs = 0) {
  const operations: object[] = []
  const history = jest.fn(async () => {
    const transactions = [...operations]
    if (history.mock.calls.length === 1) await sleep(firstDelayMs)
    return Object({balanceTransactions: {transactions}})
  })
  jest.spyOn(useBalanceTransactionsQuery, 'fetcher').mockReturnValue(history)
  getDefaultStore().set(profileAtom, WITH_HISTORY)
  return operations
}

function setUp(answer: CreatePaymentAnswer | Error | undefined) {
  const calls: unknown[] = []
  const goTo = jest.spyOn(rkeNavigation, 'goTo').mockReturnValue()
  const params: CreatePaymentParams = {
    paymentMethod: fakeMethod('savedCard'),
    trace: traceWith().trace,
    requestParams: {payInfo: 'card', amount: {value: '100', currency: 'RUB'}},
    onComplete: () => calls.push('complete'),
    onSuccess: result => calls.push(result),
    onRedirect: isWebView => calls.push(isWebView ? 'in the app' : 'outside'),
  }
  const pay = (own?: Partial<CreatePaymentParams>) =>
    paymentStore().dispatch(createPayment({...params, ...own}))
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
    pay,
    /** For a payment whose answer is lost: until it has been looked for. */
    async payAndLook(own?: Partial<CreatePaymentParams>) {
      void pay(own)
      await jest.advanceTimersByTimeAsync(LOOKS_MS)
    },
  }
}

beforeEach(() => jest.useFakeTimers())
afterEach(() => {
  forgetAccount()
  localStorage.clear()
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
  [new ApiV2Error({detail: 'Карта заблокирована'}), 'savedCard', /^Карта заблокирована$/, 2],
  [LOST, 'savedCard', /^Не удалось завершить платёж, но деньги могли списаться/, 1],
  [undefined, 'savedCard', /^Не удалось завершить платёж, но деньги могли списаться/, 1],
  // Nothing leaves before the bank's page.
  [LOST, 'newCardCanSave', /^Не удалось завершить платёж$/, 2],
])(
  '%s by %s is told as "%s", and "Ещё раз" makes the requests %d',
  async (answer, type, message, requests) => {
    const {payAndLook, alerts, server} = setUp(answer)
    const loadingSetter = jest.fn()
    await payAndLook({paymentMethod: fakeMethod(type), loadingSetter})
    expect(alerts.shown()).toMatchObject([{message: expect.stringMatching(message)}])
    expect(loadingSetter.mock.calls).toEqual([[true], [false]])

    alerts.pressRetry()
    await jest.runAllTimersAsync()
    expect(server).toHaveBeenCalledTimes(requests)
  },
)

test('a lost payment is told of while the network is still silent, and then the balance is asked for', async () => {
  const {pay, alerts} = setUp(LOST)
  const {trace} = traceWith()
  const isShown = () => sleep(30_000).then(() => false)
  void pay({trace: {...trace, evidence: {...trace.evidence, isShown}}})
  await jest.advanceTimersByTimeAsync(15_000)
  expect(alerts.shown()).toHaveLength(1)

  await jest.runAllTimersAsync()
  expect(showMovedMoney).toHaveBeenCalledWith(true)
})

test('a wallet that refuses pays nothing', async () => {
  const {pay, alerts, server} = setUp({})
  jest.spyOn(PaymentService, 'convertAmount').mockResolvedValue({amount: {value: '100'}})
  await pay({paymentMethod: fakeMethod('googlePay')})
  expect(server).not.toHaveBeenCalled()
  expect(alerts.shown()).toMatchObject([{message: 'Не удалось завершить платёж'}])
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

describe('a payment whose answer is lost', () => {
  test.each([
    ['went through', [true], 3000, true],
    ['shows after a while', [false, true], 6000, true],
    ['does not show', [false], 6000, false],
    ['can not be looked for', [LOST], 6000, false],
  ])('and that %s is told as failed only after it was looked for in vain', async (_, looks, ms, isFound) => {
    const {pay, alerts} = setUp(LOST)
    const {trace, onPaid} = traceWith([...looks])
    const loadingSetter = jest.fn()
    void pay({trace, loadingSetter})
    await jest.advanceTimersByTimeAsync(ms - 1)
    expect([alerts.shown(), loadingSetter.mock.calls]).toEqual([[], [[true]]])

    await jest.advanceTimersByTimeAsync(1)
    expect([onPaid.mock.calls.length, alerts.shown().length]).toEqual(isFound ? [1, 0] : [0, 1])
    expect(loadingSetter).toHaveBeenLastCalledWith(false)
  })

  test.each([
    ['waits', 'pressCancel', 1],
    ['pays again', 'pressRetry', 2],
  ] as const)('is paid again only by a specialist who knows the risk, and %s', async (_, press, requests) => {
    const {pay, payAndLook, alerts, server} = setUp(LOST)
    await payAndLook()
    alerts.pressCancel()
    // However long ago it was.
    await jest.advanceTimersByTimeAsync(3_600_000)
    server.mockResolvedValue({})
    void pay()
    await jest.advanceTimersByTimeAsync(0)
    expect(alerts.shown().at(-1)?.message).toMatch(MAY_BE_TAKEN_TWICE)
    alerts[press]()
    await jest.runAllTimersAsync()
    expect(server).toHaveBeenCalledTimes(requests)
  })

  test.each([
    ['is still in doubt when its specialist is back', '1', true],
    ["is none of the next specialist's business", '2', false],
  ])('%s after a restart or a log-out', async (_, id, isInDoubt) => {
    const signIn = (id: string) => getDefaultStore().set(profileAtom, {id, updatedFromBackend: true})
    const {pay, payAndLook, alerts, server} = setUp(LOST)
    signIn('1')
    await payAndLook()
    forgetAccount()
    // A screen that is still there.
    lastPayment('balance')
    signIn(id)
    await resumePayments()
    expect(Boolean(localStorage.getItem('openPayments'))).toBe(isInDoubt)

    void pay()
    await jest.advanceTimersByTimeAsync(0)
    expect(MAY_BE_TAKEN_TWICE.test(alerts.shown().at(-1)?.message ?? '')).toBe(isInDoubt)
    expect(server).toHaveBeenCalledTimes(isInDoubt ? 1 : 2)
  })

  test.each([
    ['bought', {success: true}, 'paid', [EARLIER], []],
    ['refused', {alert: {message: 'Деньги на балансе'}}, 'notArrived', [], ['Деньги на балансе']],
    ['not answered', LOST, 'doubt', [], []],
  ])(
    "and whose app was ended behind a bank's page is confirmed by the next start: %s",
    async (_, answer, state, toasts, alertTexts) => {
      const signIn = () => getDefaultStore().set(profileAtom, {id: '1', updatedFromBackend: true})
      signIn()
      const {pay, alerts} = setUp({redirect: BANK})
      await pay({trace: {...traceWith().trace, confirmation: mobileCall('claimOrder', {order_id: 7})}})
      forgetAccount()
      signIn()
      const confirm = jest.mocked(sendPlain).mockImplementation(async () => {
        // The start after the next one is to know that a refusal says nothing.
        expect(localStorage.getItem('openPayments')).toContain('"hasLeft":true')
        if (answer instanceof Error) throw answer
        return answer
      })
      await resumePayments()
      await jest.runAllTimersAsync()
      expect(confirm.mock.calls).toEqual([[{method: 'claimOrder', data: {order_id: 7}}]])
      expect(lastPayment('balance')?.state).toBe(state)
      expect(jest.mocked(showToast).mock.calls.map(([text]) => text)).toEqual(toasts)
      expect(alerts.shown().map(({message}) => message)).toEqual(alertTexts)
    },
  )

  test.each([
    ['the next day', [23], 1],
    ['later', [25], 0],
    ['soon after a lost answer', [0, 0.5], 2],
    ['hours after a lost answer', [0, 2], 1],
  ])("and whose app was ended behind a bank's page: a start %s", async (_, startsAfterHours, requests) => {
    const signIn = () => getDefaultStore().set(profileAtom, {id: '1', updatedFromBackend: true})
    signIn()
    const {pay, alerts} = setUp({redirect: BANK})
    const trace = {...traceWith().trace, confirmation: mobileCall('claimOrder', {order_id: 7})}
    await pay({trace})
    const sentToBankAt = Date.now()
    const confirm = jest.mocked(sendPlain).mockRejectedValue(LOST)
    for (const hours of startsAfterHours) {
      forgetAccount()
      jest.setSystemTime(sentToBankAt + hours * 3_600_000)
      signIn()
      await resumePayments()
      await jest.advanceTimersByTimeAsync(10_000)
    }
    expect(confirm).toHaveBeenCalledTimes(requests)

    void pay({trace})
    await jest.advanceTimersByTimeAsync(0)
    expect(alerts.shown()).toMatchObject([{message: expect.stringMatching(MAY_BE_TAKEN_TWICE)}])
  })

  test('is told of at the next start, when the history shows it', async () => {
    const operations = keepHistory()
    const {payAndLook} = setUp(LOST)
    await payAndLook({trace: {subject: 'balance', evidence: inHistory({topUp: 100}), onPaid() {}}})
    forgetAccount()
    getDefaultStore().set(profileAtom, WITH_HISTORY)
    operations.push({type: 'Пополнение', amount: {money: 100}})
    await resumePayments()
    await jest.runAllTimersAsync()
    expect(showToast).toHaveBeenCalledTimes(1)
    expect(lastPayment('balance')?.state).toBe('paid')
  })

  test.each([
    ['by itself', LOST, false],
    ["by the next start, when the app was ended behind the bank's page", {redirect: BANK}, true],
  ])('is found by a history that came long after it had left, %s', async (_, answer, restarts) => {
    const operations = keepHistory(25_000)
    void setUp(answer).pay({trace: {subject: 'balance', evidence: inHistory({topUp: 100}), onPaid() {}}})
    await jest.advanceTimersByTimeAsync(20_000)
    operations.push({type: 'Пополнение', amount: {money: 100}})
    await jest.advanceTimersByTimeAsync(5000)
    if (restarts) {
      forgetAccount()
      getDefaultStore().set(profileAtom, WITH_HISTORY)
      await resumePayments()
      await jest.advanceTimersByTimeAsync(0)
    }
    expect(lastPayment('balance')?.state).toBe('paid')
  })

  test('is not paid again by an alert that was left open until it was found', async () => {
    const {payAndLook, alerts, server} = setUp(LOST)
    const {trace, onPaid} = traceWith([false, false, true])
    await payAndLook({trace})
    getDefaultStore().set(profileAtom, {id: '1', updatedFromBackend: true})
    await jest.runAllTimersAsync()
    expect(onPaid).toHaveBeenCalledTimes(1)

    alerts.pressRetry()
    await jest.runAllTimersAsync()
    expect(server).toHaveBeenCalledTimes(1)
  })

  test.each([
    ['not paid again', '12', 1],
    ['no hindrance to another', '15', 2],
  ])('found only after the question about it, it is %s', async (_, choice, sent) => {
    const {pay, payAndLook, alerts, server} = setUp(LOST)
    const {trace, note} = traceWith([false, false, false, true])
    note.mockResolvedValue({move: {topUp: 100}, operations: []})
    await payAndLook({trace: {...trace, choice: '12'}})
    void pay({trace: {...trace, choice}})
    await jest.advanceTimersByTimeAsync(0)
    expect(alerts.shown().at(-1)?.message).toMatch(MAY_BE_TAKEN_TWICE)

    note.mockReturnValue(sleep(1000).then(() => 'absent'))
    alerts.pressRetry()
    // What is pressed for once more is looked for by itself.
    if (sent > 1) getDefaultStore().set(profileAtom, {id: '1', updatedFromBackend: true})
    await jest.runAllTimersAsync()
    expect(server).toHaveBeenCalledTimes(sent)
  })

  test.each([
    ['the same', '12', 100, false, ['Подключено']],
    ['another choice', '15', 100, false, ['Подключено', EARLIER]],
    ['another sum', '12', 200, false, ['Подключено', EARLIER]],
    ['the same after a restart', '12', 100, true, ['Подключено']],
    ['another choice after a restart', '15', 100, true, [EARLIER]],
  ])(
    'and that is found by a press for %s: the words are about what was paid',
    async (_, choice, sum, restarts, told) => {
      const {payAndLook, server} = setUp(LOST)
      const operations = keepHistory()
      const trace = {
        subject: 'premium',
        evidence: inHistory({spent: 100}),
        onPaid: () => showToast('Подключено'),
      }
      await payAndLook({trace: {...trace, choice: '12'}})
      if (restarts) {
        forgetAccount()
        getDefaultStore().set(profileAtom, WITH_HISTORY)
      }
      operations.push({type: 'Подписка', amount: {money: -100}})
      const amount = {value: String(sum), currency: 'RUB'}
      await payAndLook({trace: {...trace, choice}, requestParams: {payInfo: 'card', amount}})
      expect(server).toHaveBeenCalledTimes(1)
      expect(jest.mocked(showToast).mock.calls.map(([text]) => text)).toEqual(told)
    },
  )

  test.each([
    ['during the looks', LOOKS_MS - 1, 0],
    ['after "Ещё раз"', LOOKS_MS, 1],
  ])('is told of and asked about by nobody after a log-out %s', async (_, ms, told) => {
    const {pay, alerts} = setUp(LOST)
    void pay()
    await jest.advanceTimersByTimeAsync(ms)
    alerts.pressRetry()
    forgetAccount()
    await jest.runAllTimersAsync()
    expect(alerts.shown()).toHaveLength(told)
  })
})

test('a top-up that the marketplace has accepted, but does not show, is not charged again by itself', async () => {
  const {pay, alerts, server} = setUp({})
  await pay({isTopUp: true})
  await jest.advanceTimersByTimeAsync(300_000)
  void pay({isTopUp: true})
  await jest.advanceTimersByTimeAsync(0)
  expect(alerts.shown()).toMatchObject([{message: expect.stringMatching(MAY_BE_TAKEN_TWICE)}])
  expect(server).toHaveBeenCalledTimes(1)
})

test.each([
  ['without a connection', () => jest.spyOn(navigator, 'onLine', 'get').mockReturnValue(false)],
  ['without an answer to what comes first', undefined],
])(
  'what could not leave the phone %s is paid by "Ещё раз", although an earlier payment went through',
  async (_, goOffline) => {
    const {pay, alerts, server} = setUp({})
    const {trace, note} = traceWith([true])
    await pay({trace})
    const offline = goOffline?.()
    if (!offline) note.mockRejectedValueOnce(LOST)
    await pay({trace})
    expect(alerts.shown()).toMatchObject([{message: 'Не удалось завершить платёж'}])
    offline?.mockRestore()
    alerts.pressRetry()
    await jest.runAllTimersAsync()
    expect(server).toHaveBeenCalledTimes(2)
  },
)

test('two presses make one payment', async () => {
  const {pay, server} = setUp({})
  await Promise.all([pay(), pay()])
  expect(server).toHaveBeenCalledTimes(1)
})

test("while the specialist is at the bank, another press does nothing; back from there, the bank's word counts", async () => {
  const {pay, server, webView} = setUp({redirect: BANK, isWebview: true})
  const {trace} = traceWith([false])
  const onComplete = () => lookForPayment(trace.subject)
  await pay({trace, onComplete})
  await jest.advanceTimersByTimeAsync(600_000)
  await pay({trace})
  expect(server).toHaveBeenCalledTimes(1)

  webView().onUnmount()
  await jest.advanceTimersByTimeAsync(15_000)
  expect(lastPayment(trace.subject)?.state).toBe('notArrived')
  await pay({trace})
  expect(server).toHaveBeenCalledTimes(2)
})

test("a history that came late may hold the bank's payment already: without a new one it is in doubt", async () => {
  const {pay, webView} = setUp({redirect: BANK, isWebview: true})
  const {trace, note} = traceWith()
  note.mockResolvedValue({move: {topUp: 100}, operations: [], isLate: true})
  await pay({trace, onComplete: () => lookForPayment(trace.subject)})
  webView().onUnmount()
  await jest.advanceTimersByTimeAsync(10_000)
  expect(lastPayment(trace.subject)?.state).toBe('doubt')
})

test('money that the bank sends late shows in the balance by itself', async () => {
  const {pay, webView} = setUp({redirect: BANK, isWebview: true})
  const {trace, note} = traceWith()
  note.mockResolvedValue(Object({move: {topUp: 100}}))
  await pay({trace, onComplete: () => lookForPayment(trace.subject)})
  webView().onUnmount()
  await jest.advanceTimersByTimeAsync(10_000)
  expect(lastPayment(trace.subject)?.state).toBe('notArrived')
  expect(showMovedMoney).not.toHaveBeenCalled()

  await jest.advanceTimersByTimeAsync(60_000)
  expect(showMovedMoney).toHaveBeenCalled()
})

test('neither a retry nor a completion acts for the next account', async () => {
  const {pay, alerts, server, calls} = setUp(new ApiV2Error({detail: 'Нет денег'}))
  await pay()
  server.mockResolvedValue({redirect: BANK})
  await pay()

  forgetAccount()
  alerts.pressRetry()
  await jest.runAllTimersAsync()
  expect([server.mock.calls.length, calls]).toEqual([2, ['outside']])
})

test('what looks for a payment, and notes before it, shares no answer that a screen has asked for', async () => {
  const history = jest.fn(() => new Promise<never>(() => {}))
  const {trace, note, isShown} = traceWith()
  note.mockImplementation(async () => {
    void ask('history', history)
    return 'absent'
  })
  isShown.mockImplementation(async () => {
    void ask('history', history)
    return false
  })
  void ask('history', history)

  void setUp(LOST).pay({trace})
  await jest.advanceTimersByTimeAsync(0)
  expect(history).toHaveBeenCalledTimes(2)
  await jest.advanceTimersByTimeAsync(LOOKS_MS)
  expect(isShown).toHaveBeenCalledTimes(2)
  expect(history).toHaveBeenCalledTimes(4)
})
