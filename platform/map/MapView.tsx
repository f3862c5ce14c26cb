import {useImperativeHandle, useRef, useState} from 'react'
import ToolkitMapView, {type LatLng, type Region} from 'react-native-maps'
import {screen} from '../screen'
import {possibleZoom, USUAL_CAMERA} from './camera'
import type {CameraPosition, MapView as Contract} from './contract'
import {longitudeSpan, zoomForSpan} from './mercator'

const USUAL_DURATION_MS = 300

const mapPoint = ({latitude, longitude}: LatLng) => ({lat: latitude, lon: longitude})

/** The map shows at least this region, so the width alone decides. */
const regionOf = ({point, zoom}: CameraPosition, width: number): Region => ({
  latitude: point.lat,
  longitude: point.lon,
  latitudeDelta: 0,
  longitudeDelta: longitudeSpan(width, zoom),
})

export const MapView: Contract = props => {
  const {ref, initialCamera, showsUserPosition, isRotateEnabled, isTiltEnabled, ...others} = props
  const {isScrollEnabled, isZoomEnabled, onCameraPositionChange, ...rest} = others
  const {onPress, onLongPress, onLayout, onTouchStart, ...viewProps} = rest
  const view = useRef<ToolkitMapView>(null)
  const camera = useRef<CameraPosition>({...USUAL_CAMERA, ...initialCamera})
  const [initialRegion] = useState(() => regionOf(camera.current, screen.window().width))
  const width = useRef(0)
  const isReady = useRef(false)
  /** Since the app itself last moved the camera. An iPhone's map doesn't tell whose movement it reports. */
  const isTouched = useRef(false)

  /** Android forgets a movement that comes before the map is ready, and fails at one before it has a size. */
  function showCamera(durationMs: number) {
    if (isReady.current && width.current)
      view.current?.animateToRegion(regionOf(camera.current, width.current), durationMs)
  }

  useImperativeHandle(ref, () => ({
    async getVisibleRegion() {
      if (!view.current) throw new Error('The map is gone')
      const {northEast, southWest} = await view.current.getMapBoundaries()
      return {topRight: mapPoint(northEast), bottomLeft: mapPoint(southWest)}
    },
    getCameraPosition: () => camera.current,
    moveCamera(to, durationMs = USUAL_DURATION_MS) {
      const {point, zoom} = {...camera.current, ...to}
      camera.current = {point, zoom: possibleZoom(zoom)}
      isTouched.current = false
      showCamera(durationMs)
    },
  }))

  function reportCamera(region: Region, isGesture: boolean | undefined, finished: boolean) {
    // What the map shows until it has got the camera's place.
    if (!isReady.current || !width.current) return
    const isByPerson = isGesture || isTouched.current
    // The middle of a region lies beside that of the map. Where the app has sent the camera, it knows better.
    if (isByPerson)
      camera.current = {point: mapPoint(region), zoom: zoomForSpan(width.current, region.longitudeDelta)}
    onCameraPositionChange?.({...camera.current, finished, isByPerson})
  }

  return (
    <ToolkitMapView
      {...viewProps}
      ref={view}
      initialRegion={initialRegion}
      showsUserLocation={showsUserPosition}
      rotateEnabled={isRotateEnabled}
      pitchEnabled={isTiltEnabled}
      scrollEnabled={isScrollEnabled}
      zoomEnabled={isZoomEnabled}
      onMapReady={() => {
        isReady.current = true
        showCamera(0)
      }}
      onLayout={event => {
        const isFirst = !width.current
        width.current = event.nativeEvent.layout.width
        if (isFirst) showCamera(0)
        onLayout?.(event)
      }}
      onTouchStart={event => {
        isTouched.current = true
        onTouchStart?.(event)
      }}
      onRegionChange={(region, {isGesture}) => reportCamera(region, isGesture, false)}
      onRegionChangeComplete={(region, {isGesture}) => reportCamera(region, isGesture, true)}
      onPress={({nativeEvent}) => {
        // Android tells the map of a press on a marker too.
        if (nativeEvent.action !== 'marker-press') onPress?.(mapPoint(nativeEvent.coordinate))
      }}
      onLongPress={({nativeEvent}) => onLongPress?.(mapPoint(nativeEvent.coordinate))}
    />
  )
}
