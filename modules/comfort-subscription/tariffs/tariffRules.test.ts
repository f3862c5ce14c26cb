/*
 * Checks the tariff rules on small grids written as strings, which two helpers turn into variants
 * and lists.
 */
import {
  getFilteredPeriods,
  getTariffsOfPrechosenTariffPeriodCode,
  groupedPrice,
  hasAlternativePeriods,
} from './tariffRules'

/** "a/month*" is the prechosen variant of the tariff "a" for a month. */
function variant(name: string) {
  const [code = '', periodCode] = name.replace('*', '').split('/')
  return {code, periodCode, isPrechosen: name.endsWith('*'), price: {value: 1}}
}
/**
 * The leading null makes each of these lists also prove that empty entries are skipped.
 */
const listOf = (names: string) => ({tariffs: [null, ...names.split(' ').map(variant)]})

test.each([
  ['a/month* a/year b/year', 'a/month b/year'],
  ['a/month a/year* b/year', 'a/year b/year'],
  ['b/year b/week a/month*', 'b/year a/month'],
  ['a/month a/year', ''],
])('of the grid %s the list shows "%s"', (grid, shown) => {
  // In the third grid "b" has no month, so its first variant, b/year, stands in; the last has no
  // prechosen variant and shows nothing.
  const tariffs = getTariffsOfPrechosenTariffPeriodCode(listOf(grid))
  expect(tariffs.map(({code, periodCode}) => `${code}/${periodCode}`).join(' ')).toBe(shown)
})

test.each([
  ['a/month a/year b/year', 'a/month', true],
  ['a/month a/year b/year', 'b/year', false],
  ['b/year zelko_standard/month', 'b/year', true],
])('in the grid %s, %s needs the period sheet: %s', (grid, selected, needsSheet) => {
  expect(hasAlternativePeriods(listOf(grid), variant(selected))).toBe(needsSheet)
})

test("a tariff's periods come in the order of the period list, and only those that both know", () => {
  const periods = {periods: [{code: 'year'}, {code: 'quarter'}, {code: 'month'}]}
  // Week is missing from the period list, and quarter is sold only for "b", so neither appears.
  expect(getFilteredPeriods(periods, listOf('a/month a/week a/year b/quarter'), 'a')).toEqual([
    {code: 'year'},
    {code: 'month'},
  ])
})

test.each([
  [9900, '₽', '9900 ₽'],
  [12000, null, '12 000'],
])('a price of %d in %s reads "%s"', (amount, currency, text) => {
  // Any kind of space between the digits is accepted, and trim removes the one left by an absent
  // currency.
  expect(groupedPrice(amount, {currency}).replace(/\s/g, ' ').trim()).toBe(text)
})
