/*
 * Tells when a view comes into sight, by measuring it on a timer. The tracker hands a ref to its
 * own view down by context; an entry measures itself and that area in window coordinates and
 * compares them with each other and with the screen. Only the step from unseen to seen is told.
 */
import {createContext, type RefObject, useContext, useEffect, useRef} from 'react'
import {useWindowDimensions, View} from 'react-native'
import type {ViewportEntry as EntryContract, ViewportTracker as TrackerContract} from './contract'

const LOOKS_EVERY_MS = 250

const Area = createContext<RefObject<View | null> | null>(null)

interface Box {
  x: number
  y: number
  width: number
  height: number
}

const measure = (view: View) =>
  new Promise<Box>(resolve => view.measureInWindow((x, y, width, height) => resolve({x, y, width, height})))

/**
 * Boxes that merely touch don't overlap: one that ends at y 800 and one that begins there give 800
 * > 800, which is false. A box without width or height overlaps nothing.
 */
const overlap = (one: Box, other: Box) =>
  Math.min(one.x + one.width, other.x + other.width) > Math.max(one.x, other.x) &&
  Math.min(one.y + one.height, other.y + other.height) > Math.max(one.y, other.y)

export const ViewportTracker: TrackerContract = props => {
  const area = useRef<View>(null)
  return (
    <Area value={area}>
      <View {...props} ref={area} />
    </Area>
  )
}

/** Looks from time to time where it is: nothing tells a view that some area around it was scrolled. */
export const ViewportEntry: EntryContract = ({onEnter, ...rest}) => {
  const view = useRef<View>(null)
  const area = useContext(Area)
  const {width, height} = useWindowDimensions()
  const latestOnEnter = useRef(onEnter)
  // Renewed at each render, so the timer calls the newest callback without being started again.
  latestOnEnter.current = onEnter
  const isSeen = useRef(false)
  const wasSeen = useRef(false)

  useEffect(() => {
    async function look() {
      if (!view.current) return
      const screen = {x: 0, y: 0, width, height}
      const [own, around] = await Promise.all([
        measure(view.current),
        area?.current ? measure(area.current) : screen,
      ])
      // Both are needed: the area may itself reach beyond the screen.
      const isSeenNow = overlap(own, around) && overlap(own, screen)
      if (isSeenNow && !isSeen.current) {
        const isFirst = !wasSeen.current
        wasSeen.current = true
        latestOnEnter.current(isFirst)
      }
      // Cleared when the view leaves, so its return is told too, with isFirst false.
      isSeen.current = isSeenNow
    }
    const looking = setInterval(look, LOOKS_EVERY_MS)
    return () => clearInterval(looking)
  }, [area, width, height])

  return <View {...rest} ref={view} />
}
