/*
 * Checks which timed marks reach the logger, with fake timers so that each duration is exact.
 * Every test gets a fresh `PerformanceFacade`, whose marks are read back from the spied
 * `logger.info`. Marks made before `loadAcceptableKeys` has answered must wait in the facade's
 * queue.
 */
import {logger} from '@vandro/ke-logger'
import {PerfKeysAppStart, PerfKeysBidForm, PerfKeysProfile} from './perfKeys'
import {PerformanceFacade} from './performanceFacade'

const info = jest.spyOn(logger, 'info')
const logged = () => info.mock.calls.map(([data]) => data)
let facade: PerformanceFacade

function mark(key: string, ms: number) {
  facade.startTracking(key)
  jest.advanceTimersByTime(ms)
  facade.stopTracking(key)
}

beforeEach(() => {
  jest.useFakeTimers()
  info.mockClear()
  facade = new PerformanceFacade()
})
afterEach(() => jest.useRealTimers())

test('marks wait for the accepted keys, and the accepted ones are logged once, in order', async () => {
  // 1001 ms is kept as 1.001 seconds and multiplied back, so the logged whole number rests on the
  // rounding in `report`.
  mark(PerfKeysProfile.CompleteLoad, 1001)
  mark(PerfKeysBidForm.CompleteLoad, 100)
  mark(PerfKeysAppStart.AppStart, 500)
  expect(logged()).toEqual([])
  await facade.loadAcceptableKeys()
  // The first load emptied the queue, so this one has nothing left to log.
  await facade.loadAcceptableKeys()
  expect(logged()).toEqual([
    {event: {action: 'ProfileCompleteLoad', duration: 1001}},
    {event: {action: 'AppStart', duration: 500}},
  ])
})

test('a mark counts from its last start, and says nothing when it took no time or is stopped again', async () => {
  await facade.loadAcceptableKeys()
  // Zero seconds is falsy, so `stopTracking` skips the report.
  mark(PerfKeysAppStart.AppStart, 0)
  facade.startTracking(PerfKeysAppStart.AppStart)
  jest.advanceTimersByTime(1000)
  mark(PerfKeysAppStart.AppStart, 125)
  facade.stopTracking(PerfKeysAppStart.AppStart)
  expect(info.mock.calls).toEqual([[{event: {action: 'AppStart', duration: 125}}, 'Performance']])
})
