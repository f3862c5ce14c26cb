/*
 * Holds the motion of the star row: a short pulse after a tap and a tilt of the fifth star at
 * "5+". Each hook keeps one shared value between 0 and 1 and derives an animated style from it.
 */
import {useEffect} from 'react'
import {
  Easing,
  interpolate,
  useAnimatedStyle,
  useSharedValue,
  withSequence,
  withTiming,
} from 'react-native-reanimated'
import {EASE_IN_OUT} from '../../tokens/easings'
import {Vibro} from '../Vibro/Vibro'
import {FIVE_PLUS, type StarMark} from './marks'
import {getFivePlusTilt} from './starGeometry'

export interface StarMotionProps {
  value?: string | null
  onChange?: (mark: StarMark) => void
  disableAnimation?: boolean
}

const PULSE_MS = 150
const PULSE_EASING = Easing.bezier(0.65, 0, 0.35, 1)
const PULSE_SCALE = 1.2
const TILT_MS = 200

export function usePressHandle({value, onChange, disableAnimation}: StarMotionProps) {
  const pulse = useSharedValue(0)
  // Halfway through the pulse, at 0.5, the scale is 1.1.
  const transformStyle = useAnimatedStyle(() => ({
    transform: [{scale: interpolate(pulse.get(), [0, 1], [1, PULSE_SCALE], 'clamp')}],
  }))

  function onPress(mark: StarMark) {
    onChange?.(mark)
    Vibro.play('single')
    // This is the value from before the tap, so a tap that replaces "5+" doesn't pulse.
    if (value === FIVE_PLUS) return
    const timing = {duration: disableAnimation ? 0 : PULSE_MS, easing: PULSE_EASING}
    // By the next frame the caller has handed the mark back, so the newly filled stars pulse too.
    requestAnimationFrame(() => pulse.set(withSequence(withTiming(1, timing), withTiming(0, timing))))
  }

  return {onPress, transformStyle}
}

export function useFivePlusMark({value, starSize, disableAnimation}: StarMotionProps & {starSize: number}) {
  const isAdditionalStarsShown = value === FIVE_PLUS
  const target = isAdditionalStarsShown ? 1 : 0
  // Starts at its target, so a row first drawn with "5+" is tilted at once and only later changes
  // are animated.
  const tilt = useSharedValue(target)
  useEffect(() => {
    tilt.set(withTiming(target, {duration: disableAnimation ? 0 : TILT_MS, easing: EASE_IN_OUT}))
  }, [tilt, target, disableAnimation])

  const fivePlusStarStyle = useAnimatedStyle(() => getFivePlusTilt(starSize, tilt.get()))
  return {isAdditionalStarsShown, fivePlusStarStyle}
}
