import {CommonAnalytics} from '@vandro/analytics/features/CommonAnalytics'
import {useConditionalEffectOnce, usePersistCallback} from '@vandro/hooks'
import {useEffect, useRef, useState} from 'react'
import {GeoSettingsAnalytics, GeoSettingsCurrentPage} from '../GeoSettingsAnalytics'
import {GeoSettingsScreen, GeoSettingsService, reload} from '../settings/GeoSettingsService'
import {
  choiceOf,
  foundToShow,
  NO_EDITS,
  suggestedToShow,
  withoutAll,
  withoutPlace,
  withPlace,
} from './departureChoice'
import type {GeoPlace} from './GeoPlace'
import {
  replaceSelectedGeoPlaces,
  useSearchGeoPlaces,
  useSelectedGeoPlaces,
  useSimilarGeoPlaces,
  wholeCityText,
} from './geoPlaceQueries'

const DEPARTURE = {screen_name: 'ProfileGeo', widget_name: 'ProfileGeoDeparture'}
const DEPARTURE_SEARCH = {...DEPARTURE, widget_name: 'ProfileGeoDepartureSearch'}

function report(
  widget: typeof DEPARTURE,
  type: 'add' | 'search' | 'remove' | 'clear',
  count: number,
  extra?: object,
) {
  CommonAnalytics.Interacted({
    ...widget,
    widget_state: count,
    interaction_type: type,
    ...(extra && {widget_state_extra: JSON.stringify(extra)}),
  })
}

/** One opening of the editor of the places to which the specialist leaves for clients. */
export function useLeaveGeoPlaceEditor() {
  const [searchValue, setSearchValue] = useState('')
  const [edits, setEdits] = useState(NO_EDITS)
  const saved = useSelectedGeoPlaces()
  const {selectedItemsIds, visibleSelectedItems, isWholeCity, hasChanges} = choiceOf(saved, edits)
  const search = useSearchGeoPlaces(searchValue, saved.countryId, saved.gityId)
  const similar = useSimilarGeoPlaces([...selectedItemsIds, ...saved.homeDistrictGeoPlacesIds])
  const visibleFoundGeoPlaces = foundToShow(search.geoplaces, edits, selectedItemsIds)
  const visibleSuggestedItems = suggestedToShow(similar.similarGeoPlaces, selectedItemsIds)

  useConditionalEffectOnce(() => {
    CommonAnalytics.Shown({...DEPARTURE, widget_state: visibleSelectedItems.length})
    CommonAnalytics.Shown({...DEPARTURE_SEARCH, widget_state: visibleSuggestedItems.length})
  }, saved.isFetched && similar.isFetched)

  const reportedSearch = useRef('')
  const reportSearch = usePersistCallback(() => {
    if (searchValue === reportedSearch.current) return
    reportedSearch.current = searchValue
    report(DEPARTURE_SEARCH, 'search', visibleFoundGeoPlaces.length, {
      query: searchValue,
      result: search.geoplaces.length,
    })
  })
  useEffect(() => {
    if (search.isFetched) reportSearch()
  }, [search.isFetched, reportSearch])

  return {
    searchValue,
    setSearchValue,
    searchMode: searchValue !== '',
    isSearchLoading: search.isLoading,
    visibleFoundGeoPlaces,
    visibleSuggestedItems,
    visibleSelectedItems,
    selectedCaption:
      isWholeCity && edits.currentSelectedItems.length === 0
        ? `Выезд ${wholeCityText(saved.selectedProfileGeoLeave[0])}. Нет предпочтений`
        : '',
    isSaveButtonDisabled: !hasChanges || !saved.isKnown,
    isResetButtonDisabled: selectedItemsIds.length === 0 && !isWholeCity,

    selectGeoPlace(place: GeoPlace, source: 'suggest' | 'search') {
      if (place.isSelected || selectedItemsIds.includes(place.id)) return
      const next = withPlace(saved, edits, place)
      setEdits(next)
      const extra = {gp_id: place.id, source}
      // The reports count the taking back of a removal among the removals.
      if (edits.unselectedGeoPlacesIds.includes(place.id))
        report(DEPARTURE, 'remove', visibleSelectedItems.length, extra)
      else report(DEPARTURE, 'add', next.currentSelectedItems.length, extra)
    },

    unselectGeoPlace(id: string) {
      const next = withoutPlace(saved, edits, id)
      setEdits(next)
      report(DEPARTURE, 'remove', next.currentSelectedItems.length, {gp_id: id})
    },

    resetSelectedItems() {
      setEdits(withoutAll(saved))
      report(DEPARTURE, 'clear', 0)
    },

    async handleSaveSelectedItems() {
      // After a failure too: perhaps only the answer was lost.
      await GeoSettingsService.savePrepVyezd({
        selected: selectedItemsIds.map(Number),
        need_merge_to_parent: false,
      }).finally(() => void reload(GeoSettingsScreen))
      replaceSelectedGeoPlaces()
      GeoSettingsAnalytics.DepartureAddSuccess({
        geo_departure_cnt: visibleSelectedItems.length,
        current_page: GeoSettingsCurrentPage.city,
      })
    },
  }
}
