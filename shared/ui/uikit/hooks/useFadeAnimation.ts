/*
 * Fades an element between two opacities held in one shared value, which `animatedStyle` follows.
 * A fade that is asked for during another replaces it and goes on from the present opacity. Only
 * `fadeIn` takes a duration.
 */
import {useCallback} from 'react'
import {useAnimatedStyle, useSharedValue, withTiming} from 'react-native-reanimated'

const DURATION = 200

interface FadeOptions {
  /** The opacity when hidden. */
  start: number
  /** The opacity when visible. */
  end: number
  /**
   * Left out, the element begins at `start`.
   */
  defaultVisible?: boolean
}

export function useFadeAnimation({start, end, defaultVisible}: FadeOptions) {
  const opacity = useSharedValue(defaultVisible ? end : start)
  const animatedStyle = useAnimatedStyle(() => ({opacity: opacity.value}))

  const fadeIn = useCallback(
    (duration = DURATION) => opacity.set(withTiming(end, {duration})),
    [opacity, end],
  )
  const fadeOut = useCallback(() => opacity.set(withTiming(start, {duration: DURATION})), [opacity, start])

  return {animatedStyle, fadeIn, fadeOut}
}
