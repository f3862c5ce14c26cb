export {askToChooseAddress} from './askToChooseAddress'
export {
  GeoCoderLogTag,
  type GeocodedPoint,
  GetPrepHintPlacesMapCodes,
  type HintPlace,
  type HintPlaces,
} from './GeocodedPoint'
export {GeoService, MOSCOW_CENTER_COORDS} from './GeoService'
export {checkGeoPermission, requestGeoPermission} from './geoPermission'
export {stopGeoTracking, tryToStartGeoTracking} from './geoTracking'
export {getCurrentGeoLocation, LOST_POSITION_TEXT, tellOfLostPosition} from './getCurrentGeoLocation'
export {Map, type MapHandle, PureMap} from './map/Map'
export {CheckPermissionsBehaviour, MapPermissions, type MapPermissionsHandle} from './map/MapPermissions'
export {SquareButton, UserPositionButton, ZoomBlock, ZoomButtons} from './map/mapButtons'
export {canDisplayMap, canOpenMapApplication, openAddressInOtherApp} from './mapApplications'
export {obtainGeoPermission} from './permissionSettings'
export {type GeoSuggestion, YmapsService} from './YmapsService'
