import type {
  KePrepZelkoStandardWeekdayEnum,
  KePrepZelkoStandardWorkIntervalInput as WorkInterval,
} from '@vandro/network/schema.generated'
import {fromTimeToHHMM, twoDigits} from '../formats'

export type Weekday = KePrepZelkoStandardWeekdayEnum

const SHORT_NAMES = new Map<Weekday, string>([
  ['MONDAY', 'Пн'],
  ['TUESDAY', 'Вт'],
  ['WEDNESDAY', 'Ср'],
  ['THURSDAY', 'Чт'],
  ['FRIDAY', 'Пт'],
  ['SATURDAY', 'Сб'],
  ['SUNDAY', 'Вс'],
])

export const WEEKDAYS = [...SHORT_NAMES.keys()]

/** "Пн" for "MONDAY": the index is the server's code. */
export const getWeekDayNameByIndex = (weekday: Weekday) => SHORT_NAMES.get(weekday)

export interface TimeSlot {
  start: string | null
  end: string | null
}

/** A row of hours: that of one day, or with null the one that all days share. */
export type Row = Weekday | null

export interface ScheduleForm {
  selectedWeekdays: Weekday[]
  isUnifiedMode: boolean
  unifiedTimeSlot?: TimeSlot
  perDayTimeSlots: Partial<Record<Weekday, TimeSlot>>
}

const NO_HOURS: TimeSlot = {start: null, end: null}

export const EMPTY_FORM: ScheduleForm = {selectedWeekdays: [], isUnifiedMode: true, perDayTimeSlots: {}}

const hoursOf = ({start, end}: TimeSlot) => ({start: fromTimeToHHMM(start), end: fromTimeToHHMM(end)})

/** Nothing for an empty schedule, which leaves the form as it is. */
export function formOf(schedule: readonly WorkInterval[] | null | undefined): ScheduleForm | undefined {
  const slots = schedule?.map(hoursOf) ?? []
  const [first] = slots
  if (!schedule || !first) return undefined
  const isUnifiedMode = slots.every(({start, end}) => start === first.start && end === first.end)
  return {
    selectedWeekdays: schedule.map(({weekday}) => weekday),
    isUnifiedMode,
    unifiedTimeSlot: isUnifiedMode ? first : undefined,
    perDayTimeSlots: Object.fromEntries(schedule.map(interval => [interval.weekday, hoursOf(interval)])),
  }
}

export const rowsOf = (form: ScheduleForm): Row[] =>
  form.isUnifiedMode ? [null] : [...new Set(form.selectedWeekdays)]

export const slotOf = (form: ScheduleForm, row: Row) =>
  (row ? form.perDayTimeSlots[row] : form.unifiedTimeSlot) ?? NO_HOURS

export const withSlot = (form: ScheduleForm, row: Row, slot: TimeSlot): ScheduleForm =>
  row ? {...form, perDayTimeSlots: {...form.perDayTimeSlots, [row]: slot}} : {...form, unifiedTimeSlot: slot}

/** A day that is taken out forgets its own hours. */
export function toggleWeekday(form: ScheduleForm, weekday: Weekday): ScheduleForm {
  const days = form.selectedWeekdays
  const selectedWeekdays = days.includes(weekday) ? days.filter(day => day !== weekday) : [...days, weekday]
  return {...withSlot(form, weekday, NO_HOURS), selectedWeekdays}
}

/** What stands in the way of saving, and the rows to mark for it. */
export function findProblem(form: ScheduleForm): {message: string; rows: Row[]} | undefined {
  if (form.selectedWeekdays.length === 0) return {message: 'Выберите хотя бы один рабочий день', rows: []}
  const rows = rowsOf(form).filter(row => !slotOf(form, row).start || !slotOf(form, row).end)
  return rows.length > 0 ? {message: 'Заполните время работы', rows} : undefined
}

export const intervalsOf = (form: ScheduleForm): WorkInterval[] =>
  form.selectedWeekdays.map(weekday => ({
    weekday,
    ...hoursOf(slotOf(form, form.isUnifiedMode ? null : weekday)),
  }))

const textOf = (schedule: readonly WorkInterval[]) =>
  schedule
    .map(({weekday, start, end}) => `${weekday}:${fromTimeToHHMM(start)}-${fromTimeToHHMM(end)}`)
    .sort()
    .join()

export const isSameSchedule = (a: readonly WorkInterval[], b: readonly WorkInterval[]) =>
  textOf(a) === textOf(b)

export const HOURS = Array.from({length: 24}, (_, hour) => `${twoDigits(hour)}:00`)

/** Nothing for hours that the picker can't show: not whole ones, or past midnight. */
export function hoursWithin(slot: TimeSlot = NO_HOURS) {
  const {start, end} = hoursOf(slot)
  return HOURS.includes(start) && HOURS.includes(end)
    ? HOURS.slice(HOURS.indexOf(start), HOURS.indexOf(end) + 1)
    : []
}
