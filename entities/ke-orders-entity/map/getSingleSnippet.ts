/*
 * Loads one order by its id and makes it the sheet's whole content. The tap is reported first,
 * then `requestSnippet` fetches the order and turns a failure into undefined, and last the session
 * and the list are written. The attempt comes from the same `sheetLoads` as those of areas and
 * clusters, so whichever load began last fills the sheet.
 */
import type {Attempt} from '@vandro/ke-common/account/accountState'
import {tellOfFailedLoad} from '@vandro/ke-common/loading/checkNetworkConnection'
import {loadPatiently} from '@vandro/ke-common/loading/queryCache'
import {isEndOfSession} from '@vandro/network/session/watchSession'
import {getDefaultStore} from 'jotai'
import {OrdersMapAnalytics} from '../analytics/OrdersMapAnalytics'
import {boardOriginAtom} from '../board/screenAtoms'
import {margeSearchEntitiesAndPlainQueryForAnalytics} from '../query/queryForAnalytics'
import {searchQuerySourceAtom, searchVariablesAtom} from '../query/searchQueryAtoms'
import {OrdersService} from '../service/OrdersService'
import {viewedSnippetsTracker} from '../service/viewedSnippetsTracker'
import {generateSessionData} from '../session/SearchSession'
import {mapSessionDataAtom} from '../session/sessionAtoms'
import {type LoadingSetter, logMapFailure, sheetLoads} from './loadSteps'
import {setOrdersMapSingleSnippetAtom} from './sheetAtoms'

/** Fills the sheet with the order behind a tapped pin, and gives whether there is one. A failure is told. */
export async function getSingleSnippet(orderId: string, isLoadingSetter?: LoadingSetter) {
  const atoms = getDefaultStore()
  const load = sheetLoads.begin()
  const query = atoms.get(searchVariablesAtom)
  const sessionData = generateSessionData(undefined, query.searchQuery)
  // Sent before the request, so the tap is reported even if the load fails or is overtaken.
  OrdersMapAnalytics.PinClicked({
    sessionData,
    orderId,
    fromPage: atoms.get(boardOriginAtom) ?? undefined,
    searchQuerySource: atoms.get(searchQuerySourceAtom) ?? undefined,
    searchQueryEntities: margeSearchEntitiesAndPlainQueryForAnalytics(query),
  })

  isLoadingSetter?.(true)
  const snippet = await requestSnippet(orderId, load)
  // A newer load owns the sheet and the flag by now, so false here doesn't mean that the order is
  // missing.
  if (!load.isCurrent()) return false

  if (snippet?.isFresh) viewedSnippetsTracker.track(snippet.id)
  atoms.set(mapSessionDataAtom, sessionData)
  // Without an order both parts are empty, which clears the list that stood there before.
  atoms.set(setOrdersMapSingleSnippetAtom, {
    byId: snippet ? {[snippet.id]: snippet} : {},
    positionList: snippet ? [{type: snippet.type, id: snippet.id}] : [],
  })
  isLoadingSetter?.(false)
  return !!snippet
}

async function requestSnippet(orderId: string, load: Attempt) {
  try {
    const {snippetData} = await loadPatiently(() => OrdersService.getSingleSnippet({orderId}))
    // Thrown into the catch below, so an empty answer is logged and told just like a failed
    // request.
    if (!snippetData) throw new Error('The answer holds no order')
    return snippetData
  } catch (error) {
    logMapFailure(error, `Couldn't get single snippet in map by "getSingleSnippet"`)
    // The failure is logged in any case, but the message is held back once a newer load has begun
    // or the session has ended.
    if (load.isCurrent() && !isEndOfSession(error))
      tellOfFailedLoad('Не удалось загрузить заказ. Попробуйте ещё раз')
    return undefined
  }
}
