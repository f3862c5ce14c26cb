import {newOrdersInterval} from './timing'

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
