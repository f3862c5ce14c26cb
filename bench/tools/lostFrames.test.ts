/*
 * Checks lostFrames with short lists of frame times in milliseconds.
 */
import {lostFrames} from './lostFrames'

test('a gap counts as many frames as fit into it, a slightly late frame as none', () => {
  expect(lostFrames([])).toBe(0)
  expect(lostFrames([0, 17, 33, 57])).toBe(0)
  // Gaps of 17, 33, 17 and 100 ms lose 0, 1, 0 and 5 frames.
  expect(lostFrames([0, 17, 50, 67, 167])).toBe(6)
})
