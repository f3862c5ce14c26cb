import {atom} from 'jotai'
import {atomWithCompare} from '../atoms/atomWithCompare'
import type {FilterSelectedValues} from '../filters/FilterSelectedValues'
import {generateFiltersDataForAnalytics} from '../filters/filtersForAnalytics'
import {areSessionDatasEqual, generateSessionData, type SearchSession} from './SearchSession'

const NO_SESSION: SearchSession = {
  sessionId: '',
  sessionDate: 0,
  isBoardWithFilters: false,
  filtersForAnalytics: {},
}

/** The board's: a new one after each first page. */
export const sessionDataAtom = atomWithCompare(() => NO_SESSION, areSessionDatasEqual)

/** The map's: a new one for each area, cluster or pin whose orders the sheet shows. */
export const mapSessionDataAtom = atomWithCompare(generateSessionData, areSessionDatasEqual)

export const sessionIdAtom = atom(get => get(sessionDataAtom).sessionId)

export const isBoardWithFiltersAtom = atom(get => get(sessionDataAtom).isBoardWithFilters)

export const filtersForAnalyticsAtom = atom(get => get(sessionDataAtom).filtersForAnalytics)

interface SessionFilters {
  selectedValues?: FilterSelectedValues
  isHistoryFirst?: boolean
}

/** No screen reaches it: a session is made with its filters. */
export const enrichSessionDataWithFiltersAtom = atom(
  null,
  (get, set, {selectedValues, isHistoryFirst}: SessionFilters) =>
    set(sessionDataAtom, {
      ...get(sessionDataAtom),
      ...generateFiltersDataForAnalytics(selectedValues),
      isHistoryFirst,
    }),
)
