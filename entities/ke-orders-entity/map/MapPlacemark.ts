import type * as Schema from '@vandro/network/schema.generated'
import sumBy from 'lodash/sumBy'
import {isInside, type MapPoint} from './geometry'

/** What a cluster gathers: the orders of a city with its region, or of a square of the map. */
export const ClusterType = {GITY: 'gity', GEOHASH: 'geohash'} as const

/** One order; its key is the order's id. */
type MapPin = Schema.KeSearchMapPin
/** Several orders in one place. */
export type MapCluster = Schema.KeSearchMapCluster
export type MapPlacemarksAnswer = Schema.KeSearchMapPlacemarks

interface Marks {
  /** The tapped one, whose orders the sheet shows. */
  isActive?: boolean
  isViewed?: boolean | null
}

export type PinPlacemark = MapPin & Marks & {placemarkType: 'Pin'}
export type ClusterPlacemark = MapCluster & Marks & {placemarkType: 'Cluster'}
export type MapPlacemark = PinPlacemark | ClusterPlacemark

/** Pins and clusters together, by their keys. */
export type PlacemarkMap = Record<string, MapPlacemark>

export interface PlacemarkPosition {
  key: string
  type: 'pin' | 'cluster'
}

const haveSameMarks = (a: Marks, b: Marks) => a.isActive === b.isActive && a.isViewed === b.isViewed

export const isClustersEqual = (a: ClusterPlacemark, b: ClusterPlacemark) =>
  haveSameMarks(a, b) && a.count === b.count

export const isPinEqual = (a: PinPlacemark, b: PinPlacemark) =>
  haveSameMarks(a, b) && a.description?.isHidden === b.description?.isHidden

/** Whether a marker would look the same. */
export function isPlacemarkEqual(a?: MapPlacemark, b?: MapPlacemark) {
  if (a?.placemarkType === 'Cluster' && b?.placemarkType === 'Cluster') return isClustersEqual(a, b)
  return a?.placemarkType === 'Pin' && b?.placemarkType === 'Pin' && isPinEqual(a, b)
}

/** Gives the cluster itself. */
export const findClusterIdByCoordinates = (
  point?: MapPoint | null,
  clusters?: readonly MapCluster[] | null,
) => (point ? clusters?.find(({areas}) => areas?.some(area => isInside(point, area))) : undefined)

export const findPlacemarkPinByOrderId = (orderId: string, {pins}: MapPlacemarksAnswer) =>
  pins?.find(({key}) => key === orderId)?.key

/** The orders on the map. */
export const calculatePlacemarksCount = (positions: readonly PlacemarkPosition[], placemarks: PlacemarkMap) =>
  sumBy(positions, ({key, type}) => {
    const placemark = placemarks[key]
    if (type === 'pin') return 1
    return placemark?.placemarkType === 'Cluster' ? placemark.count : 0
  })
