/*
 * Checks how events sent through `EventCreator` are gathered, grouped into requests and given an
 * authorization policy. The API call is replaced by `mockCall`, whose arguments show the body and
 * the policy of each request. The fake clock drives the three-second throttle, and each test gets
 * a new service with no events waiting.
 */
import {logger} from '@vandro/ke-logger'
import {AuthorizationPolicy} from '@vandro/network/mobileApi/apiV2Types'
import {noteSessionChange} from '@vandro/network/session/watchSession'
import {AnalyticsServiceType, COMMON_EXTRAS, EventCreator, sendEvents, setupAnalyticServices} from '../events'
import {ClickHouseAnalyticsService} from './ClickHouseAnalyticsService'

/**
 * Jest lifts `jest.mock` above the other code and lets its factory use outer variables only if
 * their names begin with `mock`.
 */
const mockCall = jest.fn()
jest.mock('@vandro/network/mobileApi/keApiRegistry', () => ({
  getFetchKeApiV2: () => mockCall,
  getApiV2ErrorCreator: () => (item: {title: string}) => new Error(item.title),
}))

const send: (event: Parameters<EventCreator['sendEvent']>[0]) => void = event =>
  new EventCreator().sendEvent(event, [AnalyticsServiceType.FIREBASE, AnalyticsServiceType.CLICKHOUSE])
/**
 * One inner list for each request, so the result shows the grouping as well as the order.
 */
const actions = () =>
  mockCall.mock.calls.map(([, {events}]) => JSON.parse(events).map(({action}: {action: string}) => action))

beforeEach(() => {
  // The clock starts at 1000, which is the `date` in the expected texts.
  jest.useFakeTimers({now: 1000})
  mockCall.mockReset().mockResolvedValue({data: {}, errors: []})
  setupAnalyticServices({CLICKHOUSE: new ClickHouseAnalyticsService()})
})

// `JSON.stringify` leaves out undefined fields, so the bare event has no `schema` and the param
// `a` keeps its key without a value.
test.each([
  [{type: 'Bare', aliases: {CLICKHOUSE: '', FIREBASE: 'Other'}}, '{"action":"Bare","params":[],"date":1000}'],
  [
    {type: 'Full', aliases: {CLICKHOUSE: 'Alias'}, extras: COMMON_EXTRAS, params: {b: [1], a: undefined}},
    '{"schema":"kedesk","action":"Alias","params":[{"key":"b","value":[1]},{"key":"a"}],"date":1000}',
  ],
])('%j goes out as %s', (event, text) => {
  send(event)
  expect(mockCall).toHaveBeenCalledWith(
    'logAnalytics',
    {events: `[${text}]`},
    undefined,
    AuthorizationPolicy.OPTIONAL,
  )
})

test('the first event goes at once, those after it together, and a flush leaves nothing for later', async () => {
  for (const type of ['a', 'b', 'c']) send({type})
  jest.advanceTimersByTime(2999)
  // The throttle fires at once for `a`, then holds `b` and `c` until 3000 ms have passed.
  expect(actions()).toEqual([['a']])
  jest.advanceTimersByTime(1)
  expect(actions()).toEqual([['a'], ['b', 'c']])

  send({type: 'd'})
  send({type: 'e'})
  await sendEvents()
  const flushed = actions()
  jest.advanceTimersByTime(10_000)
  // The list is flattened, so the test doesn't fix how `d` and `e` are split between requests.
  expect(flushed.flat()).toEqual(['a', 'b', 'c', 'd', 'e'])
  // A throttled call may still fire after the flush, but it finds no events and makes no request.
  expect(actions()).toEqual(flushed)
})

test('events that waited through a sign-in go without the new session', () => {
  for (const type of ['first', 'Logout']) send({type})
  noteSessionChange()
  // Gathering `Login` finds the old session over, so `Logout` is sent first and without a session.
  // Only then does the service take up the new session, with which `Login` goes at 3000 ms.
  send({type: 'Login'})
  jest.advanceTimersByTime(3000)

  const {OPTIONAL, NONE} = AuthorizationPolicy
  expect(actions()).toEqual([['first'], ['Logout'], ['Login']])
  expect(mockCall.mock.calls.map(call => call[3])).toEqual([OPTIONAL, NONE, OPTIONAL])
})

test('refused events are logged by the first error and dropped', async () => {
  const logged = jest.spyOn(logger, 'error')
  mockCall.mockResolvedValue({errors: [{title: 'first'}, {title: 'second'}]})
  send({type: 'a'})
  await jest.advanceTimersByTimeAsync(10_000)
  // The failed batch had already left the list, so neither the wait nor this flush sends it again.
  await sendEvents()
  expect(actions()).toEqual([['a']])
  expect(logged.mock.calls).toEqual([
    [{msgData: {error: new Error('first')}, tags: ['KE_CORE']}, 'ClickHouseAnalytics. logAnalytics error'],
  ])
})
