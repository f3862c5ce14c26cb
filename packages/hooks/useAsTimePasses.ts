import {useSyncExternalStore} from 'react'

const MINUTE_MS = 60_000

const readers = new Set<() => void>()
let clock: ReturnType<typeof setInterval> | undefined

function everyMinute(onMinute: () => void) {
  readers.add(onMinute)
  clock ??= setInterval(() => {
    for (const tell of [...readers]) tell()
  }, MINUTE_MS)
  return () => {
    readers.delete(onMinute)
    if (readers.size > 0) return
    clearInterval(clock)
    clock = undefined
  }
}

/** For a text that tells an age, such as "3 минуты назад". Its component is drawn again only when the text has changed. */
export const useAsTimePasses = (read: () => string) => useSyncExternalStore(everyMinute, read)
