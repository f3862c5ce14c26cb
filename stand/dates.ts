import {convertDateToInformativeString, DATE_VIEW_MODES} from '@vandro/utils/dateTexts'

export const DAY_IN_SECONDS = 24 * 60 * 60
/** In milliseconds. */
export const DAY = DAY_IN_SECONDS * 1000
export const HOUR = DAY / 24

/** "26 декабря". */
export const dayAndMonth = new Intl.DateTimeFormat('ru-RU', {day: 'numeric', month: 'long'})

/** "26 декабря", and "3 января 2027" for a day of another year. */
export function dayOf(time: number) {
  const year = new Date(time).getFullYear()
  return dayAndMonth.format(time) + (year === new Date().getFullYear() ? '' : ` ${year}`)
}

/** A day that has been, in the words of the app, which stand beside it: "Сегодня", "Вчера", "12 марта". */
export const recentDayOf = (time: number) =>
  convertDateToInformativeString(time, DATE_VIEW_MODES.when, false, false)
