import {useIsMounted, usePersistCallback} from '@vandro/hooks'
import {ErrorTypeEnum, MAP_SCREEN_ID, setErrorState} from '@vandro/ke-common/loading/errorState'
import {chooseErrorLogLevel} from '@vandro/ke-logger'
import {isNetworkConnectionError} from '@vandro/network/networkErrors'
import type {ParamsOf} from '@vandro/rke-navigation'
import {atom, getDefaultStore} from 'jotai'
import {useEffect, useState} from 'react'
import {getCurrentGeoLocation, tellOfLostPosition} from '~/entities/geo'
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

/** In a stairwell a phone may look for itself much longer, and an empty map says that there are no orders. */
const LONGEST_SEARCH_MS = 2500

/**
 * The open map has its place, from the app or from a finger. Until then its own movements load nothing, and afterwards
 * only the specialist leads it elsewhere.
 */
export const isMapPositionedAtom = atom(false)

const cameraFor = (area?: MapBounds) =>
  area ? calculateCoordinatesByBounds(area, CONSTRAINTS.WINDOW_WIDTH) : INITIAL_MAP_POSITION

/** Where the camera goes: to the area of a link, else to the specialist, else where the server says. */
export function useGeolocation(
  showPlace: (camera: MapPoint) => void,
  {coordinates, zoomToDoubleR}: ParamsOf<'ordersMapScreen'>,
) {
  const atoms = getDefaultStore()
  const [userPosition, setUserPosition] = useState<MapPoint>()
  const isMounted = useIsMounted()
  const isOpening = () => isMounted() && !atoms.get(isMapPositionedAtom)

  const placeCamera = usePersistCallback((camera: MapPoint) => {
    atoms.set(isMapPositionedAtom, true)
    showPlace(camera)
  })

  useEffect(() => () => atoms.set(isMapPositionedAtom, false), [atoms])

  // A link may come while the map is open.
  useEffect(() => {
    const area = parseArea(coordinates)
    if (area) placeCamera(cameraFor(area))
  }, [coordinates, placeCamera])

  async function initDefaultMapPosition() {
    if (!isOpening()) return
    try {
      const answer = await OrdersMapService.getDefaultMapPosition({
        ...atoms.get(searchVariablesAtom),
        containerWidth: CONSTRAINTS.WINDOW_WIDTH,
        containerHeight: CONSTRAINTS.WINDOW_HEIGHT,
        zoomToDoubleR,
      })
      if (isOpening()) placeCamera(cameraFor(answer.coordinates))
    } catch (error) {
      chooseErrorLogLevel({error, tags: MAP_TAGS}, "Couldn't get the default position of the map")
      if (!isOpening()) return
      if (isNetworkConnectionError(error)) setErrorState(ErrorTypeEnum.NETWORK, MAP_SCREEN_ID)
      else placeCamera(INITIAL_MAP_POSITION)
    }
  }

  function getCurrentLocation(isWanted: boolean) {
    getCurrentGeoLocation(
      ({coords: {latitude: lat, longitude: lon}}) => {
        if (!isMounted()) return
        setUserPosition({lat, lon})
        // A phone may take long to find itself, and the specialist reads the orders of another place by then.
        if (isWanted || isOpening()) placeCamera({lat, lon, zoom: NEARBY_ZOOM})
      },
      () => {
        if (isOpening()) void initDefaultMapPosition()
        else if (isWanted && isMounted()) tellOfLostPosition()
      },
      isWanted,
    )
    if (!isWanted) setTimeout(initDefaultMapPosition, LONGEST_SEARCH_MS)
  }

  return {userPosition, initDefaultMapPosition, getCurrentLocation}
}
