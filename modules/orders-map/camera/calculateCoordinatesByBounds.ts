import type {MapBounds} from '~/entities/ke-orders-entity'
import {zoomForSpan} from '~/platform/map/mercator'

/** The camera at which an area's longitudes fill a map of this width. */
export const calculateCoordinatesByBounds = ({southWest, northEast}: MapBounds, width: number) => ({
  lat: (southWest.lat + northEast.lat) / 2,
  lon: (southWest.lon + northEast.lon) / 2,
  zoom: zoomForSpan(width, northEast.lon - southWest.lon),
})
