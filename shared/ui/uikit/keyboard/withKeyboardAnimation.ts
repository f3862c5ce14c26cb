import {type AnimationCallback, Easing, withSpring, withTiming} from 'react-native-reanimated'
import type {KeyboardMove} from '~/platform/keyboard/contract'
import {EASE_IN, EASE_IN_OUT, EASE_OUT} from '../tokens/easings'

/** The system's own keyboard curve. */
const KEYBOARD_SPRING = {
  damping: 500,
  stiffness: 1000,
  mass: 3,
  overshootClamping: true,
  // So strong a damping makes the end a crawl: on a keyboard of 300 the last 10 points are one step instead.
  energyThreshold: 0.001,
}

/** An animation that keeps in step with one move of the keyboard. */
export function withKeyboardAnimation(
  toValue: number,
  {easing, duration}: Pick<KeyboardMove, 'easing' | 'duration'>,
  onEnd?: AnimationCallback,
) {
  'worklet'
  if (easing === 'keyboard') return withSpring(toValue, KEYBOARD_SPRING, onEnd)
  const curves = {
    easeIn: EASE_IN,
    easeOut: EASE_OUT,
    easeInEaseOut: EASE_IN_OUT,
    linear: Easing.linear,
  }
  return withTiming(toValue, {duration, easing: curves[easing]}, onEnd)
}
