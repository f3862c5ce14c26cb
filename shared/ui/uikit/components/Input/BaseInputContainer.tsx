import type {StyleProp, ViewStyle} from 'react-native'
import {useTheme} from '../../theme/useTheme'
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
  const {colors} = useTheme()
  const {borderRadius, paddingHorizontal} = getInputParamsBySize(size)
  const frame = {
    backgroundColor: invalid ? colors.errorBackground : colors.controlSecondary,
    borderRadius,
    paddingHorizontal,
    opacity: disabled || fakeDisabled ? TOKENS.opacity.disabled : 1,
  }
  return [frame, style]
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
