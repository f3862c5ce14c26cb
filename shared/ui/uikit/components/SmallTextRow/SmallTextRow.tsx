/*
 * Sets a line of text between two optional slots, with vertical padding chosen by the font.
 */
import type {ReactNode} from 'react'
import {type StyleProp, type TextStyle, View, type ViewStyle} from 'react-native'
import {createStyleSheet} from '../../theme/createStyleSheet'
import {useStyleSheet} from '../../theme/useStyleSheet'
import {Typography, type TypographyProps} from '../Typography/Typography'

/**
 * A font that is not listed gets no vertical padding.
 */
const VERTICAL_PADDINGS: Partial<Record<string, number>> = {BodyS: 2, BodyM: 5, BodyL: 5}

/** What is not named here goes to the text. */
export interface SmallTextRowProps extends Omit<TypographyProps, 'style'> {
  leading?: ReactNode
  trailing?: ReactNode
  style?: StyleProp<ViewStyle>
  typographyStyle?: StyleProp<TextStyle>
}

export function SmallTextRow({
  leading,
  trailing,
  font = 'BodyM',
  style,
  typographyStyle,
  ...text
}: SmallTextRowProps) {
  const styles = useStyleSheet(styleSheet)
  // React prints a 0, so it counts as text although it is falsy. Without text the slots drop their
  // margins, and a lone icon has no gap beside it.
  const hasText = !!text.children || text.children === 0
  return (
    <View style={[styles.row, {paddingVertical: VERTICAL_PADDINGS[font]}, style]}>
      {!!leading && <View style={hasText && styles.leading}>{leading}</View>}
      <Typography font={font} style={[styles.text, typographyStyle]} {...text} />
      {!!trailing && <View style={hasText && styles.trailing}>{trailing}</View>}
    </View>
  )
}

/**
 * The text may shrink, so a long one gives way to the slots instead of pushing them out.
 */
const styleSheet = createStyleSheet(({theme}) => ({
  row: {flexDirection: 'row', alignItems: 'center', ...theme.INTERNAL_highlightStyle},
  text: {flexShrink: 1},
  leading: {marginRight: theme.spaces[1]},
  trailing: {marginLeft: theme.spaces[1]},
}))
