/** A day as the specialist picked it. Unlike a `Date` it is the same day in every time zone. */
export interface CalendarDay {
  year: number
  /** 1 for January. */
  month: number
  day: number
}

export const localDayOf = (date: Date): CalendarDay => ({
  year: date.getFullYear(),
  month: date.getMonth() + 1,
  day: date.getDate(),
})

export const utcDayOf = (date: Date): CalendarDay => ({
  year: date.getUTCFullYear(),
  month: date.getUTCMonth() + 1,
  day: date.getUTCDate(),
})

export const localMidnightOf = ({year, month, day}: CalendarDay) => new Date(year, month - 1, day)

export const utcMidnightOf = ({year, month, day}: CalendarDay) => new Date(Date.UTC(year, month - 1, day))
