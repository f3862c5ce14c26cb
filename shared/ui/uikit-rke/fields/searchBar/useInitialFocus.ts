import {usePersistCallback} from '@vandro/hooks'
import {type RefObject, useEffect, useRef} from 'react'
import type {TextInput} from 'react-native'
import {textField} from '~/platform/textField'

const DELAY = 100

/**
 * Focuses the field each time `isWanted` turns true. Gives the field's layout callback, which tries once more a
 * moment later: a field on a screen that is still sliding in doesn't take the focus.
 */
export function useInitialFocus(field: RefObject<TextInput | null>, isWanted: boolean) {
  const focus = usePersistCallback(() => textField.focus(field.current))
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined)

  useEffect(() => {
    if (isWanted) focus()
  }, [isWanted, focus])
  useEffect(() => () => clearTimeout(timer.current), [])

  return () => {
    if (isWanted) timer.current ??= setTimeout(focus, DELAY)
  }
}
