/*
 * Collects from the default store, at the moment of a call, what the map's events share. Nothing
 * here subscribes, so a component that calls it isn't drawn again when the atoms change.
 */
import {getDefaultStore} from 'jotai'
import {boardOriginAtom} from '../board/screenAtoms'
import {mapSessionDataAtom} from '../session/sessionAtoms'
import {mapSessionAnalyticsDataAtom} from './useSessionAnalyticsData'

export function mapQueryParams() {
  // The session here is the map's, yet its query fields are the board's, as `paramsAtomOf` builds
  // them.
  const session = getDefaultStore().get(mapSessionAnalyticsDataAtom)
  return {
    searchQuerySource: session.board_search_query_source,
    searchQueryEntities: session.board_search_query_entities,
  }
}

/** What every event of `OrdersMapAnalytics` is made from. */
export function mapEventParams() {
  const {get} = getDefaultStore()
  return {
    sessionData: get(mapSessionDataAtom),
    fromPage: get(boardOriginAtom) || undefined,
    ...mapQueryParams(),
  }
}
