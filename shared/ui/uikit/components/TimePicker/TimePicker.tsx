import {usePrevious} from '@vandro/hooks'
import {useEffect, useMemo} from 'react'
import {View, type ViewProps} from 'react-native'
import {createStyleSheet} from '../../theme/createStyleSheet'
import {useStyleSheet} from '../../theme/useStyleSheet'
import {chunkArray} from '../../utils/chunkArray'
import {TimeRow} from './TimeRow'
import {
  calculateMapFromSlots,
  generateTimeSlots,
  getConsecutiveSlots,
  normalizeIntervalLength,
  type SlotRange,
  toggleSlot,
} from './timeSlots'

export interface TimePickerProps extends ViewProps, SlotRange {
  selectedSlots: readonly string[]
  onChange: (slots: string[]) => void
  /** In place of the slots of the range. */
  customSlots?: readonly string[]
  /** The selection is one unbroken run, chosen by its two ends. */
  onlyConsecutiveSlots?: boolean
  /** Draws the ends of that run dark. */
  _unstable_rangeMode?: boolean
}

/** A grid of time slots. With `intervalLength` given, it drops a selection that no longer fits its slots. */
export function TimePicker({
  selectedSlots,
  onChange,
  minTime,
  maxTime,
  intervalLength,
  customSlots,
  onlyConsecutiveSlots = false,
  _unstable_rangeMode = false,
  style,
  ...viewProps
}: TimePickerProps) {
  const styles = useStyleSheet(styleSheet)
  const slots = useMemo(
    () => customSlots ?? generateTimeSlots({minTime, maxTime, intervalLength}),
    [customSlots, minTime, maxTime, intervalLength],
  )
  const columns = normalizeIntervalLength(intervalLength) > 1 ? 2 : 4

  const lengthBefore = usePrevious(intervalLength)
  // biome-ignore lint/correctness/useExhaustiveDependencies: a length that has become the one before is no news
  useEffect(() => {
    if (lengthBefore === undefined) return
    // After a new length both may report: first an empty selection, then the slots that are still offered.
    if (!Object.is(lengthBefore, intervalLength)) onChange([])
    const offered = calculateMapFromSlots(slots)
    const kept = selectedSlots.filter(slot => offered[slot])
    if (kept.length < selectedSlots.length) onChange(kept)
  }, [intervalLength, slots, selectedSlots, onChange])

  function tap(slot: string, isChecked: boolean) {
    onChange(
      onlyConsecutiveSlots
        ? getConsecutiveSlots(slots, selectedSlots, slot)
        : toggleSlot(selectedSlots, slot, isChecked),
    )
  }

  return (
    <View {...viewProps} style={[styles.grid, style]}>
      {chunkArray(slots, columns).map(row => (
        <TimeRow
          key={row.join()}
          slots={row}
          columns={columns}
          selectedSlots={selectedSlots}
          marksEdges={onlyConsecutiveSlots && _unstable_rangeMode}
          onChange={tap}
        />
      ))}
    </View>
  )
}

const styleSheet = createStyleSheet(({theme}) => ({grid: {alignItems: 'center', gap: theme.spaces[3]}}))
