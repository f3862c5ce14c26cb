import {snapAfterDrag} from './snapAfterDrag'

test.each([
  ['a short pull up goes back', 0, -60, 0, true, 0],
  ['a short pull up is enough without sticking', 0, -60, 0, false, 1],
  ['a short pull down too', 2, 60, 0, false, 1],
  ['a tremble is not', 0, -10, 0, false, 0],
  ['a fling coasts on', 0, -60, -1, true, 1],
  ['a long pull passes a point', 0, -550, 0, false, 2],
  ['nothing lies below the lowest', 0, 80, 0, false, 0],
])('%s', (_, index, distance, speed, sticksToNearest, next) => {
  expect(snapAfterDrag({snapPoints: [100, 400, 700], index, drag: {distance, speed}, sticksToNearest})).toBe(
    next,
  )
})
