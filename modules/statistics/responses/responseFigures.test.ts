/*
 * Checks the rounding of the rate, the month names and the bar heights, including their empty and
 * zero cases.
 */
import {barHeight, getLastSixMonths, prepareResponseRate} from './responseFigures'

afterEach(() => jest.useRealTimers())

test.each([
  [null, '-'],
  [0, '0%'],
  [64.6, '65%'],
  [99.5, '100%'],
])('a rate of %s reads %s', (rate, text) => {
  expect(prepareResponseRate(rate)).toBe(text)
})

test('on the 31st no month is skipped or repeated', () => {
  // Months count from 0, so this is 31 March; stepping back to a "31 February" would land in March
  // again.
  jest.useFakeTimers({now: new Date(2026, 2, 31)})
  expect(getLastSixMonths()).toEqual(['окт', 'ноя', 'дек', 'янв', 'фев', 'мар'])
})

test.each([
  [5, 10, 78],
  [1, 200, 2],
  [0, 10, 1],
  [0, 0, 1],
])('%d offers beside %d make a bar of %d', (count, largest, height) => {
  expect(barHeight(count, largest)).toBe(height)
})
