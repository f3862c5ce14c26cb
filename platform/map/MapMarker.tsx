import {type ComponentRef, useEffect, useRef, useState} from 'react'
import {Marker} from 'react-native-maps'
import {os} from '../os'
import {heedSecondTap} from '../secondTap'
import type {MapMarker as Contract} from './contract'

const MIDDLE = {x: 0.5, y: 0.5}

export const MapMarker: Contract = ({point, zIndex, anchor = MIDDLE, onPress, children}) => {
  const marker = useRef<ComponentRef<typeof Marker>>(null)
  const [size, setSize] = useState({width: 0, height: 0})

  // Android draws a picture of the content, and looks for changes only when the content gets another size.
  const drawn = useRef(children)
  useEffect(() => {
    if (drawn.current !== children) marker.current?.redraw()
    drawn.current = children
  }, [children])

  return (
    <Marker
      // Android asks only a new marker for its place among the others.
      key={zIndex}
      ref={marker}
      coordinate={{latitude: point.lat, longitude: point.lon}}
      zIndex={zIndex}
      anchor={anchor}
      // An iPhone knows no anchors: it lays the middle on the point, and then moves it by this.
      centerOffset={{x: (0.5 - anchor.x) * size.width, y: (0.5 - anchor.y) * size.height}}
      onLayout={os.name === 'ios' ? ({nativeEvent}) => setSize(nativeEvent.layout) : undefined}
      stopPropagation
      onPress={onPress && heedSecondTap(onPress)}
    >
      {children}
    </Marker>
  )
}
