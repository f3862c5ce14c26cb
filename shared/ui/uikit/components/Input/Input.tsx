/*
 * Puts a whole input together: a pressable frame round the row of its content, an action beside
 * the frame and a description under it. The size is settled once, here, and the frame, the row and
 * the description get the same one. A press on the frame goes through the focus hook, which
 * reaches the text field by the ref that the row passes down.
 */
import type {ReactNode} from 'react'
import {type StyleProp, StyleSheet, View, type ViewStyle} from 'react-native'
import {useTheme} from '../../theme/useTheme'
import {getActualInputSizeByBreakpoint} from '../../utils/inputSizes'
import {BaseInputContainer} from './BaseInputContainer'
import {InputDescription} from './InputDescription'
import type {InputPressProps} from './InputPressable'
import {InputRow, type InputRowProps} from './InputRow'
import {useFocusOnPress} from './useFocusOnPress'

export interface InputProps extends InputRowProps, InputPressProps {
  /** Of the frame; `style` is that of the whole control. */
  containerStyle?: StyleProp<ViewStyle>
  /** Dims the frame, and leaves everything usable. */
  fakeDisabled?: boolean
  /**
   * An empty string or `null` draws no line, and then no error icon either, as the icon is part of
   * that line.
   */
  description?: ReactNode
  /** Before the description; by default while the input is invalid. */
  showErrorIcon?: boolean
  /** Keeps `size` on a small screen. */
  disableAdaptive?: boolean
  /** Stands to the right of the frame. */
  actionComponent?: ReactNode
}

export function Input({
  style,
  containerStyle,
  invalid,
  disabled,
  fakeDisabled,
  description,
  showErrorIcon = invalid,
  size: wantedSize = 'base',
  disableAdaptive,
  onPress,
  onPressWorklet,
  actionComponent,
  ref,
  ...rowProps
}: InputProps) {
  const theme = useTheme()
  const size = getActualInputSizeByBreakpoint({size: wantedSize, disableAdaptive})
  // `fake` is read from `rowProps` and stays in them, because the row needs it as well to choose
  // its field. The caller's `ref` goes in here and `setField` comes out, so one field serves both.
  const {setField, pressProps} = useFocusOnPress({ref, fake: rowProps.fake, onPress, onPressWorklet})
  const state = {invalid, disabled}
  return (
    <View style={[style, theme.INTERNAL_highlightStyle]}>
      <View style={styles.row}>
        <BaseInputContainer
          {...state}
          {...pressProps}
          fakeDisabled={fakeDisabled}
          size={size}
          style={[styles.frame, containerStyle]}
        >
          <InputRow {...rowProps} {...state} size={size} ref={setField} />
        </BaseInputContainer>
        {actionComponent}
      </View>
      {!!description && (
        <InputDescription {...state} showErrorIcon={showErrorIcon} inputSize={size}>
          {description}
        </InputDescription>
      )}
    </View>
  )
}

Input.displayName = 'Input'

const styles = StyleSheet.create({
  row: {width: '100%', flexDirection: 'row', alignItems: 'center'},
  frame: {flex: 1},
})
