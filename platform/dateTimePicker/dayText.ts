const twoDigits = (value: number) => String(value).padStart(2, '0')

/** The day on this phone's calendar, as a date field writes it: "2024-03-05". */
export function dayText(date: Date) {
  return `${date.getFullYear()}-${twoDigits(date.getMonth() + 1)}-${twoDigits(date.getDate())}`
}

/** The same time of another day. */
export function withDay(time: Date, day: string) {
  const [year = 0, month = 1, date = 1] = day.split('-').map(Number)
  const changed = new Date(time)
  changed.setFullYear(year, month - 1, date)
  return changed
}
