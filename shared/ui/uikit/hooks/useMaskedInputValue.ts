import {type RefObject, useState} from 'react'
import {textMask} from '~/platform/textMask'
import type {MaskedField, MaskOptions} from '~/platform/textMask/contract'

interface MaskedValueOptions extends MaskOptions {
  /** Where the mask follows from the text: `mask` is that of the text before the change, and may be too short. */
  maskForTyped?: (typed: string) => string
}

/** The text that a masked field shows, and its change handler. The owner hears the text and its digits. */
export function useMaskedInputValue(
  inputRef: RefObject<MaskedField | null>,
  value: string | undefined,
  mask: string,
  onChangeText?: (text: string, digits: string) => void,
  {maskForTyped, ...options}: MaskedValueOptions = {},
) {
  const maskValue = () => (value ? textMask.mask(mask, value) : '')
  const [shown, setShown] = useState(() => ({text: maskValue(), value, mask}))

  if (shown.value !== value || shown.mask !== mask) {
    // Masking what was just typed would bring back a separator that was just deleted.
    const isEcho = value === shown.text && mask === shown.mask
    setShown({text: isEcho ? shown.text : maskValue(), value, mask})
  }

  function changeText(typed: string) {
    const field = inputRef.current
    const typedMask = maskForTyped?.(typed) ?? mask
    const text = field ? textMask.attach(field, typedMask, options)(typed, shown.text) : typed
    setShown({text, value, mask})
    onChangeText?.(text, textMask.unmask(typedMask, text))
  }

  return [shown.text, changeText] as const
}
