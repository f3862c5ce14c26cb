/*
 * Passes a default to the setter once it differs from the last one seen, so neither the mount nor
 * a new `setValue` alone resets the value.
 */
import {useEffect, useRef} from 'react'

export function useResetValueOnDefaultChange<T>(setValue: (value: T) => void, defaultValue: T) {
  const held = useRef(defaultValue)
  useEffect(() => {
    if (held.current === defaultValue) return
    held.current = defaultValue
    setValue(defaultValue)
  }, [setValue, defaultValue])
}
