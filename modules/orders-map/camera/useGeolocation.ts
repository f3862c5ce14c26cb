import {useIsMounted, usePersistCallback} from '@vandro/hooks'
import {ErrorTypeEnum, MAP_SCREEN_ID, setErrorState} from '@vandro/ke-common/loading/errorState'
import {chooseErrorLogLevel} from '@vandro/ke-logger'
import {isNetworkConnectionError} from '@vandro/network/networkErrors'
import type {ParamsOf} from '@vandro/rke-navigation'
import {atom, getDefaultStore} from 'jotai'
import {type RefObject, useEffect, useRef, useState} from 'react'
import {getCurrentGeoLocation, type MapHandle, tellOfLostPosition} from '~/entities/geo'
import {
  INITIAL_MAP_POSITION,
  MAP_TAGS,
  type MapBounds,
  type MapPoint,
  OrdersMapService,
  searchVariablesAtom,
} from '~/entities/ke-orders-entity'
import {CONSTRAINTS} from '~/shared/ui/uikit-rke'
import {calculateCoordinatesByBounds} from './calculateCoordinatesByBounds'
import {parseArea} from './parseArea'

/** A few streets around a point. */
export const NEARBY_ZOOM = 13

/** The app has placed the camera of the open map. Until then the map's own movements load nothing. */
export const isMapPositionedAtom = atom(false)

const cameraFor = (area?: MapBounds) =>
  area ? calculateCoordinatesByBounds(area, CONSTRAINTS.WINDOW_WIDTH) : INITIAL_MAP_POSITION

/** Where the camera goes: to the area of the link once, else to the specialist, else where the server says. */
export function useGeolocation(
  mapRef: RefObject<MapHandle | null>,
  {coordinates, zoomToDoubleR}: ParamsOf<'ordersMapScreen'>,
) {
  const [userPosition, setUserPosition] = useState<MapPoint>()
  const pendingArea = useRef<MapBounds>(undefined)
  const isPlaced = useRef(false)
  const isMounted = useIsMounted()

  const placeCamera = usePersistCallback((camera: MapPoint) => {
    if (!isMounted()) return
    pendingArea.current = undefined
    isPlaced.current = true
    getDefaultStore().set(isMapPositionedAtom, true)
    mapRef.current?.setCenter(camera)
  })

  useEffect(() => () => getDefaultStore().set(isMapPositionedAtom, false), [])

  useEffect(() => {
    pendingArea.current = parseArea(coordinates)
    // A link may come while the map is open.
    if (pendingArea.current && isPlaced.current) placeCamera(cameraFor(pendingArea.current))
  }, [coordinates, placeCamera])

  async function initDefaultMapPosition() {
    if (pendingArea.current) return placeCamera(cameraFor(pendingArea.current))
    try {
      const answer = await OrdersMapService.getDefaultMapPosition({
        ...getDefaultStore().get(searchVariablesAtom),
        containerWidth: CONSTRAINTS.WINDOW_WIDTH,
        containerHeight: CONSTRAINTS.WINDOW_HEIGHT,
        zoomToDoubleR,
      })
      placeCamera(cameraFor(pendingArea.current ?? answer.coordinates))
    } catch (error) {
      chooseErrorLogLevel({error, tags: MAP_TAGS}, "Couldn't get the default position of the map")
      if (!isNetworkConnectionError(error)) placeCamera(INITIAL_MAP_POSITION)
      else if (isMounted()) setErrorState(ErrorTypeEnum.NETWORK, MAP_SCREEN_ID)
    }
  }

  const getCurrentLocation = () =>
    getCurrentGeoLocation(
      ({coords: {latitude: lat, longitude: lon}}) => {
        setUserPosition({lat, lon})
        placeCamera(pendingArea.current ? cameraFor(pendingArea.current) : {lat, lon, zoom: NEARBY_ZOOM})
      },
      // Only a map that is opening needs another place to show.
      () => {
        if (!isPlaced.current) void initDefaultMapPosition()
        else if (isMounted()) tellOfLostPosition()
      },
    )

  return {userPosition, initDefaultMapPosition, getCurrentLocation}
}
