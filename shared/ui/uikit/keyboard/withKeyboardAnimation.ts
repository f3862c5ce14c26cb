import {type AnimationCallback, Easing, withSpring, withTiming} from 'react-native-reanimated'
import type {KeyboardMove} from '~/platform/keyboard/contract'

/** The system's own keyboard curve. It rests about 10 points from its target, on a keyboard of 300. */
const KEYBOARD_SPRING = {
  damping: 500,
  stiffness: 1000,
  mass: 3,
  overshootClamping: true,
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
    easeIn: Easing.in(Easing.ease),
    easeOut: Easing.out(Easing.ease),
    easeInEaseOut: Easing.inOut(Easing.ease),
    linear: Easing.linear,
  }
  return withTiming(toValue, {duration, easing: curves[easing]}, onEnd)
}
