/*
 * Lists the suggestions under the title of their group. The memo holds only while the parent
 * passes the same groups and the same two callbacks; a new function on each letter would redraw
 * all the rows.
 */
import {memo} from 'react'
import {View} from 'react-native'
import type {FulltextSuggest, SuggestGroup} from '~/entities/ke-orders-entity'
import {createStyleSheet, Typography, useStyleSheet} from '~/shared/ui/uikit'
import {FulltextSuggestElement} from './FulltextSuggestElement'

interface Props {
  /**
   * Titles serve as keys, so they must differ between groups, and ids must differ within a group.
   */
  suggestGroups: SuggestGroup[]
  /** Gives the row's press handler. */
  onSuggestClick(row: {item: FulltextSuggest}): () => void
  onSuggestItemRemoved(item: FulltextSuggest): void
}

/** Drawn anew for an answer, not for every letter. The misspelt name is kept. */
export const FullextSearchSuggestGroups = memo(function FullextSearchSuggestGroups({
  suggestGroups,
  onSuggestClick,
  onSuggestItemRemoved,
}: Props) {
  const styles = useStyleSheet(styleSheet)
  // onSuggestClick is called here, during the render, once for each row. It must only build the
  // handler and do nothing else yet.
  return suggestGroups.map(({groupTitle, elements}) => (
    <View key={groupTitle}>
      <Typography font="BodySSemiBold" color="g500" accessibilityRole="header" style={styles.title}>
        {groupTitle}
      </Typography>
      {elements.map(item => (
        <FulltextSuggestElement
          key={item.id}
          item={item}
          onPress={onSuggestClick({item})}
          onRemovePress={onSuggestItemRemoved}
        />
      ))}
    </View>
  ))
})

const styleSheet = createStyleSheet(({theme: {spaces}}) => ({
  title: {marginTop: spaces[3], paddingVertical: spaces[2]},
}))
