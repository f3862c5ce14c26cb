import {type Ref, useCallback, useRef} from 'react'

/** Gives one element to several references. Returns a reference of its own and the setter for the element. */
export function useCombinedRef<T>(...refs: (Ref<T> | undefined)[]) {
  const ownRef = useRef<T>(null)
  const setRef = useCallback((element: T | null) => {
    for (const ref of [...refs, ownRef]) {
      if (typeof ref === 'function') ref(element)
      else if (ref) ref.current = element
    }
    // biome-ignore lint/correctness/useExhaustiveDependencies: the references are compared one by one
  }, refs)
  return [ownRef, setRef] as const
}
