// No screen reaches this, only the gallery.
import {useBottomSheetInternal} from '@gorhom/bottom-sheet'
import {memo, useEffect} from 'react'
import type {TextInput} from 'react-native'
import {keyboard} from '~/platform/keyboard'
import {useCombinedRef} from '../../hooks/useCombinedRef'
import {Input, type InputProps} from '../Input/Input'

/** The library makes room for the keyboard while it knows of a focused field, whichever that is. */
const SOME_FIELD = 1

/** An input for whose keyboard the sheet around it makes room. */
export function BottomSheetInputComponent({ref, onFocus, onBlur, ...inputProps}: InputProps) {
  const {animatedKeyboardState} = useBottomSheetInternal()

  const [field, setField] = useCombinedRef<TextInput>(ref)
  const handleKeyboard = (isHandled: boolean) =>
    animatedKeyboardState.set(state => ({...state, target: isHandled ? SOME_FIELD : undefined}))

  // Android leaves the field focused when the back button has hidden the keyboard.
  useEffect(() => keyboard.subscribe('didHide', () => field.current?.blur()), [field])

  return (
    <Input
      {...inputProps}
      ref={setField}
      onFocus={event => {
        handleKeyboard(true)
        onFocus?.(event)
      }}
      onBlur={event => {
        handleKeyboard(false)
        onBlur?.(event)
      }}
    />
  )
}

export const BottomSheetInput = memo(BottomSheetInputComponent)
