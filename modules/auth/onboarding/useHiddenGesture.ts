import {useRef} from 'react'

const TOUCHES = 10
const LONGEST_PAUSE_MS = 6000

/** Gives what counts a touch. A run of them opens what only developers know of. */
export function useHiddenGesture(onDone: () => void) {
  const run = useRef({touches: 0, lastAt: 0}).current
  return () => {
    const now = Date.now()
    run.touches = now - run.lastAt < LONGEST_PAUSE_MS ? run.touches + 1 : 1
    run.lastAt = now
    if (run.touches < TOUCHES) return
    run.touches = 0
    onDone()
  }
}
