/*
 * Checks that the countdown follows the clock and not the number of ticks, by moving the time
 * without running timers.
 */
import {act, renderHook} from '@testing-library/react'
import {useCountdownTimer} from './useCountdownTimer'

test('the time in another app, where the code is read, counts too', () => {
  jest.useFakeTimers()
  const {result} = renderHook(() => useCountdownTimer(60))
  act(() => jest.advanceTimersByTime(10_000))
  expect(result.current).toBe(50)

  // Meanwhile the phone runs no timers.
  jest.setSystemTime(Date.now() + 30_000)
  act(() => jest.advanceTimersByTime(1000))
  // 10 + 30 + 1 seconds are gone, so 19 of 60 are left; counted by ticks it would be 49.
  expect(result.current).toBe(19)

  jest.setSystemTime(Date.now() + 30_000)
  act(() => jest.advanceTimersByTime(1000))
  // 72 seconds have passed by now, and the result stops at 0 instead of going below.
  expect(result.current).toBe(0)
})
