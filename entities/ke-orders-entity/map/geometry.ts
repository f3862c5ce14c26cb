/** In degrees. */
export interface MapPoint {
  lat: number
  lon: number
  zoom?: number
}

export interface MapBounds {
  northEast: MapPoint
  southWest: MapPoint
}

/** The visible region, with the camera's zoom as a whole number. */
export interface MapAreaQuery {
  searchArea: MapBounds
  zoom: number
}

type LatLon = readonly [lat: number, lon: number]

/** The camera when no area is known. */
export const INITIAL_MAP_POSITION = {lat: 55.75, lon: 37.57, zoom: 9}

export const INITIAL_MAP_BOUNDARIES: MapBounds = {
  northEast: {lat: 55.92, lon: 37.98},
  southWest: {lat: 55.56, lon: 37.26},
}

export const getNormalCoordinatesFromArray = ([lat, lon]: LatLon, zoom?: number): MapPoint =>
  zoom ? {lat, lon, zoom: Math.round(zoom)} : {lat, lon}

export const getMapBoundariesFromArrayBounds = ([southWest, northEast]: readonly [LatLon, LatLon]) => ({
  northEast: getNormalCoordinatesFromArray(northEast),
  southWest: getNormalCoordinatesFromArray(southWest),
})

/** A point on the edge is outside. */
export const isInside = ({lat, lon}: MapPoint, {southWest, northEast}: MapBounds) =>
  southWest.lon < lon && lon < northEast.lon && southWest.lat < lat && lat < northEast.lat
