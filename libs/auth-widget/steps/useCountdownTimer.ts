import {MILLISECONDS_IN_SECOND} from '@vandro/utils'
import {useEffect, useState} from 'react'

/** The seconds left of `duration`. It starts anew with another duration or another `round`. */
export function useCountdownTimer(duration: number, round?: unknown) {
  const [secondsLeft, setSecondsLeft] = useState(duration)

  // biome-ignore lint/correctness/useExhaustiveDependencies: a new round restarts the count.
  useEffect(() => {
    let left = duration
    setSecondsLeft(left)
    if (left <= 0) return
    const timer = setInterval(() => {
      left -= 1
      setSecondsLeft(left)
      if (left <= 0) clearInterval(timer)
    }, MILLISECONDS_IN_SECOND)
    return () => clearInterval(timer)
  }, [duration, round])

  return secondsLeft
}

/** Each step record tells the wait from its own moment, so one with the same delay restarts the count too. */
export const useResendDelay = (step: {resendDelay?: number | null}) =>
  useCountdownTimer(Math.floor((step.resendDelay ?? 0) / MILLISECONDS_IN_SECOND), step)
