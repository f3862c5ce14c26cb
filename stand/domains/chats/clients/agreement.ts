import type {Place} from '../../board/orders/Specialty'

/** One day or several. "Завтра" is told by its date, for it may be spoken of again tomorrow. */
export interface NamedDay {
  words: string
  dates: string[]
  /** "По средам". */
  isEachWeek?: boolean
}

export const isUsual = ({dates, isEachWeek}: NamedDay) => dates.length > 1 || !!isEachWeek

/** What a client and a specialist have settled in their chat. */
export interface Agreement {
  day?: NamedDay
  /** Such as "в 21:00". */
  hour?: string
  /** The usual days, where the one above is for a single meeting. */
  usual?: NamedDay & {hour?: string}
  /** For "at the same time" after the day was changed. */
  earlierHour?: string
  /** A meeting was called off, and no other day was named yet. */
  isMoved?: boolean
  /** Such as "два раза в неделю". */
  often?: string
  /** Where they meet, if not where the client would like it best. */
  place?: Place
  /** As the specialist has named it, for whatever it was. */
  price?: string
  /** What the whole order, or an hour of it, costs by now. */
  sum?: number
}

export const isAmong = (day?: NamedDay, known?: NamedDay) =>
  !!day?.dates.every(date => known?.dates.includes(date))

/** Another day, fewer of the usual ones, or another hour on some of them. */
export function isNews(day: NamedDay, hour: string | undefined, agreed: Agreement) {
  if (!isAmong(day, agreed.day)) return true
  if (isUsual(day)) return day.words !== agreed.day?.words
  return !!hour && hour !== agreed.hour && day.dates.length !== agreed.day?.dates.length
}

const weekdaysOf = ({dates}: NamedDay) => dates.map(date => new Date(date).getDay())

/** A lesson on one of the usual weekdays keeps their hour, in whatever week it is. */
const hasHourOf = (day: NamedDay, known: NamedDay) =>
  isAmong(day, known) ||
  (isUsual(known) && weekdaysOf(day).every(weekday => weekdaysOf(known).includes(weekday)))

/** One day after several is the first lesson, or one that is moved. */
export function agreeOn(day: NamedDay, agreed: Agreement) {
  if (isUsual(day)) agreed.usual = undefined
  else if (agreed.day && isUsual(agreed.day)) agreed.usual = {...agreed.day, hour: agreed.hour}
  if (agreed.day && !hasHourOf(day, agreed.day)) {
    agreed.earlierHour = agreed.hour
    agreed.hour = undefined
  }
  agreed.day = day
  agreed.isMoved = false
}

/** The meeting that was agreed on goes, and usual days stay. */
export function cancel(agreed: Agreement) {
  const {day, hour, usual} = agreed
  agreed.isMoved = true
  agreed.earlierHour = hour ?? agreed.earlierHour
  if (day && !isUsual(day)) Object.assign(agreed, {day: usual, hour: usual?.hour, usual: undefined})
}
