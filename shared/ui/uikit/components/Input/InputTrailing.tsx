/*
 * Draws what stands after an input's text and colors it by the input's state. With a press handler
 * it becomes a touchable with a wider tap area; without one it is a plain box.
 */
import type {PropsWithChildren} from 'react'
import {View, type ViewProps} from 'react-native'
import {textField} from '~/platform/textField'
import {createStyleSheet} from '../../theme/createStyleSheet'
import {useStyleSheet} from '../../theme/useStyleSheet'
import {useTheme} from '../../theme/useTheme'
import {inheritProps} from '../../utils/inheritProps'
import {TouchableWithoutFeedbackGesture} from '../TouchableWithoutFeedbackGesture/TouchableWithoutFeedbackGesture'

export interface InputTrailingProps extends PropsWithChildren, Pick<ViewProps, 'aria-label'> {
  invalid?: boolean
  disabled?: boolean
  onPress?: () => void
}

/**
 * An icon of 24 by 24 takes taps in an area 64 wide and 74 high. The left side reaches least far,
 * as the field lies there.
 */
const HIT_SLOP = {top: 25, bottom: 25, left: 15, right: 25}

export function InputTrailing({
  invalid,
  disabled,
  onPress,
  'aria-label': label,
  children,
}: InputTrailingProps) {
  const {colors} = useTheme()
  const styles = useStyleSheet(styleSheet)
  // Stands after the hooks, since React needs them to run in the same order on each draw, with
  // children or without.
  if (!children) return null

  // The primary color tells that a press does something: no handler, or a disabled input, gives
  // the hint color. `invalid` wins over both.
  const validColor = onPress && !disabled ? colors.textPrimary : colors.textHint
  const element = inheritProps(children, {color: invalid ? colors.errorText : validColor})
  if (!onPress) return <View style={styles.slot}>{element}</View>
  // Only a labeled element is announced as a button. The handler is called without the event, as
  // its type takes no arguments.
  return (
    <TouchableWithoutFeedbackGesture
      {...(!disabled && textField.keepsTap)}
      accessible={!!label}
      role={label ? 'button' : undefined}
      aria-label={label}
      testID="inputTrailing"
      style={styles.slot}
      hitSlop={HIT_SLOP}
      disabled={disabled}
      onPress={() => onPress()}
    >
      {element}
    </TouchableWithoutFeedbackGesture>
  )
}

const styleSheet = createStyleSheet(({theme}) => ({
  slot: {alignItems: 'center', justifyContent: 'center', marginLeft: theme.spaces[2]},
}))
