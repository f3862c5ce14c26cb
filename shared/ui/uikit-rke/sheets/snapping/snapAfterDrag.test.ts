/*
 * Checks which height a released drag leads to, with heights of 100, 400 and 700.
 */
import {snapAfterDrag} from './snapAfterDrag'

// The fling coasts to -60 - 150 = -210, a rise of 210: that is 90 short of the next height but 210
// from the first, so index 1 wins.
test.each([
  ['a short pull up goes back', 0, -60, 0, true, 0],
  ['without sticking a short pull up reaches the next height', 0, -60, 0, false, 1],
  ['without sticking a short pull down reaches the next height', 2, 60, 0, false, 1],
  ['without sticking a tremble still moves nothing', 0, -10, 0, false, 0],
  ['a fling coasts to the next height', 0, -60, -1, true, 1],
  ['a long pull passes a height', 0, -550, 0, false, 2],
  ['nothing lies below the lowest', 0, 80, 0, false, 0],
])('%s', (_, index, distance, speed, sticksToNearest, next) => {
  expect(snapAfterDrag({snapPoints: [100, 400, 700], index, drag: {distance, speed}, sticksToNearest})).toBe(
    next,
  )
})
