/*
 * Pins the viewer's arithmetic with worked numbers, for a page of 400 × 800.
 */
import {fitPicture, pinchedOffset, settledOffset, swipeProgress} from './geometry'

test.each([
  [600, 1600, 300, 800],
  [100, 400, 200, 800],
  [300, 100, 300, 100],
  [1000, 500, 400, 200],
])('in a page of 400 × 800 a picture of %i × %i is %i × %i', (width, height, fittedWidth, fittedHeight) => {
  expect(fitPicture({width, height}, {width: 400, height: 800})).toEqual({
    width: fittedWidth,
    height: fittedHeight,
  })
})

// A length of 800 leaves (800 − 400) / 2 = 200 on either side. A length of 300 leaves none, and
// toBe tells 0 from −0, so the centre has to be a plain 0.
test.each([
  [800, 250, 200],
  [800, -250, -200],
  [800, 120, 120],
  [300, -50, 0],
])('in a page 400 long a picture %i long at %i settles at %i', (length, offset, settled) => {
  expect(settledOffset(offset, length, 400)).toBe(settled)
})

// At 100 down, 0.5 + 0.5 × 700 / 800 = 0.9375, rounded to three places.
test('a picture shrinks to half over the height of the page, and not at all upwards', () => {
  expect([800, 100, -300].map(travel => swipeProgress(travel, 800))).toEqual([0.5, 0.938, 1])
})

test('a pinch keeps its point under the fingers', () => {
  // The fingers hold the point 80 right of the picture's centre: doubled it is 160, and they are now 130 from the page's.
  expect(pinchedOffset({pageLength: 400, startFocal: 300, startOffset: 20, focal: 330}, 2)).toBe(-30)
})
