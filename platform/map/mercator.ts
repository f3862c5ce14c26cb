import type {MapPoint} from './contract'

const TILE_SIZE = 256

const worldSize = (zoom: number) => TILE_SIZE * 2 ** zoom

/** Where a point lies on a flat map of the whole world, in points from its top left corner. */
export function toWorld({lat, lon}: MapPoint, zoom: number) {
  const sine = Math.sin((lat * Math.PI) / 180)
  return {
    x: (lon / 360 + 0.5) * worldSize(zoom),
    y: (0.5 - Math.log((1 + sine) / (1 - sine)) / (4 * Math.PI)) * worldSize(zoom),
  }
}

export function fromWorld({x, y}: {x: number; y: number}, zoom: number): MapPoint {
  const angle = Math.PI * (1 - (2 * y) / worldSize(zoom))
  return {lat: (Math.atan(Math.sinh(angle)) * 180) / Math.PI, lon: (x / worldSize(zoom) - 0.5) * 360}
}

/** How many degrees of longitude a map of this width shows. */
export const longitudeSpan = (width: number, zoom: number) => (360 * width) / worldSize(zoom)

export const zoomForSpan = (width: number, span: number) => Math.log2((360 * width) / (TILE_SIZE * span))
