/*
 * Loads the first page of orders for a map area or a cluster into the sheet's atoms. A call begins
 * an attempt, chooses the filter and asks for the page, then writes the session, the search and
 * the page together, provided that no newer load has begun meanwhile. The stored search is what
 * `loadMoreMapSnippets` asks further pages with.
 */
import {ErrorTypeEnum, MAP_SCREEN_ID, setErrorState} from '@vandro/ke-common/loading/errorState'
import {getDefaultStore} from 'jotai'
import {filterSelectedValuesAtom} from '../filters/selectionAtoms'
import {margeSearchEntitiesAndPlainQueryForAnalytics} from '../query/queryForAnalytics'
import {searchQuerySourceAtom, searchVariablesAtom} from '../query/searchQueryAtoms'
import {generateSessionData} from '../session/SearchSession'
import {mapSessionDataAtom} from '../session/sessionAtoms'
import type {MapAreaQuery} from './geometry'
import {chooseMapFilter, type LoadingSetter, logMapFailure, sheetLoads} from './loadSteps'
import {hasActivePlacemarkAtom} from './placemarkAtoms'
import {setOrdersMapAtom} from './sheetAtoms'
import {emptySheetPage, requestSheetPage, sheetSearchAtom} from './sheetPage'

interface SheetLoad {
  searchArea?: MapAreaQuery
  cluster?: {key: string}
  isLoadingSetter?: LoadingSetter
  useBackendSavedFilter?: boolean
  /** The list is dropped if a placemark is active when it comes. */
  cancellable?: boolean
  /** Nobody has asked for it, and a failure changes nothing. */
  isUnasked?: boolean
}

/** Fills the sheet with the orders of an area or a cluster; a failure empties it. Gives what analytics report. */
export async function getMapSnippets(load: SheetLoad) {
  const atoms = getDefaultStore()
  const attempt = sheetLoads.begin()
  // Read before the first await, so that the request and the analytics describe the same query
  // even if the field changes while the filter loads.
  const query = atoms.get(searchVariablesAtom)
  const searchQuerySource = atoms.get(searchQuerySourceAtom)
  load.isLoadingSetter?.(true)

  const filter = await chooseMapFilter(load.useBackendSavedFilter)
  const sessionData = generateSessionData(atoms.get(filterSelectedValuesAtom), query.searchQuery)
  const search = {...query, ...filter, coordinates: load.searchArea, clusterId: load.cluster?.key}
  const page = await requestSheetPage(search, ['SNIPPET', 'EMPTY_STATE']).catch(error => {
    logMapFailure(error, `Couldn't get snippets list in map by "findOrders"`)
    // Without a page the writes below are skipped: the sheet keeps its list, and the result
    // reports 0 orders.
    if (load.isUnasked) return undefined
    if (attempt.isCurrent()) setErrorState(ErrorTypeEnum.DEFAULT, MAP_SCREEN_ID)
    return emptySheetPage()
  })

  // Looked up only now, since a pin may have been tapped while the request ran.
  const isCancelled = load.cancellable && atoms.get(hasActivePlacemarkAtom)
  if (page && attempt.isCurrent() && !isCancelled) {
    atoms.set(mapSessionDataAtom, sessionData)
    atoms.set(sheetSearchAtom, search)
    atoms.set(setOrdersMapAtom, page)
  }
  // An overtaken load leaves the flag alone, because the newer one has raised it for itself.
  if (attempt.isCurrent()) load.isLoadingSetter?.(false)

  const searchEntities = margeSearchEntitiesAndPlainQueryForAnalytics(query)
  return {ordersFound: page?.totalCount ?? 0, sessionData, searchEntities, searchQuerySource}
}
