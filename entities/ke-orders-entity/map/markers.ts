/** No screen reaches it. */
export const MarkerShape = {RECTANGLE: 'Rectangle', CIRCLE: 'Circle'} as const

/**
 * Must stay in rising order, as the first match wins: 9 gives 28, while 10 is not below 10 and
 * gives 35.
 */
const CLUSTER_SIZES = [
  {below: 10, size: 28},
  {below: 50, size: 35},
  {below: 100, size: 40},
]
const LARGEST_CLUSTER_SIZE = 48

export const getClusterSizeByCount = (count: number) =>
  CLUSTER_SIZES.find(({below}) => count < below)?.size ?? LARGEST_CLUSTER_SIZE

export const convertClusterCountToText = (count: number) => (count > 99 ? '99+' : String(count))

/** Centred on the point (0, 0). No screen reaches it. */
export function getMapMarkerShape(width: number, height: number, type: string) {
  // The height plays no part in a circle.
  if (type === MarkerShape.CIRCLE) return {type, coordinates: [0, 0], radius: width / 2}
  if (type !== MarkerShape.RECTANGLE) return undefined
  // Half the size each way: 20 by 10 gives the corners [-10, -5] and [10, 5].
  const corner = [width / 2, height / 2]
  return {type, coordinates: [corner.map(half => -half), corner]}
}
