import {accountAtom} from '@vandro/ke-common/account/accountState'
import {MILLISECONDS_IN_SECOND} from '@vandro/utils'
import {atom} from 'jotai'
import {BOARD_LOAD_TS} from '../constants'
import {filterDuplicatesFromBoardItems} from '../items/positions'
import {mergeSnippets} from '../items/snippets'
import {collapseAllRefusedAtom, hiddenOrderIdListAtom} from '../refuse/refusedOrders'
import type {BoardAnalyticsData, NormalizedBoardPage} from '../service/BoardPage'
import {boards} from './boardAttempts'
import {
  firstPageLoadTsAtom,
  mirrorToStorage,
  setFreshOrdersCountWithStorageAtom,
  setLastBoardFreshCheckTimeWithStorageAtom,
} from './freshOrdersAtoms'
import {
  boardItemsPositionListAtom,
  byIdAtom,
  createCarouselByIdAtom,
  createSnippetByIdAtom,
  ordersBoardSecondaryItemsByIdAtom,
} from './itemAtoms'

/** How many orders the search finds, on all pages together. */
export const totalCountAtom = accountAtom(0)

export const nextCursorAtom = accountAtom<string | null>(null)

/** Of the first page. */
export const boardAnalyticsDataAtom = accountAtom<BoardAnalyticsData>({})

/** No screen reaches it. */
export const boardDescriptionAtom = accountAtom<Record<string, unknown> | null>(null)

/** How many milliseconds the phone's clock is ahead of the server's. No screen reaches it. */
export const ordersTsDiffAtom = accountAtom(0)

const aheadOf = (serverTs: number) => Date.now() - serverTs * MILLISECONDS_IN_SECOND

/** No screen reaches it. */
export const setOrdersTsAtom = atom(null, (_get, set, serverTs: number) => {
  set(ordersTsDiffAtom, aheadOf(serverTs))
  set(firstPageLoadTsAtom, serverTs)
})

/** What every page says about the whole search. */
const setPageSummaryAtom = atom(null, (_get, set, page: NormalizedBoardPage) => {
  set(nextCursorAtom, page.nextCursor || null)
  set(totalCountAtom, page.totalCount)
  set(boardDescriptionAtom, page.board_description ?? null)
  set(ordersTsDiffAtom, aheadOf(page.serverTs))
})

/** Replaces the board by a first page. */
export const setOrdersBoardAtom = atom(null, (_get, set, page: NormalizedBoardPage) => {
  boards.begin()
  createSnippetByIdAtom.keepOnly(page.byId)
  createCarouselByIdAtom.keepOnly(page.secondaryItemsById)

  set(byIdAtom, page.byId)
  set(ordersBoardSecondaryItemsByIdAtom, page.secondaryItemsById)
  set(boardItemsPositionListAtom, filterDuplicatesFromBoardItems(page.boardItemsPositionList))
  set(hiddenOrderIdListAtom, [])
  set(collapseAllRefusedAtom)
  set(boardAnalyticsDataAtom, page.analytics)
  set(setPageSummaryAtom, page)

  set(firstPageLoadTsAtom, page.serverTs)
  set(setFreshOrdersCountWithStorageAtom, 0)
  set(setLastBoardFreshCheckTimeWithStorageAtom, Date.now())
  mirrorToStorage(BOARD_LOAD_TS, page.serverTs)
})

/** Appends a further page. An item that is on the board already keeps its place. */
export const addBoardItemsAtom = atom(null, (_get, set, page: NormalizedBoardPage) => {
  const {byId, secondaryItemsById, boardItemsPositionList: positions} = page
  set(byIdAtom, held => mergeSnippets(held, Object.values(byId)))
  set(ordersBoardSecondaryItemsByIdAtom, held => ({...held, ...secondaryItemsById}))
  if (positions.length > 0) {
    set(boardItemsPositionListAtom, held => filterDuplicatesFromBoardItems([...held, ...positions]))
  }
  set(setPageSummaryAtom, page)
})
