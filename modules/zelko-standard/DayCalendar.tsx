import {useState} from 'react'
import {Calendar} from '~/shared/ui/uikit'
import {type CalendarDay, localMidnightOf, utcDayOf, utcMidnightOf} from './calendarDay'

/** A month with one marked day. The kit's cells are midnights of UTC, which west of it fall on the day before. */
export function DayCalendar({day, onChange}: {day: CalendarDay; onChange(day: CalendarDay): void}) {
  const [firstMonth] = useState(() => localMidnightOf(day))
  return (
    <Calendar
      selectedDays={[utcMidnightOf(day)]}
      selectionMode="Single"
      allowUnsetDayInSingleMode={false}
      forceMonth={firstMonth}
      onChange={([tapped]) => tapped && onChange(utcDayOf(tapped))}
    />
  )
}
