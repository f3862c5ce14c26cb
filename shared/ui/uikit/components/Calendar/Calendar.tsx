/*
 * Shows one month as a grid of days and turns taps into a new selection, which the parent owns: a
 * tapped day looks selected only once it comes back in `selectedDays`. The month on show is the
 * component's own state, moved by the arrows and by `forceMonth`. At each render the weeks are
 * built from that month and the date limits, and then the selected days are marked in them.
 */
import minBy from 'lodash/minBy'
import {useState} from 'react'
import {type StyleProp, View, type ViewStyle} from 'react-native'
import {createStyleSheet} from '../../theme/createStyleSheet'
import {useStyleSheet} from '../../theme/useStyleSheet'
import {CalendarChip} from './CalendarChip'
import {CalendarHeader} from './CalendarHeader'
import {isWeekend, WEEKDAYS} from './calendarNames'
import {markSelectedDays, type SelectionMode, toggleDay} from './daySelection'
import {composeDays, getMonthInfo, isNavigationDisabled} from './month'

export interface CalendarProps {
  selectedDays: readonly Date[]
  /** A day that was tapped comes as 00:00 UTC of that day. */
  onChange?: (days: Date[]) => void
  selectionMode?: SelectionMode
  /** Whether a tap on the one selected day clears the selection. */
  allowUnsetDayInSingleMode?: boolean
  /** Today when left out; `null` opens the past. */
  minDate?: Date | null
  maxDate?: Date | null
  /** Every new date, also an equal one, turns the calendar to its month. */
  forceMonth?: Date | null
  /** Told the first day of the month that an arrow has turned to. */
  onMonthChange?: (firstDay: Date) => void
  style?: StyleProp<ViewStyle>
}

export function Calendar({
  selectedDays,
  onChange,
  selectionMode = 'Single',
  allowUnsetDayInSingleMode = true,
  minDate = new Date(),
  maxDate,
  forceMonth,
  onMonthChange,
  style,
}: CalendarProps) {
  const styles = useStyleSheet(styleSheet)
  // Runs at mount only, so a later selection does not turn the page. With 9 May and 8 March
  // selected it opens on March; with nothing selected or forced, on today's month.
  const [month, setMonth] = useState(() =>
    getMonthInfo(forceMonth ?? minBy(selectedDays, Number) ?? new Date()),
  )
  // The last `forceMonth` that was acted on. Without it each render would pull the calendar back,
  // and the arrows could not leave the forced month.
  const [followedMonth, setFollowedMonth] = useState(forceMonth)
  // Dates are compared by identity, so a parent that builds a new `Date` at each of its renders
  // undoes the arrows every time. The new value has to be stored before anything else renders, or
  // this branch would run without end. `null` is stored too but turns nothing, so the same date
  // given after it counts as new.
  if (forceMonth !== followedMonth) {
    setFollowedMonth(forceMonth)
    if (forceMonth) setMonth(getMonthInfo(forceMonth))
  }

  const weeks = markSelectedDays(composeDays(month, minDate, maxDate), selectedDays)

  function move(months: number) {
    // `Date` carries a month out of range into the next or previous year: 11 + 1 in 2024 becomes
    // January 2025. Day 1 exists in every month, while a 31st could spill over into the month
    // after.
    const firstDay = new Date(month.year, month.monthNumber + months, 1)
    setMonth(getMonthInfo(firstDay))
    onMonthChange?.(firstDay)
  }

  function tap(day: Date) {
    const days = toggleDay(selectedDays, day, {selectionMode, allowUnsetDayInSingleMode})
    // No result means that the tap changes nothing, and the parent is not told. An empty list is
    // truthy, so a cleared selection is still reported.
    if (days) onChange?.(days)
  }

  // Weekend colours go by column, so each week must start on the same weekday as `WEEKDAYS`.
  return (
    <View style={[styles.calendar, style]}>
      <CalendarHeader
        title={month.monthName}
        disabledArrows={isNavigationDisabled(month, {minDate, maxDate})}
        onMove={move}
      />
      <View style={styles.week}>
        {WEEKDAYS.map(weekday => (
          <CalendarChip key={weekday.id} semibold isWeekend={isWeekend(weekday)}>
            {weekday.shortName}
          </CalendarChip>
        ))}
      </View>
      {weeks.map((week, row) => (
        <View key={week[0]?.date.getTime()} style={styles.week}>
          {week.map((day, column) => (
            <CalendarChip
              key={day.date.getTime()}
              testID={`uiCalendarWeek${row}Day${column}`}
              isDisabled={day.disabled}
              isSelected={day.selected}
              isWeekend={isWeekend(WEEKDAYS[column])}
              semibold={day.isToday || day.selected}
              onChange={() => tap(day.date)}
            >
              {day.label}
            </CalendarChip>
          ))}
        </View>
      ))}
    </View>
  )
}

const styleSheet = createStyleSheet(({theme}) => ({
  calendar: {width: '100%', gap: theme.spaces[1]},
  week: {flexDirection: 'row', justifyContent: 'space-between'},
}))
