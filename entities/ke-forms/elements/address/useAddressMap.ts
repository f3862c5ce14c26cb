import {usePersistCallback} from '@vandro/hooks'
import {createLoadCounter} from '@vandro/ke-common/account/accountState'
import {logger} from '@vandro/ke-logger'
import {sleep} from '@vandro/utils'
import {useEffect, useLayoutEffect, useRef, useState} from 'react'
import {
  askToChooseAddress,
  GeoCoderLogTag,
  type GeocodedPoint,
  GeoService,
  type GeoSuggestion,
} from '~/entities/geo'
import type {MapPoint} from '~/platform/map/contract'
import {FORMS_TAGS} from '../../failures'
import type {KEFormBaseElement} from '../../protocol/elementRecords'
import {usePlace} from '../../state/stepContext'
import {useField} from '../../state/useField'
import {useSuggestions} from '../suggest/useSuggestions'

const GEOPLACE_DEBOUNCE_DELAY = 1500
const SUGGESTIONS_DEBOUNCE_DELAY = 500
const logTag = GeoCoderLogTag.KEFormAddressMap

/** The position under the pin and its address. The step is not sent while the one is still on its way to the other. */
export function useAddressMap(element: KEFormBaseElement, start: MapPoint | undefined) {
  const {step} = usePlace()
  const {setValue} = useField(element)
  const [coords, setCoords] = useState(start)
  const [inputValue, setInputValue] = useState('')
  const [searches] = useState(createLoadCounter)
  const [isSearching, setIsSearching] = useState(false)
  /** The text is the specialist's own, while the step holds the address of the pin. */
  const isTyped = useRef(false)

  useEffect(
    () =>
      step.addCheck(() => {
        if (isTyped.current) askToChooseAddress()
        return !isTyped.current
      }),
    [step],
  )

  const isGeocoding = useGeoPlace(coords, ({country, location, address}) => {
    if (!country || !location || !address) return
    isTyped.current = false
    setInputValue(address)
    setValue([country, location, address].join(', '), 'STRING')
  })

  const {suggestions = [], isLoading: isSuggesting} = useSuggestions(
    inputValue,
    SUGGESTIONS_DEBOUNCE_DELAY,
    () =>
      GeoService.getSuggestions(inputValue).catch(
        error => void logger.error({msgData: {error}, tags: FORMS_TAGS}, 'Ошибка загрузки гео-саджестов'),
      ),
  )

  /** Overtakes a search that is under way. */
  function moveTo(point: MapPoint | undefined) {
    searches.begin()
    setIsSearching(false)
    if (point) setCoords({lat: point.lat, lon: point.lon})
  }

  async function search(address: string) {
    const isNewest = searches.begin()
    setIsSearching(true)
    // An address that isn't found leaves the map where it is.
    const point = await GeoService.fetchGeoPointByAddress({address, logTag}).catch(() => undefined)
    if (!isNewest()) return
    isTyped.current = !point
    moveTo(point)
  }

  return {
    coords,
    inputValue,
    type(text: string) {
      isTyped.current = true
      setInputValue(text)
    },
    isLoading: isSearching || isGeocoding || isSuggesting,
    items: convertGeoSuggestionsToAutoSuggestItems(suggestions),
    setCoords: moveTo,
    setCoordsByAddress: (address: string) => step.waitFor(search(address)),
  }
}

/** Geocodes a position at once after a quiet time, and otherwise when it has stood still. Only the newest one counts. */
function useGeoPlace(coords: MapPoint | undefined, onPlace: (place: GeocodedPoint) => void) {
  const {step} = usePlace()
  const [isLoading, setIsLoading] = useState(false)
  const lastMoveAt = useRef(Number.NEGATIVE_INFINITY)
  const takePlace = usePersistCallback(onPlace)

  useLayoutEffect(() => {
    if (!coords) return
    const isAfterQuiet = Date.now() - lastMoveAt.current >= GEOPLACE_DEBOUNCE_DELAY
    lastMoveAt.current = Date.now()
    let isNewest = true

    async function geocode(point: MapPoint) {
      if (!isAfterQuiet) await sleep(GEOPLACE_DEBOUNCE_DELAY)
      if (!isNewest) return
      setIsLoading(true)
      try {
        const place = await GeoService.fetchGeoPointByCoords({...point, logTag})
        if (isNewest) takePlace(place)
      } catch (error) {
        logger.error({msgData: {error}, tags: FORMS_TAGS}, 'Ошибка загрузки геоплейса')
      }
      if (isNewest) setIsLoading(false)
    }

    step.waitFor(geocode(coords))
    return () => {
      isNewest = false
    }
  }, [coords, step, takePlace])

  return isLoading
}

/** Those that name their city come first. The geocoder wants the city before the street. */
const convertGeoSuggestionsToAutoSuggestItems = (suggestions: GeoSuggestion[]) => [
  ...suggestions.flatMap(({value, displayName}) =>
    displayName ? {text: `${value}, ${displayName}`, address: `${displayName}, ${value}`} : [],
  ),
  ...suggestions.flatMap(({value, displayName}) => (displayName ? [] : {text: value, address: value})),
]
