import {useEffect, useRef} from 'react'
import type {TextInput} from 'react-native'
import {interactions} from '~/platform/interactions'
import {keyboard} from '~/platform/keyboard'
import {textField} from '~/platform/textField'

/** The ref of a step's one field: it takes the focus once the screen has slid in, and the keyboard goes with it. */
export function useFieldFocus(delayMs = 0) {
  const field = useRef<TextInput>(null)

  useEffect(() => {
    let timer: ReturnType<typeof setTimeout> | undefined
    const callOff = interactions.runAfter(() => {
      timer = setTimeout(() => textField.focus(field.current), delayMs)
    })
    return () => {
      callOff()
      clearTimeout(timer)
      keyboard.dismiss()
    }
  }, [delayMs])

  return field
}
