import {digitsOnly} from '@vandro/utils'

const SHOWN_FORM = /^\d\d\.\d\d\.\d{4}$/

/** "1990-03-12" is shown as "12.03.1990". */
export const showBirthDate = (stored: string) => stored.split('-').reverse().join('.')

/** Puts the points between the digits that have been typed so far. */
export function maskBirthDate(typed: string) {
  const digits = digitsOnly(typed)
  return [digits.slice(0, 2), digits.slice(2, 4), digits.slice(4, 8)].filter(Boolean).join('.')
}

/** The form that the server stores; nothing for a text that names no day of the calendar. */
export function toStoredBirthDate(shown: string) {
  if (!SHOWN_FORM.test(shown)) return undefined
  const [day = 0, month = 0, year = 0] = shown.split('.').map(Number)
  // A day or month too many rolls over, and a year below 100 is read as 19xx: neither comes back the same.
  const date = new Date(year, month - 1, day)
  const isReal = date.getFullYear() === year && date.getMonth() === month - 1 && date.getDate() === day
  return isReal ? shown.split('.').reverse().join('-') : undefined
}
