/*
 * Drives the viewing signal with fake timers and a request that always rejects.
 */
import {OrderService, startLoggingOrderIsOpen} from './viewing'

test('the heartbeat beats at once and every 30 seconds, also after a failure, until it is stopped', async () => {
  jest.useFakeTimers()
  const beat = jest.spyOn(OrderService, 'updateOrderIsViewing').mockRejectedValue(new Error('Offline'))
  // An empty id must send nothing: a beat from here would show up in the calls compared below.
  startLoggingOrderIsOpen('')()
  const stop = startLoggingOrderIsOpen('7')
  await jest.advanceTimersByTimeAsync(29_999)
  expect(beat.mock.calls).toEqual([['7']])

  // This brings the clock to 60,000 ms, with beats at 0, 30,000 and 60,000.
  await jest.advanceTimersByTimeAsync(30_001)
  stop()
  await jest.advanceTimersByTimeAsync(60_000)
  expect(beat).toHaveBeenCalledTimes(3)
})
