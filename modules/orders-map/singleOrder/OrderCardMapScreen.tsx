/*
 * Shows one order's point from the route params on a map, along with the user's position once that
 * is found. The camera is driven through the map ref, while the user's marker follows state.
 * Locating runs quietly on mount and again with the button, where permission is asked first and
 * success moves the camera. The route button hands the order's coordinates to another app.
 */
import {useIsMounted, useMount} from '@vandro/hooks'
import {A11LABEL_BACK, NAVIGATION, useGoBackIfCurrent, useRkeRoute} from '@vandro/rke-navigation'
import {located, noop} from '@vandro/utils'
import {useEffect, useRef, useState} from 'react'
import {Image, View} from 'react-native'
import {
  getCurrentGeoLocation,
  type MapHandle,
  obtainGeoPermission,
  openAddressInOtherApp,
  PureMap,
  SquareButton,
  tellOfLostPosition,
} from '~/entities/geo'
import type {MapPoint} from '~/entities/ke-orders-entity'
import {MapMarker} from '~/platform/map'
import {asBackArrow} from '~/platform/secondTap'
import {createStyleSheet, useStyleSheet, useTheme} from '~/shared/ui/uikit'
import {Icon16LocationSolid} from '~/shared/ui/uikit/icons'
import {FreeArea} from '~/shared/ui/uikit/layout'
import {ActionsBar, DefaultStatusBar, NativeTouchable, R} from '~/shared/ui/uikit-rke'
import {NEARBY_ZOOM} from '../camera/useGeolocation'
import {ORDERS_MAP_Z_INDEXES} from '../placemarks/measures'
import {PinContent} from '../placemarks/PinContent'
import {UserPositionMarker} from '../placemarks/UserPositionMarker'

const MAP_BUTTON_SIZE = 42
const MAP_BUTTON_MARGIN_TOP = 36
const GO_BACK_LOCATOR = 'go_back_button'

/** Where one order is and where the specialist is; another app builds the way there. */
export function OrderCardMapScreen() {
  const styles = useStyleSheet(styleSheet)
  const {colors} = useTheme()
  const {latitude: lat, longitude: lon} = useRkeRoute<'orderCardMapScreen'>().params.point
  const goBack = useGoBackIfCurrent()
  const map = useRef<MapHandle>(null)
  const [userPosition, setUserPosition] = useState<MapPoint>()

  // Runs after the first render, when the ref can be attached. It depends on the two numbers and
  // not on the point object, so new params with the same values don't pull the camera back from
  // where the user has moved it.
  useEffect(() => map.current?.setCenter({lat, lon, zoom: NEARBY_ZOOM}), [lat, lon])

  // Both outcomes share one path: a found position is stored for the marker and then given to
  // onFound, a lost one goes to onLost. The last argument is true only if onFound is passed, so
  // for the button and not on mount.
  const locate = (onFound?: (point: MapPoint) => void, onLost = noop) =>
    getCurrentGeoLocation(
      ({coords}) => {
        const found = {lat: coords.latitude, lon: coords.longitude}
        // Zeros are no place of a specialist, but a position that the phone hasn't found.
        if (!found.lat || !found.lon) return onLost()
        setUserPosition(found)
        onFound?.(found)
      },
      onLost,
      Boolean(onFound),
    )
  // Without callbacks a failure stays quiet, and a success adds the marker but leaves the camera
  // on the order.
  useMount(() => locate())

  // The answer may come after the screen is left, and the message about a lost position must not
  // follow the user to another one.
  const isMounted = useIsMounted()
  async function showUserPosition() {
    if (await obtainGeoPermission(NAVIGATION.OrderCardMapScreen))
      locate(
        point => map.current?.setCenter({...point, zoom: NEARBY_ZOOM}),
        () => isMounted() && tellOfLostPosition(),
      )
  }

  return (
    <View style={styles.screen}>
      <DefaultStatusBar translucent />
      <PureMap ref={map}>
        <MapMarker point={{lat, lon}} zIndex={ORDERS_MAP_Z_INDEXES.pin}>
          <PinContent />
        </MapMarker>
        {userPosition && <UserPositionMarker coordinates={userPosition} />}
      </PureMap>
      <View ref={asBackArrow} style={styles.backPlace}>
        <NativeTouchable {...located(GO_BACK_LOCATOR, A11LABEL_BACK)} style={styles.back} onPress={goBack}>
          <Image source={R.images.icBack} style={styles.backPicture} />
        </NativeTouchable>
      </View>
      <FreeArea>
        <SquareButton
          accessibilityLabel="Где я"
          style={styles.position}
          onPress={() => showUserPosition().catch(noop)}
        >
          <Icon16LocationSolid color={colors.g500} />
        </SquareButton>
      </FreeArea>
      <View style={styles.bar}>
        <ActionsBar
          isGradientEnabled={false}
          acceptConfig={{title: 'Построить маршрут', onClick: () => openAddressInOtherApp(lat, lon)}}
        />
      </View>
    </View>
  )
}

/**
 * The back button keeps clear of the top inset: with an inset of 47 it sits at 47, with 24 at the
 * minimum of 36.
 */
const styleSheet = createStyleSheet(({theme: {colors, insets, spaces}}) => ({
  screen: {flex: 1},
  backPlace: {position: 'absolute', top: Math.max(MAP_BUTTON_MARGIN_TOP, insets.top), left: 10, zIndex: 2},
  back: {
    width: MAP_BUTTON_SIZE,
    height: MAP_BUTTON_SIZE,
    borderRadius: MAP_BUTTON_SIZE / 2,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.g100,
    elevation: 4,
    shadowColor: colors.g500,
    shadowOpacity: 0.2,
    shadowRadius: 4,
    shadowOffset: {width: 0, height: 0},
  },
  backPicture: {marginRight: 5},
  position: {position: 'absolute', right: spaces[4], bottom: 80, elevation: 4},
  bar: {position: 'absolute', left: 0, right: 0, bottom: 0},
}))
