// No screen reaches this.
import memoize from 'lodash/memoize'

type Point = readonly [x: number, y: number]

/** The broken line through the points, given in ascending x. Its first and last segments go on for ever. */
export function linearInterpolation(points: readonly Point[]): (x: number) => number {
  return memoize((x: number) => {
    const end = points.findIndex(
      ([pointX], index) => index > 0 && (pointX > x || index === points.length - 1),
    )
    const from = points[end - 1]
    const to = points[end]
    if (!from || !to) throw new Error('bad points')

    const [x0, y0] = from
    const [x1, y1] = to
    if (x0 === x1) return x < x0 ? y0 : y1
    return y0 + ((x - x0) * (y1 - y0)) / (x1 - x0)
  })
}
