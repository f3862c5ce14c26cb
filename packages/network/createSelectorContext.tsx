// biome-ignore-all lint/correctness/noComponentHookFactories: each context makes its pair once, when its module loads.
import {
  createContext,
  type PropsWithChildren,
  useContext,
  useLayoutEffect,
  useRef,
  useState,
  useSyncExternalStore,
} from 'react'

/** A context whose readers are drawn again only when the part that they select changes. */
export function createSelectorContext<Value>(name: string) {
  const Context = createContext<ReturnType<typeof createHolder<Value>> | null>(null)

  function Provider({value, children}: PropsWithChildren<{value: Value}>) {
    const [holder] = useState(() => createHolder(value))
    useLayoutEffect(() => holder.set(value), [holder, value])
    return <Context value={holder}>{children}</Context>
  }

  function useSelector<Selected>(selector: (value: Value) => Selected): Selected {
    const holder = useContext(Context)
    if (!holder) throw new Error(`${name} is not initialized`)

    // A selector may build a new object each time, and React needs the same one for the same value.
    const last = useRef<{value: Value; selector: unknown; selected: Selected}>(null)
    return useSyncExternalStore(holder.subscribe, () => {
      const value = holder.get()
      if (!last.current || last.current.value !== value || last.current.selector !== selector) {
        last.current = {value, selector, selected: selector(value)}
      }
      return last.current.selected
    })
  }

  return [Provider, useSelector] as const
}

function createHolder<Value>(initial: Value) {
  let held = initial
  const listeners = new Set<() => void>()
  return {
    get: () => held,
    set(value: Value) {
      held = value
      for (const listener of listeners) listener()
    },
    subscribe(listener: () => void) {
      listeners.add(listener)
      return () => listeners.delete(listener)
    },
  }
}
