import {type DependencyList, useCallback, useEffect, useRef, useState} from 'react'

/** The value once it has stood still for the delay. */
export function useDebounce<T>(value: T, delayMs: number) {
  const [settled, setSettled] = useState(() => value)
  useEffect(() => {
    const timer = setTimeout(() => setSettled(() => value), delayMs)
    return () => clearTimeout(timer)
  }, [value, delayMs])
  return settled
}

/** Of calls closer together than the delay only the last runs. Each call returns what cancels it. */
export function useDebouncedCallback<Args extends unknown[]>(
  callback: (...args: Args) => unknown,
  delayMs: number,
  deps: DependencyList,
) {
  const pending = useRef<ReturnType<typeof setTimeout>>(undefined)
  useEffect(() => () => clearTimeout(pending.current), [])
  return useCallback((...args: Args) => {
    clearTimeout(pending.current)
    const timer = setTimeout(() => callback(...args), delayMs)
    pending.current = timer
    return () => clearTimeout(timer)
    // biome-ignore lint/correctness/useExhaustiveDependencies: the caller names them.
  }, deps)
}
