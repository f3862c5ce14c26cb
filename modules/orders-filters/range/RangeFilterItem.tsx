/*
 * Draws a range filter as two number fields and connects it to the selection. The plain row keeps
 * no text of its own: it shows the given range and hands each edit up as a whole new range. The
 * connected one cleans that range and writes it to the atom, from where it comes back as the shown
 * value.
 */
import {located} from '@vandro/utils'
import {useAtomValue, useSetAtom} from 'jotai'
import {useRef} from 'react'
import {View} from 'react-native'
import {
  type RangeFilterItem as RangeFilter,
  type RangeFilterValue,
  rangeFiltersAtom,
  setRangeFiltersAtom,
} from '~/entities/ke-orders-entity'
import {createStyleSheet, DoubleInput, Typography, useStyleSheet} from '~/shared/ui/uikit'
import {cleanRange, EMPTY_RANGE} from './cleanRange'

interface Props {
  filterItem: RangeFilter
  range: RangeFilterValue
  autoFocus?: boolean
  onChangeRange(range: RangeFilterValue): void
  /** Gets the row while one of its fields has the focus, and null afterwards. */
  onFocusChange?(row: View | null): void
}

export function RangeFilterItem({filterItem, range, autoFocus, onChangeRange, onFocusChange}: Props) {
  const styles = useStyleSheet(styleSheet)
  const row = useRef<View>(null)
  // Makes the props that both fields share, so they differ only in the bound they edit and in
  // their test id.
  const field = (bound: keyof RangeFilterValue, testID: string) => ({
    ...located(testID),
    keyboardType: 'number-pad' as const,
    value: range[bound],
    // The other bound is copied along, as the receiver expects both.
    onChangeText: (text: string) => onChangeRange({...range, [bound]: text}),
    // Reports the whole row and not just the field, so that the name above can be kept in view
    // too.
    onFocus: () => onFocusChange?.(row.current),
    onBlur: () => onFocusChange?.(null),
  })
  return (
    <View ref={row} style={styles.row}>
      {/* The comma stays without units too. */}
      <Typography font="BodyM">{`${filterItem.name}, ${filterItem.details?.units ?? ''}`}</Typography>
      <DoubleInput
        inputLeft={
          <DoubleInput.Input
            {...field('fromValue', 'from_price_input')}
            placeholder="от"
            autoFocus={autoFocus}
          />
        }
        inputRight={<DoubleInput.Input {...field('toValue', 'at_price_input')} placeholder="до" />}
      />
    </View>
  )
}

/** Writes each keystroke into the selection. */
export function RangeFilterItemConnected({
  filterItem,
  onFocusChange,
}: Pick<Props, 'filterItem' | 'onFocusChange'>) {
  // A filter that hasn't been touched has no entry yet, and the fields need texts to show.
  const range = useAtomValue(rangeFiltersAtom)[filterItem.id] ?? EMPTY_RANGE
  // The number pad doesn't stop pasted text, so cleaning happens on the way to the atom: "12 500"
  // is stored as "12500", and of "123456789" the first eight digits remain.
  const setRange = useSetAtom(setRangeFiltersAtom)
  return (
    <RangeFilterItem
      filterItem={filterItem}
      range={range}
      onFocusChange={onFocusChange}
      onChangeRange={typed => setRange({filterCode: filterItem.id, ...cleanRange(typed)})}
    />
  )
}

const styleSheet = createStyleSheet(({theme: {spaces}}) => ({row: {gap: spaces[2]}}))
