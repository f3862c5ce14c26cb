/*
 * Checks the slot helpers: the slots made from a range, the run chosen by two taps, and the free
 * selection.
 */
import {generateTimeSlots, getConsecutiveSlots, toggleSlot} from './timeSlots'

// A bound of 0, below 0 or above 24 falls back to the whole day, whose 25 slots count both ends.
// With a length the end is left out, so 9 to 9 gives none.
test.each([
  [{}, 25, '00:00', '24:00'],
  [{maxTime: 23}, 24, '00:00', '23:00'],
  [{minTime: 25, maxTime: -1}, 25, '00:00', '24:00'],
  [{minTime: 0, maxTime: 0}, 25, '00:00', '24:00'],
  [{minTime: 9, maxTime: 9}, 1, '09:00', '09:00'],
  [{minTime: 9, maxTime: 9, intervalLength: 1}, 0, undefined, undefined],
  [{intervalLength: 1}, 24, '00:00-01:00', '23:00-24:00'],
  [{minTime: 8, maxTime: 20, intervalLength: 2}, 6, '08:00-10:00', '18:00-20:00'],
  [{minTime: 20, intervalLength: 3}, 2, '20:00-23:00', '23:00-26:00'],
])('%j gives %d slots from %s to %s', (range, count, first, last) => {
  const slots = generateTimeSlots(range)
  expect([slots.length, slots[0], slots.at(-1)]).toEqual([count, first, last])
})

test.each([-1, Number.NaN, Number.POSITIVE_INFINITY])('a length of %d gives single hours', intervalLength => {
  expect(generateTimeSlots({minTime: 9, maxTime: 10, intervalLength})).toEqual(['09:00', '10:00'])
})

// Each letter is a slot. The ends may be tapped in either order, and "x", which isn't offered,
// can't begin a run.
test.each([
  ['', 'b', 'b'],
  ['b', 'b', ''],
  ['b', 'd', 'bcd'],
  ['d', 'b', 'bcd'],
  ['bcd', 'c', 'c'],
  ['x', 'c', 'c'],
])('the run "%s" and a tap on "%s" give "%s"', (selected, tapped, run) => {
  expect(getConsecutiveSlots([...'abcde'], [...selected], tapped).join('')).toBe(run)
})

// Removing a slot leaves the others in the order they had.
test('a free selection is sorted when a slot is added', () => {
  expect(toggleSlot(['10:00'], '09:00', true)).toEqual(['09:00', '10:00'])
  expect(toggleSlot(['11:00', '09:00', '10:00'], '09:00', false)).toEqual(['11:00', '10:00'])
})
