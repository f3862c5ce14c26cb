/*
 * Tracks whether a field has focus and passes each event on to the owner's handler. The returned
 * handlers must be attached in place of the owner's own, or `isFocused` won't change.
 */
import {useCallback, useState} from 'react'
import type {BlurEvent, FocusEvent} from 'react-native'

interface FocusHandlers {
  onFocus?: (event: FocusEvent) => void
  onBlur?: (event: BlurEvent) => void
}

export function useFocus({onFocus, onBlur}: FocusHandlers = {}) {
  const [isFocused, setIsFocused] = useState(false)

  const handleFocus = useCallback(
    (event: FocusEvent) => {
      setIsFocused(true)
      onFocus?.(event)
    },
    [onFocus],
  )
  const handleBlur = useCallback(
    (event: BlurEvent) => {
      setIsFocused(false)
      onBlur?.(event)
    },
    [onBlur],
  )

  return {isFocused, onFocus: handleFocus, onBlur: handleBlur}
}
