import {usePersistCallback} from '@vandro/hooks'
import {memo, type Ref, useEffect, useImperativeHandle, useRef, useState} from 'react'
import {type LayoutChangeEvent, StyleSheet} from 'react-native'
import {MapView} from '~/platform/map'
import type {CameraPosition, MapPoint, MapViewHandle, MapViewProps} from '~/platform/map/contract'

export type CameraEvent = CameraPosition & {finished: boolean}

export interface MapHandle {
  /** Neither calls back before the map has appeared. */
  getVisibleRegion(callback: (region: Awaited<ReturnType<MapViewHandle['getVisibleRegion']>>) => void): void
  getCameraPosition(callback: (position: CameraPosition) => void): void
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
  /** The end of a movement that has led elsewhere than the app itself asked for. */
  onCameraPositionEndChange?(event: CameraEvent): void
  onMapPress?(point: MapPoint): void
  onMapLongPress?(point: MapPoint): void
  /** Called right after mounting, and again when the map has appeared. */
  onFirstRender?(): void
}

const APPEARING_DELAY = 50

const floatsNotEq = (a: number, b?: number) => a.toFixed(7) !== b?.toFixed(7)
const differs = (a: MapPoint, b?: MapPoint) => floatsNotEq(a.lat, b?.lat) || floatsNotEq(a.lon, b?.lon)

const targetOf = (point: MapPoint, zoom?: number) => (zoom === undefined ? {point} : {point, zoom})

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
  onLayout,
  style,
  ...viewProps
}: MapProps) {
  const view = useRef<MapViewHandle>(null)
  const known = useRef({center, zoom}).current
  const [isHidden, setIsHidden] = useState(true)

  useEffect(() => {
    const timer = setTimeout(setIsHidden, APPEARING_DELAY, false)
    return () => clearTimeout(timer)
  }, [])

  useEffect(() => {
    const isNewCenter = !!center && differs(center, known.center)
    const isNewZoom = zoom !== undefined && zoom !== known.zoom
    if (isNewCenter) known.center = center
    if (isNewZoom) known.zoom = zoom
    if (isNewCenter) view.current?.moveCamera(targetOf(center, known.zoom))
    else if (isNewZoom) view.current?.moveCamera({zoom})
  })

  function placeCamera() {
    if (known.center) view.current?.moveCamera(targetOf(known.center, known.zoom), 0)
    else if (known.zoom) view.current?.moveCamera({zoom: known.zoom}, 0)
  }

  // A phone's map can follow a zoom only once it knows its width.
  const isLaidOut = useRef(false)
  function noteLayout(event: LayoutChangeEvent) {
    if (!isLaidOut.current) placeCamera()
    isLaidOut.current = true
    onLayout?.(event)
  }

  const appear = usePersistCallback(() => {
    placeCamera()
    onFirstRender?.()
  })
  // biome-ignore lint/correctness/useExhaustiveDependencies: the map's view comes with `isHidden`.
  useEffect(() => appear(), [appear, isHidden])

  useImperativeHandle(
    ref,
    () => ({
      getVisibleRegion: callback => void view.current?.getVisibleRegion().then(callback),
      getCameraPosition(callback) {
        if (view.current) callback(view.current.getCameraPosition())
      },
      setCenter({lat, lon, zoom: targetZoom}) {
        known.center = {lat, lon}
        if (targetZoom) known.zoom = targetZoom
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
    if (!event.finished || (!differs(event.point, known.center) && event.zoom === known.zoom)) return
    Object.assign(known, {center: event.point, zoom: event.zoom})
    onCameraPositionEndChange?.(event)
  }

  if (isHidden) return null
  return (
    <MapView
      {...viewProps}
      ref={view}
      style={[styles.map, style]}
      showsUserPosition={showUserPosition}
      isRotateEnabled={isRotateGesturesEnabled}
      isTiltEnabled={isTiltGesturesEnabled}
      isScrollEnabled={isScrollGesturesEnabled}
      isZoomEnabled={isZoomGesturesEnabled}
      onCameraPositionChange={followCamera}
      onLayout={noteLayout}
      onPress={onMapPress}
      onLongPress={onMapLongPress}
    />
  )
}

export const PureMap = memo(Map)

const styles = StyleSheet.create({map: {flex: 1}})
