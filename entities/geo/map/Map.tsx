/*
 * Draws the platform's map a moment after the screen and keeps its camera in step with the props,
 * the handle and the person's finger. All three write the last wanted place and zoom into `known`,
 * which changes without a render. The props are compared with it to decide whether the camera must
 * move, and the view takes its first camera from it, so what is set before the view exists isn't
 * lost.
 */
import {usePersistCallback} from '@vandro/hooks'
import {noop} from '@vandro/utils'
import {memo, type Ref, useEffect, useImperativeHandle, useRef, useState} from 'react'
import {StyleSheet} from 'react-native'
import {MapView} from '~/platform/map'
import type {
  CameraEvent,
  CameraPosition,
  MapPoint,
  MapViewHandle,
  MapViewProps,
} from '~/platform/map/contract'

export interface MapHandle {
  /** Neither calls back before the map has appeared. */
  getVisibleRegion(callback: (region: Awaited<ReturnType<MapViewHandle['getVisibleRegion']>>) => void): void
  getCameraPosition(callback: (position: CameraPosition) => void): void
  /**
   * Before the map has appeared, this and `setZoom` are remembered and shape the first camera.
   */
  setCenter(target: MapPoint & {zoom?: number}): void
  setZoom(zoom: number, durationMs?: number): void
}

export interface MapProps extends Pick<MapViewProps, 'style' | 'onLayout' | 'testID' | 'children'> {
  ref?: Ref<MapHandle>
  center?: MapPoint
  zoom?: number
  showUserPosition?: boolean
  isRotateGesturesEnabled?: boolean
  isTiltGesturesEnabled?: boolean
  isScrollGesturesEnabled?: boolean
  isZoomGesturesEnabled?: boolean
  onCameraPositionChange?(event: CameraEvent): void
  /** Where a finger has left the camera. What the app itself asked for is nobody's choice. */
  onCameraPositionEndChange?(event: CameraEvent): void
  onMapPress?(point: MapPoint): void
  onMapLongPress?(point: MapPoint): void
  /** Called right after mounting, and again when the map has appeared. */
  onFirstRender?(): void
}

/** The screen around the map is drawn first: the map's own view is heavy. */
const APPEARING_DELAY = 50

/**
 * Seven decimals are compared, so 55.75222 and 55.752220001 count as equal and cause no move. A
 * missing second number always differs.
 */
const floatsNotEq = (a: number, b?: number) => a.toFixed(7) !== b?.toFixed(7)
const differs = (a: MapPoint, b?: MapPoint) => floatsNotEq(a.lat, b?.lat) || floatsNotEq(a.lon, b?.lon)

/**
 * Absent parts are left out as keys; a zoom of 0 is kept.
 */
const targetOf = (point?: MapPoint, zoom?: number) => ({
  ...(point && {point}),
  ...(zoom !== undefined && {zoom}),
})

/** Every map of the app. Its camera follows `center` and `zoom`. */
// biome-ignore lint/suspicious/noShadowRestrictedNames: it is the map that people look at.
export function Map({
  ref,
  center,
  zoom,
  showUserPosition = false,
  isRotateGesturesEnabled = true,
  isTiltGesturesEnabled = true,
  isScrollGesturesEnabled = true,
  isZoomGesturesEnabled = true,
  onCameraPositionChange,
  onCameraPositionEndChange,
  onMapPress,
  onMapLongPress,
  onFirstRender,
  style,
  ...viewProps
}: MapProps) {
  const view = useRef<MapViewHandle>(null)
  // One object for the life of the component: later props don't replace it, the effect below
  // copies them in.
  const known = useRef({center, zoom}).current
  const [isHidden, setIsHidden] = useState(true)

  useEffect(() => {
    // The last argument is what the timer passes to `setIsHidden`.
    const timer = setTimeout(setIsHidden, APPEARING_DELAY, false)
    return () => clearTimeout(timer)
  }, [])

  // It runs after every render, as `known` also changes between them. When a finger has moved the
  // camera from A to B, a render with B moves nothing, while one that still passes A brings the
  // camera back.
  useEffect(() => {
    const isNewCenter = !!center && differs(center, known.center)
    const isNewZoom = zoom !== undefined && zoom !== known.zoom
    if (isNewCenter) known.center = center
    if (isNewZoom) known.zoom = zoom
    // A new center takes the known zoom along, so a change of both makes one move and not two.
    if (isNewCenter) view.current?.moveCamera(targetOf(center, known.zoom))
    else if (isNewZoom) view.current?.moveCamera({zoom})
  })

  const appear = usePersistCallback(() => onFirstRender?.())
  // biome-ignore lint/correctness/useExhaustiveDependencies: the map's view comes with `isHidden`.
  useEffect(() => appear(), [appear, isHidden])

  useImperativeHandle(
    ref,
    () => ({
      // A failed reading is dropped: the callback is then not called.
      getVisibleRegion: callback => void view.current?.getVisibleRegion().then(callback, noop),
      getCameraPosition(callback) {
        if (view.current) callback(view.current.getCameraPosition())
      },
      setCenter({lat, lon, zoom: targetZoom}) {
        // Written before the move, and also when there is no view yet. Without a zoom of its own
        // the call leaves the known one as it was.
        known.center = {lat, lon}
        if (targetZoom !== undefined) known.zoom = targetZoom
        view.current?.moveCamera(targetOf(known.center, targetZoom))
      },
      setZoom(targetZoom, durationMs) {
        known.zoom = targetZoom
        view.current?.moveCamera({zoom: targetZoom}, durationMs)
      },
    }),
    [known],
  )

  function followCamera(event: CameraEvent) {
    onCameraPositionChange?.(event)
    // Moves in progress and those made by the app are reported above but leave `known` alone.
    if (!event.finished || !event.isByPerson) return
    // This comes before the callback, so a host that stores the point and passes it back as
    // `center` causes no second move.
    Object.assign(known, {center: event.point, zoom: event.zoom})
    onCameraPositionEndChange?.(event)
  }

  // Until then `view.current` is null, and the moves asked for above reach no view.
  if (isHidden) return null
  return (
    <MapView
      {...viewProps}
      ref={view}
      initialCamera={targetOf(known.center, known.zoom)}
      style={[styles.map, style]}
      showsUserPosition={showUserPosition}
      isRotateEnabled={isRotateGesturesEnabled}
      isTiltEnabled={isTiltGesturesEnabled}
      isScrollEnabled={isScrollGesturesEnabled}
      isZoomEnabled={isZoomGesturesEnabled}
      onCameraPositionChange={followCamera}
      onPress={onMapPress}
      onLongPress={onMapLongPress}
    />
  )
}

/**
 * Skips renders whose props are all the same by reference, and with them the camera comparison. A
 * callback or a `center` object created anew on each render of the host defeats it.
 */
export const PureMap = memo(Map)

const styles = StyleSheet.create({map: {flex: 1}})
