/*
 * Pins down the exact strings for sums and titles of payments.
 */
import {getFormattedMoney, getFormattedTitle} from './paymentTexts'

// Thousands are split by a narrow no-break space from 12000 on, but not in 1500. Zero gets no
// sign, and a negative refusal keeps its own minus.
test.each([
  ['commission', 1500, false, '1500 ₽'],
  ['commission', 1500, true, '-1500 ₽'],
  ['transaction', 12000, true, '+12\u202f000 ₽'],
  ['transaction', 12000, false, '12\u202f000 ₽'],
  ['transaction', 123.45, true, '+123,45 ₽'],
  ['refusal', 0, true, '0 ₽'],
  ['refusal', -300, true, '-300 ₽'],
] as const)('%s of %d, signed: %s', (type, money, isSigned, text) => {
  expect(getFormattedMoney(type, money, '₽', isSigned)).toBe(text)
})

// An empty title still leaves the space after the commission's prefix.
test.each([
  ['commission', 'Ремонт', 'Комиссия • Ремонт'],
  ['commission', '', 'Комиссия '],
  ['refusal', 'Ремонт', 'Ремонт'],
] as const)('the title of a %s for "%s"', (type, title, text) => {
  expect(getFormattedTitle(type, title)).toBe(text)
})
