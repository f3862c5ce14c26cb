import type {CameraPosition} from './contract'

/** Moscow, for a map that isn't told where to open. */
export const USUAL_CAMERA: CameraPosition = {point: {lat: 55.7558, lon: 37.6173}, zoom: 10}
