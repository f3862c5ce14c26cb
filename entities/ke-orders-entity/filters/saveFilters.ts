import {$$_startPerf, $$_stopPerf, PerfKeysOrderList} from '@vandro/analytics/performance'
import {accountAtom, watchAccount} from '@vandro/ke-common/account/accountState'
import {raiseFlag} from '@vandro/ke-common/loading/raiseFlag'
import {getAppStore} from '@vandro/ke-common/store/getAppStore'
import {showRetryAlert} from '@vandro/ke-common/store/showRetryAlert'
import {getIsRetryError} from '@vandro/ke-common/store/shutters'
import {chooseErrorLogLevel} from '@vandro/ke-logger'
import {getDefaultStore, type PrimitiveAtom} from 'jotai'
import isEqual from 'lodash/isEqual'
import {getOrdersList} from '../board/getOrdersList'
import {isLoadingOrdersAtom} from '../board/screenAtoms'
import {FILTERS_TAGS} from '../logTags'
import type {FilterSelectedValues} from './FilterSelectedValues'
import {hasFilterListAtom, ordersFilterParamsAtom} from './filterListAtoms'
import {useSetKeSearchBoardFiltersMutation} from './filters.generated'
import {
  BOARD_FILTERS_FAILURE,
  endedSaves,
  loadAndSetOrdersFilters,
  prepareStoreFilterForSearch,
  setFilterListAtom,
} from './loadFilters'
import {withSavedSelection} from './savedSelection'
import {filterSelectedValuesAtom, resetFiltersToInitialAtom} from './selectionAtoms'

/** Up while any save is under way. */
const isSavingAtom = accountAtom(false)

/** Saves the selection on the server. A failure passes to the caller. */
export async function setBoardFilters() {
  const endings = [isLoadingOrdersAtom, isSavingAtom].map(raiseFlag)
  try {
    $$_startPerf(PerfKeysOrderList.ScreenPrepareFilters)
    const filter = await prepareStoreFilterForSearch(BOARD_FILTERS_FAILURE)
    $$_stopPerf(PerfKeysOrderList.ScreenPrepareFilters)
    if (!filter) throw new Error('Without the list of filters a save would erase the saved filter')
    await useSetKeSearchBoardFiltersMutation.fetcher({filter})()
  } finally {
    for (const end of endings) end()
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
    endedSaves.begin()
    // The last of several saves reloads: a list from in between would bring a removed chip back.
    if (atoms.get(isSavingAtom)) return
    void reloadFilters(chosen)
    void getOrdersList()
  } catch (error) {
    chooseErrorLogLevel({error, tags: FILTERS_TAGS}, 'Не удалось сохранить фильтры заказов')
    if (isSameAccount()) void offerRetry(retry)
  } finally {
    for (const end of endings) end()
  }
}

/** When the new list doesn't come, the held one is marked: it would show, and later save, the earlier filter. */
async function reloadFilters(saved?: FilterSelectedValues) {
  const atoms = getDefaultStore()
  const isLastSave = endedSaves.watch()
  const before = atoms.get(ordersFilterParamsAtom)
  await loadAndSetOrdersFilters()
  if (saved && before && isLastSave() && atoms.get(ordersFilterParamsAtom) === before) {
    atoms.set(ordersFilterParamsAtom, withSavedSelection(before, saved))
  }
}

async function offerRetry(onPressRetry: () => void) {
  const store = await getAppStore()
  store.dispatch(showRetryAlert({onPressRetry, onPressCancel: () => void giveUpSave()}))
  // The support sheet has come in place of the alert, and it has no "Отмена".
  if (getIsRetryError(store.getState())) await giveUpSave()
}

/** Drops the edits from the selection and from the chips. */
export function returnToSavedFilters() {
  const atoms = getDefaultStore()
  const filters = atoms.get(ordersFilterParamsAtom)
  // A copy, because the chips are rebuilt only when the list changes.
  if (filters) atoms.set(setFilterListAtom, [...filters], true)
}

/** Only the answer may have been lost, so the server is asked what it holds now. */
async function giveUpSave() {
  const atoms = getDefaultStore()
  const isSameAccount = watchAccount()
  const before = atoms.get(ordersFilterParamsAtom)
  if (!before) return
  returnToSavedFilters()
  await loadAndSetOrdersFilters()
  if (isSameAccount() && !isEqual(atoms.get(ordersFilterParamsAtom), before)) await getOrdersList()
}
