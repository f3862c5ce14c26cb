import {useIsMounted} from '@vandro/hooks'
import {type RefObject, useRef} from 'react'
import {StyleSheet, View} from 'react-native'
import {
  CheckPermissionsBehaviour,
  checkGeoPermission,
  getCurrentGeoLocation,
  LOST_POSITION_TEXT,
  type MapHandle,
  MapPermissions,
  type MapPermissionsHandle,
  requestGeoPermission,
  SquareButton,
} from '~/entities/geo'
import {alert} from '~/platform/alert'
import type {MapPoint} from '~/platform/map/contract'
import {TOKENS} from '~/shared/ui/uikit'
import {Icon16LocationSolid, Icon24Minus, Icon24PinMapSolid, Icon24Plus} from '~/shared/ui/uikit/icons'
import {GlobalStyles} from '~/shared/ui/uikit-rke'

const ZOOM_MS = 100
const DARK = TOKENS.colors.g500

/** Not an object of the map: the point under it is the camera's. */
export const GeoplaceMarker = () => (
  <View style={[StyleSheet.absoluteFill, styles.marker]}>
    <Icon24PinMapSolid color={DARK} />
  </View>
)

interface Props {
  mapRef: RefObject<MapHandle | null>
  onLocated(point: MapPoint): void
}

/** The zoom buttons, and the one that leads to the phone's position. */
export function ZoomBlock({mapRef, onLocated}: Props) {
  const permissions = useRef<MapPermissionsHandle>(null)
  const isMounted = useIsMounted()
  const zoomBy = (step: number) =>
    mapRef.current?.getCameraPosition(({zoom}) => mapRef.current?.setZoom(zoom + step, ZOOM_MS))
  // Where the phone can't tell, the map stays as it is.
  const locate = () =>
    getCurrentGeoLocation(
      ({coords}) => onLocated({lat: coords.latitude, lon: coords.longitude}),
      // A toast would lie beneath the sheet.
      () => isMounted() && alert.show({title: LOST_POSITION_TEXT, buttons: [{text: 'Понятно'}]}),
    )

  return (
    // A view of its own, or the raised buttons would take the touches of the addresses that cover them on Android.
    <View collapsable={false} style={styles.column}>
      <SquareButton
        accessibilityLabel="Приблизить"
        style={GlobalStyles.strongShadow}
        onPress={() => zoomBy(1)}
      >
        <Icon24Plus color={DARK} />
      </SquareButton>
      <SquareButton
        accessibilityLabel="Отдалить"
        style={GlobalStyles.strongShadow}
        onPress={() => zoomBy(-1)}
      >
        <Icon24Minus color={DARK} />
      </SquareButton>
      <SquareButton
        accessibilityLabel="Где я"
        style={[GlobalStyles.strongShadow, styles.position]}
        onPress={() => permissions.current?.checkPermissions()}
      >
        <Icon16LocationSolid color={DARK} />
      </SquareButton>
      <MapPermissions
        ref={permissions}
        routeName="prep_address"
        checkPermissionsBehaviour={CheckPermissionsBehaviour.ONLY_BY_USER_REQUEST}
        checkGeoPermission={checkGeoPermission}
        requestGeoPermission={requestGeoPermission}
        onCurrentLocationRequest={locate}
      />
    </View>
  )
}

const styles = StyleSheet.create({
  marker: {alignItems: 'center', justifyContent: 'center', pointerEvents: 'none'},
  column: {
    position: 'absolute',
    top: 0,
    bottom: '25%',
    right: 16,
    gap: 8,
    justifyContent: 'center',
    pointerEvents: 'box-none',
  },
  position: {position: 'absolute', bottom: 16},
})
