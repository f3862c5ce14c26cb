/**
 * Holds the Russian names of weekdays and months, and derives from the weekdays the week's length
 * that the chips and the month's layout divide by.
 */
export interface CalendarName {
  id: string
  shortName: string
  fullName: string
}

/**
 * Monday comes first, as in the weeks that `composeDays` builds.
 */
export const WEEKDAYS: readonly CalendarName[] = [
  {id: 'mo', shortName: 'Пн', fullName: 'Понедельник'},
  {id: 'tu', shortName: 'Вт', fullName: 'Вторник'},
  {id: 'we', shortName: 'Ср', fullName: 'Среда'},
  {id: 'th', shortName: 'Чт', fullName: 'Четверг'},
  {id: 'fr', shortName: 'Пт', fullName: 'Пятница'},
  {id: 'sa', shortName: 'Сб', fullName: 'Суббота'},
  {id: 'su', shortName: 'Вс', fullName: 'Воскресенье'},
]

/**
 * Looked up by `getMonth()`, which is 0 for January, so the order must stay.
 */
export const MONTHS: readonly CalendarName[] = [
  {id: 'jan', shortName: 'Янв', fullName: 'Январь'},
  {id: 'feb', shortName: 'Фев', fullName: 'Февраль'},
  {id: 'mar', shortName: 'Мар', fullName: 'Март'},
  {id: 'apr', shortName: 'Апр', fullName: 'Апрель'},
  {id: 'may', shortName: 'Май', fullName: 'Май'},
  {id: 'jun', shortName: 'Июн', fullName: 'Июнь'},
  {id: 'jul', shortName: 'Июл', fullName: 'Июль'},
  {id: 'aug', shortName: 'Авг', fullName: 'Август'},
  {id: 'sep', shortName: 'Сен', fullName: 'Сентябрь'},
  {id: 'oct', shortName: 'Окт', fullName: 'Октябрь'},
  {id: 'nov', shortName: 'Ноя', fullName: 'Ноябрь'},
  {id: 'dec', shortName: 'Дек', fullName: 'Декабрь'},
]

export const DAYS_IN_WEEK = WEEKDAYS.length

/**
 * A missing weekday counts as a working day.
 */
export const isWeekend = (weekday?: CalendarName) => weekday?.id === 'sa' || weekday?.id === 'su'
