/*
 * Draws text that dims a little while pressed and to half when disabled. The variant gives the
 * name of a colour and the theme gives its value.
 */
import {located} from '@vandro/utils'
import type {PropsWithChildren} from 'react'
import {type StyleProp, StyleSheet, Text, type TextStyle, type ViewStyle} from 'react-native'
import {TouchableOpacity} from '~/platform/touch'
import {useTheme} from '../../theme/useTheme'
import {TEXT_ACTION_VARIANTS, type TextActionVariant} from './textActionVariants'

export interface TextActionProps extends PropsWithChildren {
  variant?: TextActionVariant
  disabled?: boolean
  onPress?(): void
  /**
   * Goes to the touchable around the text, after its own padding, and so can replace it.
   */
  style?: StyleProp<ViewStyle>
  /**
   * Comes last on the text, so it overrides the font, the colour and even the dimming: an opacity
   * given here replaces the 0.5 of a disabled action.
   */
  textStyle?: StyleProp<TextStyle>
  testID?: string
}

/** A line of text that can be pressed. */
export function TextAction({
  variant = 'default',
  disabled,
  onPress,
  style,
  textStyle,
  testID,
  children,
}: TextActionProps) {
  const {colors, fonts, INTERNAL_highlightStyle} = useTheme()
  const color = colors[TEXT_ACTION_VARIANTS[variant].text]
  return (
    <TouchableOpacity
      {...located(testID)}
      activeOpacity={0.7}
      disabled={disabled}
      onPress={onPress}
      style={[styles.action, INTERNAL_highlightStyle, style]}
    >
      <Text style={[fonts.controlM, {color}, disabled && styles.disabled, textStyle]}>{children}</Text>
    </TouchableOpacity>
  )
}

const styles = StyleSheet.create({
  action: {paddingVertical: 2},
  // On the text, because the touchable reads its own opacity only when it is mounted or pressed.
  disabled: {opacity: 0.5},
})
