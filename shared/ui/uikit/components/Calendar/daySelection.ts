/*
 * Works out which cells are selected and what a tap makes of the selection. Both match days
 * through `isDateEqual` and return new arrays, leaving the given ones as they were.
 */
import {isDateEqual} from './compareDates'
import type {CalendarDay} from './month'

export type SelectionMode = 'Single' | 'Multiple'

export interface MarkedDay extends CalendarDay {
  selected: boolean
}

export function markSelectedDays(weeks: CalendarDay[][], selectedDays: readonly Date[]): MarkedDay[][] {
  return weeks.map(week =>
    week.map(day => ({...day, selected: selectedDays.some(selected => isDateEqual(selected, day.date))})),
  )
}

/** The selection after a tap on a day, or nothing when the tap changes nothing. */
export function toggleDay(
  selectedDays: readonly Date[],
  day: Date,
  rules: {selectionMode: SelectionMode; allowUnsetDayInSingleMode: boolean},
): Date[] | undefined {
  const place = selectedDays.findIndex(selected => isDateEqual(selected, day))
  if (rules.selectionMode !== 'Single') {
    // Removal goes by place, not by date: of 5, 7, 5 a tap on 5 leaves 7, 5.
    return place === -1 ? [...selectedDays, day] : selectedDays.filter((_, index) => index !== place)
  }
  if (place === -1) return [day]
  return rules.allowUnsetDayInSingleMode ? [] : undefined
}
