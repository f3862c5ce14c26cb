import {BOARD_SCREEN_ID, ErrorTypeEnum, setErrorState} from '@vandro/ke-common/loading/errorState'
import {isTimeoutError} from '@vandro/ke-common/loading/timeout'
import {getDefaultStore} from 'jotai'
import {filterSelectedValuesAtom} from '../filters/selectionAtoms'
import type {SearchQueryItem} from '../query/SearchQueryItem'
import {searchVariablesAtom} from '../query/searchQueryAtoms'
import {requestPage} from '../service/requestPage'
import {generateSessionData} from '../session/SearchSession'
import {sessionDataAtom} from '../session/sessionAtoms'
import {isHistoryFirstAtom} from './screenAtoms'

/** What the board searches by. The filter is not in it: the server applies the one that it has saved. */
export interface BoardSearch {
  searchQuery: string
  searchEntities: SearchQueryItem[]
  isHistoryFirst: boolean
}

export function readBoardSearch(isHistoryFirst?: boolean): BoardSearch {
  const atoms = getDefaultStore()
  return {...atoms.get(searchVariablesAtom), isHistoryFirst: isHistoryFirst ?? atoms.get(isHistoryFirstAtom)}
}

export const requestBoardPage = ({isHistoryFirst, ...query}: BoardSearch, nextCursor?: string) =>
  requestPage({...query, useSavedFilter: true, sort: isHistoryFirst ? 'HISTORY' : 'DEFAULT', nextCursor})

export function startBoardSession({searchQuery, isHistoryFirst}: BoardSearch) {
  const atoms = getDefaultStore()
  const selection = atoms.get(filterSelectedValuesAtom)
  atoms.set(sessionDataAtom, generateSessionData(selection, searchQuery, isHistoryFirst))
}

export const showBoardError = (error: unknown) =>
  setErrorState(isTimeoutError(error) ? ErrorTypeEnum.NETWORK : ErrorTypeEnum.DEFAULT, BOARD_SCREEN_ID)
