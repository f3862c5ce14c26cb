/*
 * Checks how much of the ring a value leaves undrawn, and that the arrival callback runs for a
 * finished move alone.
 */
import {act} from '@testing-library/react'
import {renderInKit} from '../../testing/renderInKit'
import {CircularProgress} from './CircularProgress'
import {ringGeometry} from './ringGeometry'

// Values outside 0 to 100 are held at the nearer end, and NaN counts as 0.
it.each([
  [0, 1],
  [25, 0.75],
  [100, 0],
  [140, 0],
  [-5, 1],
  [Number.NaN, 1],
])('at %d leaves %d of the ring undrawn', (value, share) => {
  const {offset, circumference} = ringGeometry(value, 48, 2)
  expect(offset / circumference).toBeCloseTo(share)
})

it('tells of a finished move, but not of one that the next cut short', async () => {
  jest.useFakeTimers()
  const arrived = jest.fn()
  const ring = (value: number) => <CircularProgress value={value} animationCallback={arrived} />
  const {rerender} = renderInKit(ring(0))
  rerender(ring(40))
  // Half of the default 100 ms: the move to 40 is still under way when 80 comes.
  await act(() => jest.advanceTimersByTimeAsync(50))
  rerender(ring(80))
  await act(() => jest.advanceTimersByTimeAsync(500))
  expect(arrived).toHaveBeenCalledTimes(1)
})
