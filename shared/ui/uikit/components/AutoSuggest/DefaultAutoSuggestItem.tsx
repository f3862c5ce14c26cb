/*
 * Draws one suggestion as a row to tap: its text with the matching parts in another font, a
 * description under it, and a check mark if it is the chosen one. A tap hands back the key, the
 * item and its place, so one handler can serve all the rows of a list.
 */
import {memo} from 'react'
import {Text} from 'react-native'
import {TouchableOpacity} from '~/platform/touch'
import {Icon24Check} from '../../icons'
import {createStyleSheet} from '../../theme/createStyleSheet'
import {useStyleSheet} from '../../theme/useStyleSheet'
import {useTheme} from '../../theme/useTheme'
import {TextRow, type TextRowProps} from '../TextRow/TextRow'
import type {AutoSuggestItem, HighlightedPart, SuggestionKey} from './suggestions'

export interface AutoSuggestItemProps<Item extends AutoSuggestItem>
  extends Pick<TextRowProps, 'leading' | 'trailing' | 'verticalAlign' | 'style' | 'testID'> {
  item: Item
  itemKey: SuggestionKey
  index: number
  isSelected?: boolean
  /**
   * When given, these are drawn instead of the item's `text`, so together they have to spell all
   * of it. An empty array would leave the row without text; only a missing one falls back.
   */
  highlightedParts?: HighlightedPart[]
  suggestTextNumberOfLines?: number
  onSuggestionSelected?: (key: SuggestionKey, item: Item, index: number) => void
  textTestID?: string
}

function SuggestionRow<Item extends AutoSuggestItem>({
  item,
  itemKey,
  index,
  isSelected,
  highlightedParts,
  leading,
  trailing,
  verticalAlign,
  suggestTextNumberOfLines,
  onSuggestionSelected,
  style,
  testID = 'DefaultAutoSuggestItem',
  textTestID = 'DefaultAutoSuggestItemText',
}: AutoSuggestItemProps<Item>) {
  const {colors} = useTheme()
  const styles = useStyleSheet(styleSheet)
  // A `trailing` of the caller's replaces the check mark. Only null or undefined lets the mark
  // through, so `false` hides it even on the chosen row.
  return (
    <TouchableOpacity
      testID={testID}
      style={style}
      onPress={() => onSuggestionSelected?.(itemKey, item, index)}
    >
      <TextRow
        testID={textTestID}
        numberOfLines={suggestTextNumberOfLines}
        subtitle={item.description}
        subtitleNumberOfLines={1}
        verticalAlign={verticalAlign}
        leading={leading}
        trailing={trailing ?? (isSelected && <Icon24Check color={colors.accentGreen} />)}
      >
        {highlightedParts?.map(({highlighted, text}, place) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: the parts of one text, which may repeat
          <Text key={place} style={highlighted && styles.highlighted}>
            {text}
          </Text>
        )) ?? item.text}
      </TextRow>
    </TouchableOpacity>
  )
}

// `memo` forgets the type parameter.
export const DefaultAutoSuggestItem = memo(SuggestionRow) as typeof SuggestionRow

const styleSheet = createStyleSheet(({theme}) => {
  // Only the family and the weight are taken, so a highlighted part keeps the size of the text
  // around it.
  const {fontFamily, fontWeight} = theme.oldFonts.BodyLSemiBold
  return {highlighted: {fontFamily, fontWeight}}
})
