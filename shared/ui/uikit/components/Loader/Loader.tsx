/*
 * Spins a picture by running a shared value from 0 to 1 and turning it into degrees on an animated
 * view. The effect starts the endless repeat and cancels it on unmount. With the launch argument
 * on, nothing starts and the picture stays at 0 degrees.
 */
import {useEffect} from 'react'
import type {ImageSourcePropType} from 'react-native'
import Animated, {
  cancelAnimation,
  Easing,
  useAnimatedStyle,
  useSharedValue,
  withRepeat,
  withSequence,
  withTiming,
} from 'react-native-reanimated'
import {launchArguments} from '~/platform/launchArguments'
import {useTheme} from '../../theme/useTheme'
import type {ColorName} from '../../tokens/colors'
import {LegacyIcon} from '../LegacyIcon/LegacyIcon'

const PICTURE_24: ImageSourcePropType = require('./loader24.png')
const PICTURE_32: ImageSourcePropType = require('./loader32.png')

export interface LoaderProps {
  size?: number
  color?: ColorName
}

export function Loader({size = 24, color}: LoaderProps) {
  const {INTERNAL_highlightStyle} = useTheme()
  const turn = useSharedValue(0)
  const turnStyle = useAnimatedStyle(() => ({transform: [{rotate: `${turn.value * 360}deg`}]}))

  useEffect(() => {
    if (launchArguments.isOn('isDisabledInfinityAnimations')) return
    // The value must come back to 0 before the next turn. Those 10 ms are shorter than a frame at
    // 60 Hz, so the way back hardly shows.
    const round = withSequence(
      withTiming(1, {duration: 1000, easing: Easing.linear}),
      withTiming(0, {duration: 10}),
    )
    turn.value = withRepeat(round, -1)
    return () => cancelAnimation(turn)
  }, [turn])

  // Size 32 has a picture of its own; other sizes scale the 24 one.
  return (
    <Animated.View
      testID="uiLoader"
      style={[{width: size, height: size}, INTERNAL_highlightStyle, turnStyle]}
    >
      <LegacyIcon source={size === 32 ? PICTURE_32 : PICTURE_24} size={size} color={color} />
    </Animated.View>
  )
}
