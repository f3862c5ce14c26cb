/*
 * Checks the arithmetic of the strip without drawing it: which pages are mounted, how far a drag
 * moves them, where a release leads and where the separator stands.
 */
import {
  getDisplayedItems,
  getGalleryFillersCount,
  separatorOffset,
  shiftByDrag,
  stepOnRelease,
} from './paging'

const MIDDLE = {isFirst: false, isLast: false}
const FIRST = {isFirst: true, isLast: false}
const LAST = {isFirst: false, isLast: true}

// At photo 4 the slice runs from 3 to 5, which leaves 3 places before it and 10 - 1 - 4 - 1 = 4
// after.
test.each([
  [0, [0, 1], 0, 8],
  [4, [3, 4, 5], 3, 4],
  [9, [8, 9], 8, 0],
])('at photo %i of ten the pages %j are mounted between their fillers', (currentIndex, pages, start, end) => {
  const around = {itemsToStoreBefore: 1, itemsToStoreAfter: 1, currentIndex}
  const items = [...'abcdefghij']
  expect(getDisplayedItems({...around, items})).toEqual(pages.map(index => ({index, value: items[index]})))
  expect(getGalleryFillersCount({...around, length: items.length})).toEqual({start, end})
})

// 841 / 1200 is just above the limit of 0.7, so the speed decides, even against the shift; 840 /
// 1200 only equals it, so the shift decides, and must exceed 60.
test.each([
  [MIDDLE, 10, 841, -1],
  [MIDDLE, 100, -841, 1],
  [MIDDLE, -61, 840, 1],
  [MIDDLE, -59, -840, 0],
  [FIRST, 200, 5000, 0],
  [LAST, -200, -5000, 0],
])('%j, shifted by %i and released at %i points a second, steps by %i', (place, shift, speed, step) => {
  // As the pan hands its speed on.
  expect(stepOnRelease({...place, shift}, speed / 1200)).toBe(step)
})

// The first photo resists by the drag's direction, the last by the shift already reached;
// resistance leaves a third of 90.
test.each([
  [FIRST, 0, 90, 30],
  [FIRST, 0, -90, -90],
  [LAST, -5, -90, -30],
  [LAST, 5, 90, 90],
])('%j, shifted by %i, follows a drag of %i by %i', (place, shift, drag, expected) => {
  expect(shiftByDrag({...place, shift}, drag)).toBeCloseTo(expected)
})

// At -600 one whole page is taken off: (-1.5 + 1) * 440 = -220.
test('the separator is out of sight at rest, and covers the seam in between', () => {
  expect([0, -400, -200, -600].map(offset => separatorOffset(offset, 400))).toEqual([0, 0, -220, -220])
})
