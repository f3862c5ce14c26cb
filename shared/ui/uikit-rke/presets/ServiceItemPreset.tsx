/*
 * Draws one service: its title with the price beneath, an icon at the right of both, and a
 * description across the row below. The flags only choose between variants, and nothing is kept
 * between renders. A block outranks the rest: it removes the price and takes the icon's place from
 * the attention mark. Colours, fonts and spacing come from the theme through the stylesheet at the
 * end.
 */
import {Text, View} from 'react-native'
import {Icon24AlertCircle, Icon24Lock} from '~/shared/ui/uikit/icons'
import {createStyleSheet} from '~/shared/ui/uikit/theme/createStyleSheet'
import {useStyleSheet} from '~/shared/ui/uikit/theme/useStyleSheet'
import {
  SERVICE_ITEM_DESCRIPTION_LOCATOR,
  SERVICE_ITEM_LABEL_LOCATOR,
  SERVICE_ITEM_PRESET_LOCATOR,
  SERVICE_ITEM_PRICE_LOCATOR,
} from './frame/locators'
import type {TextInfoProps} from './frame/TextInfo'

interface Props extends TextInfoProps {
  /**
   * Null, undefined and an empty string all leave the price line out.
   */
  price?: string | null
  /**
   * Gives the price the title's primary colour; otherwise it has the secondary colour of the
   * description.
   */
  isSpecifiedPrice?: boolean
  isBold?: boolean
  /** Shows a lock and no price. */
  isBlocked?: boolean
  /**
   * Has no effect while `isBlocked` is set, because both icons share one place.
   */
  isAttention?: boolean
}

export function ServiceItemPreset({
  title,
  description,
  price,
  isSpecifiedPrice,
  isBold,
  isBlocked,
  isAttention,
}: Props) {
  const styles = useStyleSheet(stylesheet)
  return (
    <View style={styles.row} testID={SERVICE_ITEM_PRESET_LOCATOR}>
      <View style={styles.firstLine}>
        <View style={styles.texts}>
          <Text
            style={isBold ? styles.bold : styles.primary}
            numberOfLines={1}
            testID={SERVICE_ITEM_LABEL_LOCATOR}
          >
            {title}
          </Text>
          {price && !isBlocked ? (
            <Text
              style={isSpecifiedPrice ? styles.primary : styles.secondary}
              testID={SERVICE_ITEM_PRICE_LOCATOR}
            >
              {price}
            </Text>
          ) : null}
        </View>
        {isBlocked ? <Icon24Lock /> : isAttention && <Icon24AlertCircle />}
      </View>
      {description ? (
        <Text style={[styles.secondary, styles.description]} testID={SERVICE_ITEM_DESCRIPTION_LOCATOR}>
          {description}
        </Text>
      ) : null}
    </View>
  )
}

/**
 * `texts` takes the width that the icon leaves, so a long title is cut to one line instead of
 * pushing the icon out.
 */
export const stylesheet = createStyleSheet(({theme: {colors, fonts, spaces}}) => ({
  row: {flexGrow: 1, flexShrink: 1, padding: spaces[2], marginBottom: spaces[1]},
  firstLine: {flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: spaces[2]},
  texts: {flex: 1},
  bold: {...fonts.titleM, color: colors.textPrimary},
  primary: {...fonts.bodyM, color: colors.textPrimary},
  secondary: {...fonts.bodyM, color: colors.textSecondary},
  description: {marginVertical: spaces[2]},
}))
