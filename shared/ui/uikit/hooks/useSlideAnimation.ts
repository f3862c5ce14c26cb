/*
 * Slides an element vertically between two offsets held in one shared value, which `animatedStyle`
 * follows. Both slides are worklets, so they can also be called on the animation thread.
 */
import {useCallback} from 'react'
import {useAnimatedStyle, useSharedValue, type WithTimingConfig, withTiming} from 'react-native-reanimated'
import {scheduleOnRN} from 'react-native-worklets'
import {EASE_IN_OUT} from '../tokens/easings'

const DURATION = 200

interface SlideOptions {
  start: number
  end: number
  /** Begins at `end`. */
  defaultMoved?: boolean
  /** Called when a slide to `start` ends, also when it was cut short. */
  onSlideUp?: () => void
  /**
   * Spread over the defaults, so its duration or easing wins. A new object on each drawing also
   * makes new slide functions.
   */
  config?: WithTimingConfig
}

export function useSlideAnimation({start, end, defaultMoved, onSlideUp, config}: SlideOptions) {
  const translateY = useSharedValue(defaultMoved ? end : start)
  const animatedStyle = useAnimatedStyle(() => ({transform: [{translateY: translateY.value}]}))

  const slideDown = useCallback(() => {
    'worklet'
    translateY.value = withTiming(end, {duration: DURATION, easing: EASE_IN_OUT, ...config})
  }, [translateY, end, config])

  const slideUp = useCallback(() => {
    'worklet'
    translateY.value = withTiming(start, {duration: DURATION, easing: EASE_IN_OUT, ...config}, () => {
      // The animation's callback runs on the animation thread, while `onSlideUp` is an ordinary
      // function that has to be scheduled back.
      if (onSlideUp) scheduleOnRN(onSlideUp)
    })
  }, [translateY, start, config, onSlideUp])

  return {translateY, animatedStyle, slideDown, slideUp}
}
