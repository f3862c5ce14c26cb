/*
 * Lays out a line of text with optional content before and after it, and optional small texts
 * above and below. The main text is built once and then placed in one of two layouts: `alignRight`
 * returns early with a reversed row, and otherwise the full row is drawn.
 */
import type {ReactNode} from 'react'
import {type StyleProp, type TextStyle, View, type ViewStyle} from 'react-native'
import {createStyleSheet} from '../../theme/createStyleSheet'
import {useStyleSheet} from '../../theme/useStyleSheet'
import {TOKENS} from '../../tokens/TOKENS'
import {Typography, type TypographyProps} from '../Typography/Typography'

/** What is not listed here goes to the main text. */
export interface TextRowProps extends Omit<TypographyProps, 'style'> {
  /** Small, above the main text. */
  label?: string
  /**
   * A string is set as small hint text, and an empty one draws nothing. Any other node is drawn as
   * it is.
   */
  subtitle?: ReactNode
  /**
   * Has an effect only when the subtitle is a string.
   */
  subtitleNumberOfLines?: number
  leading?: ReactNode
  trailing?: ReactNode
  /** From right to left, with nothing but `leading` and the main text. */
  alignRight?: boolean
  /**
   * Replaces the centring of the row, but not with `alignRight`.
   */
  verticalAlign?: ViewStyle['alignItems']
  style?: StyleProp<ViewStyle>
  /**
   * Reaches the main text only, not the label or the subtitle.
   */
  typographyStyle?: StyleProp<TextStyle>
}

export function TextRow({
  label,
  subtitle,
  subtitleNumberOfLines,
  leading,
  trailing,
  alignRight,
  verticalAlign,
  disabled,
  font = 'BodyL',
  style,
  typographyStyle,
  ...textProps
}: TextRowProps) {
  const styles = useStyleSheet(styleSheet)
  // Fades the whole row, `leading` and `trailing` included. `disabled` is taken out of the text
  // props, so the main text doesn't receive it.
  const dimmed = disabled && styles.disabled
  const text = <Typography {...textProps} font={font} style={typographyStyle} />

  if (alignRight) {
    // In a reversed row the first child stands at the right edge, so its space towards the text is
    // on its left.
    return (
      <View style={[styles.row, styles.reversed, dimmed, style]}>
        {!!leading && <View style={styles.leadingAtRight}>{leading}</View>}
        <View style={styles.texts}>{text}</View>
      </View>
    )
  }
  return (
    <View style={[styles.row, verticalAlign && {alignItems: verticalAlign}, dimmed, style]}>
      {!!leading && <View style={styles.leading}>{leading}</View>}
      <View style={styles.texts}>
        {!!label && (
          <Typography font="BodyS" color="textHint">
            {label}
          </Typography>
        )}
        {text}
        {typeof subtitle === 'string'
          ? !!subtitle && (
              <Typography
                testID="subtitle"
                font="BodyS"
                color="textHint"
                numberOfLines={subtitleNumberOfLines}
              >
                {subtitle}
              </Typography>
            )
          : subtitle}
      </View>
      {!!trailing && <View style={styles.trailing}>{trailing}</View>}
    </View>
  )
}

/**
 * The texts may shrink and the trailing part may not, so a long text gives way first. The auto
 * margin pushes the trailing part to the far edge.
 */
const styleSheet = createStyleSheet(({theme}) => ({
  row: {flexDirection: 'row', alignItems: 'center', paddingVertical: 8, ...theme.INTERNAL_highlightStyle},
  reversed: {flexDirection: 'row-reverse'},
  disabled: {opacity: TOKENS.opacity.disabled},
  leading: {paddingRight: theme.spaces[2]},
  leadingAtRight: {paddingLeft: theme.spaces[2]},
  texts: {flexShrink: 1},
  trailing: {flexShrink: 0, marginLeft: 'auto', paddingLeft: theme.spaces[1]},
}))
