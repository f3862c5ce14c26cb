import {useEffect, useRef, useState} from 'react'

/**
 * A field's own copy of a text that its owner holds. What is typed comes back through the sheet's portal a drawing or
 * two late, so such an echo is passed over: it would wipe the letters that were typed since.
 */
export function useOwnText(value: string, onChangeText: (text: string) => void) {
  const [text, setText] = useState(value)
  const awaitedEchoes = useRef<string[]>([])

  useEffect(() => {
    const echo = awaitedEchoes.current.lastIndexOf(value)
    awaitedEchoes.current = echo < 0 ? [] : awaitedEchoes.current.slice(echo + 1)
    if (echo < 0) setText(value)
  }, [value])

  function type(typed: string) {
    awaitedEchoes.current.push(typed)
    setText(typed)
    onChangeText(typed)
  }

  return [text, type] as const
}
