import {Marker} from 'react-native-maps'
import {heedSecondTap} from '../secondTap'
import type {MapMarker as Contract} from './contract'

const MIDDLE = {x: 0.5, y: 0.5}

export const MapMarker: Contract = ({point, zIndex, anchor = MIDDLE, onPress, children}) => (
  <Marker
    coordinate={{latitude: point.lat, longitude: point.lon}}
    zIndex={zIndex}
    anchor={anchor}
    stopPropagation
    onPress={onPress && heedSecondTap(onPress)}
  >
    {children}
  </Marker>
)
