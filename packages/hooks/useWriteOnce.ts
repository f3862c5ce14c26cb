import {useRef, useState} from 'react'
import {usePersistCallback} from './usePersistCallback'

/**
 * For a press that saves or pays: until `write` has ended, further presses do nothing, also a second one in the same
 * frame. `write` tells the specialist of its own failure; one that it lets through is logged as an unhandled rejection.
 */
export function useWriteOnce<Args extends unknown[]>(write: (...args: Args) => Promise<unknown>) {
  const [isWriting, setIsWriting] = useState(false)
  // The state alone would tell the second press only after a render.
  const isUnderWay = useRef(false)

  async function run(args: Args) {
    isUnderWay.current = true
    setIsWriting(true)
    try {
      await write(...args)
    } finally {
      isUnderWay.current = false
      setIsWriting(false)
    }
  }

  const press = usePersistCallback((...args: Args) => {
    if (!isUnderWay.current) void run(args)
  })
  return [press, isWriting] as const
}
