/** A day of the calendar. Unlike a `Date` it is the same day in every time zone. */
export interface PlainDay {
  year: number
  /** 1 for January. */
  month: number
  day: number
}

export const localDayOf = (date: Date): PlainDay => ({
  year: date.getFullYear(),
  month: date.getMonth() + 1,
  day: date.getDate(),
})

export const utcDayOf = (date: Date): PlainDay => ({
  year: date.getUTCFullYear(),
  month: date.getUTCMonth() + 1,
  day: date.getUTCDate(),
})

export const localMidnightOf = ({year, month, day}: PlainDay) => new Date(year, month - 1, day)

export const utcMidnightOf = ({year, month, day}: PlainDay) => new Date(Date.UTC(year, month - 1, day))
