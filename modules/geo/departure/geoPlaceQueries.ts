import {keepPreviousData} from '@tanstack/react-query'
import {queryCache, reloadShown} from '@vandro/ke-common/loading/queryCache'
import {useSentValue} from '@vandro/ke-common/saving/useSentValue'
import {NBSP, nonNullable} from '@vandro/utils'
import uniqBy from 'lodash/uniqBy'
import {GeoSettingsScreen, reload} from '../settings/GeoSettingsService'
import {type GeoPlace, GeoPlacesTypes} from './GeoPlace'
import {
  useKeProfileGeoEditorSearchGeoPlacesQuery,
  useKeProfileGeoEditorSelectedGeoPlacesQuery,
  useKeProfileGeoEditorSimilarGeoplacesByIdsQuery,
} from './geoPlaces.generated'

const withIds = <Place extends {_id: string}>(places?: (Place | null)[] | null) =>
  (places ?? []).filter(nonNullable).map(place => ({...place, id: place._id}))

const selectedQuery = () => ({queryKey: useKeProfileGeoEditorSelectedGeoPlacesQuery.getKey(undefined)})

/** Joins a load that is under way, such as the one after a save. */
export const refreshSelectedGeoPlaces = () => void reload(selectedQuery(), {cancelRefetch: false})

/** After a change. A save sends the whole list, so one that began from the former places would undo the change. */
export const replaceSelectedGeoPlaces = () => queryCache.resetQueries(selectedQuery())

export const DEPARTURE = 'departure'

export const reloadDeparture = (isSaved: boolean) =>
  Promise.all([
    isSaved ? queryCache.resetQueries(selectedQuery(), {throwOnError: true}) : reloadShown(selectedQuery()),
    reloadShown(GeoSettingsScreen),
  ])

export function useSelectedGeoPlaces() {
  const {data, isFetched, isLoadingError, refetch} = useKeProfileGeoEditorSelectedGeoPlacesQuery(undefined)
  const profile = data?.me?.profile?.geoForGeoEditor ? data.me.profile : undefined
  const loaded: GeoPlace[] = withIds(profile?.geoForGeoEditor?.selectedLeaveGeoplaces)
  const sent = useSentValue<GeoPlace[]>(DEPARTURE)
  const saved = sent ?? loaded
  const only = saved.length === 1 ? saved[0] : undefined
  const isCity = only?.typ === GeoPlacesTypes.GITY || only?.typ === GeoPlacesTypes.CITY
  return {
    selectedProfileGeoLeave: saved,
    isUnconfirmed: !!sent,
    homeDistrictGeoPlacesIds: withIds(profile?.geoForGeoEditor?.homeDistrictGeoplaces)
      .map(({id}) => id)
      .filter(Boolean),
    countryId: profile?.prepCountryCode,
    gityId: profile?.prepGeoCityCode,
    /** That means the whole city, without preferences. */
    isOnlyOwnCitySelected: isCity && only.geoCity?._id === profile?.prepGeoCityCode,
    isKnown: !!profile,
    isFetched,
    reload: isLoadingError ? refetch : undefined,
  }
}

type Code = string | null | undefined

/** Everything in the own city, then the cities of the whole country. */
export function useSearchGeoPlaces(term: string, countryId: Code, gityId: Code) {
  const byCountry = useKeProfileGeoEditorSearchGeoPlacesQuery(
    {term, geoCode: countryId ?? '', onlySignificant: false, type: ['GITY', 'CITY', 'UTRY']},
    {enabled: !!term && !!countryId, placeholderData: keepPreviousData},
  )
  const byCity = useKeProfileGeoEditorSearchGeoPlacesQuery(
    {term, geoCode: gityId ?? '', onlySignificant: false},
    {enabled: !!term && !!gityId, placeholderData: keepPreviousData},
  )
  const searches = [byCity, byCountry]
  const found = searches.flatMap(({data}) => data?.geoPlacesSearch ?? [])
  const failed = searches.filter(({isLoadingError}) => isLoadingError)
  return {
    geoplaces: uniqBy<GeoPlace>(found.filter(nonNullable), 'id'),
    // Meanwhile the answer to the former text stays, which may have been that there is nothing.
    isLoading: searches.some(({isFetching}) => isFetching),
    isFetched: searches.every(({isFetched}) => isFetched),
    reload: failed.length > 0 ? () => failed.map(({refetch}) => refetch()) : undefined,
  }
}

/** `isFetched` is for the reports: they leave out an editor that opens without suggestions for its places. */
export function useSimilarGeoPlaces(ids: string[]) {
  const {data, isFetched} = useKeProfileGeoEditorSimilarGeoplacesByIdsQuery(
    {id: ids},
    {enabled: ids.length > 0, placeholderData: keepPreviousData},
  )
  const similarGeoPlaces: GeoPlace[] = withIds(data?.similarGeoplacesByIds)
  return {similarGeoPlaces, isFetched: similarGeoPlaces.length > 0 ? isFetched : ids.length === 0}
}

export const wholeCityText = (city: GeoPlace | undefined) =>
  `по${NBSP}всему городу${city?.typ === GeoPlacesTypes.GITY ? ` и${NBSP}области` : ''}`

export function usePreviewSelectedNotice() {
  const {isOnlyOwnCitySelected, selectedProfileGeoLeave} = useSelectedGeoPlaces()
  return {
    previewSelectedNotice: isOnlyOwnCitySelected
      ? `Выбран выезд ${wholeCityText(selectedProfileGeoLeave[0])}. Добавьте предпочтения по${NBSP}районам.`
      : '',
  }
}
