import {type Ref, useDeferredValue} from 'react'
import {Text, type TextProps} from 'react-native'
import {useStyleSheet} from '../../theme/useStyleSheet'
import {getTextWithParsedEmoji} from './getTextWithParsedEmoji'
import {type TypographyColor, type TypographyFont, textStyles} from './textStyles'

export interface TypographyProps extends TextProps {
  font?: TypographyFont
  /** Wins over a colour in `style`, unless it is "inherit". */
  color?: TypographyColor
  /** Turns references such as "&#128512;" in a plain text into their characters. */
  parseEmoji?: boolean
  /** Keeps the font's full size on a small screen. */
  disableAdaptive?: boolean
  ref?: Ref<Text>
}

export function Typography({
  font = 'BodyM',
  color = 'textPrimary',
  parseEmoji = false,
  disableAdaptive = false,
  selectable = false,
  style,
  children,
  ...textProps
}: TypographyProps) {
  const ownStyle = useStyleSheet(textStyles)(font, color, disableAdaptive)
  // Android ignores `selectable` on a text that is not attached yet, so it comes with the second drawing.
  // A text that isn't selectable gives no first value, and is spared that drawing.
  const isSelectable = useDeferredValue(selectable, selectable ? false : undefined)
  return (
    <Text {...textProps} style={style ? [style, ownStyle] : ownStyle} selectable={isSelectable}>
      {parseEmoji && typeof children === 'string' ? getTextWithParsedEmoji(children) : children}
    </Text>
  )
}

Typography.displayName = 'Typography'
