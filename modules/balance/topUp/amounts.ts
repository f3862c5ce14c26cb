import {roundMoney} from '~/entities/payment'

const MAX_WHOLE_DIGITS = 6

export interface RefillBounds {
  minSum?: number
  maxRefillSum?: number
}

export const formatToAmountNoDecimals = (typed: string) =>
  typed
    .replace(/[^\d.]/g, '')
    .replace(/\..*/, '')
    .slice(0, MAX_WHOLE_DIGITS)

export function formatToAmount(typed: string) {
  const [whole, fraction] = typed.replace(/[^\d,]/g, '').split(',')
  if (!whole) return ''
  return Number(whole.slice(0, MAX_WHOLE_DIGITS)) + (fraction === undefined ? '' : `,${fraction.slice(0, 2)}`)
}

/** The field's text after an edit. A proposed amount has a point, and dropping it would make 25050 of 250.50. */
export function formatEdit(typed: string, before: string, unit: number) {
  if (unit >= 1) return formatToAmountNoDecimals(typed)
  return formatToAmount(before.includes('.') ? typed.replace('.', ',') : typed)
}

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

/** What an empty field is filled with. */
export function proposedAmount(promoted: number | undefined, minSum: number | undefined, balance = 0) {
  const amount = promoted || minSum || Math.max(-balance, 0)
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
