import {isValidDate, simpleDate} from '@vandro/utils'

export function formatDetailValue(key: string, value: string | null | undefined) {
  if (!value) return '—'
  if (key !== 'START_DATE') return value
  // A day alone would be read as midnight of UTC, which is another hour, or even another day, on the phone.
  const isDay = /^\d{4}-\d\d-\d\d$/.test(value)
  const date = new Date(isDay ? `${value}T00:00` : value)
  // Some engines find a date in almost any text that has a number.
  return /^\d{4}-\d\d-\d\d/.test(value) && isValidDate(date) ? simpleDate(date, true, false, !isDay) : value
}

/** For the reports, which take only the whole number before the first space: of "1 500 ₽" they get 1. */
export function getBalanceAmountFromText(text: string | null | undefined) {
  const amount = Number.parseInt(text ?? '', 10)
  return Number.isFinite(amount) ? amount : undefined
}
