export {canOpenMapApplication} from './canOpenMapApplication'
export {checkGeoPermission, requestGeoPermission} from './geoPermission'
export {stopGeoTracking, tryToStartGeoTracking} from './geoTracking'
export {YmapsService} from './YmapsService'
