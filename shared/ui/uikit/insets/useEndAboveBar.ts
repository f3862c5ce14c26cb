import type {StyleProp, ViewStyle} from 'react-native'
import {useTheme} from '../theme/useTheme'
import {aboveBar} from './aboveBar'

/** The `contentContainerStyle` of what scrolls behind the phone's own bar: its end comes out above that. */
export function useEndAboveBar(style?: StyleProp<ViewStyle>) {
  return [style, aboveBar(style, useTheme())]
}
