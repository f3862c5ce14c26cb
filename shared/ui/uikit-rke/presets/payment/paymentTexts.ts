/*
 * Builds the title and the sum of a payment as text, from its type and sign.
 */
import {prettyNumber} from '@vandro/utils'

export type PaymentItemType = 'commission' | 'refusal' | 'transaction'

export function getFormattedTitle(type: PaymentItemType, title: string) {
  return type === 'commission' ? `Комиссия ${title && `• ${title}`}` : title
}

/**
 * Zero is not income, and a commission never is, whatever its sum.
 */
export function isIncome(type: PaymentItemType, money: number, needArithmeticSign = false) {
  return needArithmeticSign && type !== 'commission' && money > 0
}

/**
 * A signed commission of 1500 becomes "-1500 ₽", a signed transaction of 12000 gets a plus, and
 * without the flag no sign is added to either.
 */
export function getFormattedMoney(
  type: PaymentItemType,
  money: number,
  currency: string,
  needArithmeticSign = false,
) {
  const amount = `${prettyNumber(money, {replaceDot: true})} ${currency}`
  if (needArithmeticSign && type === 'commission') return `-${amount}`
  return isIncome(type, money, needArithmeticSign) ? `+${amount}` : amount
}
