/*
 * Follows records of both loggers from the call to the posted request, with `fetch` mocked and
 * fake timers deciding when a batch leaves. The loggers start once for the whole run, so the tests
 * share their state and their order counts: the first also covers what was logged before the
 * start, and the last stops the main logger and starts it again.
 */
import {sqlite} from '~/platform/sqlite'
import {quietConsole} from '~/scripts/jest/quietConsole'
import {clientMetricsLogger, logger} from '.'
import {destroyLogger, initLogger} from './mainLogger'
import {initClientMetricsLogger} from './metricsLogger'
import {getClientLoggerInstance} from './registry'
import type {LogRecord} from './types'

jest.mock('@vandro/network/config/apiConfig', () => ({
  getApiConfig: async () => ({logEndpoint: 'http://logs/clientLogger'}),
}))

const post = jest.spyOn(globalThis, 'fetch').mockResolvedValue(new Response())
const logToCrashlytics = jest.fn()
const onError = jest.fn()
/**
 * Both loggers start with `shared: 'own'`; a test that passes a fetcher with `shared: 'extra'` can
 * tell from this field which of the two was merged last.
 */
const setup = {fetchers: [async () => ({who: {app: 1, shared: 'own'}})], context: {}, callbacks: {onError}}
let printed = quietConsole()

/**
 * Forgets earlier requests, moves the clock on and gives the records of all batches posted
 * meanwhile, in sending order.
 */
async function sentWithin(ms: number): Promise<LogRecord[]> {
  post.mockClear()
  await jest.advanceTimersByTimeAsync(ms)
  return post.mock.calls.flatMap(([, init]) => JSON.parse(String(init?.body)))
}

beforeAll(async () => {
  await sqlite.open('warm')
  jest.useFakeTimers()
  // Both loggers are still silent here. The first test expects neither record, so such calls are
  // dropped and not kept for later.
  logger.error({}, 'before the start')
  clientMetricsLogger.info({}, 'before the start')
  initLogger({...setup, logToCrashlytics})
  initClientMetricsLogger(setup)
})
beforeEach(() => {
  printed = quietConsole()
  logToCrashlytics.mockClear()
})

test('each level goes as far as it should, and nothing from before the start goes anywhere', async () => {
  const data = {msgData: {orderId: 5}}
  for (const [level, log] of Object.entries(logger)) log(data, level)

  const records = await sentWithin(10_000)
  expect(records.map(({message, level}) => `${message} ${level}`)).toEqual([
    'info 30',
    'warn 40',
    'error 50',
    'fatal 60',
  ])
  expect(post.mock.calls[0]?.[0]).toMatch(
    /^http:\/\/logs\/clientLogger\/\?indexName=ke-client-logs&time=\d{13}$/,
  )
  expect(printed.log.mock.calls.map(([message]) => message)).toEqual(['trace', 'debug', 'info'])
  // Crashlytics gets the data just as the call gave it; the added category goes only into the
  // queued record.
  expect(logToCrashlytics.mock.calls).toEqual([
    [data, 'info'],
    [data, 'warn'],
    [data, 'error', true],
    [data, 'fatal', true],
  ])
})

const failure = Object.assign(new TypeError('Нет'), {code: 7})
/**
 * `JSON.stringify` throws on this object, which forces the fallback in `serializeRecord`.
 */
const cycle: Record<string, unknown> = {}
cycle.self = cycle

// `code` is the only enumerable field of `failure`, so plain JSON leaves `{code: 7}` of it under
// `msgData`; its message and stack survive only in the separate `error`.
test.each([
  ['the message is the category', {}, {event: {category: 'Текст'}}],
  [
    'a given category stays',
    {event: {category: 'own', action: 'a'}},
    {event: {category: 'own', action: 'a'}},
  ],
  [
    'an error among the details gives the stack',
    {msgData: {error: failure}},
    {msgData: {error: {code: 7}}, error: {type: 'TypeError', message: 'Нет', stack_trace: failure.stack}},
  ],
  ['a given error wins over it', {error: {type: 'own'}, msgData: {error: failure}}, {error: {type: 'own'}}],
  [
    'an error object is written out as text',
    {error: failure},
    {error: JSON.stringify({stack: failure.stack, message: 'Нет', code: 7, name: 'TypeError'})},
  ],
  [
    'a cycle costs only the data',
    {msgData: cycle},
    {msgData: {error: 'Logger serialize error (data will miss)'}},
  ],
])('%s', async (_, data, stored) => {
  logger.warn(data, 'Текст')
  // One step of 3000 ms is the main logger's interval. `who` is there even when a cycle has cost
  // the data, since the fetchers' fields join after that.
  expect(await sentWithin(3000)).toMatchObject([{message: 'Текст', data: {...stored, who: {app: 1}}}])
})

test('a failing fetcher is asked again, and one that never answers adds nothing', async () => {
  const flaky = jest
    .fn()
    .mockRejectedValueOnce(1)
    .mockRejectedValueOnce(2)
    .mockResolvedValue({who: {shared: 'extra'}})
  const broken = jest.fn().mockRejectedValue(1)
  logger.info({}, 'slow', [flaky, broken])

  // The pauses double: 625, 1250, 2500, 5000 and 10000 ms. At 1874 ms the second pause has one
  // millisecond left, so the third call is still to come.
  await jest.advanceTimersByTimeAsync(625 + 1250 - 1)
  expect(flaky).toHaveBeenCalledTimes(2)
  // 1874 + 17500 = 19374, one short of the 19375 ms that the five pauses add up to, so `broken`
  // still holds the record back. The next step ends the last pause and leaves a full interval for
  // sending.
  expect(await sentWithin(17_500)).toEqual([])
  expect(await sentWithin(3001)).toMatchObject([{data: {who: {app: 1, shared: 'extra'}}}])
  expect(broken).toHaveBeenCalledTimes(5)
})

test("metrics go to their own index as they are, with the start-up's fetchers last", async () => {
  clientMetricsLogger.info({performance: {value: 60}}, 'FPS', [async () => ({who: {shared: 'extra'}})])
  const [record] = await sentWithin(10_000)
  // An exact match: unlike the main logger, this one adds no event category.
  expect(record?.data).toEqual({performance: {value: 60}, who: {app: 1, shared: 'own'}})
  expect(post.mock.calls[0]?.[0]).toContain('indexName=ke-client-metrics')
  expect(logToCrashlytics).not.toHaveBeenCalled()
  // The metrics logger registers under its own name, and nothing in these tests registers the
  // client one.
  expect(getClientLoggerInstance).toThrow('Logger client-logger is not initialized')
})

test('a stopped logger reports a record, also one with a cycle, and sends it after its next start', async () => {
  destroyLogger()
  logger.info({msgData: cycle}, 'late')
  // The text starts with `message` and not with `data`, which shows that the reduced record was
  // written in place of the one with the cycle.
  expect(onError.mock.lastCall[0].message).toMatch(/^Logger is not ready. Skipped event: {"message":"late"/)
  initLogger({fetchers: [], context: {}})
  expect(await sentWithin(3000)).toMatchObject([{message: 'late'}])
})
