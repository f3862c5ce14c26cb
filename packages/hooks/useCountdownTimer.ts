import {MILLISECONDS_IN_SECOND} from '@vandro/utils'
import {useEffect, useState} from 'react'

/** The seconds left of `duration`. It starts anew with another duration or another `round`. */
export function useCountdownTimer(duration: number, round?: unknown) {
  const [secondsLeft, setSecondsLeft] = useState(duration)

  // biome-ignore lint/correctness/useExhaustiveDependencies: a new round restarts the count.
  useEffect(() => {
    setSecondsLeft(duration)
    if (duration <= 0) return
    // The phone stops the ticks while another app is in front, where the code is being read.
    const end = Date.now() + duration * MILLISECONDS_IN_SECOND
    const timer = setInterval(() => {
      const left = Math.max(0, Math.round((end - Date.now()) / MILLISECONDS_IN_SECOND))
      setSecondsLeft(left)
      if (left === 0) clearInterval(timer)
    }, MILLISECONDS_IN_SECOND)
    return () => clearInterval(timer)
  }, [duration, round])

  return secondsLeft
}
