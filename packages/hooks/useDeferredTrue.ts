import {useEffect, useState} from 'react'

/** True only after the value has stayed true for `ms`, false at once: for a loader that shouldn't flash. */
export function useDeferredTrue(
  value: boolean,
  {ms, skipDeferred = false}: {ms: number; skipDeferred?: boolean},
) {
  const [deferred, setDeferred] = useState(false)

  useEffect(() => {
    if (!value) setDeferred(false)
    if (!value || skipDeferred) return
    const timer = setTimeout(() => setDeferred(true), ms)
    return () => clearTimeout(timer)
  }, [value, ms, skipDeferred])

  return skipDeferred ? value : value && deferred
}
