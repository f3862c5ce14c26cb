export {GeoSettings} from './block/GeoSettings'
export {GeoSettingsScreen} from './settings/GeoSettingsService'
export {fetchGeoSettingsHintPlaces, fetchGeoSettingsScreen} from './settings/geoSettingsState'
