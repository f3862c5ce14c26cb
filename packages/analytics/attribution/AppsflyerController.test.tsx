/*
 * Runs the controller with its real listener, report and SDK wrapper over stubbed platform calls
 * and a fake clock. A restart is played by creating another controller over the same
 * `localStorage`. `deliver` stands for the SDK handing over conversion data, and the tests follow
 * what is then stored, sent through `httpFetch` or dropped.
 */
import {logger} from '@vandro/ke-logger'
import {createManageablePromise} from '@vandro/utils'
import {attribution} from '~/platform/attribution'
import type {Conversion} from '~/platform/attribution/contract'
import {httpFetch} from '~/platform/http'
import {nativeEvents} from '~/platform/nativeEvents'
import {os} from '~/platform/os'
import {permissions} from '~/platform/permissions'
import {DefaultAnalytics} from '../usage/DefaultAnalytics'
import {createAppsflyerController} from './AppsflyerController'

// Only the transport is replaced, so the retries and the reading of answers take part in the
// tests.
jest.mock('~/platform/http', () => ({httpFetch: jest.fn()}))

const PAID = {data: {af_status: 'Non-organic', media_source: 'ads', campaign: 'spring'}}
const ORGANIC = {data: {af_status: 'Organic', media_source: ''}}

const gateway = jest.mocked(httpFetch)
/**
 * A body can be read only once, so each request needs a `Response` of its own.
 */
const answer = (updated: boolean) => new Response(JSON.stringify({data: {updateConversionData: {updated}}}))
const reports = () => gateway.mock.calls.map(([, init]) => JSON.parse(String(init?.body)).variables)
/**
 * Both keys of the report, the time and the newer data, begin with this prefix.
 */
const reportKeys = () => Object.keys(localStorage).filter(key => key.startsWith('CONVERSION_DATA'))
const pass = (ms: number) => jest.advanceTimersByTimeAsync(ms)

/**
 * Set anew whenever a controller starts to listen, so it reaches the latest run.
 */
let deliver: (conversion: Conversion) => void

/** The app after a start: only what is stored is left of the last run. */
function start() {
  const controller = createAppsflyerController()
  controller.init()
  return controller
}

/** A first run in which the data have not come in time. */
async function startWithoutData() {
  // The wait gives up after 1000 ms, at 1_001_000 on the fake clock, which makes the reported `ts`
  // 1001. The clock then stands at 1_001_500.
  const controller = start()
  const record = controller.getInstallConversionData()
  await pass(1500)
  expect(await record).toEqual({appsflyerId: 'af-1'})
  return controller
}

beforeEach(() => {
  jest.restoreAllMocks()
  jest.useFakeTimers({now: 1_000_000})
  localStorage.clear()
  gateway.mockReset().mockImplementation(async () => answer(true))
  jest.spyOn(attribution, 'getId').mockResolvedValue('af-1')
  jest.spyOn(attribution, 'onConversionData').mockImplementation(listener => {
    deliver = listener
    return () => {}
  })
})
afterEach(() => jest.useRealTimers())

// The last two columns are the ids added to the record and the answers told to analytics: 1 for
// granted, 0 for anything else, none where no question was asked.
test.each([
  ['android', 'granted', 'granted', {advertisingId: 'ad-1'}, []],
  ['ios', 'denied', 'granted', {idfa: 'ad-1'}, [1]],
  ['ios', 'denied', 'blocked', {}, [0]],
] as const)(
  'data in time on %s, tracking %s and then %s, are stored with %j',
  async (name, before, after, id, told) => {
    jest.replaceProperty(os, 'name', name)
    jest.spyOn(permissions, 'check').mockResolvedValue({tracking: before} as never)
    jest.spyOn(permissions, 'request').mockResolvedValue({tracking: after} as never)
    jest.spyOn(attribution, 'getAdvertisingId').mockResolvedValue('ad-1')
    const tell = jest.spyOn(DefaultAnalytics, 'permissionRequested').mockResolvedValue()
    const controller = start()
    // A copy, because the controller writes the ids into the delivered object itself; `PAID` would
    // carry them into the next cases.
    deliver({...PAID})

    const expected = {...PAID, appsflyerId: 'af-1', ...id}
    expect(await controller.getInstallConversionData()).toEqual(expected)
    expect(await controller.getConversionData()).toEqual(expected)
    // The second run answers from storage, which is why `getId` has still been called only once.
    expect(await start().getInstallConversionData()).toEqual(expected)
    expect(attribution.getId).toHaveBeenCalledTimes(1)
    expect(tell.mock.calls.map(([, granted]) => granted)).toEqual(told)
    expect(reports()).toEqual([])
  },
)

test('late data are reported with the time at which they were first missed', async () => {
  const warn = jest.spyOn(logger, 'warn')
  const controller = await startWithoutData()
  // This is 1_001_500, later than the time already noted, so it is ignored and `ts` stays 1001.
  await controller.setNeedUpdateConversionData(Date.now())
  // An empty source and an absent campaign both become the default, "(direct)".
  deliver(ORGANIC)
  await pass(0)

  expect(reports()).toEqual([
    {
      uid: expect.any(String),
      ts: 1001,
      conversionData: {status: 'Organic', source: '(direct)', name: '(direct)'},
    },
  ])
  expect(warn.mock.lastCall?.[0].msgData).toMatchObject({timeToGetconversionData: 1.5})
  expect(reportKeys()).toEqual([])
})

// The last two columns are the number of requests and the pause between them in ms. Offline it is
// the first request and 300 retries; a failure of another kind is not repeated.
test.each([
  ['is refused', async () => answer(false), 200, 10_000],
  ['finds no network', () => Promise.reject(new TypeError('Network request failed')), 301, 3000],
  ['meets another failure', async () => new Response('', {status: 500}), 1, 1],
])('a report that %s ends after its attempts', async (_what, respond, attempts, pause) => {
  await startWithoutData()
  gateway.mockImplementation(respond)
  deliver(PAID)

  await pass(pause - 1)
  expect(gateway).toHaveBeenCalledTimes(1)
  // Long enough for the pause after the last refusal too, since the keys are removed only after
  // it: 200 × 10 s.
  await pass(attempts * pause)
  expect(gateway).toHaveBeenCalledTimes(attempts)
  expect(reportKeys()).toEqual([])
})

test.each(['the running report', 'the next run'])('newer data are sent by %s', async sender => {
  await startWithoutData()
  // Keeps the first request open, so that the second delivery finds a report running and is
  // stored.
  const confirmation = createManageablePromise<Response>()
  gateway.mockReturnValueOnce(confirmation.promise)
  deliver(ORGANIC)
  await pass(0)
  deliver(PAID)
  await pass(0)

  // The new run finds both the time and the newer data in storage and sends them without a
  // delivery. In the other case the confirmation lets the running loop go on to the newer data at
  // once.
  if (sender === 'the next run') await start().getInitializedSdk(true)
  else confirmation.res(answer(true))
  await pass(0)

  expect(reports()).toMatchObject([{ts: 1001}, {ts: 1001, conversionData: {source: 'ads', name: 'spring'}}])
  expect(reportKeys()).toEqual([])
})

test('a report that the end of the app has cut off is made when the next run hears of the data', async () => {
  await startWithoutData()
  // Never settles, like a request whose app has ended. Only the time was stored, not the data.
  gateway.mockReturnValueOnce(new Promise(() => {}))
  deliver(PAID)
  await pass(0)
  expect(reports()).toHaveLength(1)

  // Has to come before the delivery: it reads the stored time, without which the data would not
  // count as awaited.
  await start().getInitializedSdk(true)
  deliver(PAID)
  await pass(0)

  expect(reports()).toMatchObject([{ts: 1001}, {ts: 1001, conversionData: {source: 'ads'}}])
  expect(reportKeys()).toEqual([])
})

test('the SDK starts once, and without word from the native part after ten seconds', async () => {
  jest.spyOn(nativeEvents, 'onNativeIsInitialized').mockReturnValue(() => {})
  const [started, logged] = [jest.spyOn(attribution, 'start'), jest.spyOn(attribution, 'logEvent')]
  const controller = start()
  // The ten seconds run from `init`, not from the first event: 4000 + 5999 is one millisecond
  // short. The event waits for the start, and the second request for the SDK shares it.
  await pass(4000)
  controller.trackAppsFlyerEvent('Login', {})
  void controller.getInitializedSdk(true)

  await pass(5999)
  expect(started).not.toHaveBeenCalled()
  await pass(1)
  expect([started.mock.calls.length, logged.mock.calls]).toEqual([1, [['Login', {}]]])
})

test('after a failed start events are dropped and there is no id', async () => {
  jest.spyOn(attribution, 'start').mockRejectedValue(new Error('No key'))
  const logged = jest.spyOn(attribution, 'logEvent')
  const controller = start()

  // The event itself sets off the start, and resolves quietly when that fails.
  await controller.trackEvent('Login', {})
  expect(await controller.getAppsFlyerId()).toBeNull()
  expect(logged).not.toHaveBeenCalled()
})

test('an id that never comes is null after ten seconds', async () => {
  // The start succeeds here; only the id is left hanging, so its own limit is what ends the wait.
  jest.mocked(attribution.getId).mockReturnValue(new Promise(() => {}))
  const id = start().getAppsFlyerId()
  await pass(10_000)

  expect(await id).toBeNull()
})
