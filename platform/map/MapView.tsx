import {useImperativeHandle, useRef} from 'react'
import ToolkitMapView, {type LatLng, type Region} from 'react-native-maps'
import type {CameraPosition, MapView as Contract} from './contract'
import {longitudeSpan, zoomForSpan} from './mercator'

const USUAL_DURATION_MS = 300

const mapPoint = ({latitude, longitude}: LatLng) => ({lat: latitude, lon: longitude})

export const MapView: Contract = props => {
  const {ref, showsUserPosition, isRotateEnabled, isTiltEnabled, isScrollEnabled, isZoomEnabled, ...rest} =
    props
  const {onCameraPositionChange, onPress, onLongPress, onLayout, ...viewProps} = rest
  const view = useRef<ToolkitMapView>(null)
  const width = useRef(1)
  const camera = useRef<CameraPosition>({point: {lat: 0, lon: 0}, zoom: 0})

  useImperativeHandle(ref, () => ({
    async getVisibleRegion() {
      if (!view.current) throw new Error('The map is gone')
      const {northEast, southWest} = await view.current.getMapBoundaries()
      return {topRight: mapPoint(northEast), bottomLeft: mapPoint(southWest)}
    },
    getCameraPosition: () => camera.current,
    moveCamera(to, durationMs = USUAL_DURATION_MS) {
      const {point, zoom} = {...camera.current, ...to}
      camera.current = {point, zoom}
      const longitudeDelta = longitudeSpan(width.current, zoom)
      // The map shows at least this region, so the width alone decides.
      const region = {latitude: point.lat, longitude: point.lon, latitudeDelta: 0, longitudeDelta}
      view.current?.animateToRegion(region, durationMs)
    },
  }))

  function reportCamera(region: Region, finished: boolean) {
    camera.current = {point: mapPoint(region), zoom: zoomForSpan(width.current, region.longitudeDelta)}
    onCameraPositionChange?.({...camera.current, finished})
  }

  return (
    <ToolkitMapView
      {...viewProps}
      ref={view}
      showsUserLocation={showsUserPosition}
      rotateEnabled={isRotateEnabled}
      pitchEnabled={isTiltEnabled}
      scrollEnabled={isScrollEnabled}
      zoomEnabled={isZoomEnabled}
      onLayout={event => {
        width.current = event.nativeEvent.layout.width
        onLayout?.(event)
      }}
      onRegionChange={region => reportCamera(region, false)}
      onRegionChangeComplete={region => reportCamera(region, true)}
      onPress={({nativeEvent}) => {
        // Android tells the map of a press on a marker too.
        if (nativeEvent.action !== 'marker-press') onPress?.(mapPoint(nativeEvent.coordinate))
      }}
      onLongPress={({nativeEvent}) => onLongPress?.(mapPoint(nativeEvent.coordinate))}
    />
  )
}
