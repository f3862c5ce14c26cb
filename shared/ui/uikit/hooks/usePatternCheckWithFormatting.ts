import {useState} from 'react'

const wholeText = (text: string) => text

/**
 * Formats each entry and takes it only when it then matches `pattern`; otherwise the field keeps its text. With `readText`
 * the owner holds only a part of the text, and that must match.
 */
export function usePatternCheckWithFormatting(
  value: string,
  onChangeText: ((text: string) => void) | undefined,
  pattern?: string,
  textFormatter?: (previous: string, typed: string) => string,
  readText = wholeText,
) {
  // The owner may hand an entry back late, or only when it is complete.
  const [shown, setShown] = useState({text: value, value})
  if (shown.value !== value) setShown({text: readText(shown.text) === value ? shown.text : value, value})

  function changeText(typed: string) {
    const text = textFormatter ? textFormatter(shown.text, typed) : typed
    const next = readText(text)
    if (pattern && !new RegExp(pattern).test(next)) return
    setShown({text, value})
    onChangeText?.(next)
  }

  return [shown.text, changeText] as const
}
