import {useMount, usePersistCallback} from '@vandro/hooks'
import type {ThrottleSettings} from 'lodash'
import throttle from 'lodash/throttle'
import {
  type DependencyList,
  type EffectCallback,
  useCallback,
  useEffect,
  useLayoutEffect,
  useMemo,
  useRef,
  useState,
} from 'react'

/** Hands items over together, one delay after the first of them. At unmount those that still wait go too. */
export function useBatchFnCalls<Item>(handOver: (items: Item[]) => void, delay = 500) {
  const batch = useRef<{items: Item[]; timer: ReturnType<typeof setTimeout>}>(undefined)

  const flush = usePersistCallback(() => {
    if (!batch.current) return
    const {items, timer} = batch.current
    clearTimeout(timer)
    batch.current = undefined
    handOver(items)
  })
  useMount(() => flush)

  return useCallback(
    (added: Item | Item[]) => {
      batch.current ??= {items: [], timer: setTimeout(flush, delay)}
      batch.current.items = batch.current.items.concat(added)
    },
    [flush, delay],
  )
}

/** The first value is the output from the start, and uses up no turn of the throttle. */
export function useThrottledValue<Value>(
  value: Value,
  wait = 3000,
  {leading = true, trailing = true}: ThrottleSettings = {},
) {
  const [output, setOutput] = useState(() => value)
  const lastInput = useRef(value)
  const pass = useMemo(
    () => throttle((next: Value) => setOutput(() => next), wait, {leading, trailing}),
    [wait, leading, trailing],
  )

  useEffect(() => {
    if (value !== lastInput.current) pass(value)
    lastInput.current = value
  }, [value, pass])
  return output
}

/** A layout effect that leaves out the mount. */
export function useOnUpdateLayoutEffect(effect: EffectCallback, deps: DependencyList) {
  const isMounted = useRef(false)
  useLayoutEffect(() => {
    if (isMounted.current) return effect()
    isMounted.current = true
    // biome-ignore lint/correctness/useExhaustiveDependencies: the caller names them.
  }, deps)
}
