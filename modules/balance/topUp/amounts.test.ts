import {balanceText} from '../balanceBlock/balanceText'
import {
  bonusText,
  formatEdit,
  getMultiplierBonusSum,
  isAmountValid,
  proposedAmount,
  sufficientAmount,
} from './amounts'

test.each([
  ['500,00', 1, '500,'],
  ['500.00', 1, '500,'],
  ['007', 1, '007'],
  ['1234567,891', 0.01, '123456,89'],
  ['007', 0.01, '7'],
  [',5', 0.01, ''],
  ['500.', 0.01, '500,'],
  ['250.50', 0.01, '250,50'],
])('%s typed with a unit of %d stands as "%s"', (typed, unit, text) => {
  expect(formatEdit(typed, unit)).toBe(text)
})

test('kopecks typed key by key join no whole roubles', () => {
  expect([...'500,00'].reduce((text, key) => formatEdit(text + key, 1), '')).toBe('500,')
})

const BOUNDS = {minSum: 100, maxRefillSum: 15000}

test.each([
  ['', 1, undefined, false],
  ['99', 1, BOUNDS, false],
  ['100', 1, BOUNDS, true],
  ['15000', 1, BOUNDS, true],
  ['15000,01', 0.01, BOUNDS, false],
  ['999999', 1, {minSum: 100}, true],
  ['5', 10, undefined, false],
  ['0,00', 0.01, undefined, false],
  ['0,01', 0.01, undefined, true],
])('"%s" with a unit of %d within %j may be paid: %s', (text, unit, bounds, isValid) => {
  expect(isAmountValid(text, unit, bounds)).toBe(isValid)
})

test.each([
  [3644.33, 1, '3645'],
  [86, 1, '100'],
  [99999, 1, '15000'],
  [120.1, 0.01, '120,1'],
])('who is short of %d, with a unit of %d, is proposed %s', (missing, unit, text) => {
  expect(sufficientAmount(missing, unit, BOUNDS)).toBe(text)
})

test.each([
  [3000, 100, -250.5, 1, '3000'],
  [undefined, 100, -250.5, 1, '100'],
  [undefined, undefined, -250.5, 0.01, '250.5'],
  [undefined, undefined, -250.5, 1, '251'],
  [undefined, undefined, 0, 1, ''],
])(
  'a promotion of %s, a least sum of %s and a balance of %d, with a unit of %d, propose "%s"',
  (promoted, minSum, balance, unit, text) => {
    expect(proposedAmount(promoted, minSum, balance, unit)).toBe(text)
  },
)

test.each([
  [400, undefined, 0],
  [1000, undefined, 100],
  [20000, undefined, 1000],
  [1000, 1000, 0],
  [1003, 1000, 0.3],
  [12000, 1000, 900],
])('a top-up of %d, counted from %s, earns %d', (amount, minAffectedSum, bonus) => {
  expect(getMultiplierBonusSum(amount, 500, 10000, 0.1, minAffectedSum)).toBe(bonus)
})

test.each([
  [0, '0 бонусов'],
  [21, '21 бонус'],
  [100.5, '100,5 бонуса'],
  [2.1, '2,1 бонуса'],
])('%d bonuses read "%s"', (bonus, text) => {
  expect(bonusText(bonus)).toBe(text)
})

test.each([
  [1234.567, 1, '1 234,56 руб.'],
  [1.15, 1, '1,15 руб.'],
  [-500, 1, '-500 руб.'],
  [-480, 0.01, '-480,00 руб.'],
])('a balance of %d in steps of %d reads %s', (balance, smallestStep, text) => {
  expect(balanceText(balance, smallestStep, 'руб.').replace(/\s/g, ' ')).toBe(text)
})
