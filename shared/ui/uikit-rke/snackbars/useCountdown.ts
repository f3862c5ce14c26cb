import {usePersistCallback} from '@vandro/hooks'
import {useEffect, useRef, useState} from 'react'

export const TIMER_REDUCE_STEP = 1000

/** `onStop` hears of every stop: at zero, by a call, and at unmounting. */
export function useCountdown(onStop?: () => void) {
  // Null before the first start.
  const [isCounting, setCounting] = useState<boolean | null>(null)
  const [secondsLeft, setSecondsLeft] = useState<number | null>(null)
  const interval = useRef<ReturnType<typeof setInterval>>(undefined)

  const stop = usePersistCallback(() => {
    clearInterval(interval.current)
    setCounting(false)
    setSecondsLeft(null)
    onStop?.()
  })

  function start(seconds: number) {
    clearInterval(interval.current)
    setCounting(true)
    setSecondsLeft(seconds)
    interval.current = setInterval(() => setSecondsLeft(left => left && left - 1), TIMER_REDUCE_STEP)
  }

  useEffect(() => {
    if (secondsLeft !== null && secondsLeft < 1) stop()
  }, [secondsLeft, stop])
  useEffect(() => stop, [stop])

  return {isCounting, secondsLeft, start, stop}
}
