/*
 * Covers offsets pulled before the start, around half a step, and whole.
 */
import {frontIndexAt} from './stripGeometry'

test.each([
  [-0.8, 0],
  [0.5, 0],
  [0.51, 1],
  [2, 2],
])('%d steps into the strip, photo %d is in front', (steps, index) =>
  expect(frontIndexAt(steps * 300, 300)).toBe(index),
)
