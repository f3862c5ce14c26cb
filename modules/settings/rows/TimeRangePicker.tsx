/*
 * Lets the user choose a range of hours, or the whole day with one switch. The range lives in the
 * row's own state with hours that have no leading zero, the form that the options of the
 * drop-downs use; change writes the state and reports the same range to the owner with two-digit
 * hours. There is no separate flag for the whole day: it is derived from the range, where midnight
 * to midnight means all of it.
 */
import {useState} from 'react'
import {Image, StyleSheet, View} from 'react-native'
import {
  addLeadingZero,
  FROM_PREFIX,
  generateTimePickerOptions,
  removeLeadingZero,
  TO_PREFIX,
} from '~/entities/ke-profile-entity'
import {DropDown} from '~/platform/dropDown'
import {DEFAULT_BORDER_RADIUS, GlobalStyles, INDENTS, R, Text} from '~/shared/ui/uikit-rke'
import {COLORS} from '~/shared/ui/uikit-rke/colors/COLORS'
import {rowStyles} from './rowStyles'
import {SwitchItem} from './SwitchItem'

const MIDNIGHT = '0:00'
const ALL_DAY = {from: MIDNIGHT, to: MIDNIGHT}
/**
 * Where the range starts when the whole day is switched off. The hours chosen before it was
 * switched on aren't restored.
 */
const DAYTIME = {from: '9:00', to: '20:00'}

/**
 * Takes hours with or without the leading zero, so it serves both the owner's values and the row's
 * state. A missing end makes it false.
 */
export const getIsAllDayToggleEnabled = (from = '', to = '') =>
  removeLeadingZero(from) === MIDNIGHT && removeLeadingZero(to) === MIDNIGHT

interface Props {
  title: string
  /** Both are read once: a new key makes the row start from other hours. */
  from?: string
  to?: string
  /** The hours have two digits. */
  onTimeRangeChanged(from: string, to: string): void
}

export function TimeRangePicker({title, from = '', to = '', onTimeRangeChanged}: Props) {
  // Stripped of the leading zero so that prefix + time equals one of the options below.
  const [range, setRange] = useState({from: removeLeadingZero(from), to: removeLeadingZero(to)})
  // Choosing midnight in both drop-downs has the same effect as the switch: it turns on and the
  // drop-downs disappear.
  const isAllDay = getIsAllDayToggleEnabled(range.from, range.to)

  // Every change goes through here, so the state and the owner get the same range. DAYTIME, for
  // one, is kept as 9:00 and 20:00 and reported as 09:00 and 20:00.
  function change(next: typeof range) {
    setRange(next)
    onTimeRangeChanged(addLeadingZero(next.from), addLeadingZero(next.to))
  }

  return (
    <View>
      <View style={[rowStyles.headerContainer, styles.header]}>
        <Text style={rowStyles.title}>{title}</Text>
      </View>
      <SwitchItem
        text="В любое время"
        checked={isAllDay}
        onValueChanged={isOn => change(isOn ? ALL_DAY : DAYTIME)}
      />
      {!isAllDay && (
        <View style={styles.selects}>
          <HourSelect
            testID="time_from"
            prefix={FROM_PREFIX}
            time={range.from}
            onChange={from => change({...range, from})}
          />
          <HourSelect
            testID="time_to"
            prefix={TO_PREFIX}
            time={range.to}
            onChange={to => change({...range, to})}
          />
        </View>
      )}
    </View>
  )
}

/**
 * The time goes in and comes out without the prefix.
 */
interface HourSelectProps {
  prefix: string
  time: string
  onChange(time: string): void
  testID: string
}

function HourSelect({prefix, time, onChange, testID}: HourSelectProps) {
  // The options carry the prefix in their values, too. The selected value therefore needs it
  // added, and the chosen one has it cut off: with a prefix of two characters, slice(2) leaves the
  // bare time.
  const options = generateTimePickerOptions(prefix).map(text => ({label: text, value: text}))
  return (
    <View style={GlobalStyles.flex1}>
      <DropDown
        testID={testID}
        options={options}
        selected={prefix + time}
        onChange={option => onChange(option.slice(prefix.length))}
      >
        <View style={styles.field}>
          <Text>{prefix + time}</Text>
          <Image source={R.images.icChevronDropdown} />
        </View>
      </DropDown>
    </View>
  )
}

const styles = StyleSheet.create({
  header: {paddingTop: INDENTS.VERTICAL_SPACING_PADDING, paddingBottom: 0},
  selects: {flexDirection: 'row', gap: 8, paddingHorizontal: INDENTS.SMALL_PADDING, paddingBottom: 8},
  field: {
    height: 44,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: INDENTS.NEW_SMALL_PADDING,
    borderRadius: DEFAULT_BORDER_RADIUS,
    backgroundColor: COLORS.g200,
  },
})
