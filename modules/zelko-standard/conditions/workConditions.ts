import {MINUTE_IN_HOUR} from '@vandro/utils'
import isEqual from 'lodash/isEqual'
import {fromDateToDDMM, fromDateToYYYYMMDD, fromDDMMtoDate, stringToNumber, twoDigits} from '../formats'

export interface WorkConditions {
  date: Date
  /** "09:30" */
  time: string
  /** Hours. */
  duration: number
  /** Whole roubles. */
  price: number
}

export interface WidgetItem {
  key?: string | null
  label?: string | null
  value?: string | null
}

const DURATION_STEP = 0.5

export const findItem = (
  items: readonly WidgetItem[],
  key: 'START_DATE' | 'START_TIME' | 'DURATION' | 'PRICE',
) => items.findLast(item => item.key === key)

/** The server names no year: a January start that is seen in December lies in the next one. */
function nearestDate(dayAndMonth: string) {
  const now = new Date()
  const distance = (date: Date) => Math.abs(date.getTime() - now.getTime())
  return [0, 1, -1]
    .map(years => fromDDMMtoDate(dayAndMonth, now.getFullYear() + years))
    .reduce((nearest, date) => (distance(date) < distance(nearest) ? date : nearest))
}

export const readConditions = (items: readonly WidgetItem[]): WorkConditions => ({
  date: nearestDate(findItem(items, 'START_DATE')?.value ?? ''),
  time: findItem(items, 'START_TIME')?.value ?? '10:00',
  duration: Number(findItem(items, 'DURATION')?.value) || 0,
  price: Math.round(Number(findItem(items, 'PRICE')?.value)) || 0,
})

export const shorter = (duration: number) =>
  duration > DURATION_STEP ? duration - DURATION_STEP : DURATION_STEP

export const longer = (duration: number) => duration + DURATION_STEP

/** As the reports know them. The year takes no part. */
export const describeConditions = ({date, time, duration, price}: WorkConditions) => ({
  order_date: fromDateToDDMM(date),
  order_time: time,
  order_duration: duration,
  order_price: price,
})

/** Only complete conditions that differ from the server's can be sent. */
export function canSend(conditions: WorkConditions, fromServer: WorkConditions) {
  const isComplete = conditions.duration > 0 && !!conditions.price && !!conditions.time
  return isComplete && !isEqual(describeConditions(conditions), describeConditions(fromServer))
}

/** The gateway refuses a fraction of a minute. */
export const toVariables = ({date, time, duration, price}: WorkConditions) => ({
  date: fromDateToYYYYMMDD(date),
  time,
  duration: Math.round(duration * MINUTE_IN_HOUR),
  price,
})

export function generateTimeSlots(startHour = 0, endHour = 24) {
  const hours = Array.from({length: endHour - startHour}, (_, index) => twoDigits(startHour + index))
  return hours.flatMap(hour => [`${hour}:00`, `${hour}:30`])
}

/** The kit answers a tap with the run from the selected slot to the tapped one; this finds the tapped end. */
export function tappedSlotOf(run: readonly string[], selected: string | undefined) {
  const [first] = run
  return selected && first && first < selected ? first : run.at(-1)
}

/** In whole roubles, as the gateway takes them. A text that is no number counts as 0. */
export const readPrice = (text: string) => Math.round(stringToNumber(text)) || 0

/** A changed price needs an amount and a reason. */
export const canConfirmPrice = (price: number, reason: string, initialPrice: number) =>
  price === initialPrice || (price !== 0 && reason !== '')
