import {type Atom, atom, getDefaultStore, useAtomValue} from 'jotai'
import {isHistoryFirstAtom} from '../board/screenAtoms'
import {searchQueryToAnalyticsQueryEntities} from '../query/queryForAnalytics'
import {plainSearchQueryAtom, searchQueryAtom, searchQuerySourceAtom} from '../query/searchQueryAtoms'
import type {SearchSession} from '../session/SearchSession'
import {isBoardWithFiltersAtom, mapSessionDataAtom, sessionDataAtom} from '../session/sessionAtoms'
import {BoardType} from './sources'

/** Only the id and the date are those of the given session; the rest is always the board's. */
const paramsAtomOf = (sessionAtom: Atom<SearchSession>) =>
  atom(get => ({
    board_with_filter: Number(get(isBoardWithFiltersAtom)),
    board_search_query: get(plainSearchQueryAtom),
    board_search_used: get(plainSearchQueryAtom) ? 1 : 0,
    board_search_query_source: get(searchQuerySourceAtom) ?? undefined,
    board_search_query_entities: JSON.stringify(searchQueryToAnalyticsQueryEntities(get(searchQueryAtom))),
    board_with_history_first: Number(get(isHistoryFirstAtom)),
    board_search_id: get(sessionAtom).sessionId,
    board_search_dt: get(sessionAtom).sessionDate,
  }))

/** For reading at the moment of an event, where a subscription would draw a row again for nothing. */
export const sessionAnalyticsDataAtom = paramsAtomOf(sessionDataAtom)

export const mapSessionAnalyticsDataAtom = paramsAtomOf(mapSessionDataAtom)

/** The parameters that most events of the board start with. */
export const useSessionAnalyticsData = (isMap = false) =>
  useAtomValue(isMap ? mapSessionAnalyticsDataAtom : sessionAnalyticsDataAtom)

/** The same at the moment of an event, for what both the board and the map show. */
export const readSessionAnalyticsData = (boardType?: BoardType) =>
  getDefaultStore().get(boardType === BoardType.MAP ? mapSessionAnalyticsDataAtom : sessionAnalyticsDataAtom)
