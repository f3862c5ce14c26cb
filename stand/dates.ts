export const DAY = 24 * 60 * 60 * 1000

const dayAndMonth = new Intl.DateTimeFormat('ru-RU', {day: 'numeric', month: 'long'})

/** "26 декабря", and "3 января 2027" for a day of another year. */
export function dayOf(time: number) {
  const year = new Date(time).getFullYear()
  return dayAndMonth.format(time) + (year === new Date().getFullYear() ? '' : ` ${year}`)
}
