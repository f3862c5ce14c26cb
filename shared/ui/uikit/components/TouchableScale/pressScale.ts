import type {ViewProps} from 'react-native'
import {type SharedValue, useAnimatedStyle, useSharedValue, withTiming} from 'react-native-reanimated'

export interface TouchableScaleProps extends ViewProps {
  onPress?(): void
  /** Runs on the animation thread at the end of a press, before `onPress`. Only with a gesture type other than "native". */
  onPressWorklet?(): void
  /** The scale while the finger is down. */
  scaleSize?: number
  disabled?: boolean
}

/** `progress` is 0 at rest and 1 when pressed. */
export function usePressScale(scaleSize = 0.95) {
  const progress = useSharedValue(0)
  const scaleStyle = useAnimatedStyle(() => ({transform: [{scale: 1 + (scaleSize - 1) * progress.value}]}))
  return {progress, scaleStyle}
}

export function animateScale(progress: SharedValue<number>, target: 0 | 1) {
  'worklet'
  progress.value = withTiming(target)
}
