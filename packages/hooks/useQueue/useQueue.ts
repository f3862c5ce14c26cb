// No screen reaches this.
import {compareArray} from '@vandro/utils'
import {useEffect, useRef, useState} from 'react'
import {usePersistCallback} from '../usePersistCallback'
import {createPacer} from './createPacer'
import {type RevealOptions, revealNext} from './revealNext'

interface QueueOptions<T> extends RevealOptions<T> {
  /** The items of the first render show at once. */
  skipInitial?: boolean
  /** Milliseconds between steps. */
  interval?: number
}

/** Reveals the items of a list a few at a time. */
export function useQueue<T>({skipInitial = false, interval = 500, ...options}: QueueOptions<T>) {
  const {items, compareFunc, steps, enabled, saveOrder} = options
  const [queue, setQueue] = useState(skipInitial ? items : [])
  const [revealed] = useState(() => new Set(queue.map(compareFunc)))
  // Two steps can come between two renders.
  const latestQueue = useRef(queue)

  const step = usePersistCallback(() => {
    const next = revealNext(latestQueue.current, revealed, options)
    if (!compareArray(next.queue, latestQueue.current)) {
      latestQueue.current = next.queue
      setQueue(next.queue)
    }
    return next
  })
  const [pacer] = useState(() => createPacer(step))

  // biome-ignore lint/correctness/useExhaustiveDependencies: new settings start the pace anew.
  useEffect(() => pacer.stop, [pacer, interval, steps, enabled, saveOrder])
  // biome-ignore lint/correctness/useExhaustiveDependencies: new items wake a pacer that has caught up.
  useEffect(() => pacer.start(interval), [pacer, interval, steps, enabled, saveOrder, items])

  return {queue}
}
