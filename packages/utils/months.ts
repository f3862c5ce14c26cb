/** In the genitive, as they stand after the number of a day. */
export const month = [
  'января',
  'февраля',
  'марта',
  'апреля',
  'мая',
  'июня',
  'июля',
  'августа',
  'сентября',
  'октября',
  'ноября',
  'декабря',
]

export const MonthFullName = [
  'Январь',
  'Февраль',
  'Март',
  'Апрель',
  'Май',
  'Июнь',
  'Июль',
  'Август',
  'Сентябрь',
  'Октябрь',
  'Ноябрь',
  'Декабрь',
]

const SHORT_NAMES = ['янв', 'фев', 'мар', 'апр', 'май', 'июн', 'июл', 'авг', 'сен', 'окт', 'ноя', 'дек']

/** January is 1. */
export const shortMonth = (monthNumber: number) => SHORT_NAMES[monthNumber - 1] ?? ''

/** Names of `count` months that begin with the date's month, or end with it when the count is negative. */
export function getMonthRange(date: Date, count: number): string[] {
  const first = date.getMonth() + (count < 0 ? count + 1 : 0)
  return Array.from({length: Math.abs(count)}, (_, step) => MonthFullName.at((first + step) % 12) ?? '')
}
