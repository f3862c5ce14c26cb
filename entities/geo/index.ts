export {
  GeoCoderLogTag,
  type GeocodedPoint,
  GeoService,
  GetPrepHintPlacesMapCodes,
  type HintPlaces,
  MOSCOW_CENTER_COORDS,
} from './GeoService'
export {checkGeoPermission, requestGeoPermission} from './geoPermission'
export {stopGeoTracking, tryToStartGeoTracking} from './geoTracking'
export {getCurrentGeoLocation} from './getCurrentGeoLocation'
export {type CameraEvent, Map, type MapHandle, type MapProps, PureMap} from './map/Map'
export {CheckPermissionsBehaviour, MapPermissions, type MapPermissionsHandle} from './map/MapPermissions'
export {UserPositionButton, ZoomBlock} from './map/mapButtons'
export {canDisplayMap, canOpenMapApplication, openAddressInOtherApp} from './mapApplications'
export {createSortFunctionByRegion, type GeoSuggestion, YmapsService} from './YmapsService'
