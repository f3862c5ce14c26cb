/*
 * Checks how texts become days and prices, and the reverse, against a fixed clock where the
 * current day matters.
 */
import {fromDateToYYYYMMDD, fromDDMMtoDate, numberToPrice, stringToNumber} from './formats'

afterEach(() => jest.useRealTimers())

// An overflowing day or month rolls over: 31 February becomes 3 March, and month 13 is January of
// the next year.
test.each([
  ['05.03', '2026-03-05'],
  ['5.3.2019', '2026-03-05'],
  ['31.02', '2026-03-03'],
  ['15.13', '2027-01-15'],
  ['', '2026-01-07'],
  ['00.03', '2026-01-07'],
  ['05.xx', '2026-01-07'],
])('on 7 January 2026 the day "%s" is %s', (text, day) => {
  jest.useFakeTimers({now: new Date(2026, 0, 7, 9, 5)})
  expect(fromDateToYYYYMMDD(fromDDMMtoDate(text))).toBe(day)
})

test('a price is written the Russian way, and read back', () => {
  expect([10000, 1500.5, 99.999].map(numberToPrice)).toEqual(['10\u00a0000', '1\u00a0500,5', '100'])
  expect(['1 500,50 ₽', '12.5', 'abc', '-5', '1500-2000', '1.000,5'].map(stringToNumber)).toEqual([
    1500.5,
    12.5,
    0,
    5,
    1500,
    Number.NaN,
  ])
})
