/*
 * Chooses when an order is to be done. The checks run from the text to the booking to the order's
 * age, and the first that holds decides.
 */
import {DAY_IN_SECONDS} from '../../../dates'
import type {Schedule} from '../order'
import type {Booking} from './Specialty'
import {AT_ONCE, HABITS, HOURS} from './schedules'
import type {Random} from './seeded'

/** Such a text says itself when the client has time. */
const NAMES_A_TIME =
  /(?<![а-яё])(сегодня|завтра|понедельн|вторник|сред[ау]|четверг|пятниц|суббот|воскрес|выходны|будн|утр|вечер|ноч|срочно|поскорее|в неделю|до обеда|в первой половине|через \S+ (дн|недел)|за день|с девяти|с десяти)/i

export function makeSchedule(
  text: string,
  booking: Booking,
  {updatedAt, now}: {updatedAt: number; now: number},
  random: Random,
): Schedule | undefined {
  if (NAMES_A_TIME.test(text)) return undefined
  // For a booking other than a visit `||` stops before `chance`, so one number is drawn instead of
  // two; another order of checks would shift all later draws.
  if (booking !== 'visit' || random.chance(0.25)) return {text: random.pick(HABITS[booking])}
  if (now - updatedAt < DAY_IN_SECONDS / 2 && random.chance(0.4)) return {text: AT_ONCE}
  // Both bounds can come up, so the day is never today.
  return {day: now + random.between(1, 12) * DAY_IN_SECONDS, text: random.pick(HOURS)}
}
