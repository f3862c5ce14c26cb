import {MILLISECONDS_IN_SECOND, shallowEqualObjects} from '@vandro/utils'
import {v4 as uuid} from 'uuid'
import type {FilterSelectedValues} from '../filters/FilterSelectedValues'
import {type FiltersForAnalytics, generateFiltersDataForAnalytics} from '../filters/filtersForAnalytics'

/** One loaded list of orders, as analytics know it: every event about the list carries its id and date. */
export interface SearchSession {
  sessionId: string
  /** Unix time in seconds. */
  sessionDate: number
  searchQuery?: string
  isHistoryFirst?: boolean
  isBoardWithFilters: boolean
  filtersForAnalytics: FiltersForAnalytics
}

export const generateSessionDate = () => Math.round(Date.now() / MILLISECONDS_IN_SECOND)

export const generateSessionData = (
  selectedValues?: FilterSelectedValues,
  searchQuery?: string,
  isHistoryFirst?: boolean,
): SearchSession => ({
  sessionId: uuid(),
  sessionDate: generateSessionDate(),
  searchQuery,
  isHistoryFirst,
  ...generateFiltersDataForAnalytics(selectedValues),
})

/** Only a copy of a session equals it: sessions that were made apart have ids and filter records of their own. */
export const areSessionDatasEqual = (a: SearchSession, b: SearchSession) => shallowEqualObjects(a, b)
