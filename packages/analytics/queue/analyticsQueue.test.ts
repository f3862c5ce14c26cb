/*
 * Runs the whole path of an event, from `registerEvent` through the store and the enriching to the
 * body of the request, with only the network and its config replaced. Each test starts a service,
 * moves the fake clock past the send interval or forces a send, and then parses what was passed to
 * `fetch`.
 */
import {size70KB} from '@vandro/batch-data-tools'
import {logger} from '@vandro/ke-logger'
import {getSizeInBytes} from '@vandro/utils'
import {version} from 'uuid'
import {sqlite} from '~/platform/sqlite'
import {quietConsole} from '~/scripts/jest/quietConsole'
import {createAnalyticsService} from './createAnalyticsService'
import {destroyAnalytics, getAnalytics, registerEvent, setAnalytics} from './currentAnalytics'

jest.mock('@vandro/network/config/apiConfig', () => ({
  getApiConfig: async () => ({analyticsV2Endpoint: 'http://gate/analytics_v2'}),
}))

/**
 * The Cyrillic carrier takes 29 bytes in UTF-8 for its 15 characters, so a size counted in
 * characters would come out too small.
 */
const issuer = {platform: 'android', app_name: 'RNMOBKE', config_version: '1.0.0', carrier: 'Мобильная связь'}
const post = jest.spyOn(globalThis, 'fetch')
const warn = jest.spyOn(logger, 'warn')
const bodies = () => post.mock.calls.map(([, init]) => String(init?.body))
const batches = () => bodies().map(body => JSON.parse(body))

function start(issuerFetcher = async () => ({issuer})) {
  // The test's name becomes the store's name, so events left by one test don't turn up in another.
  const service = createAnalyticsService(expect.getState().currentTestName, {
    baseFetchers: [async () => ({uid: 'device'})],
    issuerFetcher,
  })
  service.init(logger)
  setAnalytics('any', service)
}

// This runs before the first `useFakeTimers`, so the database opens on real timers.
beforeAll(() => sqlite.open('warm'))
beforeEach(() => {
  jest.useFakeTimers()
  quietConsole()
  post.mockReset().mockResolvedValue(new Response())
})
// It also unsets the current service, on which the last test depends.
afterEach(destroyAnalytics)

test('a forced send waits for the events to be stored, and sends them enriched in an envelope', async () => {
  start()
  registerEvent('bare')
  // The event's own `uid` loses to the base fetcher's, while `kept` has no rival and stays.
  registerEvent('full', {uid: 'own', kept: 1}, [async () => ({extra: true})])
  await getAnalytics().sendEventsForceAsync()

  const common = {event_ts: Date.now(), event_id: expect.any(String), issuer}
  const events = [
    {event_name: 'bare', payload: {uid: 'device'}, ...common},
    {event_name: 'full', payload: {uid: 'device', kept: 1, extra: true}, ...common},
  ]
  expect(batches()).toEqual([{send_ts: Date.now(), issuer, events}])
  const [first, second] = batches()[0].events
  expect(version(first.event_id)).toBe(7)
  // Both ids are made in the same fake millisecond, so their order can't come from the time alone.
  expect(first.event_id < second.event_id).toBe(true)
})

test('events outlast a dead network and leave in bodies that the server takes', async () => {
  start()
  post.mockRejectedValue(new TypeError('fetch failed'))
  // The text alone is 200 bytes an event, or 80,000 for all 400, so they can't fit into one body.
  for (let index = 0; index < 400; index++) registerEvent('event', {index, text: 'я'.repeat(100)})
  await jest.advanceTimersByTimeAsync(10_000)
  expect(warn.mock.lastCall).toMatchObject([
    {tags: ['#analytics_v2']},
    'Send events error Network request failed',
  ])

  post.mockReset().mockResolvedValue(new Response())
  await jest.advanceTimersByTimeAsync(50_000)
  const indexes = batches().flatMap(({events}) =>
    events.map((event: {payload: {index: number}}) => event.payload.index),
  )
  // Each index must come once and in order, which shows that the failed sends neither lost nor
  // doubled an event.
  expect(indexes).toEqual([...Array(400).keys()])
  expect(Math.max(...bodies().map(getSizeInBytes))).toBeLessThanOrEqual(size70KB)
})

test('an event with a cycle and an issuer that never comes still send the name', async () => {
  const issuerFetcher = jest.fn().mockRejectedValue(new Error('no carrier'))
  start(issuerFetcher)
  const payload: Record<string, unknown> = {}
  payload.self = payload
  registerEvent('looped', payload)

  // Just before the fifth and last attempt.
  await jest.advanceTimersByTimeAsync(9374)
  // The pauses are 625, 1250, 2500 and 5000 ms, so attempts fall at 0, 625, 1875 and 4375 ms, and
  // the fifth at 9375.
  expect(issuerFetcher).toHaveBeenCalledTimes(4)
  // The batch asks for the issuer as long again.
  await jest.advanceTimersByTimeAsync(10_001)
  // The interval fires at 10,000 ms and the batch's own retries last 9375 more, which ends at
  // 19,375, just where the clock now stands. The cycle has cost the event its time and id as well
  // as its payload, and `uid` was added afterwards.
  expect(batches()).toEqual([
    {send_ts: expect.any(Number), events: [{event_name: 'looped', payload: {uid: 'device'}}]},
  ])
})

test('without a service an event is refused aloud', () => {
  expect(() => registerEvent('early')).toThrow('Analytics-v2 is not found')
})
