import {usePersistCallback} from '@vandro/hooks'
import {type PropsWithChildren, useEffect, useRef} from 'react'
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
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined)
  const complete = usePersistCallback(() => onShakeComplete?.())
  const onShaken = usePersistCallback(() => {
    clearTimeout(timer.current)
    if (shakeCompleteDelay) timer.current = setTimeout(complete, shakeCompleteDelay)
    else complete()
  })
  const {translateX, rotateY, shake} = useShakeAnimation(onShaken)
  const start = usePersistCallback(() => {
    shake()
    if (withVibro) Vibro.play('error')
  })

  useEffect(() => {
    if (needShake) start()
  }, [needShake, start])
  useEffect(() => () => clearTimeout(timer.current), [])

  const shaking = useAnimatedStyle(() => ({
    transform: [{translateX: translateX.value}, {rotateY: `${rotateY.value}deg`}],
  }))
  return <Animated.View style={[shaking, style]}>{children}</Animated.View>
}
