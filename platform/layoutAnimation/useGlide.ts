import {useCallback, useLayoutEffect, useRef, useSyncExternalStore} from 'react'
import type {LayoutAnimation} from './contract'

export const GLIDE_MS = 300

/** A list may place its rows some frames after the change, and a slow phone takes its time for them. */
const ROWS_MOVE_WITHIN_MS = 5000

const rows = new Set<() => void>()
let changes = 0
let movesUntil = 0

/**
 * The toolkit's own animation of the next layout does nothing: Android has it switched off, and on both systems
 * reanimated has put its own empty one in that place. So each row notes where it is, and glides from there.
 */
export const layoutAnimation: LayoutAnimation = {
  animateNext() {
    movesUntil = Date.now() + ROWS_MOVE_WITHIN_MS
    changes++
    for (const note of rows) note()
  },
}

/** Calls `glide` with the distance back to the row's last place, before the new one is drawn. */
export function useGlide(
  index: number,
  readTop: () => number | undefined,
  glide: (distance: number) => void,
) {
  const row = useRef({index, readTop})
  const place = useRef<{index: number; top?: number}>(undefined)

  // Each change draws the rows again: in a list that flows by itself they wouldn't hear of it.
  const subscribe = useCallback((draw: () => void) => {
    function note() {
      place.current = {index: row.current.index, top: row.current.readTop()}
      draw()
    }
    rows.add(note)
    return () => void rows.delete(note)
  }, [])
  useSyncExternalStore(subscribe, () => changes)

  useLayoutEffect(() => {
    row.current = {index, readTop}
    if (Date.now() > movesUntil) return
    const last = place.current
    const top = readTop()
    place.current = {index, top}
    // A list that has given the row to another item has moved nothing.
    if (last?.index !== index || last.top === undefined || top === undefined) return
    if (last.top !== top) glide(last.top - top)
  })
}
