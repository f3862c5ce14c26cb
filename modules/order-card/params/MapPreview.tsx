import {useNavigationState} from '@react-navigation/native'
import {getCurrentScreen} from '@vandro/ke-common/store/appSlice'
import {useAppSelector} from '@vandro/ke-common/store/hooks'
import {NAVIGATION, rkeNavigation, useRkeRoute} from '@vandro/rke-navigation'
import {IS_IOS} from '@vandro/utils-rn'
import {useMemo} from 'react'
import {Pressable, StyleSheet, View} from 'react-native'
import {canDisplayMap, PureMap} from '~/entities/geo'
import type {OrderAddress} from '~/entities/order'
import {PinContent} from '~/modules/orders-map'
import {MapMarker} from '~/platform/map'
import {createStyleSheet, useStyleSheet} from '~/shared/ui/uikit'

const ZOOM = 10

/** The address on a small map; a tap opens the large one. */
export function MapPreview({oaddrs, onMapOpen}: {oaddrs: OrderAddress; onMapOpen(): void}) {
  const styles = useStyleSheet(styleSheet)
  const lat = Number(oaddrs.lat) || 0
  const lon = Number(oaddrs.lon) || 0
  const point = useMemo(() => ({lat, lon}), [lat, lon])
  const mayBeMounted = useMayMountMap()
  if (!canDisplayMap(oaddrs)) return null

  function open() {
    onMapOpen()
    rkeNavigation.goTo(NAVIGATION.OrderCardMapScreen, {
      point: {latitude: lat, longitude: lon, accuracy: null},
      routeName: 'order',
    })
  }

  // The empty box keeps the map's place, or the card would jump whenever a sheet opens over it.
  return (
    <Pressable
      testID="order_map_preview"
      accessibilityRole="button"
      accessibilityLabel="Открыть карту"
      style={styles.box}
      onPress={open}
    >
      {mayBeMounted && (
        <PureMap center={point} zoom={ZOOM} isScrollGesturesEnabled={false} style={StyleSheet.absoluteFill}>
          <MapMarker point={point} zIndex={1}>
            <PinContent />
          </MapMarker>
        </PureMap>
      )}
      <View collapsable={false} style={StyleSheet.absoluteFill} />
    </Pressable>
  )
}

/**
 * A map is heavy, and goes while the specialist is on another screen than the order's and its bid form. An iPhone draws
 * two at once badly, so there it also goes while anything lies over the card.
 */
function useMayMountMap() {
  const {key} = useRkeRoute()
  const isTopmost = useNavigationState(({routes}) => routes.at(-1)?.key === key)
  const isOrderOnScreen = useAppSelector(state => {
    const screen = getCurrentScreen(state)
    return screen === NAVIGATION.OrderDetails || screen === NAVIGATION.BidOrder
  })
  return isOrderOnScreen && (isTopmost || !IS_IOS)
}

const styleSheet = createStyleSheet(({theme: {colors, radii, spaces}}) => ({
  box: {
    height: 240,
    marginTop: spaces[4],
    overflow: 'hidden',
    borderRadius: radii.m,
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: 'rgba(51, 54, 59, 0.06)',
    backgroundColor: colors.g200,
  },
}))
