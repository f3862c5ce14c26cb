/*
 * Turns moments into Russian texts, told as a point of time or as an age.
 * `convertDateToInformativeString` picks the form by the local calendar day: today, yesterday, or
 * a date written by `simpleDate`, which also deals with input that is no date. Ages are measured
 * against the clock at the time of the call, so a text goes stale until it is made again.
 */
import {isToday, isValidDate, isYesterday, type Moment, toDate} from './calendar'
import {getHrsAndMins} from './clockTexts'
import {month, shortMonth} from './months'
import {plural} from './plural'
import {MILLISECONDS_IN_SECOND, MINUTE_IN_HOUR, SECONDS_IN_MINUTE} from './timeUnits'

/** A moment told as a point of time, or as an age. */
export const DATE_VIEW_MODES = {when: 'when', howLong: 'howLong'} as const

export type DateViewMode = keyof typeof DATE_VIEW_MODES

/** "5 марта 2023 в 14:05". A text that is no date comes back as it is. */
export function simpleDate(
  moment: Moment,
  withYear = true,
  withShortMonth = false,
  withTime = false,
  timeSeparator = ' в ',
): string {
  const date = toDate(moment)
  // An invalid `Date` would print as "Invalid Date", so its time value is written instead, which
  // gives "NaN".
  if (!isValidDate(date)) return String(moment instanceof Date ? moment.getTime() : moment)
  // `shortMonth` counts from 1, the `month` list from 0.
  const monthName = withShortMonth ? shortMonth(date.getMonth() + 1) : month[date.getMonth()]
  const year = withYear ? ` ${date.getFullYear()}` : ''
  const time = withTime ? timeSeparator + getHrsAndMins(date) : ''
  return `${date.getDate()} ${monthName}${year}${time}`
}

export function getMinutesOrHoursAgoText(date: Date) {
  const seconds = Math.floor((Date.now() - date.getTime()) / MILLISECONDS_IN_SECOND)
  const hours = Math.floor(seconds / SECONDS_IN_MINUTE / MINUTE_IN_HOUR)
  // Rounded to the nearest, while hours are rounded down: 90 seconds read as 2 minutes, 3599 as 60
  // minutes and 3600 as 1 hour.
  const minutes = Math.round(seconds / SECONDS_IN_MINUTE)
  if (hours > 0) return `${hours} ${plural(hours, 'час', 'часа', 'часов')} назад`
  if (minutes > 1) return `${minutes} ${plural(minutes, 'минуту', 'минуты', 'минут')} назад`
  // Up to 30 seconds ahead of the clock still passes, since -30 / 60 rounds to -0. At 31 seconds
  // it rounds to -1, and the date is shown.
  return minutes >= 0 ? 'только что' : simpleDate(date, false, true)
}

/** The shortest text that places a moment: "09:05", "3 часа назад", "Вчера", "12 мар 2023". */
export function convertDateToInformativeString(
  moment: Moment,
  mode: DateViewMode = DATE_VIEW_MODES.when,
  withTime = true,
  withShortMonth = true,
  withTimeForOlderDates = true,
): string {
  const date = toDate(moment)
  const isAge = mode === DATE_VIEW_MODES.howLong
  if (isToday(date)) {
    if (isAge) return getMinutesOrHoursAgoText(date)
    return withTime ? getHrsAndMins(date) : 'Сегодня'
  }
  if (isYesterday(date)) return isAge && withTime ? `Вчера в ${getHrsAndMins(date)}` : 'Вчера'
  const isOtherYear = date.getFullYear() !== new Date().getFullYear()
  // An invalid date gets here as well, because NaN equals no day. Passing `moment` rather than
  // `date` lets `simpleDate` return the text as it was given.
  return simpleDate(moment, isOtherYear, withShortMonth, isAge && withTimeForOlderDates)
}

/** The age of a time given in seconds since 1970. */
export const convertTimestampToInformativeString = (seconds: number) =>
  convertDateToInformativeString(
    seconds * MILLISECONDS_IN_SECOND,
    DATE_VIEW_MODES.howLong,
    true,
    false,
    false,
  )
