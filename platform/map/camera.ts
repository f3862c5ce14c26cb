import type {CameraPosition} from './contract'

/** Moscow, for a map that isn't told where to open. */
export const USUAL_CAMERA: CameraPosition = {point: {lat: 55.7558, lon: 37.6173}, zoom: 10}

const LEAST_ZOOM = 3
const MOST_ZOOM = 20

/** No map shows more of the world, or a street larger. */
export const possibleZoom = (zoom: number) => Math.min(Math.max(zoom, LEAST_ZOOM), MOST_ZOOM)
