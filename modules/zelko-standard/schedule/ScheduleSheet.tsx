/*
 * Draws the sheet where weekdays and their hours are chosen. `useScheduleForm` owns the form and
 * its changes; `rowsOf` and `slotOf` turn that form into the rows on screen, and a tap on a row
 * asks the editor to pick hours. The submit hook gets the same editor, so it works on what is
 * shown. The hour picker and the response screen are mounted beside the sheet, and so are there
 * only as long as this component is.
 */
import {NBSP} from '@vandro/utils'
import {useRef} from 'react'
import {View} from 'react-native'
import {RouteSheet, TitledSheetBody} from '~/shared/route-sheet'
import {
  Button,
  Chip,
  createStyleSheet,
  Divider,
  DoubleInput,
  type MicroBottomSheetRef,
  Switcher,
  useStyleSheet,
} from '~/shared/ui/uikit'
import {ResponseScreenPortal} from './ResponseScreenPortal'
import {
  getWeekDayNameByIndex,
  type Row,
  rowsOf,
  slotOf,
  type TimeSlot,
  WEEKDAYS,
  type Weekday,
} from './scheduleForm'
import {useScheduleForm} from './useScheduleForm'
import {useZelkoStandardTimeSlotsSubmit} from './useZelkoStandardTimeSlotsSubmit'
import {WeekDayTimeSlotSelectModal} from './WeekDayTimeSlotSelectModal'

/** The days and hours at which the specialist is ready to go out to clients. */
export function ZelkoStandardTimeSlotsModalComponent() {
  const styles = useStyleSheet(styleSheet)
  const sheet = useRef<MicroBottomSheetRef>(null)
  const editor = useScheduleForm()
  // `sheet.current` is read when the callback runs; on the first render the ref is still null.
  const {onPressSubmit, isLoading} = useZelkoStandardTimeSlotsSubmit(editor, () => sheet.current?.close())
  // The switch shows the opposite of `isUnifiedMode`: on means separate hours for each day. It is
  // disabled until a day is chosen.
  const {form} = editor

  return (
    <>
      <RouteSheet ref={sheet} type="contentHeight" testID="schedule_sheet">
        <TitledSheetBody
          title={`Когда готовы выезжать к${NBSP}клиентам?`}
          description="Будем присылать подходящие заказы"
          buttons={
            <Button variant="primaryDark" loading={isLoading} onPress={onPressSubmit}>
              Готово
            </Button>
          }
        >
          <View style={styles.week}>
            {WEEKDAYS.map(weekday => (
              <WeekDayItem
                key={weekday}
                weekday={weekday}
                isSelected={form.selectedWeekdays.includes(weekday)}
                onPress={editor.toggleDay}
              />
            ))}
          </View>
          <Divider />
          <Switcher
            fullWidth
            label="Настроить время по дням"
            labelPosition="start"
            checked={!form.isUnifiedMode}
            disabled={form.selectedWeekdays.length === 0}
            onChange={editor.toggleMode}
          />
          {rowsOf(form).map(row => (
            <WeekDayTimeSlot
              key={row}
              row={row}
              slot={slotOf(form, row)}
              invalid={editor.invalidRows.includes(row)}
              onPress={editor.pickHours}
            />
          ))}
        </TitledSheetBody>
      </RouteSheet>
      <WeekDayTimeSlotSelectModal />
      <ResponseScreenPortal />
    </>
  )
}

function WeekDayItem({
  weekday,
  isSelected,
  onPress,
}: {
  weekday: Weekday
  isSelected: boolean
  /**
   * The chip passes its own weekday, which lets all chips share the one `toggleDay`.
   */
  onPress(weekday: Weekday): void
}) {
  const styles = useStyleSheet(styleSheet)
  return (
    <Chip
      testID={`weekday_${weekday}`}
      size="m"
      variant={isSelected ? 'primaryDark' : 'secondary'}
      style={[styles.chip, styles.fill]}
      onPress={() => onPress(weekday)}
    >
      {getWeekDayNameByIndex(weekday)}
    </Chip>
  )
}

/**
 * A null `row` stands for the hours common to all chosen days: it has no day chip and its test id
 * is `hours_common`, where Monday's is `hours_MONDAY`.
 */
function WeekDayTimeSlot({
  row,
  slot,
  invalid,
  onPress,
}: {
  row: Row
  slot: TimeSlot
  invalid: boolean
  onPress(row: Row): void
}) {
  const styles = useStyleSheet(styleSheet)
  // Start and end are picked together as one range, so a tap on either half reports the same row.
  // A null time becomes an empty value, for which the placeholder is given.
  const half = (placeholder: string, time: string | null) => (
    <DoubleInput.Input fake placeholder={placeholder} value={time ?? ''} onPress={() => onPress(row)} />
  )
  return (
    <View testID={`hours_${row ?? 'common'}`} style={styles.row}>
      {!!row && (
        <Chip size="l" style={[styles.chip, styles.square]}>
          {getWeekDayNameByIndex(row)}
        </Chip>
      )}
      <DoubleInput
        // Only for its dimmed look: the halves take taps.
        disabled
        invalid={invalid}
        style={styles.fill}
        inputLeft={half('Начало', slot.start)}
        inputRight={half('Окончание', slot.end)}
      />
    </View>
  )
}

/**
 * `chip` drops the side padding because its width is set from outside: `fill` shares out the
 * week's line equally, and `square` keeps the day labels of the rows at one width, so that their
 * inputs line up.
 */
const styleSheet = createStyleSheet(({theme: {spaces}}) => ({
  week: {flexDirection: 'row', gap: spaces[1]},
  row: {flexDirection: 'row', alignItems: 'center', gap: spaces[2]},
  fill: {flex: 1},
  chip: {alignItems: 'center', paddingHorizontal: 0},
  square: {width: 56},
}))
