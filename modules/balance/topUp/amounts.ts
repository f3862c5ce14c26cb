import {digitsOnly, plural, wholeNumberText} from '@vandro/utils'
import {roundMoney} from '~/entities/payment'

const MAX_WHOLE_DIGITS = 6

interface RefillBounds {
  minSum?: number
  maxRefillSum?: number
}

export function formatToAmountNoDecimals(typed: string) {
  const text = wholeNumberText(typed)
  return digitsOnly(text).slice(0, MAX_WHOLE_DIGITS) + (text.endsWith(',') ? ',' : '')
}

export function formatToAmount(typed: string) {
  const [whole, fraction] = typed.replace(/[^\d,]/g, '').split(',')
  if (!whole) return ''
  return Number(whole.slice(0, MAX_WHOLE_DIGITS)) + (fraction === undefined ? '' : `,${fraction.slice(0, 2)}`)
}

/** The field's text after an edit. Some keyboards have a point for the comma, and dropping either would make 50000 of 500.00. */
export const formatEdit = (typed: string, unit: number) =>
  unit >= 1 ? formatToAmountNoDecimals(typed) : formatToAmount(typed.replace('.', ','))

export const amountStringToNumber = (text: string, isWhole = false) =>
  (isWhole ? Number.parseInt(text, 10) : Number.parseFloat(text.replace(',', '.'))) || 0

/** `unit` is the smallest step of a top-up. */
export function isAmountValid(
  text: string,
  unit: number,
  {minSum = 0, maxRefillSum = Number.POSITIVE_INFINITY}: RefillBounds = {},
) {
  const amount = amountStringToNumber(text)
  return amount >= minSum && amount <= maxRefillSum && amountStringToNumber(text, unit >= 1) >= unit
}

/** The least top-up that brings `missing`. */
export function sufficientAmount(
  missing: number,
  unit: number,
  {minSum = 0, maxRefillSum = Number.POSITIVE_INFINITY}: RefillBounds = {},
) {
  const amount = unit >= 1 ? Math.ceil(roundMoney(missing)) : roundMoney(missing)
  return String(Math.min(Math.max(amount, unit, minSum), maxRefillSum)).replace('.', ',')
}

/**
 * What an empty field is filled with: the number's plain text, whose point becomes a comma with the first edit. A debt is
 * covered in full, also where top-ups are in whole roubles.
 */
export function proposedAmount(
  promoted: number | undefined,
  minSum: number | undefined,
  balance = 0,
  unit = 1,
) {
  const debt = Math.max(-balance, 0)
  const amount = promoted || minSum || (unit >= 1 ? Math.ceil(debt) : debt)
  return amount ? String(amount) : ''
}

/** The bonuses that a top-up earns: only the part between `minAffectedSum` and `maxSum` counts. */
export function getMultiplierBonusSum(
  amount: number,
  minSum: number,
  maxSum: number,
  multiplier: number,
  minAffectedSum = 0,
) {
  if (amount < minSum) return 0
  return roundMoney(Math.max(Math.min(amount, maxSum) - minAffectedSum, 0) * multiplier)
}

export const countText = (bonus: number) => String(bonus).replace('.', ',')

/** After a fraction the noun stands in the genitive singular, whatever the last digit. */
export const bonusText = (bonus: number) =>
  Number.isInteger(bonus)
    ? `${bonus} ${plural(bonus, 'бонус', 'бонуса', 'бонусов')}`
    : `${countText(bonus)} бонуса`
