// No screen reaches this.
import {useCallback} from 'react'
import type {NativeScrollEvent} from 'react-native'
import {interpolate, useAnimatedStyle, useSharedValue} from 'react-native-reanimated'

/**
 * The scroll offsets between which the title shrinks to 0.81 and moves 40 to the left.
 */
const SHRINKING_OFFSETS = [0, 64]

/** Shrinks a screen's title as the content scrolls under it. */
export function useAnimatedTitle() {
  const offset = useSharedValue(0)
  // At an offset of 32 the scale is 0.905 and the shift -20. Clamping holds the end values when
  // the content is pulled below 0 or scrolled past 64.
  const titleStyle = useAnimatedStyle(() => ({
    transform: [
      {scale: interpolate(offset.value, SHRINKING_OFFSETS, [1, 0.81], 'clamp')},
      {translateX: interpolate(offset.value, SHRINKING_OFFSETS, [0, -40], 'clamp')},
    ],
  }))
  const titleHandler = useCallback(
    ({contentOffset}: Pick<NativeScrollEvent, 'contentOffset'>) => offset.set(contentOffset.y),
    [offset],
  )
  return {titleStyle, titleHandler}
}
