import {useEffect} from 'react'
import {
  cancelAnimation,
  useAnimatedStyle,
  useSharedValue,
  withRepeat,
  withSequence,
  withTiming,
} from 'react-native-reanimated'
import {scheduleOnRN} from 'react-native-worklets'

const LEG = {duration: 500}
const BLINKS = 2

/** The style of a bubble that blinks when it is the highlighted one. A blink that was stopped tells of no end. */
export function useHighlight(isHighlighted: boolean, onEnd: () => void) {
  const strength = useSharedValue(0)

  useEffect(() => {
    if (!isHighlighted) return
    const blink = withSequence(withTiming(1, LEG), withTiming(0, LEG))
    strength.set(
      withRepeat(blink, BLINKS, false, isFinished => {
        if (isFinished) scheduleOnRN(onEnd)
      }),
    )
    return () => {
      cancelAnimation(strength)
      strength.set(withTiming(0))
    }
  }, [isHighlighted, onEnd, strength])

  return useAnimatedStyle(() => ({
    opacity: 1 - strength.value * 0.5,
    transform: [{scale: 1 + strength.value * 0.1}],
  }))
}
