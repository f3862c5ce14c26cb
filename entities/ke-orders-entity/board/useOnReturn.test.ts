/*
 * Pins the limit of half an hour as exclusive: exactly 1,800,000 ms away still counts as short.
 */
import {isLongAbsence} from './useOnReturn'

test.each([
  ['', false],
  ['2025-03-01T11:30:00.000Z', false],
  ['2025-03-01T11:29:59.999Z', true],
])('hidden at %p and back at noon: a long absence is %p', (hideDate, isLong) => {
  expect(isLongAbsence(hideDate, Date.parse('2025-03-01T12:00:00Z'))).toBe(isLong)
})
