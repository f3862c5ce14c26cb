/** The Russian form for a count: 1 заказ, 2 заказа, 5 заказов. */
export function plural(count: number, one: string, few: string, many: string): string {
  const lastTwoDigits = Math.abs(count) % 100
  if (lastTwoDigits >= 5 && lastTwoDigits <= 20) return many
  const lastDigit = lastTwoDigits % 10
  if (lastDigit === 1) return one
  return lastDigit >= 2 && lastDigit <= 4 ? few : many
}
