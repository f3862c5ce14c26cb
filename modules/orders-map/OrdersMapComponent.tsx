/*
 * Puts the map, its buttons, the sheet of orders and the permission check on one screen and
 * connects them. Camera moves and marker taps go to the loader, whose state drives the sheet and
 * the loading indicators. Places travel the other way: useGeolocation picks one and moves the map
 * through showPlace. The last camera is kept outside the map, so it survives while the map is off
 * the screen. A separate hook loads the map's filter on entry and clears up on leaving.
 */
import {useUpdateEffect} from '@vandro/hooks'
import {watchAccount} from '@vandro/ke-common/account/accountState'
import {ErrorTypeEnum, MAP_SCREEN_ID, setErrorState} from '@vandro/ke-common/loading/errorState'
import {getCurrentScreen} from '@vandro/ke-common/store/appSlice'
import {useAppSelector} from '@vandro/ke-common/store/hooks'
import {NAVIGATION, type ParamsOf} from '@vandro/rke-navigation'
import {noop} from '@vandro/utils'
import {IS_ANDROID, IS_IOS} from '@vandro/utils-rn'
import {getDefaultStore, useAtomValue} from 'jotai'
import {useEffect, useRef} from 'react'
import {StyleSheet} from 'react-native'
import {
  CheckPermissionsBehaviour,
  checkGeoPermission,
  type MapHandle,
  MapPermissions,
  type MapPermissionsHandle,
  PureMap,
  requestGeoPermission,
} from '~/entities/geo'
import {
  BoardType,
  boardOriginAtom,
  clearMap,
  isFulltextModalActiveAtom,
  loadOrdersFilter,
  type MapPoint,
  mapEventParams,
  OrdersMapAnalytics,
  type PageSource,
} from '~/entities/ke-orders-entity'
import {deviceInfo} from '~/platform/deviceInfo'
import {networkState} from '~/platform/networkState'
import {NavigationBarPlaceholder, useWindowInsets} from '~/shared/ui/uikit'
import {FreeArea} from '~/shared/ui/uikit/layout'
import {
  DefaultStatusBar,
  LoadingMoreForListing,
  MAX_ANDROID_VERSION_NOT_SUPPORTED_DOUBLE_MAP,
} from '~/shared/ui/uikit-rke'
import {useGeolocation} from './camera/useGeolocation'
import {UserPositionButton, ZoomBlock} from './controls/mapControls'
import {SnippetsCountButton} from './controls/SnippetsCountButton'
import {Placemarks} from './placemarks/Placemarks'
import {UserPositionMarker} from './placemarks/UserPositionMarker'
import {SnippetsSheet} from './sheet/SnippetsSheet'
import {MAP_HEIGHT} from './sizes'
import {SheetIndex, useHandleDataLoad} from './useHandleDataLoad'

/** The order's own map may open above this one. */
const canShowTwoMaps = () =>
  !IS_ANDROID ||
  Number.parseInt(deviceInfo.systemVersion(), 10) >= MAX_ANDROID_VERSION_NOT_SUPPORTED_DOUBLE_MAP

/** The map with its buttons, and the sheet that lists its orders. */
export function OrdersMapComponent({
  pageSource,
  ...route
}: ParamsOf<'ordersMapScreen'> & {pageSource?: PageSource}) {
  const mapRef = useRef<MapHandle>(null)
  const permissions = useRef<MapPermissionsHandle>(null)
  const {bottom} = useWindowInsets()
  // True as soon as another screen is the current one, though this component stays mounted beneath
  // it.
  const isCovered = useAppSelector(state => getCurrentScreen(state) !== NAVIGATION.OrdersMap)
  const isSearching = useAtomValue(isFulltextModalActiveAtom)
  const load = useHandleDataLoad(mapRef)
  useVisit(pageSource)

  // A map that was taken off the screen comes back without its camera.
  const hasMap = !isCovered || canShowTwoMaps()
  // A ref, because a camera change needs no render. It stays undefined until a place is shown or
  // the map reports a position.
  const lastCamera = useRef<MapPoint>(undefined)
  // Remembers the camera before moving the map. If a place arrives while the map is off the
  // screen, mapRef is null and the move is skipped, but the effect below applies the place once
  // the map is back.
  function showPlace(camera: MapPoint) {
    lastCamera.current = camera
    mapRef.current?.setCenter(camera)
  }
  // showPlace is a new function on each render; useGeolocation wraps it in a persistent callback,
  // so that doesn't run its link effect again.
  const {userPosition, getCurrentLocation, initDefaultMapPosition} = useGeolocation(showPlace, route)
  // React sets refs before it runs effects, so a map that has just come back can already be moved
  // here. When hasMap turns false there is nothing to move.
  useUpdateEffect(() => {
    if (hasMap && lastCamera.current) mapRef.current?.setCenter(lastCamera.current)
  }, [hasMap])

  // The tap doesn't ask for the position itself. It starts the permission check, which goes on
  // through the callbacks given to MapPermissions below: getCurrentLocation, or
  // initDefaultMapPosition without permission.
  function showUserPosition() {
    OrdersMapAnalytics.MyPositionButtonClicked(mapEventParams())
    permissions.current?.checkPermissions()
  }

  return (
    <>
      <NavigationBarPlaceholder />
      <DefaultStatusBar translucent backgroundColor={isSearching ? 'white' : 'transparent'} />
      {hasMap && (
        <PureMap
          ref={mapRef}
          style={styles.map}
          isRotateGesturesEnabled={false}
          onCameraPositionChange={({point, zoom, isByPerson}) => {
            // The event brings point and zoom apart; they are joined into the same shape that
            // showPlace stores, so a drag and a move by the app restore alike.
            lastCamera.current = {...point, zoom}
            load.onCameraMove(isByPerson)
          }}
        >
          {/* On an iPhone the markers alone make way for the order's own map. */}
          {!(isCovered && IS_IOS) && (
            <>
              <Placemarks onPinClick={load.onPinClick} onClusterClick={load.onClusterClick} />
              {userPosition && <UserPositionMarker coordinates={userPosition} />}
            </>
          )}
        </PureMap>
      )}
      {/* On Android raised buttons take the touches of a sheet that lies beside them, even where it covers them. */}
      <FreeArea collapsable={false}>
        <ZoomBlock mapRef={mapRef} />
        <UserPositionButton onPress={showUserPosition} />
        <SnippetsCountButton isLoading={load.isLoading} onPress={() => load.setSheetState(SheetIndex.OPEN)} />
      </FreeArea>
      <SnippetsSheet
        index={load.sheetState}
        onIndexChange={load.setSheetState}
        onOpened={load.onSheetOpened}
        isLoading={load.isLoading}
        isLoadingMore={load.isLoadingMore}
        onSnippetsListEndReached={load.onSnippetsListEndReached}
      />
      <LoadingMoreForListing
        isLoading={load.isLoadingMore}
        contentOffset={bottom ? bottom + 8 : 16}
        styles={styles.aboveSheet}
      />
      <MapPermissions
        ref={permissions}
        routeName="board_map"
        checkPermissionsBehaviour={CheckPermissionsBehaviour.ORDERS_MAP}
        checkGeoPermission={checkGeoPermission}
        requestGeoPermission={requestGeoPermission}
        onCurrentLocationRequest={getCurrentLocation}
        onPermissionsNotGranted={initDefaultMapPosition}
      />
    </>
  )
}

/**
 * Not awaited, because the callers are an effect and its cleanup, neither of which can wait.
 */
const loadSavedFilter = (origin: BoardType) =>
  void loadOrdersFilter({isInitial: true, skipFiltersWithDefaultValues: true, origin})

/** The map starts from the saved filter, and hands that back to the board. */
function useVisit(pageSource?: PageSource) {
  useEffect(() => {
    // Kept in the default store, where code outside this tree can read it. The cleanup sets it
    // back to null, so the source of this visit doesn't stick to the next one.
    getDefaultStore().set(boardOriginAtom, pageSource ?? null)
    return () => getDefaultStore().set(boardOriginAtom, null)
  }, [pageSource])

  useEffect(() => {
    // Taken on entry, so that the cleanup can tell whether the account is still the same. If it
    // has changed by then, the board's filter isn't loaded from here.
    const account = watchAccount()
    networkState.read().then(({isConnected}) => {
      // Only an explicit false counts as offline. An unknown state, such as null, shows no error,
      // and a failed read is ignored.
      if (isConnected === false) setErrorState(ErrorTypeEnum.NETWORK, MAP_SCREEN_ID)
    }, noop)
    loadSavedFilter(BoardType.MAP)
    return () => {
      clearMap()
      if (account.isCurrent()) loadSavedFilter(BoardType.NEW)
    }
  }, [])
}

/**
 * The map is positioned absolutely, so it takes no room in the layout and the controls and the
 * sheet can lie over it.
 */
const styles = StyleSheet.create({
  map: {position: 'absolute', top: 1, width: '100%', height: MAP_HEIGHT},
  // The sheet's own elevation, though higher, counts only within the sheet's layer.
  aboveSheet: {elevation: 8},
})
