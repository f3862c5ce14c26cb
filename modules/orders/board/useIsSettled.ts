import {useEffect, useState} from 'react'
import {interactions} from '~/platform/interactions'

/** Turns true for good once the list has been painted and the script has a moment to spare: time for what isn't seen yet. */
export function useIsSettled(isListShown: boolean) {
  const [isSettled, setIsSettled] = useState(false)
  useEffect(() => {
    if (!isListShown) return
    let cancelTask: (() => void) | undefined
    // A frame has been painted when the next one begins.
    let frame = requestAnimationFrame(() => {
      frame = requestAnimationFrame(() => {
        cancelTask = interactions.runAfter(() => setIsSettled(true))
      })
    })
    return () => {
      cancelAnimationFrame(frame)
      cancelTask?.()
    }
  }, [isListShown])
  return isSettled
}
