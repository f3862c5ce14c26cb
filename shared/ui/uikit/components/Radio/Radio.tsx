import type {Ref} from 'react'
import type {View} from 'react-native'
import Animated, {Easing, interpolate, interpolateColor, useAnimatedStyle} from 'react-native-reanimated'
import {createStyleSheet} from '../../theme/createStyleSheet'
import {useStyleSheet} from '../../theme/useStyleSheet'
import {TOKENS} from '../../tokens/TOKENS'
import {Toggle} from '../Toggle/Toggle'
import {type ToggleProps, useToggleColors, useToggleProgress} from '../Toggle/toggleLook'

export interface RadioProps extends ToggleProps {
  /** Reaches the label's row. */
  ref?: Ref<View>
}

const SIDE = 24
const POINT = 10
const TIMING = {duration: 200, easing: Easing.bezier(0.49, -1.28, 0.45, 2.11)}

/** A tap on a checked radio proposes to uncheck it: keeping one choice in a group is up to the caller. */
export function Radio({style, testID = 'uiRadioTouchable', ...props}: RadioProps) {
  const styles = useStyleSheet(styleSheet)
  const {off, on, mark} = useToggleColors(props)
  const progress = useToggleProgress(props.checked, TIMING)
  const offOpacity = props.disabled ? TOKENS.opacity.disabled : 1
  const background = useAnimatedStyle(() => ({
    backgroundColor: interpolateColor(progress.get(), [0, 1], ['transparent', on]),
  }))
  // Unchecked, the point has grown over the whole box and is all that is seen.
  const point = useAnimatedStyle(() => ({
    backgroundColor: interpolateColor(progress.get(), [0, 1], [off, mark]),
    opacity: interpolate(progress.get(), [0, 1], [offOpacity, 1]),
    transform: [{scale: interpolate(progress.get(), [0, 1], [SIDE / POINT, 1])}],
  }))
  return (
    <Toggle
      {...props}
      accessibility={{role: 'radio'}}
      style={[styles.box, style]}
      backgroundStyle={[styles.background, background]}
      testID={testID}
      // Misspelt, but test drivers know it so.
      labelTestID="uiRadioLable"
    >
      <Animated.View
        testID={props.checked ? 'uiRadioPointChecked' : 'uiRadioPointUnchecked'}
        style={[styles.point, point]}
      />
    </Toggle>
  )
}

const styleSheet = createStyleSheet(({theme}) => ({
  box: {width: SIDE, height: SIDE, alignItems: 'center', justifyContent: 'center'},
  background: {borderRadius: theme.radii.l},
  point: {width: POINT, height: POINT, borderRadius: POINT / 2},
}))
