/*
 * Shows the hints for places and times as a wrapping row of chips. A press hands over the hint's
 * own replacement for the query, along with its index among all the hints.
 */
import {View} from 'react-native'
import {getFulltextSuggestEntityIndex} from '~/entities/ke-orders-entity'
import {Chip, createStyleSheet, useStyleSheet, useTheme} from '~/shared/ui/uikit'
import {Icon16Calendar, Icon16PinMapSolid} from '~/shared/ui/uikit/icons'
import type {EntityHintsProps} from './EntityHintsProps'

export function FulltextSearchGeoTimeBlock({items, unfilteredItems, onPress}: EntityHintsProps) {
  const styles = useStyleSheet(styleSheet)
  const {colors} = useTheme()
  // Nothing is drawn for an empty list, since the row's margins would leave a gap.
  if (items.length === 0) return null
  return (
    <View style={styles.row}>
      {items.map(entity => {
        // Whatever is not a time gets the pin, so a new kind of hint sent here would look like a
        // place. Keys join type and id, so "GEO:5" and "TIME:5" don't clash.
        const Icon = entity.type === 'TIME' ? Icon16Calendar : Icon16PinMapSolid
        return (
          <Chip
            key={`${entity.type}:${entity.id}`}
            size="s"
            iconLeft={<Icon color={colors.g400} />}
            onPress={() =>
              onPress(entity.inputToReplace, getFulltextSuggestEntityIndex(entity, unfilteredItems))
            }
          >
            {entity.title}
          </Chip>
        )
      })}
    </View>
  )
}

const styleSheet = createStyleSheet(({theme: {spaces}}) => ({
  row: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    gap: spaces[3],
    marginTop: spaces[3],
    marginBottom: spaces[1],
  },
}))
