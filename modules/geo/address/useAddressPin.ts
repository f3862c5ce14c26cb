import {usePersistCallback} from '@vandro/hooks'
import {createAttempts} from '@vandro/ke-common/account/accountState'
import {chooseErrorLogLevel, DomainEnum} from '@vandro/ke-logger'
import {noop} from '@vandro/utils'
import debounce from 'lodash/debounce'
import {useCallback, useEffect, useRef, useState} from 'react'
import {
  GeoCoderLogTag,
  GeoService,
  GetPrepHintPlacesMapCodes,
  type HintPlace,
  type MapHandle,
  MOSCOW_CENTER_COORDS,
} from '~/entities/geo'
import type {CameraEvent, MapPoint} from '~/platform/map/contract'
import type {AddressItem} from '../settings/GeoSettingsScreenData'
import {GeoSettingsHintPlaces, reload} from '../settings/GeoSettingsService'

const CAMERA_DEBOUNCE_MS = 1000
const CITY_ZOOM = 10
const STREET_ZOOM = 13

export interface AddressStart {
  isVisible: boolean
  /** Absent when one is added. */
  initialAddress?: AddressItem
  initialCoords?: MapPoint
}

const rounded = ({lat, lon}: MapPoint) => ({lat: Number(lat.toFixed(5)), lon: Number(lon.toFixed(5))})

function isSamePlace(a: MapPoint, b: MapPoint) {
  const [first, second] = [rounded(a), rounded(b)]
  return first.lat === second.lat && first.lon === second.lon
}

/** The point under the pin and the text that names it. */
export function useAddressPin({
  isVisible,
  initialAddress,
  initialCoords = MOSCOW_CENTER_COORDS,
}: AddressStart) {
  const map = useRef<MapHandle>(null)
  const [text, setText] = useState(initialAddress?.title ?? '')
  const [isSearchActive, setSearchActive] = useState(false)
  const [lookups] = useState(createAttempts)
  const [searches] = useState(createAttempts)
  /** Where the app last sent the camera. While it is on its way, the points that it passes are nobody's choice. */
  const target = useRef({point: initialCoords, isOnItsWay: false})
  const search = useRef<Promise<MapPoint & {address: string}>>(undefined)
  /** The text is the specialist's own, and says nothing of where the pin is. */
  const isTyped = useRef(false)

  const write = useCallback((address: string) => {
    isTyped.current = false
    setText(address)
  }, [])

  function readPoint() {
    let {point} = target.current
    if (!target.current.isOnItsWay) map.current?.getCameraPosition(camera => (point = camera.point))
    return point
  }

  function moveTo({lat, lon}: MapPoint, zoom?: number) {
    target.current = {point: {lat, lon}, isOnItsWay: true}
    map.current?.setCenter({lat, lon, zoom})
  }

  const nameThePin = usePersistCallback((address: string) => {
    if (!isSearchActive && (address || isTyped.current)) write(address)
  })

  const lookUp = usePersistCallback(async () => {
    const point = readPoint()
    const lookup = lookups.begin()
    if (initialAddress?.coords && isSamePlace(point, initialAddress.coords))
      return nameThePin(initialAddress.title)
    const {address} = await GeoService.fetchGeoPointByCoords({
      ...rounded(point),
      logTag: GeoCoderLogTag.GeoSettingsMap,
    })
    if (lookup.isCurrent()) nameThePin(address)
  })
  /** The place on the map is chosen all the same, and can be saved without its name. */
  function leaveNameless(error: unknown) {
    nameThePin('')
    chooseErrorLogLevel(
      {error, tags: [DomainEnum.KE_PROFILE]},
      'Failed to find the address of a place on the map',
    )
  }
  const [followCamera] = useState(() =>
    debounce(() => void lookUp().catch(leaveNameless), CAMERA_DEBOUNCE_MS, {leading: true}),
  )

  /** Without the focus the field must not show an address that nobody has chosen: the pin's is the one that is saved. */
  const giveUpTyped = usePersistCallback(() => {
    if (isTyped.current && !isSearchActive && !search.current) void lookUp()
  })
  // biome-ignore lint/correctness/useExhaustiveDependencies: it is for the moment when the focus is lost.
  useEffect(() => giveUpTyped(), [isSearchActive, giveUpTyped])

  useEffect(() => {
    if (!isVisible) return
    const point = initialAddress?.coords ?? initialCoords
    target.current = {point, isOnItsWay: false}
    map.current?.setCenter({...point, zoom: initialAddress?.coords ? STREET_ZOOM : CITY_ZOOM})
    write(initialAddress?.title ?? '')
    return () => {
      isTyped.current = false
      followCamera.cancel()
      lookups.end()
      searches.end()
      search.current = undefined
      setSearchActive(false)
    }
  }, [isVisible, initialAddress, initialCoords, followCamera, lookups, searches, write])

  async function find({location, address}: HintPlace) {
    const attempt = searches.begin()
    const place = await GeoService.fetchGeoPointByAddress({
      address: `${location} ${address}`,
      logTag: GeoCoderLogTag.GeoSettingsSuggestions,
    })
    if (!attempt.isCurrent()) return place
    lookups.end()
    write(place.address)
    moveTo(place, STREET_ZOOM)
    GeoService.saveGeoPointToHistory({...place, typeId: GetPrepHintPlacesMapCodes.GEO_SETTINGS}).then(
      () => reload(GeoSettingsHintPlaces),
      noop,
    )
    return place
  }

  return {
    map,
    text,
    isSearchActive,
    setSearchActive,
    moveTo,

    type(typed: string) {
      isTyped.current = true
      setText(typed)
    },

    /** An address has been typed, but none chosen. */
    hasNoPoint: () => isTyped.current && !search.current,

    onCameraPositionChange({finished}: CameraEvent) {
      if (finished) target.current.isOnItsWay = false
      // The pin has left the point that is being looked up.
      lookups.end()
      followCamera()
    },

    choose(entry: HintPlace) {
      const finding = find(entry).finally(() => {
        if (search.current !== finding) return
        search.current = undefined
        giveUpTyped()
      })
      search.current = finding
    },

    /** An entry that was just chosen is waited for: the camera never gets there if the sheet is closed meanwhile. */
    async chosenPoint() {
      const {lat, lon, address} = search.current ? await search.current : {...readPoint(), address: text}
      return {lat, lon, address}
    },
  }
}
