/*
 * Adds the geo requests to the mobile API's shared contract by merging into its `MobileMethods`
 * interface, which ties each method name to the type of its data and, where one is declared, of
 * its answer. It holds types only and leaves nothing at run time.
 */
import type {Position} from '~/platform/location/contract'
import type {MapPoint} from '~/platform/map/contract'
import type {GeoCoderLogTag, GeocodedPoint, GetPrepHintPlacesMapCodes, HintPlaces} from './GeocodedPoint'

export interface Coordinates {
  /** When it is sent, not when the phone was there. */
  timestamp: number
  priority: 1
  permission_answer_type: 'always' | 'when_in_use' | 'denied'
  coords: Position['coords']
}

declare module '@vandro/network/mobileApi/mobileContract' {
  interface MobileMethods {
    /**
     * Takes a list, so one request can carry several positions.
     */
    setCoords: {data: Coordinates[]}
    getGeoPointByCoords: {data: MapPoint & {logTag: GeoCoderLogTag}; answer: GeocodedPoint}
    getGeoPointByAddress: {data: {address: string; logTag: GeoCoderLogTag}; answer: GeocodedPoint}
    getPrepHintPlaces: {data: {typeId: GetPrepHintPlacesMapCodes}; answer: HintPlaces}
    savePaddrsSearchHistory: {data: GeocodedPoint & {typeId: GetPrepHintPlacesMapCodes}}
  }
}
