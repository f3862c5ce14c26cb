/*
 * Marks the user's position with a brand-coloured dot in a translucent halo. Its z-index of 1
 * equals that of inactive pins and clusters, while active ones have 2 and lie above it.
 */
import {View} from 'react-native'
import type {MapPoint} from '~/entities/ke-orders-entity'
import {MapMarker} from '~/platform/map'
import {createStyleSheet, useStyleSheet} from '~/shared/ui/uikit'
import {ORDERS_MAP_Z_INDEXES} from './measures'

export function UserPositionMarker({coordinates}: {coordinates: MapPoint}) {
  const styles = useStyleSheet(styleSheet)
  return (
    <MapMarker point={coordinates} zIndex={ORDERS_MAP_Z_INDEXES.userPositionMarker}>
      <View style={styles.halo}>
        <View style={styles.dot} />
      </View>
    </MapMarker>
  )
}

/**
 * Each radius is half its side, 14 of 28 and 8 of 16, which makes circles.
 */
const styleSheet = createStyleSheet(({theme: {colors}}) => ({
  halo: {
    width: 28,
    height: 28,
    borderRadius: 14,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(238, 27, 57, 0.2)',
  },
  dot: {
    width: 16,
    height: 16,
    borderRadius: 8,
    borderWidth: 1,
    borderColor: 'white',
    backgroundColor: colors.zelkoBrand,
  },
}))
