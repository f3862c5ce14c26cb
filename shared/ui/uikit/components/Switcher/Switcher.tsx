/*
 * Draws a switch as a thumb sliding over a coloured track. One progress value, which follows
 * `checked`, drives both the colour and the thumb, so they can't drift apart. `Toggle` wraps them
 * and takes the remaining props.
 */
import Animated, {Easing, interpolate, interpolateColor, useAnimatedStyle} from 'react-native-reanimated'
import {createStyleSheet} from '../../theme/createStyleSheet'
import {useStyleSheet} from '../../theme/useStyleSheet'
import {Toggle} from '../Toggle/Toggle'
import {type ToggleProps, useToggleColors, useToggleProgress} from '../Toggle/toggleLook'

const THUMB = 20
/**
 * Measured from the centre to either side: 40 minus 20 leaves 10 on each side, so the resting
 * thumb keeps 2 from the edge.
 */
const THUMB_TRAVEL = 8
const TIMING = {duration: 200, easing: Easing.bezier(0.47, -0.48, 0.54, 1.5)}

export function Switcher({style, testID = 'uiSwitcher', ...props}: ToggleProps) {
  const styles = useStyleSheet(styleSheet)
  const {off, on} = useToggleColors(props)
  const progress = useToggleProgress(props.checked, TIMING)
  const track = useAnimatedStyle(() => ({
    backgroundColor: interpolateColor(progress.get(), [0, 1], [off, on]),
  }))
  // Not clamped: the timing curve dips below 0 and rises above 1, and the thumb follows it. A
  // progress of 1.1 puts it at 9.6, not 8.
  const thumb = useAnimatedStyle(() => ({
    transform: [{translateX: interpolate(progress.get(), [0, 1], [-THUMB_TRAVEL, THUMB_TRAVEL])}],
  }))
  return (
    <Toggle
      {...props}
      accessibility={{role: 'switch', 'aria-valuetext': String(!!props.checked)}}
      style={[styles.box, style]}
      backgroundStyle={[styles.track, track]}
      testID={testID}
    >
      <Animated.View
        testID={props.checked ? 'uiSwitcherPointChecked' : 'uiSwitcherPointUnchecked'}
        style={[styles.thumb, thumb]}
      />
    </Toggle>
  )
}

const styleSheet = createStyleSheet(({theme}) => ({
  box: {width: 40, height: 24, alignItems: 'center', justifyContent: 'center'},
  track: {borderRadius: theme.radii.s},
  thumb: {width: THUMB, height: THUMB, borderRadius: THUMB / 2, backgroundColor: theme.colors.decorMono6},
}))
