/*
 * Two pickers that keep their choice as the text of a form field: a day as YYYY-MM-DD, or a time.
 * `DatePicker` joins a calendar with a row of years, which share the shown month. `TimePicker`
 * joins a typed input with a grid of slots, and both write the same text.
 */
import {isValidDate} from '@vandro/utils'
import {useState} from 'react'
import {StyleSheet, View} from 'react-native'
import {Calendar, TimePicker as SlotGrid} from '~/shared/ui/uikit'
import {generateTimeSlots} from '~/shared/ui/uikit/components/TimePicker/timeSlots'
import {type ElementProps, useKeForm} from '../../body/formContext'
import {useSyncedText} from '../../state/sharedValues'
import {TIME_PATTERN, timeTextFormatter} from '../../values/textFormatters'
import {FormattedInput} from './Input'
import {YearRow} from './YearRow'

/** The calendar's days are midnight UTC, but it reads its limits and its month by the phone's clock. */
function parseDay(day: string | null | undefined, zone: 'UTC' | 'local') {
  // Without the "Z" the text is read as local time. West of Greenwich, midnight UTC on 1 March is
  // still February by the phone's clock, so a month taken from it would be wrong.
  const date = day ? new Date(`${day}T00:00:00${zone === 'UTC' ? 'Z' : ''}`) : undefined
  return isValidDate(date) ? date : undefined
}

export function DatePicker({element}: ElementProps<'DatePicker'>) {
  const {text, setText} = useSyncedText(element)
  const chosen = parseDay(text, 'UTC')
  const minDate = parseDay(element.minDate, 'local')
  const maxDate = parseDay(element.maxDate, 'local')
  const [month, setMonth] = useState(() => parseDay(text, 'local') ?? new Date())
  const [followedText, setFollowedText] = useState(text)
  // Set during the render, so the calendar turns to a new value at once; the comparison keeps this
  // from looping. A cleared or unreadable text leaves the month as it is.
  if (text !== followedText) {
    setFollowedText(text)
    setMonth(parseDay(text, 'local') ?? month)
  }

  const thisYear = new Date().getFullYear()
  const firstYear = minDate?.getFullYear() ?? thisYear
  // With no upper limit the row ends at this year, or at the shown month's year if that is later.
  const lastYear = maxDate?.getFullYear() ?? Math.max(thisYear, month.getFullYear())

  // Turns the page without choosing a day. The first of the month is compared with the limits:
  // with a maximum of 20 May 2024, going from September 2023 to 2024 gives 1 September 2024, which
  // is too late, so May is shown.
  function turnTo(year: number) {
    const sameMonth = new Date(year, month.getMonth(), 1)
    if (maxDate && sameMonth > maxDate) setMonth(maxDate)
    else if (minDate && sameMonth < minDate) setMonth(minDate)
    else setMonth(sameMonth)
  }

  return (
    <View testID="uiCalendar" style={styles.calendar}>
      {firstYear < lastYear && (
        <YearRow first={firstYear} last={lastYear} chosen={month.getFullYear()} onChoose={turnTo} />
      )}
      <Calendar
        selectedDays={chosen ? [chosen] : []}
        forceMonth={month}
        minDate={minDate}
        maxDate={maxDate}
        onMonthChange={setMonth}
        onChange={([day]) => setText(day?.toISOString().slice(0, 10) ?? '')}
      />
    </View>
  )
}

/**
 * The input and the grid share one text, so a typed time that equals a slot is also selected on
 * the grid. During a submit the grid's changes are ignored.
 */
export function TimePicker({element}: ElementProps<'TimePicker'>) {
  const {isSubmitting} = useKeForm()
  const {text, setText, error} = useSyncedText(element)
  const placeholder = element.placeholder ?? undefined
  // The same range goes to the grid and to the slot check below, so both work from the same
  // limits.
  const range = {
    minTime: element.minTime ?? undefined,
    maxTime: element.maxTime ?? undefined,
    intervalLength: element.intervalLength ?? undefined,
  }
  // The grid would clear a choice that is none of its slots, and so the time that is being typed.
  const isChosenOnGrid = element.hideInput ? !!text : generateTimeSlots(range).includes(text)

  return (
    <View style={styles.time}>
      {!element.hideInput && (
        <FormattedInput
          testID="time_picker_input"
          style={styles.timeInput}
          keyboardType="numeric"
          pattern={TIME_PATTERN}
          textFormatter={timeTextFormatter}
          placeholder={placeholder}
          aria-label={text || placeholder}
          value={text}
          disabled={isSubmitting}
          invalid={!!error}
          description={error}
          showErrorIcon={false}
          onChangeText={setText}
        />
      )}
      <SlotGrid
        {...range}
        style={styles.grid}
        selectedSlots={isChosenOnGrid ? [text] : []}
        onChange={slots => isSubmitting || setText(slots.find(slot => slot !== text) ?? '')}
      />
    </View>
  )
}

const styles = StyleSheet.create({
  calendar: {marginVertical: 16},
  time: {marginTop: 16},
  timeInput: {marginBottom: 24},
  grid: {marginHorizontal: 16, marginBottom: 16},
})
