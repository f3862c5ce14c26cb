/** A date, milliseconds since 1970, an ISO text or the server's "2024-03-05 07:08:09". */
export type Moment = Date | number | string

const SERVER_DATE_TIME = /^\d{4}-\d\d-\d\d \d\d:\d\d:\d\d$/

/** Always a new date. The server's form is local time, and not every engine's own parser takes it. */
export function toDate(moment: Moment): Date {
  if (typeof moment !== 'string' || !SERVER_DATE_TIME.test(moment)) return new Date(moment)
  const [year = 0, month = 1, day, hours, minutes, seconds] = moment.split(/[ :-]/).map(Number)
  return new Date(year, month - 1, day, hours, minutes, seconds)
}

export const isValidDate = (value: unknown): value is Date =>
  value instanceof Date && !Number.isNaN(value.getTime())

/** Sets the given date to its midnight. */
export const getCalendarDateWithoutTime = (date: Date) => date.setHours(0, 0, 0, 0)

export const areDatesEqualWithoutTime = (a: Moment, b: Moment) =>
  getCalendarDateWithoutTime(toDate(a)) === getCalendarDateWithoutTime(toDate(b))

export const getTwoDatesDifferenceInMs = (a: Moment, b: Moment) =>
  Math.abs(toDate(a).getTime() - toDate(b).getTime())

/** By the calendar: the day on which the clocks change is not 24 hours long. */
function moveByDays(date: Date, days: number) {
  date.setDate(date.getDate() + days)
  return date
}

/** Moves the given date itself. */
export const tomorrow = (date = new Date()) => moveByDays(date, 1)

export const isToday = (moment: Moment, today = new Date()) => areDatesEqualWithoutTime(moment, today)

export const isYesterday = (moment: Moment) => areDatesEqualWithoutTime(moment, moveByDays(new Date(), -1))

export const isWeeksPassed = (moment: Moment, weeks: number) =>
  toDate(moment) <= moveByDays(new Date(), -7 * weeks)
