/*
 * Turns a flag into a shake and a later callback. A change to true starts the animation and the
 * vibration; the animation's end raises a counter, and the counter's effect calls the owner, after
 * the delay if there is one.
 */
import {usePersistCallback, useUpdateEffect} from '@vandro/hooks'
import {type PropsWithChildren, useEffect, useReducer} from 'react'
import type {StyleProp, ViewStyle} from 'react-native'
import Animated, {useAnimatedStyle} from 'react-native-reanimated'
import {useShakeAnimation} from '../../hooks/useShakeAnimation'
import {Vibro} from '../Vibro/Vibro'

export interface ShakeProps extends PropsWithChildren {
  /** Each change to true is one shake. */
  needShake?: boolean
  onShakeComplete?(): void
  /** Milliseconds between the end of the shake and `onShakeComplete`. */
  shakeCompleteDelay?: number
  withVibro?: boolean
  style?: StyleProp<ViewStyle>
}

export function Shake({
  needShake,
  onShakeComplete,
  shakeCompleteDelay,
  withVibro = true,
  style,
  children,
}: ShakeProps) {
  const [endedShakes, countEnd] = useReducer(count => count + 1, 0)
  const {translateX, rotateY, shake} = useShakeAnimation(countEnd)
  // Keeps its identity between renders, so a new `withVibro` does not run the effect below and
  // shake again.
  const start = usePersistCallback(() => {
    shake()
    if (withVibro) Vibro.play('error')
  })

  useEffect(() => {
    if (needShake) start()
  }, [needShake, start])

  // Through state, because the animation also reports its end when the component has gone.
  const complete = usePersistCallback(() => onShakeComplete?.())
  // Skips the mount, when no shake has ended yet. A new shake's end or an unmount clears a waiting
  // timer.
  useUpdateEffect(() => {
    if (shakeCompleteDelay) {
      const timer = setTimeout(complete, shakeCompleteDelay)
      return () => clearTimeout(timer)
    }
    complete()
  }, [endedShakes])

  const shaking = useAnimatedStyle(() => ({
    transform: [{translateX: translateX.value}, {rotateY: `${rotateY.value}deg`}],
  }))
  return <Animated.View style={[shaking, style]}>{children}</Animated.View>
}
