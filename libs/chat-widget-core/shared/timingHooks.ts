import {useMount} from '@vandro/hooks'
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

/** Hands items over together, one delay after the first of them. Those still waiting at unmount are dropped. */
export function useBatchFnCalls<Item>(handOver: (items: Item[]) => void, delay = 500) {
  const batch = useRef<{items: Item[]; timer: ReturnType<typeof setTimeout>}>(undefined)

  useMount(() => () => {
    clearTimeout(batch.current?.timer)
    batch.current = undefined
  })

  return useCallback(
    (added: Item | Item[]) => {
      batch.current ??= {
        items: [],
        timer: setTimeout(() => {
          const items = batch.current?.items ?? []
          batch.current = undefined
          handOver(items)
        }, delay),
      }
      batch.current.items = batch.current.items.concat(added)
    },
    [handOver, delay],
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
