import {type AnimationCallback, clamp, Easing, withTiming} from 'react-native-reanimated'

const LONGEST_MS = 300
const SHORTEST_MS = 120
/** The curve starts this many times faster than its mean speed. */
const START_SLOPE = 3

/** Slides the sheet. A finger that threw it towards the target, in points a second, shortens the way. */
export function animate(from: number, to: number, velocity: number, onEnd: AnimationCallback) {
  'worklet'
  const isThrown = velocity * (to - from) > 0
  const thrownMs = isThrown ? (1000 * START_SLOPE * (to - from)) / velocity : LONGEST_MS
  const duration = clamp(thrownMs, SHORTEST_MS, LONGEST_MS)
  return withTiming(to, {duration, easing: Easing.out(Easing.cubic)}, onEnd)
}
