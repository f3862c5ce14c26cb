/*
 * Draws an arc and rotates it by a shared value that counts turns. The reaction starts and stops
 * the rotation as the caller's shared flag changes, with no React render needed.
 */
import type {StyleProp, ViewStyle} from 'react-native'
import Animated, {
  cancelAnimation,
  Easing,
  type SharedValue,
  useAnimatedReaction,
  useAnimatedStyle,
  useSharedValue,
  withRepeat,
  withTiming,
} from 'react-native-reanimated'
import Svg, {Circle, type SvgProps} from 'react-native-svg'
import {launchArguments} from '~/platform/launchArguments'
import {useTheme} from '../../theme/useTheme'
import {TOKENS} from '../../tokens/TOKENS'

export interface SpinnerProps extends Omit<SvgProps, 'style' | 'width' | 'height'> {
  width?: number
  height?: number
  /** Milliseconds for one turn. */
  duration?: number
  /** While false the spinner stands where it is. */
  animationEnabled?: Pick<SharedValue<boolean>, 'value'>
  style?: StyleProp<ViewStyle>
}

/** An open circle that turns. `color` is a colour, not a key of the theme; `strokeWidth` is in hundredths of the size. */
export function Spinner({
  color = TOKENS.colors.decorMono1,
  width = 100,
  height = 100,
  duration = 500,
  strokeWidth = 9,
  animationEnabled,
  style,
  ...drawing
}: SpinnerProps) {
  const {INTERNAL_highlightStyle} = useTheme()
  const turns = useSharedValue(0)
  // With the launch argument on, the spinner never turns, whatever `animationEnabled` says.
  const isAllowed = !launchArguments.isOn('isDisabledInfinityAnimations')

  useAnimatedReaction(
    () => isAllowed && (animationEnabled?.value ?? true),
    isTurning => {
      cancelAnimation(turns)
      // Starts from the current value, so a resumed spinner does not jump: stopped at 0.25, it
      // runs to 1.25, from 90 to 450 degrees. Each repeat begins at 0.25 again, which looks the
      // same as 1.25.
      if (isTurning)
        turns.value = withRepeat(withTiming(turns.value + 1, {duration, easing: Easing.linear}), -1)
    },
    [duration, isAllowed, animationEnabled],
  )
  const turning = useAnimatedStyle(() => ({transform: [{rotate: `${turns.value * 360}deg`}]}))

  // A radius of 35 gives a circumference of about 220, which is 164 + 56: one dash over roughly
  // three quarters, then one gap.
  return (
    <Animated.View style={[{width, height}, turning, INTERNAL_highlightStyle, style]}>
      <Svg width={width} height={height} viewBox="0 0 100 100" {...drawing}>
        <Circle
          cx={50}
          cy={50}
          r={35}
          fill="none"
          stroke={color}
          strokeWidth={strokeWidth}
          strokeLinecap="round"
          strokeDasharray="164 56"
        />
      </Svg>
    </Animated.View>
  )
}
