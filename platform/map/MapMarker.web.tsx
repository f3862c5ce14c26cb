/*
 * Lays a marker's content on the browser's map, at the distance of its point from the `Surface`
 * point.
 */
import {useContext} from 'react'
import {Pressable} from 'react-native'
import type {MapMarker as Contract} from './contract'
import {toWorld} from './mercator'
import {Surface} from './surface'

const MIDDLE = {x: 0.5, y: 0.5}

/**
 * The shift is in percent of the marker's own size, so nothing needs measuring: an anchor of x 0.5
 * and y 1 moves it by -50% and -100%, and its bottom middle lies on the point.
 */
export const MapMarker: Contract = ({point, zIndex, anchor = MIDDLE, onPress, children}) => {
  const {point: origin, zoom} = useContext(Surface)
  const place = toWorld(point, zoom)
  const start = toWorld(origin, zoom)
  return (
    <Pressable
      testID={`map_marker_${point.lat}_${point.lon}`}
      onPress={onPress}
      style={{
        position: 'absolute',
        left: place.x - start.x,
        top: place.y - start.y,
        zIndex,
        transform: [{translateX: `${-100 * anchor.x}%`}, {translateY: `${-100 * anchor.y}%`}],
      }}
    >
      {children}
    </Pressable>
  )
}
