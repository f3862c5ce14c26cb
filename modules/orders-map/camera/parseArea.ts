import {logger} from '@vandro/ke-logger'
import {getMapBoundariesFromArrayBounds, MAP_TAGS, type MapBounds} from '~/entities/ke-orders-entity'

/** The area that a link names. One that can't be read is logged and counts as none. */
export function parseArea(coordinatesStringify?: string): MapBounds | undefined {
  if (!coordinatesStringify) return undefined
  try {
    const area = getMapBoundariesFromArrayBounds(JSON.parse(coordinatesStringify))
    const {southWest, northEast} = area
    const isArea = [southWest.lat, southWest.lon, northEast.lat, northEast.lon].every(Number.isFinite)
    if (!isArea || southWest.lon >= northEast.lon) throw new Error('The corners make no area')
    return area
  } catch (error) {
    logger.error({msgData: {coordinatesStringify, error}, tags: MAP_TAGS}, 'JSON parse coordinates error')
    return undefined
  }
}
