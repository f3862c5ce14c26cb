/*
 * Turns the pointer, click and wheel events of the map's element into movements of the sheet and
 * into presses. `press` carries the state from the pointer's going down, through its moves, to the
 * click that follows its release. A drag is reported as unfinished at each move and as finished
 * once at its end.
 */
import {type DOMAttributes, type MouseEvent, useRef} from 'react'
import type {MapViewProps} from './contract'
import type {useSheet} from './useSheet'

/** A finger that moves less than this presses. */
const SLOP = 6
/**
 * At zoom 10 a `deltaY` of 150 gives 9.5, and one of -300 gives 11.
 */
const WHEEL_PER_ZOOM = 300

/** Dragging, pressing and the wheel. */
export function useGestures(
  sheet: ReturnType<typeof useSheet>,
  {isScrollEnabled = true, isZoomEnabled = true, onPress, onLongPress}: MapViewProps,
  report: (finished: boolean) => void,
): DOMAttributes<HTMLElement> {
  const press = useRef({isDown: false, isDrag: false, x: 0, y: 0})

  function end() {
    if (press.current.isDown && press.current.isDrag) report(true)
    // `isDrag` stays set, because the click comes after the release and must still see that a drag
    // has ended and not a press.
    press.current.isDown = false
  }

  return {
    onPointerDown({clientX, clientY}) {
      press.current = {isDown: true, isDrag: false, x: clientX, y: clientY}
    },
    onPointerMove(event) {
      const {isDown, isDrag, x, y} = press.current
      // Counts from the last place that was taken. Until a drag begins that is where the pointer
      // went down, so small slow moves add up to the slop.
      const way = {x: event.clientX - x, y: event.clientY - y}
      if (!isDown || !isScrollEnabled || (!isDrag && Math.hypot(way.x, way.y) < SLOP)) return
      // From here on the press belongs to the map, not to the marker that it began on.
      if (!isDrag) event.currentTarget.setPointerCapture(event.pointerId)
      press.current = {isDown, isDrag: true, x: event.clientX, y: event.clientY}
      sheet.shiftBy(way)
      report(false)
    },
    onPointerUp: end,
    onPointerCancel: end,
    onClick(event) {
      if (!press.current.isDrag) onPress?.(sheet.pointAt(fromMiddle(event)))
    },
    onContextMenu(event) {
      // Keeps the browser's own menu from opening over the map.
      event.preventDefault()
      onLongPress?.(sheet.pointAt(fromMiddle(event)))
    },
    onWheel({deltaY}) {
      if (!isZoomEnabled) return
      sheet.moveTo({zoom: sheet.readCamera().zoom - deltaY / WHEEL_PER_ZOOM})
      report(true)
    },
  }
}

function fromMiddle({currentTarget, clientX, clientY}: MouseEvent) {
  const {left, top, width, height} = currentTarget.getBoundingClientRect()
  return {x: clientX - left - width / 2, y: clientY - top - height / 2}
}
