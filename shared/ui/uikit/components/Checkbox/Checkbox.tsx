/*
 * Draws a checkbox on top of the shared `Toggle`, which gets the label, the box and the
 * background. One progress value, 0 for off and 1 for on, drives three things together: the
 * background's colour, the width of a curtain that uncovers the mark, and the mark's scale.
 */
import {NBSP} from '@vandro/utils'
import type {Ref} from 'react'
import {type StyleProp, Text, type TextStyle, type View} from 'react-native'
import Animated, {Easing, interpolateColor, useAnimatedStyle} from 'react-native-reanimated'
import {createStyleSheet} from '../../theme/createStyleSheet'
import {useStyleSheet} from '../../theme/useStyleSheet'
import {Toggle} from '../Toggle/Toggle'
import {
  type CheckboxVariant,
  type ToggleProps,
  useToggleColors,
  useToggleProgress,
} from '../Toggle/toggleLook'
import {CHECK_MARK_SIZE, CheckMark} from './CheckMark'

export interface CheckboxProps extends ToggleProps<CheckboxVariant> {
  /** Follows the label in a paler colour. */
  count?: number | string
  countStyle?: StyleProp<TextStyle>
  /** Reaches the label's row. */
  ref?: Ref<View>
}

const SIDE = 24
/**
 * The curve overshoots at both ends: progress dips below 0 at first and passes 1 before it
 * settles, which gives the mark its bounce.
 */
const TIMING = {duration: 300, easing: Easing.bezier(0.46, -0.37, 0.47, 1.4)}

export function Checkbox({
  label,
  count,
  countStyle,
  style,
  testID = 'uiCheckboxTouchable',
  ...props
}: CheckboxProps) {
  const styles = useStyleSheet(styleSheet)
  const {off, on, mark} = useToggleColors(props)
  const progress = useToggleProgress(props.checked, TIMING)
  const background = useAnimatedStyle(() => ({
    backgroundColor: interpolateColor(progress.get(), [0, 1], [off, on]),
  }))
  // Without the lower bound the overshoot would ask for a negative width. At half progress the
  // curtain is 12 wide.
  const curtain = useAnimatedStyle(() => ({width: Math.max(0, SIDE * progress.get())}))
  const scaler = useAnimatedStyle(() => ({transform: [{scale: progress.get()}]}))

  // The space does not break, so the count stays on one line with the label's last word.
  const countedLabel = (
    <>
      {label}
      {NBSP}
      <Text style={[styles.count, countStyle]}>{count}</Text>
    </>
  )
  // The count needs a label to follow. A numeric 0 is left out as well, while the string '0' is
  // shown.
  return (
    <Toggle
      {...props}
      label={label && count ? countedLabel : label}
      // Test drivers read the state off the label.
      accessibility={{role: 'checkbox', 'aria-label': props.checked ? 'checked' : ''}}
      style={[styles.box, style]}
      backgroundStyle={[styles.background, background]}
      testID={testID}
      backgroundTestID="uiCheckboxBackground"
      labelTestID="uiCheckboxLabel"
    >
      <Animated.View style={[styles.curtain, curtain]}>
        <Animated.View testID="uiCheckboxScaler" style={[styles.scaler, scaler]}>
          <CheckMark color={mark} />
        </Animated.View>
      </Animated.View>
    </Toggle>
  )
}

const styleSheet = createStyleSheet(({theme}) => ({
  box: {width: SIDE, height: SIDE, justifyContent: 'center'},
  background: {borderRadius: 6},
  curtain: {height: SIDE, justifyContent: 'center', overflow: 'hidden', paddingLeft: theme.spaces[1]},
  scaler: {width: CHECK_MARK_SIZE, height: CHECK_MARK_SIZE},
  count: {...theme.fonts.bodyL, color: theme.colors.textHint},
}))
