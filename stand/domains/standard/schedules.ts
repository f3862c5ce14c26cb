import type {
  KePrepZelkoStandardWorkInterval as Interval,
  KePrepZelkoStandardWeekdayEnum as Weekday,
} from '@vandro/network/schema.generated'
import {SAMPLE_ACCOUNTS} from '../../accounts'

const DAY_NAMES: Record<Weekday, string> = {
  MONDAY: 'Пн',
  TUESDAY: 'Вт',
  WEDNESDAY: 'Ср',
  THURSDAY: 'Чт',
  FRIDAY: 'Пт',
  SATURDAY: 'Сб',
  SUNDAY: 'Вс',
}

const on = (weekdays: Weekday[], start: string, end: string) =>
  weekdays.map(weekday => ({weekday, start, end}))

const {vera, maxim, irina} = SAMPLE_ACCOUNTS

/** By account id. The others have set none. The server sends a time with its seconds or without. */
export const createSchedules = () =>
  new Map<string, Interval[]>([
    [vera.id, on(['MONDAY', 'TUESDAY', 'THURSDAY'], '09:00:00', '18:00:00')],
    [maxim.id, [...on(['FRIDAY', 'MONDAY'], '09:30', '18:00'), ...on(['SATURDAY'], '11:00', '15:00')]],
    [irina.id, on(['SATURDAY', 'SUNDAY'], '22:00', '02:00')],
  ])

/** "Пн, Вт 09:00–18:00": one line for the days that share their hours. */
export function linesOf(schedule: Interval[]) {
  const daysByHours = new Map<string, string[]>()
  for (const [day, name] of Object.entries(DAY_NAMES)) {
    const interval = schedule.find(({weekday}) => weekday === day)
    if (!interval) continue
    const hours = `${interval.start.slice(0, 5)}–${interval.end.slice(0, 5)}`
    daysByHours.set(hours, [...(daysByHours.get(hours) ?? []), name])
  }
  return [...daysByHours].map(([hours, days]) => `${days.join(', ')} ${hours}`)
}
