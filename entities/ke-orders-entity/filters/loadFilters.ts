import {$$_startPerf, $$_stopPerf, PerfKeysFilters, PerfKeysOrderList} from '@vandro/analytics/performance'
import {watchAccount} from '@vandro/ke-common/account/accountState'
import {raiseFlag} from '@vandro/ke-common/loading/raiseFlag'
import {savesOf} from '@vandro/ke-common/saving/savesOf'
import {chooseErrorLogLevel, LogTags, logger} from '@vandro/ke-logger'
import {atom, getDefaultStore} from 'jotai'
import isEqual from 'lodash/isEqual'
import {FILTERS_TAGS, LIST_TAGS} from '../logTags'
import type {BoardFilterItem} from './BoardFilterItem'
import {convertSelectedValuesForFiltersInput} from './convertSelectedValuesForFiltersInput'
import {
  hasFilterListAtom,
  isLoadingOrdersFilterAtom,
  isOrdersFilterLoadingSucceededAtom,
  ordersFilterParamsAtom,
  savedFilterAtom,
} from './filterListAtoms'
import {loadOrderFilterWithPerformance, OrdersFilterService} from './OrdersFilterService'
import {filterSelectedValuesAtom, setFiltersInitialSelectedValuesAtom} from './selectionAtoms'

export const BOARD_FILTERS_FAILURE = 'Не удалось загрузить фильтры для доски заказов'

/** One write, so that nobody sees the new list beside the old selection. */
export const setFilterListAtom = atom(
  null,
  (_get, set, filters: BoardFilterItem[], withSelection: boolean) => {
    set(ordersFilterParamsAtom, filters)
    if (withSelection) set(setFiltersInitialSelectedValuesAtom, filters)
  },
)

export const filterSaves = savesOf('board filters')

const readSelection = () => getDefaultStore().get(filterSelectedValuesAtom)

/** Whether the edits have been dropped again, and the selection is that of the held list. */
const isAsListed = () => isEqual(readSelection(), getDefaultStore().get(savedFilterAtom))

/**
 * Called before a request. What it gives stores the answer, but spares a selection that was edited meanwhile. A list
 * from before a save tells of the earlier filter: each save brings a list of its own.
 */
function expectFilterList({withSelection = true, selection = readSelection()} = {}) {
  const load = filterSaves.beginLoad()
  return ({filterParams}: {filterParams: BoardFilterItem[]}) => {
    const atoms = getDefaultStore()
    if (atoms.get(hasFilterListAtom) && (load.overdue || !load.isCurrent())) return
    const isUnedited = readSelection() === selection
    atoms.set(setFilterListAtom, filterParams, withSelection && (isUnedited || isAsListed()))
  }
}

interface FilterLoad {
  /** Also rebuilds the selection from the answer. */
  isInitial?: boolean
  onError?(retry: () => Promise<void>, error: unknown): void
  skipFiltersWithDefaultValues?: boolean
  reloadTriggerFilterCode?: string
  origin?: string
}

/** For the screens of the filters and the map. It also keeps the loading and the success flag. */
export async function loadOrdersFilter(load: FilterLoad = {}) {
  const atoms = getDefaultStore()
  const account = watchAccount()
  const selection = readSelection()
  const endLoading = raiseFlag(isLoadingOrdersFilterAtom)
  try {
    await filterSaves.settled()
    const store = expectFilterList({withSelection: load.isInitial ?? false, selection})
    store(await OrdersFilterService.fetchOrdersFilter())
    atoms.set(isOrdersFilterLoadingSucceededAtom, true)
  } catch (error) {
    const message = `${LogTags.OrdersFilter}Не удалось загрузить фильтр заказов`
    logger.error({msgData: {error}, tags: FILTERS_TAGS}, message)
    if (!account.isCurrent()) return
    atoms.set(isOrdersFilterLoadingSucceededAtom, false)
    load.onError?.(() => loadOrdersFilter(load), error)
  } finally {
    endLoading()
  }
}

export const logBoardFiltersFailure = (error: unknown) =>
  chooseErrorLogLevel({error, tags: LIST_TAGS}, BOARD_FILTERS_FAILURE)

/**
 * Loads the list and rebuilds the selection from it, unseen. Never fails. After a save `selection` is what was saved:
 * the specialist may have gone on choosing since.
 */
export async function loadAndSetOrdersFilters(selection = readSelection()) {
  await filterSaves.settled()
  const store = expectFilterList({selection})
  $$_startPerf(PerfKeysOrderList.ScreenFiltersLoad)
  try {
    const answer = await loadOrderFilterWithPerformance()
    $$_startPerf(PerfKeysFilters.Dispatch)
    store(answer)
    $$_stopPerf(PerfKeysFilters.Dispatch)
    $$_stopPerf(PerfKeysOrderList.ScreenFiltersLoad)
  } catch (error) {
    logBoardFiltersFailure(error)
  }
}

/**
 * The selection as the server takes it. Before the list has come the selection is empty whatever the specialist has
 * saved, so the list is loaded first; when that fails there is no input.
 */
export async function prepareStoreFilterForSearch(failureMessage: string) {
  try {
    if (!getDefaultStore().get(hasFilterListAtom)) {
      const store = expectFilterList()
      store(await OrdersFilterService.fetchOrdersFilter())
    }
  } catch (error) {
    logger.error({msgData: {error}, tags: FILTERS_TAGS}, failureMessage)
    return undefined
  }
  return convertSelectedValuesForFiltersInput(readSelection())
}
