import {localMidnightOf, type PlainDay, utcDayOf, utcMidnightOf} from '@vandro/utils'
import {useState} from 'react'
import {Calendar} from './Calendar'

/** A month with one marked day. The kit's cells are midnights of UTC, which west of it fall on the day before. */
export function DayCalendar({day, onChange}: {day: PlainDay; onChange(day: PlainDay): void}) {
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
