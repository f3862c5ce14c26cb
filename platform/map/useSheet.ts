import {useRef, useState} from 'react'
import {possibleZoom, USUAL_CAMERA} from './camera'
import type {CameraPosition, MapPoint} from './contract'
import {fromWorld, toWorld} from './mercator'

interface Offset {
  x: number
  y: number
}

const UNMOVED = {x: 0, y: 0}

/**
 * The sheet that the markers lie on: they are laid out around `origin`, and dragging only shifts the whole sheet, so
 * that none of them is drawn again.
 */
export function useSheet(initialCamera?: Partial<CameraPosition>) {
  const [sheet, setSheet] = useState({origin: {...USUAL_CAMERA, ...initialCamera}, shift: UNMOVED})
  // Several movements can come before the next drawing.
  const latest = useRef(sheet)

  function show(next: typeof sheet) {
    latest.current = next
    setSheet(next)
  }

  /** The point that lies so far from the middle of the view. */
  function pointAt(offset: Offset): MapPoint {
    const {origin, shift} = latest.current
    const middle = toWorld(origin.point, origin.zoom)
    return fromWorld({x: middle.x - shift.x + offset.x, y: middle.y - shift.y + offset.y}, origin.zoom)
  }

  const readCamera = (): CameraPosition => ({point: pointAt(UNMOVED), zoom: latest.current.origin.zoom})

  return {
    ...sheet,
    pointAt,
    readCamera,
    shiftBy({x, y}: Offset) {
      const {origin, shift} = latest.current
      show({origin, shift: {x: shift.x + x, y: shift.y + y}})
    },
    moveTo(to: Partial<CameraPosition>) {
      const {point, zoom} = {...readCamera(), ...to}
      show({origin: {point, zoom: possibleZoom(zoom)}, shift: UNMOVED})
    },
  }
}
