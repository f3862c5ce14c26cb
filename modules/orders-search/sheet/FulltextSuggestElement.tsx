/*
 * Draws one row of the suggestions: an icon for its kind, the text with the matched parts in bold,
 * and, for a search from the history, a cross that removes it. The row and the cross are separate
 * touch targets with separate handlers.
 */
import type {ComponentType} from 'react'
import {type TextStyle, View} from 'react-native'
import {type FulltextSuggest, FulltextSuggestType} from '~/entities/ke-orders-entity'
import {TouchableOpacity} from '~/platform/touch'
import {createStyleSheet, useStyleSheet, useTheme} from '~/shared/ui/uikit'
import {Icon24Clock, Icon24Search, Icon24XClose} from '~/shared/ui/uikit/icons'
import {CompoundText} from '~/shared/ui/uikit-rke/compound/CompoundText'
import type {CompoundTextPart} from '~/shared/ui/uikit-rke/compound/compoundTypes'
import {DEFAULT_HIT_SLOP} from '~/shared/ui/uikit-rke/styles/constants'

/**
 * Keyed by plain strings, so a type without an entry compiles too and simply finds no icon.
 */
const ICONS: Record<string, ComponentType<{color: string}>> = {
  [FulltextSuggestType.HISTORY]: Icon24Clock,
  [FulltextSuggestType.SUGGEST]: Icon24Search,
  [FulltextSuggestType.POPULAR]: Icon24Search,
}

interface Props {
  item: FulltextSuggest
  /**
   * Already bound to its item by the list, whereas the handler of the cross is shared by the rows
   * and is given the item.
   */
  onPress(): void
  onRemovePress(item: FulltextSuggest): void
}

export function FulltextSuggestElement({item, onPress, onRemovePress}: Props) {
  const styles = useStyleSheet(styleSheet)
  const {colors} = useTheme()
  // May be undefined. The box around the icon is drawn all the same, which keeps the texts of all
  // rows on one line.
  const Icon = ICONS[item.type]
  return (
    // As one element for a screen reader the row would hide its cross.
    <TouchableOpacity accessible={false} style={styles.row} onPress={onPress}>
      <View testID="suggest_view" style={styles.suggest}>
        <View style={styles.icon}>{Icon && <Icon color={colors.g400} />}</View>
        {item.highlight && (
          <CompoundText
            parts={partsOf(item.highlight, styles.bold)}
            wrapperStyle={styles.line}
            textStyle={styles.text}
            everyElementStyle={styles.text}
          />
        )}
      </View>
      {item.type === FulltextSuggestType.HISTORY && (
        <TouchableOpacity
          accessibilityRole="button"
          accessibilityLabel={`Удалить из истории: ${item.text}`}
          hitSlop={DEFAULT_HIT_SLOP}
          onPress={() => onRemovePress(item)}
        >
          <Icon24XClose color={colors.g400} />
        </TouchableOpacity>
      )}
    </TouchableOpacity>
  )
}

/** Our fonts have a family for each weight: a weight alone would change nothing. */
const partsOf = (highlight: NonNullable<FulltextSuggest['highlight']>, bold: TextStyle): CompoundTextPart[] =>
  highlight.map(({type, text, style}) => ({
    type: type ?? '',
    text,
    style: (style?.fontWeight === 'bold' || Number(style?.fontWeight) >= 500) && bold,
  }))

/**
 * The bold style is a font of its own. A part with weight "600" gets it, as 600 >= 500, and so
 * does "bold", which is compared by name because it is no number. With "400" or no weight the part
 * keeps the plain text style. The icon's box is as wide as the icon, with a margin of 8 before the
 * text.
 */
const styleSheet = createStyleSheet(({theme: {colors, oldFonts}}) => ({
  row: {flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', paddingVertical: 12},
  suggest: {flex: 1, flexDirection: 'row', alignItems: 'center'},
  icon: {width: 24, height: 24, marginRight: 8},
  line: {flex: 1},
  text: {...oldFonts.BodyL, color: colors.g500},
  bold: oldFonts.BodyLSemiBold,
}))
