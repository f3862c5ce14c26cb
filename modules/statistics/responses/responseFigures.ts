import {shortMonth} from '@vandro/utils'

const MONTHS_SHOWN = 6
const BAR_MAX_HEIGHT = 156

export const prepareResponseRate = (rate?: number | null) =>
  typeof rate === 'number' ? `${Math.round(rate)}%` : '-'

/** The current month comes last. */
export function getLastSixMonths() {
  const now = new Date()
  return Array.from({length: MONTHS_SHOWN}, (_, place) => {
    // From the first of the month: not every month has today's day.
    const month = new Date(now.getFullYear(), now.getMonth() - (MONTHS_SHOWN - 1 - place), 1)
    return shortMonth(month.getMonth() + 1)
  })
}

/** A month without offers is a hairline, and one with few of them a little more than that. */
export const barHeight = (count: number, largestCount: number) =>
  count > 0 ? Math.max(2, (count / largestCount) * BAR_MAX_HEIGHT) : 1
