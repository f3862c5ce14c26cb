/*
 * Checks a bent line inside and beyond its ends, and one with too few points.
 */
import {linearInterpolation} from './linearInterpolation'

test('follows each segment, and extends the outer ones', () => {
  const roof = linearInterpolation([
    [0, 0],
    [10, 100],
    [20, 50],
  ])
  // At 22 the second slope, -5 per unit, goes on: 100 - 12 * 5 = 40.
  expect([-1, 5, 10, 14, 22].map(x => roof(x))).toEqual([-10, 50, 100, 80, 40])
})

test('a single point fails when it is asked, not before', () => {
  const dot = linearInterpolation([[0, 0]])
  expect(() => dot(0)).toThrow('bad points')
})
