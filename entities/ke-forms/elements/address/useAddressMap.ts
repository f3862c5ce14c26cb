import {usePersistCallback} from '@vandro/hooks'
import {createAttempts} from '@vandro/ke-common/account/accountState'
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
import {FORMS_TAGS, reportFailure} from '../../failures'
import type {KEFormBaseElement} from '../../protocol/elementRecords'
import {usePlace} from '../../state/stepContext'
import {useField} from '../../state/useField'
import {useSuggestions} from '../suggest/useSuggestions'

const GEOPLACE_DEBOUNCE_DELAY = 1500
const SUGGESTIONS_DEBOUNCE_DELAY = 500
const ADDRESS_WAIT_MS = 5000
const logTag = GeoCoderLogTag.KEFormAddressMap

/**
 * The position under the pin and its address. A place may have no address, or the geocoder no answer: the position is
 * then sent without one, but never with that of another.
 */
export function useAddressMap(
  element: KEFormBaseElement,
  start: MapPoint | undefined,
  isSearchOpen: boolean,
) {
  const {step} = usePlace()
  const {setValue} = useField(element)
  const [coords, setCoords] = useState(start)
  const [inputValue, setInputValue] = useState('')
  const [searches] = useState(createAttempts)
  const [isSearching, setIsSearching] = useState(false)
  /** A text that was typed since the pin has got its place names none before one is chosen from the list. */
  const isTyped = useRef(false)

  const canBeSent = usePersistCallback(() => {
    const namesNoPlace = isTyped.current && !!inputValue
    if (namesNoPlace) askToChooseAddress()
    return !namesNoPlace
  })
  useEffect(() => step.addCheck(canBeSent), [step, canBeSent])

  const takePlace = usePersistCallback(({country, location, address}: GeocodedPoint) => {
    if (!country || !location || !address) return
    setValue([country, location, address].join(', '), 'STRING')
    if (!isTyped.current) setInputValue(address)
  })
  const isGeocoding = useGeoPlace(coords, takePlace)

  const {
    suggestions = [],
    isLoading: isSuggesting,
    reload,
  } = useSuggestions(inputValue, SUGGESTIONS_DEBOUNCE_DELAY, () =>
    GeoService.getSuggestions(inputValue).catch(
      error => void logger.error({msgData: {error}, tags: FORMS_TAGS}, 'Ошибка загрузки гео-саджестов'),
    ),
  )

  /** Overtakes a search that is under way. The phone's position may come while the specialist is typing. */
  const moveTo = usePersistCallback(({lat, lon}: MapPoint) => {
    searches.end()
    setIsSearching(false)
    if (!isSearchOpen) isTyped.current = false
    setValue('', 'STRING')
    if (!isTyped.current) setInputValue('')
    setCoords({lat, lon})
  })

  async function search(address: string) {
    const attempt = searches.begin()
    setIsSearching(true)
    const place = await GeoService.fetchGeoPointByAddress({address, logTag}).catch(error => {
      // The map stays where it is, as if nothing had been chosen.
      if (attempt.isCurrent()) reportFailure('Failed to find an address', error)
      return undefined
    })
    if (!attempt.isCurrent()) return
    setIsSearching(false)
    isTyped.current = !place
    if (!place) return
    moveTo(place)
    // The position's own look-up may fail.
    takePlace(place)
  }

  return {
    coords,
    inputValue,
    type(typed: string) {
      isTyped.current = true
      setInputValue(typed)
    },
    isLoading: isSearching || isGeocoding || isSuggesting,
    reload,
    items: convertGeoSuggestionsToAutoSuggestItems(suggestions),
    setCoords: moveTo,
    /** What it gives is current until another place is chosen. */
    watchPlace: searches.join,
    setCoordsByAddress: (address: string) => step.waitFor(search(address)),
  }
}

/** Geocodes a position at once after a quiet time, and otherwise when it has stood still. Only the newest one counts. */
function useGeoPlace(coords: MapPoint | undefined, takePlace: (place: GeocodedPoint) => void) {
  const {step} = usePlace()
  const [isLoading, setIsLoading] = useState(false)
  const lastMoveAt = useRef(Number.NEGATIVE_INFINITY)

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

    step.waitFor(Promise.race([geocode(coords), sleep(ADDRESS_WAIT_MS)]))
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
