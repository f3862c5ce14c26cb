/*
 * Checks the period text and the filled share of the ring against tables of inputs and expected
 * results.
 */
import {preparePeriodString, ringShare} from './figures'

/**
 * Noon keeps the date clear of midnight. The month counts from 1, so 3 is March.
 */
const noon = (month: number, day: number) => new Date(2026, month - 1, day, 12).getTime() / 1000

test.each([
  [noon(3, 12), noon(3, 19), 'с 12\u00a0 по 19\u00a0марта'],
  [noon(1, 28), noon(2, 3), 'с 28\u00a0января по 3\u00a0февраля'],
])('a period from %i to %i reads "%s"', (start, end, text) => {
  expect(preparePeriodString('с {date_from} по {date_to}', start, end)).toBe(text)
})

// 12 of 10 is clamped to 1, and 3 / 0 is Infinity, which clamps to 1 as well. 0 of 0 never reaches
// the division.
test.each([
  [0, 0, 0],
  [4, 10, 0.4],
  [12, 10, 1],
  [3, 0, 1],
])('%i orders of %i fill %d of the ring', (value, total, share) => {
  expect(ringShare(value, total)).toBe(share)
})
