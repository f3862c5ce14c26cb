/*
 * Draws a horizontal line, alone or beside a caption. Without children the result is one plain
 * view; with them it is a row in which the line takes the width that the caption leaves.
 */
import {View, type ViewProps} from 'react-native'
import {createStyleSheet} from '../../theme/createStyleSheet'
import {useStyleSheet} from '../../theme/useStyleSheet'
import {useTheme} from '../../theme/useTheme'
import type {ColorName} from '../../tokens/colors'
import {Typography} from '../Typography/Typography'
import type {TypographyFont} from '../Typography/textStyles'

/** The children are its caption. */
export interface DividerProps extends ViewProps {
  /** Of the caption. Any other value leaves it out. */
  textPosition?: 'left' | 'middle'
  color?: ColorName
  font?: TypographyFont
  variant?: 'normal' | 'bold'
}

export function Divider({
  textPosition = 'left',
  color = 'borderSecondary',
  font,
  variant,
  style,
  children,
  ...props
}: DividerProps) {
  const {colors} = useTheme()
  const styles = useStyleSheet(styleSheet)
  const stroke = {height: variant === 'bold' ? 3 : 1, backgroundColor: colors[color]}
  // Here `style` and the other props go to the line itself; with a caption they go to the row
  // around it. The `testID` follows the spread, so a host's own does not replace it here.
  if (!children) return <View {...props} testID="divider" style={[stroke, style]} />

  // In the middle position this element is used twice, and equal `flex` gives both lines the same
  // length, which centres the caption.
  const line = <View testID="divider" style={[stroke, styles.line]} />
  return (
    <View {...props} style={[styles.row, style]}>
      {textPosition === 'middle' && line}
      {(textPosition === 'left' || textPosition === 'middle') && (
        <Typography font={font} color="textHint" style={styles.caption}>
          {children}
        </Typography>
      )}
      {line}
    </View>
  )
}

/**
 * The caption may shrink, so a long one wraps inside the row instead of running out of it.
 */
const styleSheet = createStyleSheet(({theme}) => ({
  row: {flexDirection: 'row', alignItems: 'center', gap: theme.spaces[2], ...theme.INTERNAL_highlightStyle},
  caption: {flexShrink: 1},
  line: {flex: 1},
}))
