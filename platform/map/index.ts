export {MapMarker} from './MapMarker'
export {MapView} from './MapView'
