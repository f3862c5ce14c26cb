import {MILLISECONDS_IN_DAY} from '@vandro/utils'

/** By whole periods of 24 hours: moments that lie closer count as the same, whatever their calendar days. */
export function compareDates(a: Date, b: Date): 1 | 0 | -1 {
  const days = (a.getTime() - b.getTime()) / MILLISECONDS_IN_DAY
  if (days >= 1) return 1
  return days <= -1 ? -1 : 0
}

export const isDateEqual = (a: Date, b: Date) => a.getDate() === b.getDate() && compareDates(a, b) === 0

export const isBeforeDate = (a: Date, b: Date) => compareDates(a, b) === -1

export const isAfterDate = (a: Date, b: Date) => compareDates(a, b) === 1
