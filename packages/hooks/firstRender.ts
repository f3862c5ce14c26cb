import {type DependencyList, type EffectCallback, useCallback, useEffect, useRef} from 'react'

export function useMount(effect: EffectCallback) {
  // biome-ignore lint/correctness/useExhaustiveDependencies: only the effect of the first render runs.
  useEffect(effect, [])
}

/** As `useMount`, for a callback whose result is no clean-up, such as a promise. */
export function useOnFirstRender(callback: () => unknown) {
  useMount(() => {
    callback()
  })
}

export function useIsFirstRender() {
  const isFirst = useRef(true)
  useMount(() => {
    isFirst.current = false
  })
  return isFirst.current
}

/** An effect that leaves out the first commit. */
export function useUpdateEffect(effect: EffectCallback, deps?: DependencyList) {
  const isFirst = useIsFirstRender()
  // biome-ignore lint/correctness/useExhaustiveDependencies: the caller names them.
  useEffect(() => (isFirst ? undefined : effect()), deps)
}

/** Only the first call in the component's life gets through. */
export function useInvokeOnce<Args extends unknown[]>(callback: (...args: Args) => unknown) {
  const wasCalled = useRef(false)
  return useCallback(
    (...args: Args) => {
      if (wasCalled.current) return
      wasCalled.current = true
      callback(...args)
    },
    [callback],
  )
}

export function useConditionalEffectOnce(effect: () => unknown, condition: unknown) {
  const runOnce = useInvokeOnce(effect)
  useEffect(() => {
    if (condition) runOnce()
  }, [runOnce, condition])
}
