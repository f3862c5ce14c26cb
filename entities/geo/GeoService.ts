/*
 * Gathers the geocoder's API requests and the map kit's suggestions in one object.
 * `getSuggestions` is handed on as a bare function, which works because it doesn't use `this`.
 */
import {apiV2RequestCreator} from '@vandro/network/mobileApi/apiV2RequestCreator'
import type {MapPoint} from '~/platform/map/contract'
import {YmapsService} from './YmapsService'

export const MOSCOW_CENTER_COORDS: MapPoint = {lat: 55.75222, lon: 37.61556}

export const GeoService = {
  fetchGeoPointByCoords: apiV2RequestCreator('getGeoPointByCoords'),
  fetchGeoPointByAddress: apiV2RequestCreator('getGeoPointByAddress'),
  fetchHintPlaces: apiV2RequestCreator('getPrepHintPlaces'),
  saveGeoPointToHistory: apiV2RequestCreator('savePaddrsSearchHistory'),
  getSuggestions: YmapsService.getSuggestions,
}
