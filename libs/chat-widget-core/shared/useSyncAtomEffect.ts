import {useSetAtom, type WritableAtom} from 'jotai'
import {useLayoutEffect} from 'react'

/** Keeps an atom up to date with a value, before the screen is drawn. */
export function useSyncAtomEffect<Value>(atom: WritableAtom<unknown, [Value], unknown>, value: Value) {
  const write = useSetAtom(atom)
  useLayoutEffect(() => {
    write(value)
  }, [write, value])
}
