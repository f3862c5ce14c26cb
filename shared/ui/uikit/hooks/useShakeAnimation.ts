/*
 * Drives a sideways shift and a turn from one progress value, so the two stay in step. `shake`
 * runs progress from 0 to 1 and then resets it.
 */
import {useCallback} from 'react'
import {interpolate, useDerivedValue, useSharedValue, withTiming} from 'react-native-reanimated'
import {scheduleOnRN} from 'react-native-worklets'

const DURATION = 400
/**
 * Matched by index with `POINTS` and `DEGREES`, so the three lists must stay equally long.
 * Progress 0.25 lies midway between -6 and 5 and gives a shift of -0.5.
 */
const KEYFRAMES = [0, 0.125, 0.375, 0.625, 0.875, 1]
const POINTS = [0, -6, 5, -3, 2, 0]
const DEGREES = [0, -5, 4, -2, 1, 0]

/** A head shaken "no": move the content by `translateX` and turn it by `rotateY` degrees. */
export function useShakeAnimation(onComplete?: () => void) {
  const progress = useSharedValue(0)
  const translateX = useDerivedValue(() => interpolate(progress.value, KEYFRAMES, POINTS))
  const rotateY = useDerivedValue(() => interpolate(progress.value, KEYFRAMES, DEGREES))

  const shake = useCallback(() => {
    'worklet'
    progress.value = withTiming(1, {duration: DURATION}, () => {
      // The next shake needs the whole way from 0 to 1 again. Both tables are 0 at either end, so
      // the reset doesn't show.
      progress.value = 0
      if (onComplete) scheduleOnRN(onComplete)
    })
  }, [progress, onComplete])

  return {translateX, rotateY, shake}
}
