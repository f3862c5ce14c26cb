import {useCallback, useState} from 'react'
import {Animated, Easing} from 'react-native'

interface Timing {
  duration: number
  easing: (progress: number) => number
}

export const BooleanAnimationPresets = {
  EASE_IN_OUT: {duration: 250, easing: Easing.inOut(Easing.ease)},
  LINEAR: {duration: 250, easing: Easing.linear},
} satisfies Record<string, Timing>

/** A value that moves between the two given ends, and what sends it to one of them. */
export function useBooleanCustomizableAnimatedValue(
  initial: boolean,
  {whenFalse, whenTrue, duration, easing}: Timing & {whenFalse: number; whenTrue: number},
) {
  const [value] = useState(() => new Animated.Value(initial ? whenTrue : whenFalse))
  const moveTo = useCallback(
    (flag: boolean) => {
      const toValue = flag ? whenTrue : whenFalse
      // The native driver would refuse a value that sets a size or a margin.
      Animated.timing(value, {toValue, duration, easing, useNativeDriver: false}).start()
    },
    [value, whenFalse, whenTrue, duration, easing],
  )
  return [moveTo, value] as const
}

/** 1 for true, 0 for false. */
export const useBooleanAnimatedValue = (
  initial: boolean,
  preset: Timing = BooleanAnimationPresets.EASE_IN_OUT,
) => useBooleanCustomizableAnimatedValue(initial, {whenFalse: 0, whenTrue: 1, ...preset})
