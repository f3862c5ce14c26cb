/*
 * Runs the bid thunks against a real store, with the server's answers, alerts, toasts and
 * navigation replaced, and checks what the specialist gets to see. Toasts, alerts, steps back and
 * callbacks each push a text into mockSeen, so one comparison covers both what happened and in
 * which order. beforeEach prepares a new store, new spies and a session, and a test then sets the
 * answers of orderApi that it needs. The tests of lost answers run on fake timers, because the bid
 * code goes on looking for such a bid for some time.
 */
import {configureStore} from '@reduxjs/toolkit'
import {DefaultAnalytics} from '@vandro/analytics/usage/DefaultAnalytics'
import {forgetAccount} from '@vandro/ke-common/account/accountState'
import {appReducers} from '@vandro/ke-common/store/appSlice'
import type {AppStore} from '@vandro/ke-common/store/types'
import {ApiV2Error} from '@vandro/network/mobileApi/apiErrors'
import {AuthenticationFetchError} from '@vandro/network/session/AuthenticationFetchError'
import {setToken} from '@vandro/network/session/AuthTokenService'
import {rkeNavigation} from '@vandro/rke-navigation/rkeNavigation'
import {createManageablePromise, sleep} from '@vandro/utils'
import {getDefaultStore} from 'jotai'
import {orderBusyModalAtom} from '~/entities/ke-profile-entity'
import {PaymentService, sendPayment} from '~/entities/payment'
import {alert} from '~/platform/alert'
import {loadOrder} from '../details/getOrder'
import {orderIsClosed} from '../details/orderDetailsActions'
import {orderDetailsMap} from '../details/orderDetailsMap'
import type {OrderRecord} from '../OrderRecord'
import {orderApi} from './orderApi'
import {sendBid, sendBidPpk} from './sendBid'
import {sendBidWithPayment} from './sendBidWithPayment'
import {traceOfBid} from './traceOfBid'

const FAILED = 'toast: Произошла ошибка отправки отклика'
const BID = {order_id: 7}
const UNANSWERED = {id: '7'}
/**
 * An empty last_zayavka is enough: the bid code asks only whether it is truthy.
 */
const ANSWERED = {id: '7', full_view: {last_zayavka: {}}}
const OFFLINE = new Error('Network request failed')

/**
 * The first matches the toast of a bid left in doubt, the second the question asked before another
 * bid is sent.
 */
const MAY_HAVE_GONE = expect.stringContaining('Отклик мог уйти')
const ASKED = expect.stringMatching(/^alert: .*дважды/)

/**
 * Jest lifts jest.mock above the imports and lets its factory use outer variables only if their
 * names begin with "mock", so this prefix has to stay.
 */
let mockSeen: string[]
/** The place of the button that the specialist presses. */
let choice: number
let store: AppStore

jest.mock('~/shared/ui/uikit/components/Toast/toastApi', () => ({
  showToast: (text: string) => mockSeen.push(`toast: ${text}`),
}))
jest.mock('~/entities/payment/showMovedMoney', () => ({showMovedMoney: () => {}}))

/**
 * mockSeen is read when the returned function runs, so a callback made before send() empties the
 * list still writes to the new one.
 */
const note = (what: string) => () => void mockSeen.push(what)
/**
 * An Error rejects and anything else resolves. Object(null) is {}, so the row with null reaches
 * the bid code as an empty answer.
 */
const answering = (outcome: unknown) => () =>
  outcome instanceof Error ? Promise.reject(outcome) : Promise.resolve(Object(outcome))

beforeEach(async () => {
  // Has to come before the spies below, which it would otherwise remove again.
  jest.restoreAllMocks()
  forgetAccount()
  localStorage.clear()
  mockSeen = []
  choice = 0
  store = Object(configureStore({reducer: {orderDetailsMap, bidsCount: appReducers.bidsCount}}))
  jest.spyOn(rkeNavigation, 'fromHere').mockReturnValue(Object({back: note('back')}))
  // Presses the chosen button at once, as the specialist would. An alert without buttons is only
  // noted.
  jest.spyOn(alert, 'show').mockImplementation(({message, buttons}) => {
    mockSeen.push(`alert: ${message}`)
    buttons?.[choice]?.onPress?.()
  })
  jest.spyOn(orderApi, 'getOrder').mockResolvedValue({id: '7'})
  jest.spyOn(orderApi, 'getOrdersStatusesByIds').mockResolvedValue({orders: []})
  // Without a session claim() returns before it sends anything.
  await setToken('token')
})

// The alert row has success: true as well, yet neither goes back nor calls the callback, since an
// alert means that the bid was not placed.
test.each([
  ['a success', {success: true}, ['back', 'sent']],
  ['an alert, even beside a success', {success: true, alert: {message: 'Позже'}}, ['alert: Позже']],
  ['no success', {success: false}, [FAILED]],
  ['no data', null, [FAILED]],
  ['a printable refusal', new ApiV2Error({id: 1, detail: 'Нет денег'}), ['toast: Нет денег']],
  ['a refusal without a text', new ApiV2Error({id: 1, title: 'Oops'}), [FAILED]],
])('a bid that meets %s', async (_what, outcome, seen) => {
  jest.spyOn(orderApi, 'sendBidToOrder').mockImplementation(answering(outcome))
  const countBefore = store.getState().bidsCount

  await store.dispatch(sendBid(BID, note('sent')))

  expect(mockSeen).toEqual(seen)
  // The count changes exactly when the bid was placed, because sentBid is dispatched among the
  // steps after a success.
  expect(store.getState().bidsCount === countBefore).toBe(!seen.includes('sent'))
  expect(store.getState().orderDetailsMap[7]?.orderIsBidding).toBe(false)
})

// The text is cut at its line breaks and trimmed: 'Занят ' gives the title, ' Увы' the subtitle,
// and the third line is dropped.
test('a taken order shows its popup and no toast', async () => {
  jest
    .spyOn(orderApi, 'sendBidToOrder')
    .mockRejectedValue(new ApiV2Error({id: 100500, detail: 'Занят \n Увы\nещё'}))
  await store.dispatch(sendBid(BID))
  expect(getDefaultStore().get(orderBusyModalAtom)).toEqual({
    isVisible: true,
    title: 'Занят',
    subtitle: 'Увы',
  })
  expect(mockSeen).toEqual([])
})

// The report runs in a runEach of its own, so its error is logged and the steps after it still
// run.
test('a bid that was placed stays a success when its analytics throw', async () => {
  jest.spyOn(orderApi, 'sendBidToOrder').mockResolvedValue({success: true})
  jest.spyOn(DefaultAnalytics, 'bidSent').mockImplementation(() => {
    throw new Error('No queue')
  })
  await store.dispatch(sendBid(BID, note('sent')))
  expect(mockSeen).toEqual(['back', 'sent'])
})

// A refused session leaves no doubt about the bid, so the plain failure shows instead of the text
// that it may have gone. The toast comes before onError.
test('a bid per contact with a refused session is a failure', async () => {
  jest
    .spyOn(orderApi, 'sendBidPpkToOrder')
    .mockRejectedValue(new AuthenticationFetchError('', '401', 'unauthorized'))
  await store.dispatch(sendBidPpk(BID, note('sent'), true, note('failed')))
  expect(mockSeen).toEqual([FAILED, 'failed'])
})

test('an answer for an account that has logged out shows nothing', async () => {
  // The account changes while the request is under way, so the answer arrives when
  // account.isCurrent() is already false.
  jest.spyOn(orderApi, 'sendBidToOrder').mockImplementation(async () => {
    forgetAccount()
    return {success: true}
  })
  await store.dispatch(sendBid(BID, note('sent')))
  expect(mockSeen).toEqual([])
})

describe('a bid whose answer is lost', () => {
  beforeEach(() => jest.useFakeTimers())
  afterEach(() => jest.useRealTimers())

  // Empties the list first, so that only this bid's effects are compared. The clock has to be
  // moved before the promise is awaited: on fake timers the waits between looks would never end by
  // themselves.
  async function send(bid: ReturnType<typeof sendBid>) {
    mockSeen = []
    const sending = store.dispatch(bid)
    await jest.advanceTimersByTimeAsync(15_000)
    await sending
    expect(store.getState().orderDetailsMap[7]?.orderIsBidding).toBe(false)
  }

  /** `looks`: what the order says each time, the last of them from then on. */
  async function lose(before: OrderRecord, looks: unknown[]) {
    async function request() {
      mockSeen.push('request')
      return Object({success: true})
    }
    // Only the first ordinary bid gets lost. Later requests, by whichever of the three ways, note
    // 'request', which shows whether a second bid has really left.
    jest.spyOn(orderApi, 'sendBidToOrder').mockRejectedValueOnce(OFFLINE).mockImplementation(request)
    jest.spyOn(orderApi, 'sendBidPpkToOrder').mockImplementation(request)
    jest.spyOn(PaymentService, 'createPayment').mockImplementation(request)
    // The first answer is used up by loadOrder and puts the order into the store, where the trace
    // reads whether a bid was shown before this one.
    const getOrder = jest.spyOn(orderApi, 'getOrder').mockResolvedValueOnce(before)
    await store.dispatch(loadOrder(7))
    // With [UNANSWERED, ANSWERED] the first look finds nothing and each later one finds the bid.
    for (const look of looks.slice(0, -1)) getOrder.mockImplementationOnce(answering(look))
    getOrder.mockImplementation(answering(looks.at(-1)))
    await send(sendBid(BID, note('sent')))
    return getOrder
  }

  // In the fourth row the order showed a bid before this one was sent, so seeing one afterwards
  // proves nothing and the doubt remains.
  test.each([
    ['has arrived', UNANSWERED, [ANSWERED], ['back', 'sent']],
    ['is still on its way', UNANSWERED, [UNANSWERED, ANSWERED], ['back', 'sent']],
    ['does not show', UNANSWERED, [UNANSWERED], [MAY_HAVE_GONE]],
    ['is not mistaken for an earlier one', ANSWERED, [ANSWERED], [MAY_HAVE_GONE]],
    ['cannot be looked for', UNANSWERED, [OFFLINE], [MAY_HAVE_GONE]],
  ])('%s', async (_what, before, looks, seen) => {
    await lose(before, looks)
    expect(mockSeen).toEqual(seen)
  })

  // The first confirmation is lost and the looks find nothing, so claim() sends it a second time.
  // There is no 'back' in either row: with checkTransaction closing the form is left to the
  // caller.
  test.each([
    ['places what the money was for', {success: true}, ['sent']],
    ['may say why not', new ApiV2Error({detail: 'Деньги на балансе'}), ['toast: Деньги на балансе']],
  ])("after a bank's page it is sent once more, and %s", async (_what, second, seen) => {
    jest.spyOn(orderApi, 'getOrder').mockResolvedValue(UNANSWERED)
    jest
      .spyOn(orderApi, 'sendBidToOrder')
      .mockRejectedValueOnce(OFFLINE)
      .mockImplementation(answering(second) as typeof orderApi.sendBidToOrder)
    // Records a payment that has gone to the bank under the same subject, 'order 7', by which the
    // confirming bid then finds it.
    const trace = store.dispatch(traceOfBid('7', {onPaid: note('found')}))
    await sendPayment(trace, {send: async () => 'page', newsOf: () => 'sentToBank'})

    await send(sendBid({...BID, checkTransaction: true}, note('sent')))
    expect(mockSeen).toEqual(seen)
  })

  // The look takes 20 seconds and finds the bid. By 30 seconds there has been 1 request, and the
  // success is told by the onPaid of the first trace, hence 'found' and not 'sent'.
  test("after a bank's page it is not sent once more while a slow look may still find it", async () => {
    const getOrder = jest.spyOn(orderApi, 'getOrder').mockResolvedValue(UNANSWERED)
    const request = jest.spyOn(orderApi, 'sendBidToOrder').mockRejectedValue(OFFLINE)
    const trace = store.dispatch(traceOfBid('7', {onPaid: note('found')}))
    await sendPayment(trace, {send: async () => 'page', newsOf: () => 'sentToBank'})

    getOrder.mockImplementation(() => sleep(20_000).then(() => ANSWERED))
    void store.dispatch(sendBid({...BID, checkTransaction: true}, note('sent')))
    await jest.advanceTimersByTimeAsync(30_000)
    expect([request.mock.calls.length, mockSeen]).toEqual([1, ['found']])
  })

  // The three ways share one subject per order, so each has to notice a doubtful bid that was sent
  // by another. 'sent anew' tells the second callback from the first.
  describe.each([
    ['from the balance', () => sendBid(BID, note('sent anew'))],
    ['per contact', () => sendBidPpk(BID, note('sent anew'))],
    ['by card', () => sendBidWithPayment(Object({type: 'savedCard'}), BID, note('sent anew'))],
  ])('is looked for before another %s', (_how, again) => {
    test.each([
      ['which is not sent if the first has arrived', ANSWERED, 0, ['back', 'sent anew']],
      ['which a specialist who waits does not send', UNANSWERED, 0, [ASKED]],
      ['which a specialist who takes the risk sends', UNANSWERED, 1, [ASKED, 'request', 'back', 'sent anew']],
      ['also when the order cannot be asked', OFFLINE, 0, [ASKED]],
    ])('%s', async (_what, look, button, seen) => {
      // Looks that all fail leave the first bid in doubt. Only then is the order given the answer
      // that the second bid will meet.
      const getOrder = await lose(UNANSWERED, [OFFLINE])
      getOrder.mockImplementation(answering(look))
      choice = button
      await send(again())
      expect(mockSeen).toEqual(seen)
    })
  })
})

// The reload never ends, so the store still shows no bid. As the last one is known to be paid, the
// trace asks the server, finds it there, and the second bid ends as a success without a request.
test('until the order has been reloaded after a bid, a second one is not sent', async () => {
  const request = jest.spyOn(orderApi, 'sendBidToOrder').mockResolvedValue({success: true})
  const reload = createManageablePromise<OrderRecord>()
  const getOrder = jest.spyOn(orderApi, 'getOrder').mockResolvedValueOnce(UNANSWERED)
  getOrder.mockReturnValueOnce(reload.promise).mockResolvedValue(ANSWERED)
  await store.dispatch(loadOrder(7))

  await store.dispatch(sendBid(BID))
  await store.dispatch(sendBid(BID, note('sent')))

  expect(request).toHaveBeenCalledTimes(1)
  expect(mockSeen).toEqual(['back', 'back', 'sent'])
})

test('a bid under way is still known when its card has been closed', async () => {
  let isBidding: boolean | undefined
  jest.spyOn(orderApi, 'sendBidToOrder').mockImplementation(async () => {
    // Closes the card in the middle of the request. The flag has to be read here, since claim()
    // clears it once the bid is over.
    store.dispatch(orderIsClosed(7))
    isBidding = store.getState().orderDetailsMap[7]?.orderIsBidding
    return {success: true}
  })
  await store.dispatch(sendBid(BID))
  expect(isBidding).toBe(true)
})

// The load that began first answers last. Its older order must neither replace the newer one nor
// leave the order marked as loading.
test('a slow load from before the bid does not bring the unanswered order back', async () => {
  const slow = createManageablePromise<OrderRecord>()
  jest.spyOn(orderApi, 'getOrder').mockReturnValueOnce(slow.promise).mockResolvedValueOnce(ANSWERED)

  const first = store.dispatch(loadOrder(7, true))
  await store.dispatch(loadOrder(7))
  slow.res({id: '7'})
  await first

  expect(store.getState().orderDetailsMap[7]).toMatchObject({order: ANSWERED, orderIsLoading: false})
})
