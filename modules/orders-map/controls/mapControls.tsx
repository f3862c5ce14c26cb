/*
 * Provides the zoom buttons and the user position button of the orders map. Zooming works straight
 * on the map handle, while the position button leaves its action to the parent.
 */
import type {RefObject} from 'react'
import {type MapHandle, UserPositionButton as PositionButton, ZoomButtons} from '~/entities/geo'
import {mapEventParams, OrdersMapAnalytics} from '~/entities/ke-orders-entity'
import {createStyleSheet, useStyleSheet} from '~/shared/ui/uikit'
import {floatingAboveSheet} from '../sizes'

const ZOOM_DURATION_MS = 100

/** Each tap starts from where the camera is. */
export function ZoomBlock({mapRef}: {mapRef: RefObject<MapHandle | null>}) {
  function zoomBy(step: number) {
    // The camera answers through a callback, so the ref is read again there: the map may be gone
    // by then. From zoom 12 a step of 1 sets 13.
    mapRef.current?.getCameraPosition(({zoom}) => mapRef.current?.setZoom(zoom + step, ZOOM_DURATION_MS))
    OrdersMapAnalytics[step > 0 ? 'ZoomIn' : 'ZoomOut'](mapEventParams())
  }
  return <ZoomButtons testID="orders_map" onZoom={zoomBy} />
}

export function UserPositionButton({onPress}: {onPress(): void}) {
  const styles = useStyleSheet(styleSheet)
  return <PositionButton style={styles.position} onPress={onPress} />
}

const styleSheet = createStyleSheet(({theme}) => ({
  position: {...floatingAboveSheet(theme), right: theme.spaces[4]},
}))
