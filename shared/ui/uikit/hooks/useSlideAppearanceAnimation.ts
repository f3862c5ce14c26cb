// No screen reaches this.
import {useCallback, useState} from 'react'
import {
  cancelAnimation,
  type SharedValue,
  useAnimatedReaction,
  useAnimatedStyle,
  useSharedValue,
  withDelay,
  withTiming,
} from 'react-native-reanimated'
import {EASE_IN_OUT} from '../tokens/easings'

const TIMING = {duration: 300, easing: EASE_IN_OUT}

interface SlideAppearanceOptions {
  /** How far away the element hides: usually its own height, known only after its layout. */
  offset: {readonly value: number | undefined}
  useOpacity?: boolean
  enteringPoint?: 'above' | 'below'
  initialState?: 'entered' | 'exited'
}

/**
 * Slides an element in from its hiding place and out again, fading it on the way unless
 * `useOpacity` is false. While it is hidden, a reaction keeps it at the current offset.
 */
export function useSlideAppearanceAnimation({
  offset,
  useOpacity = true,
  enteringPoint,
  initialState = 'entered',
}: SlideAppearanceOptions) {
  // Without an `enteringPoint` the element hides above: an offset of 80 gives -80, and `below`
  // gives 80.
  const direction = enteringPoint === 'below' ? 1 : -1
  const startsShown = initialState === 'entered'
  // Read once, so that the reaction's first run can compare with the offset the position was built
  // from.
  const [firstOffset] = useState(() => offset.value ?? 0)
  const translateY = useSharedValue(startsShown ? 0 : direction * firstOffset)
  const opacity = useSharedValue(startsShown ? 1 : 0)

  useAnimatedReaction(
    () => offset.value ?? 0,
    (current, previous) => {
      // There is no previous value on the first run; `firstOffset` then reveals a height that came
      // in since the first drawing.
      const before = previous ?? firstOffset
      // A position of 0 normally means shown. An element that began hidden with an unknown height
      // is at 0 too, so when 80 replaces 0 it still jumps to its hiding place.
      const isHidden = translateY.value !== 0 || (before === 0 && !startsShown)
      if (current !== before && isHidden) translateY.value = direction * current
    },
  )

  const slide = useCallback(
    ({reason, delay}: {reason: 'entering' | 'exiting'; delay?: number}) => {
      'worklet'
      const isEntering = reason === 'entering'
      // The offset is read at the call, before any delay, and becomes the target of an exit.
      animateAfter(translateY, isEntering ? 0 : direction * (offset.value ?? 0), delay)
      if (useOpacity) animateAfter(opacity, isEntering ? 1 : 0, delay)
    },
    [translateY, opacity, offset, direction, useOpacity],
  )

  const animatedStyle = useAnimatedStyle(() => ({
    transform: [{translateY: translateY.value}],
    opacity: useOpacity ? opacity.value : 1,
  }))

  // With `useOpacity` false the style stays at 1, while the returned `opacity` keeps its initial
  // value.
  return {slide, translateY, opacity, animatedStyle}
}

function animateAfter(animated: SharedValue<number>, target: number, delay?: number) {
  'worklet'
  // A delayed animation would let the running one go on meanwhile.
  if (delay) cancelAnimation(animated)
  const timing = withTiming(target, TIMING)
  // A delay of 0 counts as none and starts the timing at once.
  animated.value = delay ? withDelay(delay, timing) : timing
}
