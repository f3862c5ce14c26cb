export {MapMarker} from './MapMarker'
export {MapView} from './MapView'
export {map} from './mapKit'
