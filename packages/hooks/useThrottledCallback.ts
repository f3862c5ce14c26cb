import {type DependencyList, useCallback, useEffect, useRef} from 'react'

/** The first call runs at once; those within the delay after it are dropped. */
export function useThrottledCallback<Args extends unknown[]>(
  callback: (...args: Args) => unknown,
  delayMs: number,
  deps: DependencyList,
) {
  const block = useRef<ReturnType<typeof setTimeout>>(undefined)
  const unblock = useCallback(() => {
    clearTimeout(block.current)
    block.current = undefined
  }, [])
  useEffect(() => unblock, [unblock])
  return useCallback((...args: Args) => {
    if (block.current !== undefined) return
    block.current = setTimeout(unblock, delayMs)
    callback(...args)
    // biome-ignore lint/correctness/useExhaustiveDependencies: the caller names them.
  }, deps)
}
