import {useEffect, useState} from 'react'

const LOCK_SECONDS = 10

/** The seconds until the next retry is allowed. The first one, at a count of 0, is allowed at once. */
export function useRetryTimeout(retryCount = 0) {
  // Locked from the first frame on, so that the button never flashes enabled.
  const [retryTimeout, setRetryTimeout] = useState(retryCount ? LOCK_SECONDS : undefined)

  useEffect(() => {
    if (!retryCount) return
    let left = LOCK_SECONDS
    setRetryTimeout(left)
    const timer = setInterval(() => {
      left -= 1
      setRetryTimeout(left)
      if (left === 0) clearInterval(timer)
    }, 1000)
    return () => clearInterval(timer)
  }, [retryCount])

  return {retryTimeout: retryCount ? retryTimeout : undefined}
}
