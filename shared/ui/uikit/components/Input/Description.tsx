/*
 * Draws a small line of text with an optional warning icon before it. The row carries the dimming
 * and the caller's style, while the font and the color go to the text inside.
 */
import {type StyleProp, View, type ViewStyle} from 'react-native'
import {Icon} from '../../icons'
import {createStyleSheet} from '../../theme/createStyleSheet'
import {useStyleSheet} from '../../theme/useStyleSheet'
import {TOKENS} from '../../tokens/TOKENS'
import {Typography, type TypographyProps} from '../Typography/Typography'

export interface DescriptionProps extends Omit<TypographyProps, 'style'> {
  invalid?: boolean
  showErrorIcon?: boolean
  style?: StyleProp<ViewStyle>
}

/**
 * `invalid` colors the text but doesn't bring the icon: `showErrorIcon` alone decides that.
 * `disabled` stops at the row and isn't passed on to the text.
 */
export function Description({
  invalid,
  disabled,
  showErrorIcon,
  font = 'BodyS',
  color,
  style,
  ...textProps
}: DescriptionProps) {
  const styles = useStyleSheet(styleSheet)
  return (
    <View style={[styles.row, disabled && styles.disabled, style]}>
      {showErrorIcon && (
        <Icon name="alertTriangleColorful" size={16} testID="errorIcon" style={styles.icon} />
      )}
      <Typography {...textProps} font={font} color={invalid ? 'errorText' : color} style={styles.text} />
    </View>
  )
}

/**
 * Without the shrink a long text would run past the row instead of wrapping beside the icon.
 */
const styleSheet = createStyleSheet(({theme}) => ({
  row: {flexDirection: 'row', alignItems: 'center'},
  disabled: {opacity: TOKENS.opacity.disabled},
  icon: {marginLeft: -2, marginRight: theme.spaces[1]},
  text: {flexShrink: 1},
}))
