/** A sum of money without the noise of binary fractions. */
export const roundMoney = (sum: number) => Math.round(sum * 100) / 100

/** "12 345,67 ₽". */
export const moneyText = (sum: number, currency = '₽') =>
  `${sum.toLocaleString('ru-RU', {maximumFractionDigits: 2})} ${currency}`
