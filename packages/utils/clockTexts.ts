import {MILLISECONDS_IN_MINUTE, MINUTE_IN_HOUR, SECONDS_IN_MINUTE} from './timeUnits'

const clockText = (...parts: number[]) => parts.map(part => String(part).padStart(2, '0')).join(':')

export const getHrsAndMins = (date: Date) => clockText(date.getHours(), date.getMinutes())

/** "02:05" for a countdown. Whole hours are dropped. */
export function getMinutesAndSecondsFromSeconds(seconds: number) {
  const minutes = Math.floor(seconds / SECONDS_IN_MINUTE) % MINUTE_IN_HOUR
  return clockText(minutes, Math.floor(seconds % SECONDS_IN_MINUTE))
}

/** "2024-03-05 07:08:09" in local time. Zero, which stands for "never", looks the same in every time zone. */
export function getDateTimeForLog(time?: number) {
  const date = typeof time === 'number' && !Number.isNaN(time) ? new Date(time) : new Date()
  const offset = time === 0 ? 0 : date.getTimezoneOffset() * MILLISECONDS_IN_MINUTE
  return new Date(date.getTime() - offset).toISOString().replace('T', ' ').replace(/\..*/, '')
}
