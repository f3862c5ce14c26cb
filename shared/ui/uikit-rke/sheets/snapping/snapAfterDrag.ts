import type {Drag} from '../VerticalDrag'

/** A drag counts as far as it would coast in this many milliseconds. */
const COASTING = 150
const LEAST_DISTANCE = 20

interface Release {
  /** Heights, from the lowest. */
  snapPoints: readonly number[]
  index: number
  drag: Drag
  /** False: any clear drag moves the sheet on, however far the next point is. */
  sticksToNearest: boolean
}

export function snapAfterDrag({snapPoints, index, drag, sticksToNearest}: Release) {
  const rise = -(drag.distance + drag.speed * COASTING)
  const gaps = snapPoints.map(point => Math.abs(point - (snapPoints[index] ?? 0) - rise))
  const nearest = gaps.indexOf(Math.min(...gaps))
  if (sticksToNearest || nearest !== index || Math.abs(rise) < LEAST_DISTANCE) return nearest
  const next = index + Math.sign(rise)
  return next in snapPoints ? next : index
}
