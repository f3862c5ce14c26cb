import type {StyleProp, ViewStyle} from 'react-native'
import {createStyleSheet} from '../../theme/createStyleSheet'
import {useStyleSheet} from '../../theme/useStyleSheet'
import {TOKENS} from '../../tokens/TOKENS'
import {getInputParamsBySize, type InputSize} from '../../utils/inputSizes'
import {InputPressable, type InputPressableProps} from './InputPressable'

interface FrameLook {
  size?: InputSize
  invalid?: boolean
  /** Only dims the frame: it still takes presses. */
  disabled?: boolean
  /** The look of `disabled` for an input that still takes text. */
  fakeDisabled?: boolean
  style?: StyleProp<ViewStyle>
}

export function useBaseInputContainerStyle({
  size = 'base',
  invalid,
  disabled,
  fakeDisabled,
  style,
}: FrameLook): StyleProp<ViewStyle> {
  const styles = useStyleSheet(styleSheet)
  return [
    styles[size],
    invalid ? styles.invalid : styles.valid,
    (disabled || fakeDisabled) && styles.dimmed,
    style,
  ]
}

/** The filled, rounded frame of an input. */
export function BaseInputContainer({
  size,
  invalid,
  disabled,
  fakeDisabled,
  style,
  ...props
}: FrameLook & InputPressableProps) {
  return (
    <InputPressable
      {...props}
      style={useBaseInputContainerStyle({size, invalid, disabled, fakeDisabled, style})}
    />
  )
}

function shapeOf(size: InputSize) {
  const {borderRadius, paddingHorizontal} = getInputParamsBySize(size)
  return {borderRadius, paddingHorizontal}
}

// Not inline: in a browser an inline radius would win over the single corners of a caller's sheet.
const styleSheet = createStyleSheet(({theme}) => ({
  base: shapeOf('base'),
  small: shapeOf('small'),
  valid: {backgroundColor: theme.colors.controlSecondary},
  invalid: {backgroundColor: theme.colors.errorBackground},
  dimmed: {opacity: TOKENS.opacity.disabled},
}))
