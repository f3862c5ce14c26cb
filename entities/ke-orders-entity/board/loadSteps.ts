/*
 * Provides the steps that first loads, refreshes and further pages share, from reading the search
 * to showing a page or an error. A caller reads a `BoardSearch` once and hands the same one to the
 * request, the page and the session. None of the steps checks whether a load is still the newest:
 * callers must do so before they write.
 */
import {accountAtom} from '@vandro/ke-common/account/accountState'
import {BOARD_SCREEN_ID, ErrorTypeEnum, setErrorState} from '@vandro/ke-common/loading/errorState'
import {isTimeoutError} from '@vandro/ke-common/loading/timeout'
import {getDefaultStore} from 'jotai'
import isEqual from 'lodash/isEqual'
import {filterSelectedValuesAtom} from '../filters/selectionAtoms'
import {areAllOrdersHidden} from '../items/positions'
import type {SearchQueryItem} from '../query/SearchQueryItem'
import {searchVariablesAtom} from '../query/searchQueryAtoms'
import {hiddenOrderIdListAtom} from '../refuse/refusedOrders'
import type {NormalizedBoardPage} from '../service/BoardPage'
import {requestPage} from '../service/requestPage'
import {generateSessionData} from '../session/SearchSession'
import {sessionDataAtom, sessionIdAtom} from '../session/sessionAtoms'
import {boardItemsPositionListAtom} from './itemAtoms'
import {catchUpBoard} from './outdatedBoard'
import {setOrdersBoardAtom} from './pageAtoms'
import {isHistoryFirstAtom} from './screenAtoms'

/** What the board searches by. The filter is not in it: the server applies the one that it has saved. */
export interface BoardSearch {
  searchQuery: string
  searchEntities: SearchQueryItem[]
  isHistoryFirst: boolean
}

/**
 * Only a missing `isHistoryFirst` falls back to the screen's setting; an explicit false is kept.
 */
export function readBoardSearch(isHistoryFirst?: boolean): BoardSearch {
  const atoms = getDefaultStore()
  return {...atoms.get(searchVariablesAtom), isHistoryFirst: isHistoryFirst ?? atoms.get(isHistoryFirstAtom)}
}

/**
 * No cursor means a first page, and only that clears the outdated mark and reloads the filters,
 * without waiting for them.
 */
export function requestBoardPage({isHistoryFirst, ...query}: BoardSearch, nextCursor?: string) {
  if (!nextCursor) catchUpBoard()
  const sort = isHistoryFirst ? 'HISTORY' : 'DEFAULT'
  return requestPage({...query, useSavedFilter: true, sort, nextCursor})
}

/** What the shown board was searched by. The query may be another by now, whose page is on its way. */
const shownSearchAtom = accountAtom<BoardSearch | undefined>(undefined)

/**
 * A further page must use the search that its cursor came from, not a query edited since. Until a
 * page has been shown, the current search stands in.
 */
export const readShownSearch = () => getDefaultStore().get(shownSearchAtom) ?? readBoardSearch()

export function showBoardPage(page: NormalizedBoardPage, search: BoardSearch) {
  const atoms = getDefaultStore()
  atoms.set(setOrdersBoardAtom, page)
  atoms.set(shownSearchAtom, search)
}

/**
 * Query and sorting come from the search that was sent, but the filter selection is read now. That
 * is why `getOrdersList` loads missing filters before it calls this.
 */
export function startBoardSession({searchQuery, isHistoryFirst}: BoardSearch) {
  const atoms = getDefaultStore()
  const selection = atoms.get(filterSelectedValuesAtom)
  atoms.set(sessionDataAtom, generateSessionData(selection, searchQuery, isHistoryFirst))
}

/**
 * Leaves out `isHistoryFirst`: a board in the other sorting still answers the same query.
 */
const queryOf = ({searchQuery, searchEntities}: BoardSearch) => ({searchQuery, searchEntities})

/** Whether the shown board still answers the specialist's query, and has something to read. */
export function canBoardStay() {
  const {get} = getDefaultStore()
  // With no page shown yet both sides are the current query and equal, so the session check below
  // has to rule that case out.
  const isSameQuery = isEqual(queryOf(readBoardSearch()), queryOf(readShownSearch()))
  return (
    get(sessionIdAtom) !== '' &&
    isSameQuery &&
    !areAllOrdersHidden(get(boardItemsPositionListAtom), get(hiddenOrderIdListAtom))
  )
}

export const showBoardError = (error: unknown) =>
  setErrorState(isTimeoutError(error) ? ErrorTypeEnum.NETWORK : ErrorTypeEnum.DEFAULT, BOARD_SCREEN_ID)
