/*
 * Shows the hints for services as a wrapping row of chips without icons. A press passes on the
 * hint's replacement for the query and its place in the full list of hints.
 */
import {View} from 'react-native'
import {getFulltextSuggestEntityIndex} from '~/entities/ke-orders-entity'
import {Chip, createStyleSheet, useStyleSheet} from '~/shared/ui/uikit'
import type {EntityHintsProps} from './EntityHintsProps'

export function FulltextSearchPservicesBlock({items, unfilteredItems, onPress}: EntityHintsProps) {
  const styles = useStyleSheet(styleSheet)
  // Without hints there is no row, and so no empty margin above the next block.
  if (items.length === 0) return null
  return (
    <View style={styles.row}>
      {items.map(entity => (
        <Chip
          key={`${entity.type}:${entity.id}`}
          testID={`${entity.title}_pservice_block`}
          size="s"
          onPress={() =>
            onPress(entity.inputToReplace, getFulltextSuggestEntityIndex(entity, unfilteredItems))
          }
        >
          {entity.title}
        </Chip>
      ))}
    </View>
  )
}

const styleSheet = createStyleSheet(({theme: {spaces}}) => ({
  row: {flexDirection: 'row', flexWrap: 'wrap', gap: spaces[3], marginTop: spaces[4]},
}))
