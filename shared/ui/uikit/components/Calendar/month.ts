import {localDayOf, utcMidnightOf} from '@vandro/utils'
import range from 'lodash/range'
import {chunkArray} from '../../utils/chunkArray'
import {DAYS_IN_WEEK, MONTHS} from './calendarNames'
import {isAfterDate, isBeforeDate} from './compareDates'

export interface MonthInfo {
  /** The weekday: 1 for Monday, 7 for Sunday. */
  firstDayOfMonth: number
  lastDayOfMonth: number
  daysInMonth: number
  year: number
  monthName: string
  /** 0 for January. */
  monthNumber: number
}

export interface CalendarDay {
  /** The day's number; a day of a neighbouring month has none. */
  label?: number
  /** 00:00 UTC of the calendar day. */
  date: Date
  disabled: boolean
  isToday?: boolean
}

type Limit = Date | null | undefined

export function getMonthInfo(date: Date): MonthInfo {
  const year = date.getFullYear()
  const monthNumber = date.getMonth()
  const lastDay = new Date(year, monthNumber + 1, 0)
  return {
    firstDayOfMonth: new Date(year, monthNumber, 1).getDay() || DAYS_IN_WEEK,
    lastDayOfMonth: lastDay.getDay() || DAYS_IN_WEEK,
    daysInMonth: lastDay.getDate(),
    year,
    monthName: MONTHS[monthNumber]?.fullName ?? '',
    monthNumber,
  }
}

/** A day of the month as the cells carry it. Numbers outside the month reach into its neighbours. */
const dayOfMonth = ({year, monthNumber}: MonthInfo, day: number) => new Date(Date.UTC(year, monthNumber, day))

/** The phone's calendar day of a moment, in the cells' form: two of these lie whole days apart. */
const localDay = (moment: Date) => utcMidnightOf(localDayOf(moment))

export function isNavigationDisabled(
  month: MonthInfo,
  {minDate, maxDate}: {minDate?: Limit; maxDate?: Limit},
): [previous: boolean, next: boolean] {
  return [
    !!minDate && !isBeforeDate(localDay(minDate), dayOfMonth(month, 1)),
    !!maxDate && !isAfterDate(localDay(maxDate), dayOfMonth(month, month.daysInMonth)),
  ]
}

/** The month as whole weeks, Monday first. */
export function composeDays(month: MonthInfo, minDate?: Limit, maxDate?: Limit): CalendarDay[][] {
  const today = localDay(new Date()).getTime()
  const isClosed = (date: Date) =>
    (!!minDate && isBeforeDate(date, localDay(minDate))) ||
    (!!maxDate && isAfterDate(date, localDay(maxDate)))

  const daysBefore = month.firstDayOfMonth - 1
  const daysAfter = DAYS_IN_WEEK - month.lastDayOfMonth
  const days = range(1 - daysBefore, month.daysInMonth + daysAfter + 1).map((day): CalendarDay => {
    const date = dayOfMonth(month, day)
    if (day < 1 || day > month.daysInMonth) return {date, disabled: true}
    return {label: day, date, disabled: isClosed(date), isToday: date.getTime() === today}
  })
  return chunkArray(days, DAYS_IN_WEEK)
}
