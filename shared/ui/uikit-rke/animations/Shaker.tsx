/*
 * Shakes its children sideways when the parent calls `animateShake` through the ref. The animation
 * is built once on mount and kept in state, so renders don't disturb a shake under way.
 */
import {type PropsWithChildren, type Ref, useImperativeHandle, useState} from 'react'
import {Animated, Easing, type StyleProp, type ViewStyle} from 'react-native'

const DEFAULT_SHAKE_DURATION = 130

export interface ShakerHandle {
  animateShake(): void
}

/** The three numbers are read once. */
interface Props extends PropsWithChildren {
  amp?: number
  times?: number
  /** Of all the shakes together. */
  duration?: number
  styles?: StyleProp<ViewStyle>
  ref?: Ref<ShakerHandle>
}

export function Shaker({amp, times, duration, styles, children, ref}: Props) {
  // Because of `||`, an amplitude or a count of 0 falls back to 5 or 3.
  const [shake] = useState(() => createShake(amp || 5, times || 3, duration))
  useImperativeHandle(ref, () => ({animateShake: shake.start}), [shake])
  return <Animated.View style={[{transform: [{translateX: shake.shift}]}, styles]}>{children}</Animated.View>
}

function createShake(amp: number, iterations: number, totalDuration?: number) {
  const progress = new Animated.Value(0)
  // A total of 600 ms over 3 shakes gives 200 each; with no total, each takes 130, or 390 for
  // three.
  const duration = totalDuration ? totalDuration / iterations : DEFAULT_SHAKE_DURATION
  // One pass goes left, back, right and back, and ends at rest, so repeats join without a jump.
  return {
    shift: progress.interpolate({inputRange: [0, 1, 2, 3, 4], outputRange: [0, -amp, 0, amp, 0]}),
    start() {
      // Setting the value stops a shake still running, so a repeated call starts from rest.
      progress.setValue(0)
      const once = Animated.timing(progress, {
        toValue: 4,
        duration,
        easing: Easing.linear,
        useNativeDriver: false,
      })
      Animated.loop(once, {iterations}).start(() => progress.setValue(0))
    },
  }
}
