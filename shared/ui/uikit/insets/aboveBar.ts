import {type StyleProp, StyleSheet, type ViewStyle} from 'react-native'
import type {Theme} from '../theme/Theme'

/** The bottom padding of a style, with the phone's own bar added. */
export function aboveBar(style: StyleProp<ViewStyle>, {insets}: Theme) {
  const {
    padding = 0,
    paddingVertical = padding,
    paddingBottom = paddingVertical,
  } = StyleSheet.flatten(style) ?? {}
  return {paddingBottom: Number(paddingBottom) + insets.bottom}
}
