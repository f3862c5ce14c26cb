/*
 * Joins two input elements given by the host into one frame with a thin line between them and an
 * optional description below. The error state passes from the pair to the frame, the line, both
 * inputs and the description. The inputs keep their other props, such as value and handlers, as
 * the host set them.
 */
import {cloneElement, type ReactElement} from 'react'
import {View} from 'react-native'
import {createStyleSheet} from '../../theme/createStyleSheet'
import {useStyleSheet} from '../../theme/useStyleSheet'
import {getActualInputSizeByBreakpoint} from '../../utils/inputSizes'
import {BaseInputContainer} from '../Input/BaseInputContainer'
import type {InputProps} from '../Input/Input'
import {InputDescription} from '../Input/InputDescription'
import {FramelessInput} from './FramelessInput'
import {InputWithoutFeedback} from './InputWithoutFeedback'

/** Of these only `invalid` is handed to the two inputs: `disabled` dims the pair and leaves it editable. */
export interface DoubleInputProps
  extends Pick<
    InputProps,
    'invalid' | 'disabled' | 'description' | 'size' | 'disableAdaptive' | 'style' | 'containerStyle'
  > {
  /**
   * An `invalid` set on this element itself is lost: the pair's value is written over it, even
   * when that is undefined.
   */
  inputLeft: ReactElement<{invalid?: boolean}>
  inputRight: ReactElement<{invalid?: boolean}>
}

/** Two inputs in one frame, such as "from" and "to". Fill it with `DoubleInput.Input`. */
export function DoubleInput({
  inputLeft,
  inputRight,
  invalid,
  disabled,
  description,
  size: wantedSize = 'base',
  disableAdaptive,
  style,
  containerStyle,
}: DoubleInputProps) {
  const styles = useStyleSheet(styleSheet)
  // This size serves the frame and the description. The halves work out their own, so a 'small'
  // pair needs `size` on both inputs as well.
  const size = getActualInputSizeByBreakpoint({size: wantedSize, disableAdaptive})
  // The frame is neither an accessible element nor a tab stop, so that the two inputs in it are
  // reached one by one.
  return (
    <View style={style}>
      <BaseInputContainer
        invalid={invalid}
        disabled={disabled}
        size={size}
        style={[styles.frame, containerStyle]}
        accessible={false}
        tabIndex={-1}
      >
        {cloneElement(inputLeft, {invalid})}
        <View style={[styles.line, invalid && styles.invalidLine]} />
        {cloneElement(inputRight, {invalid})}
      </BaseInputContainer>
      {!!description && (
        <InputDescription invalid={invalid} disabled={disabled} inputSize={size}>
          {description}
        </InputDescription>
      )}
    </View>
  )
}

DoubleInput.Input = FramelessInput
DoubleInput.InputWithoutFeedback = InputWithoutFeedback

/**
 * The frame drops its horizontal padding because the halves bring their own, and stretches them so
 * that they fill its height.
 */
const styleSheet = createStyleSheet(({theme}) => ({
  frame: {flexDirection: 'row', alignItems: 'stretch', paddingHorizontal: 0},
  line: {width: 1, marginVertical: 10, opacity: 0.3, backgroundColor: theme.colors.decorMono2},
  invalidLine: {backgroundColor: theme.colors.error},
}))
