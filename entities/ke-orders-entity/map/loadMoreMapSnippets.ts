import {accountAtom, createAttempts} from '@vandro/ke-common/account/accountState'
import {getDefaultStore} from 'jotai'
import type {OrdersSearch} from '../service/OrdersService'
import {type LoadingSetter, logMapFailure} from './loadSteps'
import {addMapItemsAtom, mapSnippetsCursorAtom, ordersMapPositionListAtom} from './sheetAtoms'
import {requestSheetPage, sheetSearchAtom} from './sheetPage'

const pageLoads = createAttempts()

/** The search whose next page is on its way. */
const pagedSearchAtom = accountAtom<OrdersSearch | null>(null)

interface LoadMore {
  isLoadingSetter?: LoadingSetter
  /** Tells the specialist after a failure that the phone is offline. */
  checkNetworkConnection?(): Promise<unknown>
}

/**
 * Appends the sheet's next page, one at a time, unless the list is replaced meanwhile. A failure is only logged: the
 * list asks for the same page at its next end.
 */
export async function loadMoreMapSnippets({isLoadingSetter, checkNetworkConnection}: LoadMore = {}) {
  const atoms = getDefaultStore()
  const search = atoms.get(sheetSearchAtom)
  const nextCursor = atoms.get(mapSnippetsCursorAtom)
  if (!search || !nextCursor || atoms.get(pagedSearchAtom) === search) return

  const load = pageLoads.begin()
  const list = atoms.get(ordersMapPositionListAtom)
  atoms.set(pagedSearchAtom, search)
  isLoadingSetter?.(true)
  const page = await requestSheetPage({...search, nextCursor}, ['SNIPPET', 'CAROUSEL']).catch(error => {
    logMapFailure(error, `Couldn't paginate snippets list in map by "findOrders"`)
    void checkNetworkConnection?.()
    return undefined
  })
  if (page && atoms.get(ordersMapPositionListAtom) === list) atoms.set(addMapItemsAtom, page)

  if (!load.isCurrent()) return
  atoms.set(pagedSearchAtom, null)
  isLoadingSetter?.(false)
}
