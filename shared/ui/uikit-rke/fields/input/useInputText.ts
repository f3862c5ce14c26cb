import {useLayoutEffect, useState} from 'react'

type Rewrite = (text: string) => string

export interface InputTextProps {
  /** What `onChange` gave, passed back. */
  value?: string | null
  onChange?: (text: string) => void
  onFocus?: () => void
  onBlur?: () => void
  /** Applied to what is typed, with the text before it, and to `value`. */
  textFormatter?: (text: string, before?: string) => string
  /** Between the form that the text has at rest and the one it is edited in. */
  textModificators?: {fromRegularToFocused: Rewrite; fromFocusedToRegular: Rewrite}
}

/** What the field shows, and how typing and the focus change it. */
export function useInputText({
  value,
  onChange,
  onFocus,
  onBlur,
  textFormatter,
  textModificators,
}: InputTextProps) {
  const [text, setText] = useState(value ?? '')
  const [isFocused, setIsFocused] = useState(false)
  const [isSuffixVisible, setIsSuffixVisible] = useState(false)
  const [emptyTextError, setEmptyTextError] = useState(false)

  // The value is the editing form already, so a change of focus rebuilds the text from it.
  useLayoutEffect(() => {
    if (!value) return setText('')
    const formatted = textFormatter ? textFormatter(value) : value
    setText(textModificators && !isFocused ? textModificators.fromFocusedToRegular(formatted) : formatted)
  }, [value, textFormatter, textModificators, isFocused])

  function type(typed: string) {
    const formatted = textFormatter ? textFormatter(typed, text) : typed
    setIsSuffixVisible(typed !== '')
    setText(formatted)
    onChange?.(formatted)
    if (typed) setEmptyTextError(false)
  }

  function focused() {
    if (text) setIsSuffixVisible(true)
    setIsFocused(true)
    onFocus?.()
    setEmptyTextError(false)
  }

  function blurred() {
    setIsSuffixVisible(false)
    setIsFocused(false)
    onBlur?.()
  }

  return {
    text,
    isFocused,
    isSuffixVisible,
    emptyTextError,
    setText,
    setIsFocused,
    setIsSuffixVisible,
    setEmptyTextError,
    type,
    focused,
    blurred,
  }
}
