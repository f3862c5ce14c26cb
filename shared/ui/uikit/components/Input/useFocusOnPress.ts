import type {Ref} from 'react'
import type {TextInput} from 'react-native'
import {textField} from '~/platform/textField'
import {useCombinedRef} from '../../hooks/useCombinedRef'
import type {InputPressableProps, InputPressProps} from './InputPressable'

interface Options extends InputPressProps {
  ref?: Ref<TextInput>
  fake?: boolean
}

/** For the box round a field: a press anywhere on it puts the caret into the field. */
export function useFocusOnPress({ref, fake, onPress, onPressWorklet}: Options) {
  const [field, setField] = useCombinedRef<TextInput>(ref)
  const pressProps: InputPressableProps = {
    ...textField.keepsFocus,
    // A screen reader must reach the field itself; only a fake input is the button that its box is.
    accessible: !!fake,
    tabIndex: fake ? 0 : -1,
    onPressWorklet,
    onPress(event) {
      if (!fake) textField.focus(field.current)
      onPress?.(event)
    },
  }
  return {setField, pressProps}
}
