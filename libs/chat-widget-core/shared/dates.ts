import {MILLISECONDS_IN_DAY, MILLISECONDS_IN_MINUTE} from '@vandro/utils'
import {month} from '@vandro/utils/months'
import memoize from 'lodash/memoize'
import once from 'lodash/once'

type Moment = Date | string | number | null | undefined

/** Clocks change on a half hour, so one look-up serves thirty minutes of messages. */
const OFFSET_HOLDS_MS = 30 * MILLISECONDS_IN_MINUTE

const phoneOffsetAt = (time: number) => -new Date(time).getTimezoneOffset() * MILLISECONDS_IN_MINUTE

/** How far the chats' zone is ahead of UTC at a time, in milliseconds. */
let zoneOffsetAt = phoneOffsetAt

/** Holds for every chat, until the next call. */
export function setGlobalTimezone(timeZone: string) {
  const numeric = {
    year: 'numeric',
    month: 'numeric',
    day: 'numeric',
    hour: 'numeric',
    minute: 'numeric',
  } as const
  const format = new Intl.DateTimeFormat('en-US', {timeZone, hour12: false, ...numeric})
  const offsetAt = memoize((time: number) => {
    const [monthNumber = 1, day, year = 0, hour = 0, minute] =
      format.format(time).match(/\d+/g)?.map(Number) ?? []
    // Midnight may read as 24.
    return Date.UTC(year, monthNumber - 1, day, hour % 24, minute) - time
  })
  zoneOffsetAt = time => offsetAt(time - (time % OFFSET_HOLDS_MS))
}

/** A date whose UTC fields read as the clock on the wall does. */
function wallClock(moment: Moment, withTZ: boolean) {
  const time = moment ? new Date(moment).getTime() : Number.NaN
  return Number.isNaN(time) ? undefined : new Date(time + (withTZ ? zoneOffsetAt : phoneOffsetAt)(time))
}

const dayNumber = (clock: Date) => Math.floor(clock.getTime() / MILLISECONDS_IN_DAY)
const twoDigits = (value: number) => String(value).padStart(2, '0')

export function getReadableDate(
  date: Moment,
  {useRelativeDates = false, useOptionalYear = false, withTZ = true} = {},
) {
  const clock = wallClock(date, withTZ)
  const now = wallClock(Date.now(), withTZ)
  if (!clock || !now) return ''

  const relative = useRelativeDates && ['Сегодня', 'Вчера'][dayNumber(now) - dayNumber(clock)]
  if (relative) return relative
  const day = `${clock.getUTCDate()} ${month[clock.getUTCMonth()]}`
  // From the same month of last year on backwards, the day alone would read as one of this year.
  const isLongAgo = clock.getTime() < Date.UTC(now.getUTCFullYear(), now.getUTCMonth() - 11)
  return useOptionalYear && isLongAgo ? `${day} ${clock.getUTCFullYear()}` : day
}

/** Knows YYYY, and M, D, H, m and s, which have a leading zero when doubled. */
export function getReadableTime(date: Moment, format = 'H:mm', withTZ = true) {
  const clock = wallClock(date, withTZ)
  if (!clock) return ''
  const fields: Record<string, number> = {
    Y: clock.getUTCFullYear(),
    M: clock.getUTCMonth() + 1,
    D: clock.getUTCDate(),
    H: clock.getUTCHours(),
    m: clock.getUTCMinutes(),
    s: clock.getUTCSeconds(),
  }
  return format.replace(/YYYY|([MDHms])\1?/g, token =>
    String(fields[token.charAt(0)]).padStart(token.length, '0'),
  )
}

export const getDateString = (date: Moment) => getReadableTime(date, 'YYYY-MM-DD', false)

/** The moment at which the date's day begins in the chats' zone. */
export function getLocalDateString(date: Moment) {
  const clock = wallClock(date, true)
  if (!clock) return ''
  const midnight = dayNumber(clock) * MILLISECONDS_IN_DAY
  // The offset at that moment can only be looked up once the moment is roughly known.
  return new Date(midnight - zoneOffsetAt(midnight - zoneOffsetAt(midnight))).toISOString()
}

/** The phone's own offset: "+03:00". */
export function getTimezoneOffsetString() {
  const minutesAhead = -new Date().getTimezoneOffset()
  const minutes = Math.abs(minutesAhead)
  return `${minutesAhead < 0 ? '-' : '+'}${twoDigits(Math.floor(minutes / 60))}:${twoDigits(minutes % 60)}`
}

/** What requests send: the same text for the whole run of the app. */
export const sentTimezoneOffset = once(getTimezoneOffsetString)
