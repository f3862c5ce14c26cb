import type {ComponentType, ReactNode, Ref} from 'react'
import type {ViewProps} from 'react-native'

export interface MapKit {
  init(apiKey: string): Promise<void>
  /** Addresses for what has been typed so far. Requests that follow each other belong to one session. */
  suggest(text: string): Promise<AddressSuggestion[]>
  resetSuggest(): Promise<void>
}

export interface AddressSuggestion {
  title: string
  subtitle?: string
}

export interface MapPoint {
  lat: number
  lon: number
}

export interface CameraPosition {
  point: MapPoint
  /** Each step shows everything twice as large; at 0 the world is 256 points wide. */
  zoom: number
}

/** Comes all through a movement, also that to the map's first place, and once more with `finished` at its end. */
export interface CameraEvent extends CameraPosition {
  finished: boolean
  /** A finger has led there, and not the app. */
  isByPerson: boolean
}

/** Its children are markers. */
export type MapView = ComponentType<MapViewProps>

export interface MapViewProps extends ViewProps {
  ref?: Ref<MapViewHandle>
  /** Where the map opens. What is left out is Moscow's middle, and a zoom that shows the whole city. */
  initialCamera?: Partial<CameraPosition>
  /** The phone's own position is drawn. */
  showsUserPosition?: boolean
  /** The gestures work unless they are switched off. */
  isRotateEnabled?: boolean
  isTiltEnabled?: boolean
  isScrollEnabled?: boolean
  isZoomEnabled?: boolean
  onCameraPositionChange?(event: CameraEvent): void
  onPress?(point: MapPoint): void
  onLongPress?(point: MapPoint): void
}

export interface MapViewHandle {
  getVisibleRegion(): Promise<{topRight: MapPoint; bottomLeft: MapPoint}>
  getCameraPosition(): CameraPosition
  /** What is left out stays as it is. A map that isn't there yet opens at the last place that it was sent to. */
  moveCamera(to: Partial<CameraPosition>, durationMs?: number): void
}

export type MapMarker = ComponentType<MapMarkerProps>

interface MapMarkerProps {
  point: MapPoint
  zIndex?: number
  /** Which place of the marker lies on the point, from 0 to 1 in each direction; the middle when left out. */
  anchor?: {x: number; y: number}
  /** The press doesn't reach the map. */
  onPress?(): void
  children: ReactNode
}

type LatLon = [lat: number, lon: number]

/** What a browser's map draws in place of a map service's pictures. Each thing shows from its zoom on. */
export interface Plan {
  shapes: {points: LatLon[]; fill?: string; stroke?: string; width?: number; fromZoom?: number}[]
  places: {name: string; point: LatLon; color: string; fromZoom: number}[]
}
