import type {KeSearchBounds, KeSearchCoordinates} from '@vandro/network/schema.generated'
import {longitudeSpan} from '~/platform/map/mercator'

/** Orders that lie in one cell of a grid make a cluster. A cell is this many points of the screen wide and high. */
const CELL_SIZE = 72

/** A degree of longitude around Moscow, in degrees of latitude. */
export const LATITUDE_SHARE = 0.56

/** The distance in degrees of latitude. */
export const degreesBetween = (one: KeSearchCoordinates, other: KeSearchCoordinates) =>
  Math.hypot(one.lat - other.lat, (one.lon - other.lon) * LATITUDE_SHARE)

function spansAt(zoom: number) {
  const lon = longitudeSpan(CELL_SIZE, zoom)
  return {lat: lon * LATITUDE_SHARE, lon}
}

/** The key names the zoom, the row and the column. */
export function cellOf({lat, lon}: KeSearchCoordinates, zoom: number) {
  const span = spansAt(zoom)
  return [zoom, Math.floor(lat / span.lat), Math.floor(lon / span.lon)].join('/')
}

export const liesInCell = (point: KeSearchCoordinates, key: string) =>
  cellOf(point, Number.parseInt(key, 10)) === key

export function boundsOfCell(key: string): KeSearchBounds {
  const [zoom = 0, row = 0, column = 0] = key.split('/').map(Number)
  const span = spansAt(zoom)
  const corner = (step: number) => ({lat: (row + step) * span.lat, lon: (column + step) * span.lon})
  return {southWest: corner(0), northEast: corner(1)}
}
