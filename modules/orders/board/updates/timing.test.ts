import {isLongAbsence, newOrdersInterval} from './timing'

test.each([
  [false, undefined, 300_000],
  [false, 0, 300_000],
  [true, undefined, 60_000],
  [false, 10_000, 10_000],
  [true, 10_000, 10_000],
  [true, 90_000, 60_000],
])('standard tariff %p, launch argument %p: every %p ms', (isStandard, argument, interval) => {
  expect(newOrdersInterval(isStandard, argument)).toBe(interval)
})

test.each([
  ['', false],
  ['2025-03-01T11:30:00.000Z', false],
  ['2025-03-01T11:29:59.999Z', true],
])('hidden at %p and back at noon: a long absence is %p', (hideDate, isLong) => {
  expect(isLongAbsence(hideDate, Date.parse('2025-03-01T12:00:00Z'))).toBe(isLong)
})
