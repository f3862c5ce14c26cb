/*
 * Keeps the sheet's list in separate atoms: orders by id, other items by id, the rows in their
 * order and the cursor of the next page. One writer replaces the list for a pin, another for an
 * area or a cluster, and a third appends a page. Each sets several atoms at once, because the rows
 * refer to the maps by id and the cursor fits only the list that is shown.
 */
import {accountAtom} from '@vandro/ke-common/account/accountState'
import {atom} from 'jotai'
import {atomsById} from '../atoms/atomsById'
import {snippetAtomsOf} from '../atoms/snippetAtomsOf'
import {filterOrdersBoardEmptyState, type SecondaryItemMap} from '../items/BoardItem'
import type {SnippetMap} from '../items/KeSearchSnippet'
import {type BoardItemPosition, filterDuplicatesFromBoardItems, snippetPositions} from '../items/positions'
import {mergeSnippets, setSnippetInMapIsViewed} from '../items/snippets'
import {collapseAllRefusedAtom, mapHiddenOrderIdListAtom} from '../refuse/refusedOrders'

// The sheet under the map lists the orders of the visible area, of a tapped cluster or of a tapped pin.

export const ordersMapSnippetsByIdAtom = accountAtom<SnippetMap>({})

/**
 * Items other than orders; the empty state is looked up here.
 */
export const ordersMapSecondaryItemsByIdAtom = accountAtom<SecondaryItemMap>({})

/**
 * `loadMoreMapSnippets` compares this array by reference to learn whether the list was replaced
 * while a page was on its way, so it must be replaced and not changed in place.
 */
export const ordersMapPositionListAtom = accountAtom<BoardItemPosition[]>([])

/** How many orders the last area or cluster holds. */
export const mapTotalCountAtom = accountAtom(0)

/**
 * With null, `loadMoreMapSnippets` asks for nothing.
 */
export const mapSnippetsCursorAtom = accountAtom<string | null>(null)

export const createMapSnippetByIdAtom = snippetAtomsOf(ordersMapSnippetsByIdAtom)

export const createEmptyStateByIdAtom = atomsById(id =>
  atom(get => filterOrdersBoardEmptyState(get(ordersMapSecondaryItemsByIdAtom)[id])),
)

/** No screen reaches it. */
export const ordersMapPositionListCountAtom = atom(
  get => snippetPositions(get(ordersMapPositionListAtom)).length,
)

export interface SheetPage {
  byId: SnippetMap
  secondaryById: SecondaryItemMap
  positionList: BoardItemPosition[]
  cursor?: string | null
}

export const setOrdersMapSingleSnippetAtom = atom(
  null,
  (_get, set, {byId, positionList}: Pick<SheetPage, 'byId' | 'positionList'>) => {
    createMapSnippetByIdAtom.keepOnly(byId)
    set(ordersMapPositionListAtom, positionList)
    set(ordersMapSnippetsByIdAtom, byId)
    // One order has no next page. The stored search is still that of the last area or cluster, so
    // with its cursor left here the next load would append those orders below the pin's.
    set(mapSnippetsCursorAtom, null)
    set(collapseAllRefusedAtom)
  },
)

export const setOrdersMapAtom = atom(null, (_get, set, page: SheetPage & {totalCount: number}) => {
  createMapSnippetByIdAtom.keepOnly(page.byId)
  createEmptyStateByIdAtom.keepOnly(page.secondaryById)
  set(ordersMapSnippetsByIdAtom, page.byId)
  set(ordersMapSecondaryItemsByIdAtom, page.secondaryById)
  set(ordersMapPositionListAtom, page.positionList)
  set(mapTotalCountAtom, page.totalCount)
  // Of the three writers only this one empties the hidden ids; a tapped pin or a further page
  // leaves them.
  set(mapHiddenOrderIdListAtom, [])
  set(collapseAllRefusedAtom)
  set(mapSnippetsCursorAtom, page.cursor ?? null)
})

/** Appends a further page. An order that the list holds already keeps its place. */
export const addMapItemsAtom = atom(null, (_get, set, page: SheetPage) => {
  // The total count is left as the first page gave it.
  set(mapSnippetsCursorAtom, page.cursor ?? null)
  set(ordersMapSnippetsByIdAtom, held => mergeSnippets(held, Object.values(page.byId)))
  // If an id repeats, the newer page's item wins.
  set(ordersMapSecondaryItemsByIdAtom, held => ({...held, ...page.secondaryById}))
  set(ordersMapPositionListAtom, held => filterDuplicatesFromBoardItems([...held, ...page.positionList]))
})

/** No screen reaches it. */
export const setMapSnippetSeenAtom = atom(null, (_get, set, orderId: string) =>
  set(ordersMapSnippetsByIdAtom, held => setSnippetInMapIsViewed(held, orderId)),
)

/**
 * Only notes the id: the order's record and row stay in the atoms above.
 */
export const hideMapOrderAtom = atom(null, (_get, set, orderId: string) =>
  set(mapHiddenOrderIdListAtom, ids => [...ids, orderId]),
)
