import {MILLISECONDS_IN_SECOND, simpleDate} from '@vandro/utils'
import {NBSP} from '@vandro/utils/characters'
import clamp from 'lodash/clamp'

/** "12 марта", of a Unix time in seconds. */
export const dayAndMonth = (seconds: number) => simpleDate(seconds * MILLISECONDS_IN_SECOND, false)

/** "12 марта 14:05". */
export const dayAndTime = (seconds: number) =>
  simpleDate(seconds * MILLISECONDS_IN_SECOND, false, false, true, ' ')

/** Fills "{date_from}" and "{date_to}". A month that both share is named once, and leaves its space. */
export function preparePeriodString(template: string, start: number, end: number) {
  const [startDay, startMonth] = dayAndMonth(start).split(' ')
  const [endDay, endMonth] = dayAndMonth(end).split(' ')
  return template
    .replace('{date_from}', `${startDay}${NBSP}${startMonth === endMonth ? '' : startMonth}`)
    .replace('{date_to}', `${endDay}${NBSP}${endMonth}`)
}

/** How much of the ring is filled. More orders may come than were promised. */
export const ringShare = (value: number, total: number) => (value > 0 ? clamp(value / total, 0, 1) : 0)
