/*
 * Checks how details of an offer are put into words and how amounts are read from text.
 */
import {formatDetailValue, getBalanceAmountFromText} from './displayTexts'

test.each([
  ['PRICE', '', '—'],
  ['DESCRIPTION', '2024-05-20', '2024-05-20'],
  ['START_DATE', '2024-05-20T09:05:00', '20 мая 2024 в 09:05'],
  ['START_DATE', '2024-05-20', '20 мая 2024'],
  ['START_DATE', 'завтра', 'завтра'],
  ['START_DATE', 'после 15', 'после 15'],
])('%s "%s" reads "%s"', (key, value, text) => {
  expect(formatDetailValue(key, value)).toBe(text)
})

test('an amount is the whole number with which its text begins', () => {
  // Used directly in map, the function also receives an index, which it ignores as it takes one
  // parameter.
  const texts = [' 7 ₽ ', '12.5 ₽', '1 500 ₽', '-40 ₽', '₽', undefined]
  expect(texts.map(getBalanceAmountFromText)).toEqual([7, 12, 1, -40, undefined, undefined])
})
