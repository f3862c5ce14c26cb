import {type DOMAttributes, useRef, useState} from 'react'
import {dropPress} from '../touch/dropPress'

/** A finger or a mouse has to move so far before it is clear which way it goes. */
const SLOP = 8
/** What is pulled follows half as fast, and no further than this. */
const MOST_DISTANCE = 120

interface Point {
  clientX: number
  clientY: number
}

/** How far the content is pulled down over its top, and the handlers that find it out. */
export function usePull(onRelease: (distance: number) => void) {
  const start = useRef<Point>(undefined)
  const [distance, setDistance] = useState(0)

  function begin(point: Point | undefined, touched: EventTarget, area: Element) {
    const canPull = touched instanceof Element && isAtTop(touched, area)
    start.current = canPull ? point : undefined
  }

  function move(point: Point | undefined) {
    if (!start.current || !point) return
    const across = Math.abs(point.clientX - start.current.clientX)
    const down = point.clientY - start.current.clientY
    if (distance === 0 && Math.max(across, Math.abs(down)) < SLOP) return
    if (distance === 0 && down <= across) start.current = undefined
    else setDistance(Math.min(Math.max(down / 2, 1), MOST_DISTANCE))
  }

  function end() {
    start.current = undefined
    if (distance === 0) return
    setDistance(0)
    dropPress()
    onRelease(distance)
  }

  const handlers: DOMAttributes<HTMLElement> = {
    onTouchStart: event => begin(event.touches[0], event.target, event.currentTarget),
    onTouchMove: event => move(event.touches[0]),
    onTouchEnd: end,
    onTouchCancel: end,
    onMouseDown: event => begin(event, event.target, event.currentTarget),
    onMouseMove: move,
    onMouseUp: end,
    // A browser moves its mouse by itself when the page changes under it, also during a touch.
    onMouseLeave: event => event.buttons > 0 && end(),
  }
  return {distance, handlers}
}

/** Whether nothing between the touched element and the area is scrolled down. */
function isAtTop(touched: Element | null, area: Element): boolean {
  return !touched || touched === area || (touched.scrollTop <= 0 && isAtTop(touched.parentElement, area))
}
