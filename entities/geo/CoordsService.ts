import {apiV2RequestCreator} from '@vandro/network/mobileApi/apiV2RequestCreator'
import type {GeoPosition} from './GeoPosition'
import type {PermissionType} from './geoPermission'

export interface Coordinates {
  /** When it is sent, not when the phone was there. */
  timestamp: number
  priority: 1
  permission_answer_type: PermissionType
  coords: GeoPosition['coords']
}

export const CoordsService = {setCoords: apiV2RequestCreator<unknown, Coordinates[]>('setCoords')}
