import {useImperativeHandle, useRef, useState} from 'react'
import ToolkitMapView, {type LatLng, type Region} from 'react-native-maps'
import {os} from '../os'
import {screen} from '../screen'
import {possibleZoom, USUAL_CAMERA} from './camera'
import type {CameraPosition, MapView as Contract} from './contract'
import {longitudeSpan, zoomForSpan} from './mercator'

const USUAL_DURATION_MS = 300
const IS_IOS = os.name === 'ios'

const mapPoint = ({latitude, longitude}: LatLng) => ({lat: latitude, lon: longitude})

/** The map shows at least this region, which is so low that the width alone decides. */
function regionOf({point, zoom}: CameraPosition, width: number): Region {
  const longitudeDelta = longitudeSpan(width, zoom)
  // An iPhone takes 0 for "as before".
  return {latitude: point.lat, longitude: point.lon, latitudeDelta: longitudeDelta / 100, longitudeDelta}
}

export const MapView: Contract = ({
  ref,
  initialCamera,
  showsUserPosition,
  isRotateEnabled,
  isTiltEnabled,
  isScrollEnabled,
  isZoomEnabled,
  onCameraPositionChange,
  onPress,
  onLongPress,
  onLayout,
  onTouchStart,
  ...viewProps
}) => {
  const view = useRef<ToolkitMapView>(null)
  const camera = useRef<CameraPosition>({...USUAL_CAMERA, ...initialCamera})
  const [initialRegion] = useState(() => regionOf(camera.current, screen.window().width))
  const size = useRef({width: 0, height: 0})
  const isReady = useRef(false)
  /** The app has sent the camera somewhere, and the map hasn't told of its arrival. */
  const isOnItsWay = useRef(true)
  /** Since the app itself last moved the camera. */
  const isTouched = useRef(false)

  /** Android forgets a movement that comes before the map is ready, and fails at one before it has a size. */
  const canMove = () => isReady.current && size.current.width > 0 && size.current.height > 0

  function showCamera(durationMs: number) {
    if (canMove()) view.current?.animateToRegion(regionOf(camera.current, size.current.width), durationMs)
  }

  /** For a camera that was sent too early. An iPhone that is already there would tell nothing. */
  function catchUp() {
    if (!isOnItsWay.current || !canMove()) return
    showCamera(0)
    isOnItsWay.current = false
    onCameraPositionChange?.({...camera.current, finished: true, isByPerson: false})
  }

  useImperativeHandle(ref, () => ({
    async getVisibleRegion() {
      if (!view.current || !isReady.current) throw new Error('There is no map')
      const {northEast, southWest} = await view.current.getMapBoundaries()
      return {topRight: mapPoint(northEast), bottomLeft: mapPoint(southWest)}
    },
    getCameraPosition: () => camera.current,
    moveCamera(to, durationMs = USUAL_DURATION_MS) {
      const {point, zoom} = {...camera.current, ...to}
      camera.current = {point, zoom: possibleZoom(zoom)}
      isTouched.current = false
      isOnItsWay.current = true
      showCamera(durationMs)
    },
  }))

  async function reportCamera(region: Region, isGesture: boolean | undefined, finished: boolean) {
    // An iPhone doesn't tell whose movement it reports.
    const isByPerson = isTouched.current && (isGesture || IS_IOS)
    // A gesture that the app has ended goes on telling for a moment. And a map moves by itself: until it has got the
    // camera's place, and on Android when the screen that covered it is gone.
    if (!canMove() || (!isByPerson && (isGesture || !isOnItsWay.current))) return
    if (finished) isOnItsWay.current = false

    // Where nobody has touched the map, the app knows best where it is.
    if (isTouched.current) {
      const seen = {point: mapPoint(region), zoom: zoomForSpan(size.current.width, region.longitudeDelta)}
      camera.current = seen
      // The middle of what is seen lies beside that of the map, and far from it on a tilted one.
      const exact = finished && (await view.current?.getCamera().catch(() => undefined))
      // The map has moved on meanwhile, or has gone.
      if (camera.current !== seen || (finished && !exact)) return
      if (exact) camera.current = {point: mapPoint(exact.center), zoom: exact.zoom ?? seen.zoom}
    }
    onCameraPositionChange?.({...camera.current, finished, isByPerson})
  }

  return (
    <ToolkitMapView
      {...viewProps}
      ref={view}
      initialRegion={initialRegion}
      // Like the whole app, also on a dark phone.
      userInterfaceStyle="light"
      // What Android would do on a press, and the buttons that it would add to those of the app.
      moveOnMarkerPress={false}
      toolbarEnabled={false}
      showsMyLocationButton={false}
      showsUserLocation={showsUserPosition}
      rotateEnabled={isRotateEnabled}
      pitchEnabled={isTiltEnabled}
      scrollEnabled={isScrollEnabled}
      zoomEnabled={isZoomEnabled}
      onMapReady={() => {
        isReady.current = true
        catchUp()
      }}
      onLayout={event => {
        size.current = event.nativeEvent.layout
        catchUp()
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
