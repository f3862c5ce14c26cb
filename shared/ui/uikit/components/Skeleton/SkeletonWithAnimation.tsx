/*
 * Draws the skeleton block with an opacity that pulses until it unmounts.
 */
import {useEffect} from 'react'
import Animated, {
  Easing,
  useAnimatedStyle,
  useSharedValue,
  withRepeat,
  withTiming,
} from 'react-native-reanimated'
import {launchArguments} from '~/platform/launchArguments'
import type {SkeletonProps} from './Skeleton'
import {useSkeletonStyle} from './useSkeletonStyle'

const PULSE = {from: 0.4, to: 0.8, duration: 600}

export function SkeletonWithAnimation({cover, style, ...rest}: SkeletonProps) {
  const blockStyle = useSkeletonStyle(cover)
  const opacity = useSharedValue(PULSE.from)
  const pulse = useAnimatedStyle(() => ({opacity: opacity.value}))

  // With the launch argument on, the block stays at 0.4 and no endless animation runs.
  useEffect(() => {
    if (launchArguments.isOn('isDisabledInfinityAnimations')) return
    // -1 repeats without end and `true` reverses every other run: 0.4 to 0.8 and back takes 1200
    // ms.
    opacity.set(withRepeat(withTiming(PULSE.to, {duration: PULSE.duration, easing: Easing.linear}), -1, true))
  }, [opacity])

  return <Animated.View testID="uiSkeletonWithAnimation" style={[blockStyle, pulse, style]} {...rest} />
}
