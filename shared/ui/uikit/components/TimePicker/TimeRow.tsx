import range from 'lodash/range'
import {useWindowDimensions, View} from 'react-native'
import {createStyleSheet} from '../../theme/createStyleSheet'
import {useStyleSheet} from '../../theme/useStyleSheet'
import {Chip} from '../Chip/Chip'
import {Typography} from '../Typography/Typography'

interface Props {
  slots: string[]
  columns: number
  selectedSlots: readonly string[]
  /** The first and the last selected slot are drawn dark. */
  marksEdges: boolean
  onChange: (slot: string, isChecked: boolean) => void
}

/** Characters: an interval such as "08:00-09:00" fits a quarter of the row only in a smaller type. */
const LONGEST_IN_FULL_SIZE = 8
/** Points: on a narrower phone it fits only in the smallest. */
const NARROWEST_FOR_SMALL_SIZE = 400

export function TimeRow({slots, columns, selectedSlots, marksEdges, onChange}: Props) {
  const styles = useStyleSheet(styleSheet)
  const {width} = useWindowDimensions()
  const edges = marksEdges ? [selectedSlots[0], selectedSlots.at(-1)] : []

  function drawSlot(slot: string) {
    const isSelected = selectedSlots.includes(slot)
    return (
      <Chip
        testID={`timeSlot-${slot}`}
        variant={edges.includes(slot) ? 'primaryDark' : 'secondary'}
        isSelected={isSelected}
        style={styles.chip}
        onPress={() => onChange(slot, !isSelected)}
      >
        {columns > 2 && slot.length > LONGEST_IN_FULL_SIZE ? (
          <Typography font={width < NARROWEST_FOR_SMALL_SIZE ? 'BodyXS' : 'BodyS'} color="inherit">
            {slot}
          </Typography>
        ) : (
          slot
        )}
      </Chip>
    )
  }

  // A short row is filled up with empty cells, so that its slots stay under the others.
  return (
    <View style={styles.row}>
      {range(columns).map(column => {
        const slot = slots[column]
        return (
          <View key={column} style={styles.cell}>
            {slot !== undefined && drawSlot(slot)}
          </View>
        )
      })}
    </View>
  )
}

const styleSheet = createStyleSheet(({theme}) => ({
  row: {width: '100%', flexDirection: 'row', gap: theme.spaces[2]},
  cell: {flex: 1},
  chip: {paddingHorizontal: 0},
}))
