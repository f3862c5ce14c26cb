import {$$_startPerf, $$_stopPerf, PerfKeysOrderList} from '@vandro/analytics/performance'
import {watchAccount} from '@vandro/ke-common/account/accountState'
import {raiseFlag} from '@vandro/ke-common/loading/raiseFlag'
import {getAppStore} from '@vandro/ke-common/store/getAppStore'
import {showRetryAlert} from '@vandro/ke-common/store/showRetryAlert'
import {getIsRetryError} from '@vandro/ke-common/store/shutters'
import {chooseErrorLogLevel} from '@vandro/ke-logger'
import {getDefaultStore, type PrimitiveAtom} from 'jotai'
import {getOrdersList} from '../board/getOrdersList'
import {isLoadingOrdersAtom} from '../board/screenAtoms'
import {FILTERS_TAGS} from '../logTags'
import {hasFilterListAtom, ordersFilterParamsAtom} from './filterListAtoms'
import {useSetKeSearchBoardFiltersMutation} from './filters.generated'
import {
  BOARD_FILTERS_FAILURE,
  loadAndSetOrdersFilters,
  prepareStoreFilterForSearch,
  setFilterListAtom,
} from './loadFilters'
import {filterSelectedValuesAtom, resetFiltersToInitialAtom} from './selectionAtoms'

/** Saves the selection on the server. A failure passes to the caller. */
export async function setBoardFilters() {
  const endLoading = raiseFlag(isLoadingOrdersAtom)
  try {
    $$_startPerf(PerfKeysOrderList.ScreenPrepareFilters)
    const filter = await prepareStoreFilterForSearch(BOARD_FILTERS_FAILURE)
    $$_stopPerf(PerfKeysOrderList.ScreenPrepareFilters)
    if (!filter) throw new Error('Without the list of filters a save would erase the saved filter')
    await useSetKeSearchBoardFiltersMutation.fetcher({filter})()
  } finally {
    endLoading()
  }
}

/** Saves the selection, then starts the filters and the board over. The flags stay up from the save to the load. */
export async function saveFiltersAndReload(flags: PrimitiveAtom<boolean>[]) {
  const atoms = getDefaultStore()
  const isSameAccount = watchAccount()
  const chosen = atoms.get(hasFilterListAtom) ? atoms.get(filterSelectedValuesAtom) : undefined

  function retry() {
    if (!isSameAccount()) return
    // A load of the list may have rebuilt the selection behind the alert.
    if (chosen) atoms.set(resetFiltersToInitialAtom, chosen)
    void saveFiltersAndReload(flags)
  }

  const endings = flags.map(raiseFlag)
  try {
    await setBoardFilters()
    if (!isSameAccount()) return
    void loadAndSetOrdersFilters()
    void getOrdersList()
  } catch (error) {
    chooseErrorLogLevel({error, tags: FILTERS_TAGS}, 'Не удалось сохранить фильтры заказов')
    if (isSameAccount()) void offerRetry(retry)
  } finally {
    for (const end of endings) end()
  }
}

async function offerRetry(onPressRetry: () => void) {
  const store = await getAppStore()
  store.dispatch(showRetryAlert({onPressRetry, onPressCancel: returnToSavedFilters}))
  // The support sheet has come in place of the alert, and it has no "Отмена".
  if (getIsRetryError(store.getState())) returnToSavedFilters()
}

function returnToSavedFilters() {
  const atoms = getDefaultStore()
  const filters = atoms.get(ordersFilterParamsAtom)
  // A copy, because the chips are rebuilt only when the list changes.
  if (filters) atoms.set(setFilterListAtom, [...filters], true)
}
