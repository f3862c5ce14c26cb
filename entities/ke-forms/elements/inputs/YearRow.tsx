/*
 * Shows a horizontal row of year chips and reports the pressed one through `onChoose`. It keeps no
 * choice of its own: the parent passes `chosen` back, and the row scrolls to that chip once it is
 * laid out.
 */
import {createRange} from '@vandro/utils'
import {useRef} from 'react'
import {type LayoutChangeEvent, ScrollView, StyleSheet} from 'react-native'
import {Chip} from '~/shared/ui/uikit'

/**
 * Leaves part of the earlier chips in sight: a chosen chip at x = 300 scrolls the row to 220.
 */
const SEEN_BEFORE_CHOSEN = 80

/**
 * Both ends are included: 2020 to 2024 makes five chips, from 2024 down to 2020.
 */
interface Props {
  first: number
  last: number
  chosen: number
  onChoose(year: number): void
}

/** The latest year comes first: most days that a form asks for are not long ago. */
export function YearRow({first, last, chosen, onChoose}: Props) {
  const row = useRef<ScrollView>(null)
  const showChosen = ({nativeEvent: {layout}}: LayoutChangeEvent) =>
    row.current?.scrollTo({x: layout.x - SEEN_BEFORE_CHOSEN, animated: false})

  return (
    <ScrollView
      ref={row}
      horizontal
      showsHorizontalScrollIndicator={false}
      keyboardShouldPersistTaps="handled"
      style={styles.row}
      contentContainerStyle={styles.years}
    >
      {createRange(last - first + 1, first)
        .reverse()
        .map(year => (
          <Chip
            key={year}
            role="button"
            isSelected={year === chosen}
            onLayout={year === chosen ? showChosen : undefined}
            onPress={() => onChoose(year)}
          >
            {String(year)}
          </Chip>
        ))}
    </ScrollView>
  )
}

const styles = StyleSheet.create({row: {flexGrow: 0, marginBottom: 16}, years: {gap: 8}})
