import {keyboard} from '~/platform/keyboard'
import {FramelessInput, type FramelessInputProps} from './FramelessInput'

/** A half that takes no text and opens a picker. The keyboard would lie over the picker, so a tap hides it. */
export function InputWithoutFeedback({onPress, ...props}: FramelessInputProps) {
  return (
    <FramelessInput
      {...props}
      fake
      onPress={event => {
        keyboard.dismiss()
        onPress?.(event)
      }}
    />
  )
}
