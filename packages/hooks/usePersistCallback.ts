import {type DependencyList, useCallback, useLayoutEffect, useRef} from 'react'

/** A function that never changes and calls the latest callback, or that of the latest change of `deps`. */
export function usePersistCallback<Args extends unknown[], Result>(
  callback: (...args: Args) => Result,
  deps?: DependencyList,
) {
  const held = useRef(callback)
  // A layout effect, so that the effects of children already reach the new callback.
  useLayoutEffect(() => {
    held.current = callback
    // biome-ignore lint/correctness/useExhaustiveDependencies: the caller names them.
  }, deps)
  return useCallback((...args: Args) => held.current(...args), [])
}
