// No screen reaches this: forms save by `useRetriedSave`.
import {hasProp} from '@vandro/utils'
import {useEffect, useRef, useState} from 'react'
import {useDebouncedCallback} from './debounce'

const CHANGE_DELAY_MS = 100

/**
 * A copy of a saved value that shows a change before the server has it, and takes it back when saving fails or
 * answers with `errors`. The copy follows the outer value only after a successful save.
 */
export function useDesyncedState<T>(outer: T, save: (value: T) => Promise<unknown>) {
  const [shown, setShown] = useState(outer)
  const latestShown = useRef(shown)
  const isSaved = useRef(false)

  useEffect(() => {
    latestShown.current = shown
    if (!isSaved.current) return
    isSaved.current = false
    setShown(outer)
  }, [shown, outer])

  async function showAndSave(value: T) {
    const before = latestShown.current
    // An earlier save that left the outer value as it was must not undo this change.
    isSaved.current = false
    setShown(value)
    try {
      if (hasProp(await save(value), 'errors')) setShown(before)
      else isSaved.current = true
    } catch {
      setShown(before)
    }
  }

  return [shown, useDebouncedCallback(showAndSave, CHANGE_DELAY_MS, [save])] as const
}
