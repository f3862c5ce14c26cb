/** A sum of money without the noise of binary fractions. */
export const roundMoney = (sum: number) => Math.round(sum * 100) / 100
