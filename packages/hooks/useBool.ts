/*
 * Keeps a boolean in state, with setters that stay the same across renders.
 */
import {useCallback, useState} from 'react'

export function useBool(initial = false) {
  const [value, setValue] = useState(initial)
  const setTrue = useCallback(() => setValue(true), [])
  const setFalse = useCallback(() => setValue(false), [])
  // Works from the latest queued value, so two toggles in one batch cancel out.
  const toggle = useCallback(() => setValue(current => !current), [])
  return [value, setTrue, setFalse, toggle] as const
}
