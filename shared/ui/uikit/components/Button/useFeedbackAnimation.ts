import {useCallback} from 'react'
import {useAnimatedStyle, useSharedValue, withTiming} from 'react-native-reanimated'
import {EASE_OUT} from '../../tokens/easings'

const TIMING = {duration: 100, easing: EASE_OUT}

/** Fades a `FeedbackBackdrop` in on a press and out on its release. `animate` runs on either thread. */
export function useFeedbackAnimation() {
  const progress = useSharedValue(0)
  const opacityAnimatedStyle = useAnimatedStyle(() => ({opacity: progress.value}))

  const animate = useCallback(
    (isPressed: boolean) => {
      'worklet'
      progress.value = withTiming(isPressed ? 1 : 0, TIMING)
    },
    [progress],
  )

  return {animate, opacityAnimatedStyle, /** @unreached */ progress}
}
