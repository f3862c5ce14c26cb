import {useEffect, useRef, useState} from 'react'

/** True only after the value has stayed true for `ms`, false at once: for a loader that shouldn't flash. */
export function useDeferredTrue(
  value: boolean,
  {ms, skipDeferred = false}: {ms: number; skipDeferred?: boolean},
) {
  const [deferred, setDeferred] = useState(false)
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined)

  useEffect(() => {
    if (value) timer.current = setTimeout(() => setDeferred(true), ms)
    else setDeferred(false)
    return () => clearTimeout(timer.current)
  }, [value, ms])

  useEffect(() => {
    if (skipDeferred) clearTimeout(timer.current)
  }, [skipDeferred])

  return skipDeferred ? value : value && deferred
}
