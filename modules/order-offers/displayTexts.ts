import {isValidDate, simpleDate} from '@vandro/utils'

/** A date without a time is midnight of UTC, and is written with the phone's time of that moment. */
export function formatDetailValue(key: string, value: string | null | undefined) {
  if (!value) return '—'
  if (key !== 'START_DATE') return value
  const date = new Date(value)
  // Some engines find a date in almost any text that has a number.
  return /^\d{4}-\d\d-\d\d/.test(value) && isValidDate(date) ? simpleDate(date, true, false, true) : value
}

/** The whole number with which the text begins. */
export function getBalanceAmountFromText(text: string | null | undefined) {
  const amount = Number.parseInt(text ?? '', 10)
  return Number.isFinite(amount) ? amount : undefined
}
