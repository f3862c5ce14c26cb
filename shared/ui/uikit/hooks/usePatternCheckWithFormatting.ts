import {useState} from 'react'

/** Formats each entry and takes it only when it then matches `pattern`; otherwise the field keeps its text. */
export function usePatternCheckWithFormatting(
  value: string,
  onChangeText: ((text: string) => void) | undefined,
  pattern?: string,
  textFormatter?: (previous: string, typed: string) => string,
) {
  // The owner may hand an entry back late, or only when it is complete.
  const [shown, setShown] = useState({text: value, value})
  if (shown.value !== value) setShown({text: value, value})

  function changeText(typed: string) {
    const text = textFormatter ? textFormatter(shown.text, typed) : typed
    if (pattern && !new RegExp(pattern).test(text)) return
    setShown({text, value})
    onChangeText?.(text)
  }

  return [shown.text, changeText] as const
}
