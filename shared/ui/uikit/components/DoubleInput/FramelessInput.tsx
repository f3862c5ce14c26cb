/*
 * Draws an input without a frame, description or error icon of its own, for use inside a shared
 * frame. The pressable box around the row widens the touch area: the focus hook supplies its press
 * props and receives the row's field through `setField`, so the two must come from the same call.
 */
import type {ReactNode} from 'react'
import {StyleSheet} from 'react-native'
import {getActualInputSizeByBreakpoint, getInputParamsBySize} from '../../utils/inputSizes'
import type {InputProps} from '../Input/Input'
import {InputPressable} from '../Input/InputPressable'
import {InputRow} from '../Input/InputRow'
import {useFocusOnPress} from '../Input/useFocusOnPress'

/** Here `containerStyle` is that of the pressable box and `style` that of the row in it. */
export interface FramelessInputProps
  extends Omit<InputProps, 'description' | 'showErrorIcon' | 'fakeDisabled' | 'actionComponent'> {
  /** Follows the row, inside the box. */
  additionalComponent?: ReactNode
}

/** One half of a `DoubleInput`. */
export function FramelessInput({
  size: wantedSize = 'base',
  disableAdaptive,
  containerStyle,
  additionalComponent,
  onPress,
  onPressWorklet,
  ref,
  ...rowProps
}: FramelessInputProps) {
  const size = getActualInputSizeByBreakpoint({size: wantedSize, disableAdaptive})
  // `fake` is read here but left in `rowProps`, because the row needs it too.
  const {setField, pressProps} = useFocusOnPress({ref, fake: rowProps.fake, onPress, onPressWorklet})
  return (
    <InputPressable {...pressProps} style={[styles[size], containerStyle]}>
      <InputRow {...rowProps} size={size} ref={setField} />
      {additionalComponent}
    </InputPressable>
  )
}

/**
 * With `flex: 1` two halves share the frame's width equally.
 */
const styles = StyleSheet.create({
  base: {flex: 1, paddingHorizontal: getInputParamsBySize('base').paddingHorizontal},
  small: {flex: 1, paddingHorizontal: getInputParamsBySize('small').paddingHorizontal},
})
