/*
 * Keeps the state of one opening of the departure editor and saves its result. The saved choice
 * comes from queries and the user's changes live in local state; `choiceOf` combines them on each
 * render, and the lists, the button flags and `placesToSave` follow from that. Selecting,
 * unselecting and resetting replace the edits and report the step. `saveDeparture` stands apart
 * from the hook: it takes the final places, sends their ids and then updates the cached settings
 * screen.
 */
import {CommonAnalytics} from '@vandro/analytics/features/CommonAnalytics'
import {useConditionalEffectOnce, usePersistCallback} from '@vandro/hooks'
import {useEffect, useRef, useState} from 'react'
import {GeoSettingsAnalytics, GeoSettingsCurrentPage} from '../GeoSettingsAnalytics'
import {PrepGeoSettingsCode} from '../settings/GeoSettingsScreenData'
import {changeShownPlaces, GeoSettingsService} from '../settings/GeoSettingsService'
import {
  choiceOf,
  foundToShow,
  NO_EDITS,
  suggestedToShow,
  withoutAll,
  withoutPlace,
  withPlace,
} from './departureChoice'
import {type GeoPlace, getLineColorsFromGeoPlace} from './GeoPlace'
import {useSearchGeoPlaces, useSelectedGeoPlaces, useSimilarGeoPlaces, wholeCityText} from './geoPlaceQueries'

const CHOICE = {screen_name: 'ProfileGeo', widget_name: 'ProfileGeoDeparture'}
const SEARCH = {...CHOICE, widget_name: 'ProfileGeoDepartureSearch'}

/**
 * `extra` travels as a JSON string, and without it the `widget_state_extra` key is left out
 * altogether.
 */
function report(
  widget: typeof CHOICE,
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
  // The combined choice is derived and not stored, so a later answer in `saved` leaves the edits
  // in state as they are.
  const {placesToSave, selectedItemsIds, visibleSelectedItems, isWholeCity, canBeSaved} = choiceOf(
    saved,
    edits,
  )
  const search = useSearchGeoPlaces(searchValue, saved.countryId, saved.gityId)
  // The places of the home district are passed along with the selected ones, so the list of ids
  // changes with each selection.
  const similar = useSimilarGeoPlaces([...selectedItemsIds, ...saved.homeDistrictGeoPlacesIds])
  const visibleFoundGeoPlaces = foundToShow(search.geoplaces, edits, selectedItemsIds)
  const visibleSuggestedItems = suggestedToShow(similar.similarGeoPlaces, selectedItemsIds)

  // Waits for both loads, because the two counts below would otherwise describe lists that are
  // still empty.
  useConditionalEffectOnce(() => {
    CommonAnalytics.Shown({...CHOICE, widget_state: visibleSelectedItems.length})
    CommonAnalytics.Shown({...SEARCH, widget_state: visibleSuggestedItems.length})
  }, saved.isFetched && similar.isFetched)

  // Holds the last reported query. It starts out equal to the initial search value, so opening the
  // editor reports no search.
  const reportedSearch = useRef('')
  const reportSearch = usePersistCallback(() => {
    if (searchValue === reportedSearch.current) return
    reportedSearch.current = searchValue
    // Two counts are sent: if a query finds 5 places and 3 of them are left to show,
    // `widget_state` is 3 and `result` is 5.
    report(SEARCH, 'search', visibleFoundGeoPlaces.length, {
      query: searchValue,
      result: search.geoplaces.length,
    })
  })
  // The effect follows `isFetched` and not the typed text, so a report waits for the answer and
  // carries its counts.
  useEffect(() => {
    if (search.isFetched) reportSearch()
  }, [search.isFetched, reportSearch])

  return {
    searchValue,
    setSearchValue,
    searchMode: searchValue !== '',
    isSearchLoading: search.isLoading,
    /** Given after a failed load, which may be why there are no places to choose from. */
    reload: saved.reload ?? search.reload,
    visibleFoundGeoPlaces,
    visibleSuggestedItems,
    placesToSave,
    visibleSelectedItems,
    selectedCaption:
      isWholeCity && edits.currentSelectedItems.length === 0
        ? `Выезд ${wholeCityText(saved.selectedProfileGeoLeave[0])}. Нет предпочтений`
        : '',
    isSaveButtonDisabled: !canBeSaved || !saved.isKnown,
    isResetButtonDisabled: selectedItemsIds.length === 0 && !isWholeCity,

    selectGeoPlace(place: GeoPlace, source: 'suggest' | 'search') {
      if (place.isSelected || selectedItemsIds.includes(place.id)) return
      // `next` is kept because `setEdits` takes effect only at the next render, while the report
      // needs the new count now. For the same reason `edits` below still tells whether this place
      // had been removed before.
      const next = withPlace(saved, edits, place)
      setEdits(next)
      const extra = {gp_id: place.id, source}
      // The reports count the taking back of a removal among the removals.
      if (edits.unselectedGeoPlacesIds.includes(place.id))
        report(CHOICE, 'remove', visibleSelectedItems.length, extra)
      else report(CHOICE, 'add', next.currentSelectedItems.length, extra)
    },

    unselectGeoPlace(id: string) {
      const next = withoutPlace(saved, edits, id)
      setEdits(next)
      report(CHOICE, 'remove', next.currentSelectedItems.length, {gp_id: id})
    },

    resetSelectedItems() {
      setEdits(withoutAll(saved))
      report(CHOICE, 'clear', 0)
    },
  }
}

/**
 * A rejected request ends the function at the first step, so the cached screen and the success
 * report change only after the server has accepted the places. Ids are strings in the editor and
 * numbers in the request: '2' goes out as 2. An empty choice is sent as an empty list.
 */
export async function saveDeparture(places: GeoPlace[]) {
  await GeoSettingsService.savePrepVyezd({
    selected: places.map(({id}) => Number(id)),
    need_merge_to_parent: false,
  })
  // Replaces the former items of the block and ignores them, since `places` is the complete new
  // choice. A place without a name gets an empty title.
  changeShownPlaces(PrepGeoSettingsCode.AT_CLIENT, () =>
    places.map(place => ({
      id: Number(place.id),
      title: place.name ?? '',
      lineColors: getLineColorsFromGeoPlace(place),
    })),
  )
  GeoSettingsAnalytics.DepartureAddSuccess({
    geo_departure_cnt: places.length,
    current_page: GeoSettingsCurrentPage.city,
  })
}
