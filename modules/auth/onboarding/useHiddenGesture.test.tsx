/*
 * Touches the counter at a steady pace on fake timers and counts how often it opens. Nineteen
 * quick touches open it once, since the nine after the tenth are too few for a second run.
 */
import {renderHook} from '@testing-library/react'
import {useHiddenGesture} from './useHiddenGesture'

test.each([
  {touches: 9, pause: 100, openings: 0},
  {touches: 10, pause: 5999, openings: 1},
  {touches: 19, pause: 100, openings: 1},
  {touches: 30, pause: 6000, openings: 0},
])('$touches touches, $pause ms apart, open it $openings times', ({touches, pause, openings}) => {
  jest.useFakeTimers()
  const open = jest.fn()
  const {result} = renderHook(() => useHiddenGesture(open))
  for (let touch = 0; touch < touches; touch++) {
    result.current()
    // Moves Date.now() on as well, by which the hook measures the pause. At 6000 ms each touch
    // starts a new run, because the limit itself already counts as too long.
    jest.advanceTimersByTime(pause)
  }
  expect(open).toHaveBeenCalledTimes(openings)
})
