/*
 * Checks the calendar's date arithmetic without drawing anything: comparing dates, laying out a
 * month, closing days and arrows by limits, and changing the selection. Inputs are mostly local
 * times, while the cells are midnights of UTC, so the expected cells are written with a Z.
 */
import {compareDates, isDateEqual} from './compareDates'
import {toggleDay} from './daySelection'
import {composeDays, getMonthInfo, isNavigationDisabled} from './month'

// Texts without a zone are read as local time.
const at = (text: string) => new Date(text)
/**
 * Noon in the middle of the month keeps the date well away from either end of it.
 */
const monthOf = (text: string) => getMonthInfo(at(`${text}-15T12:00`))

// The test of limits fakes the clock, which must not leak into the others.
afterEach(() => jest.useRealTimers())

// In the first row 23 hours 59 minutes lie between two calendar days: the order is 0, yet the days
// are not equal.
test.each([
  ['2025-01-05T10:00', '2025-01-06T09:59', 0, false],
  ['2025-01-06T10:00', '2025-01-05T10:00', 1, false],
  ['2025-01-05T10:00', '2025-02-05T10:00', -1, false],
  ['2025-01-05T00:00', '2025-01-05T23:59', 0, true],
])('%s against %s compares %d, equal: %s', (a, b, order, isEqual) => {
  expect(compareDates(at(a), at(b))).toBe(order)
  expect(isDateEqual(at(a), at(b))).toBe(isEqual)
})

// December 2024 starts on a Sunday and ends on a Tuesday: 6 blanks before and 5 after make 11.
test.each([
  ['2021-02', 4, '2021-02-01', '2021-02-28', 0],
  ['2024-12', 6, '2024-11-25', '2025-01-05', 11],
  ['2024-02', 5, '2024-01-29', '2024-03-03', 6],
])('%s has %d weeks from %s to %s', (month, weekCount, first, last, blanks) => {
  const weeks = composeDays(monthOf(month))
  const days = weeks.flat()
  expect(weeks.map(week => week.length)).toEqual(Array(weekCount).fill(7))
  expect([days[0]?.date, days.at(-1)?.date]).toEqual([at(`${first}T00:00Z`), at(`${last}T00:00Z`)])
  expect(days.filter(day => day.disabled).map(day => day.label)).toEqual(Array(blanks).fill(undefined))
})

test.each(['00:00', '00:30', '02:59', '12:00', '23:59'])('at %s the limits are calendar days', time => {
  jest.useFakeTimers({now: at(`2025-01-10T${time}`)})
  const days = composeDays(monthOf('2025-01'), new Date(), at(`2025-01-12T${time}`)).flat()
  expect(days.filter(day => !day.disabled).map(day => day.label)).toEqual([10, 11, 12])
  expect(days.filter(day => day.isToday).map(day => day.label)).toEqual([10])
})

// A limit in a neighbouring month, even a minute away, leaves the arrow on; one inside February
// turns it off.
test.each([
  [undefined, undefined, [false, false]],
  ['2025-01-31T23:59', '2025-03-01T00:00', [false, false]],
  ['2025-02-01T00:00', '2025-02-28T23:59', [true, true]],
  ['2025-05-01T12:00', '2025-06-01T12:00', [true, false]],
])('February between %s and %s has its arrows disabled: %j', (min, max, disabled) => {
  const limits = {minDate: min ? at(min) : null, maxDate: max ? at(max) : null}
  expect(isNavigationDisabled(monthOf('2025-02'), limits)).toEqual(disabled)
})

// In the last row 5 is selected twice, and the tap removes just the first of the two.
test.each([
  ['Single', true, [5], 7, [7]],
  ['Single', true, [5], 5, []],
  ['Single', false, [5], 5, undefined],
  ['Multiple', false, [7], 5, [7, 5]],
  ['Multiple', false, [5, 7, 5], 5, [7, 5]],
] as const)(
  '%s, may be unset: %s, %j and a tap on %d give %j',
  (selectionMode, mayUnset, before, tap, after) => {
    const day = (number: number) => new Date(2025, 0, number)
    const days = toggleDay(before.map(day), day(tap), {selectionMode, allowUnsetDayInSingleMode: mayUnset})
    expect(days?.map(date => date.getDate())).toEqual(after)
  },
)
