/*
 * Gives the platform's position an accuracy that is a number in every case: a missing one becomes
 * 0, while 12.5 stays 12.5.
 */
import type {GeoPositionError} from '@vandro/utils-rn'
import type {Position} from '~/platform/location/contract'

export interface GeoPosition extends Position {
  /** The accuracy is 0 when the phone doesn't tell it. */
  coords: Position['coords'] & {accuracy: number}
}

export interface GeoPositionFailure {
  code: GeoPositionError
  message: string
}

export const locationToGeoPosition = ({coords, timestamp}: Position): GeoPosition => ({
  coords: {...coords, accuracy: coords.accuracy ?? 0},
  timestamp,
})
