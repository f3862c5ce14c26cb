import {createReducer} from '@reduxjs/toolkit'
import {ALL_FILTER} from '../constants'
import type {FilterCounts, MessengerFilter} from '../types'
import {gotMeInfo, setFilterSelection, setFiltersCounts, updateNotShownCount} from './actions'

type FiltersMap = Record<string, MessengerFilter>

declare module '@vandro/ke-common/store/types' {
  interface RootState {
    /** The filters of the chats list, in the order in which they are shown. */
    filtersList: string[]
    filtersMap: FiltersMap
  }
}

// The filters come again with each opening of the socket. Only the first time counts: the selection must stay.
export const filtersList = createReducer<string[]>([], on =>
  on.addCase(gotMeInfo, (ids, {payload: {rkeMessengerFilterTypes: types}}) =>
    types && ids.length === 0 ? [...types].sort((a, b) => a.sort - b.sort).map(({id}) => id) : ids,
  ),
)

export const filtersMap = createReducer<FiltersMap>({}, on =>
  on
    .addCase(gotMeInfo, (filters, {payload}) => {
      // Entries without an id are counts that have come first.
      if (Object.values(filters).some(({id}) => id !== undefined)) return
      for (const type of payload.rkeMessengerFilterTypes ?? []) {
        filters[type.id] = {badge: filters[type.id]?.badge ?? 0, ...type}
      }
    })
    .addCase(setFilterSelection, (filters, {payload: filterId}) => {
      if (!filters[filterId] || filters[filterId].selected) return
      for (const [id, filter] of Object.entries(filters)) filter.selected = id === filterId
    })
    .addCase(setFiltersCounts, (filters, {payload}) => applyCounts(filters, payload))
    .addCase(updateNotShownCount, (filters, {payload: {notShownCountByRkeFilterId: counts}}) => {
      if (counts) applyCounts(filters, counts)
    }),
)

/** The server counts every filter but "all". */
function applyCounts(filters: FiltersMap, counts: FilterCounts) {
  let total = 0
  for (const [id, count] of Object.entries(counts)) {
    filters[id] = {...filters[id], badge: count ?? 0}
    total += count ?? 0
  }
  filters[ALL_FILTER] = {...filters[ALL_FILTER], badge: total}
}
