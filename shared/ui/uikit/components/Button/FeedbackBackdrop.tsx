import type {ComponentProps} from 'react'
import {StyleSheet} from 'react-native'
import Animated from 'react-native-reanimated'
import {type ColorName, palette} from '../../tokens/colors'
import {changeRgbaAlpha} from '../../utils/changeRgbaAlpha'

const TINTS: Partial<Record<ColorName, string>> = {
  controlPrimaryBrand: changeRgbaAlpha(palette.g500, 0.1),
  controlPrimary: changeRgbaAlpha(palette.g100, 0.1),
  controlSecondary: changeRgbaAlpha(palette.g500, 0.1),
  controlTertiary: changeRgbaAlpha(palette.g500, 0.05),
}

interface FeedbackBackdropProps extends ComponentProps<typeof Animated.View> {
  /** The background of the control, not the tint. */
  color: ColorName
}

/** The tint of a pressed control: above its background, beneath its content. */
export function FeedbackBackdrop({color, style, ...viewProps}: FeedbackBackdropProps) {
  return (
    <Animated.View
      {...viewProps}
      style={[StyleSheet.absoluteFill, styles.backdrop, {backgroundColor: TINTS[color]}, style]}
    />
  )
}

const styles = StyleSheet.create({backdrop: {zIndex: -1}})
