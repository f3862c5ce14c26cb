import {$$_startPerf, $$_stopPerf, PerfKeysOrderList} from '@vandro/analytics/performance'
import {watchAccount} from '@vandro/ke-common/account/accountState'
import {raiseFlag} from '@vandro/ke-common/loading/raiseFlag'
import {getAppStore} from '@vandro/ke-common/store/getAppStore'
import {showRetryAlert} from '@vandro/ke-common/store/showRetryAlert'
import {getIsRetryError} from '@vandro/ke-common/store/shutters'
import {chooseErrorLogLevel} from '@vandro/ke-logger'
import {getDefaultStore, type PrimitiveAtom} from 'jotai'
import isEqual from 'lodash/isEqual'
import {getOrdersList} from '../board/getOrdersList'
import {FILTERS_TAGS} from '../logTags'
import {convertSelectedValuesForFiltersInput} from './convertSelectedValuesForFiltersInput'
import type {FilterSelectedValues} from './FilterSelectedValues'
import {hasFilterListAtom, ordersFilterParamsAtom} from './filterListAtoms'
import {useSetKeSearchBoardFiltersMutation} from './filters.generated'
import {
  BOARD_FILTERS_FAILURE,
  filterSaves,
  loadAndSetOrdersFilters,
  prepareStoreFilterForSearch,
  setFilterListAtom,
} from './loadFilters'
import {withSavedSelection} from './savedSelection'
import {filterSelectedValuesAtom, resetFiltersToInitialAtom} from './selectionAtoms'

/** Saves a selection on the server; without one, that of the list, which is then loaded. A failure passes to the caller. */
export async function setBoardFilters(chosen?: FilterSelectedValues) {
  $$_startPerf(PerfKeysOrderList.ScreenPrepareFilters)
  const filter = chosen
    ? convertSelectedValuesForFiltersInput(chosen)
    : await prepareStoreFilterForSearch(BOARD_FILTERS_FAILURE)
  $$_stopPerf(PerfKeysOrderList.ScreenPrepareFilters)
  if (!filter) throw new Error('Without the list of filters a save would erase the saved filter')
  await useSetKeSearchBoardFiltersMutation.fetcher({filter})()
}

/**
 * Saves the selection, then starts the filters and the board over. The flags stay up from the save to the load. Each
 * save carries the whole selection, so only the newest, which is also the last to end, reloads or tells of a failure.
 */
export async function saveFiltersAndReload(flags: PrimitiveAtom<boolean>[]) {
  const atoms = getDefaultStore()
  const chosen = atoms.get(hasFilterListAtom) ? atoms.get(filterSelectedValuesAtom) : undefined
  const endings = flags.map(raiseFlag)
  const save = filterSaves.add(() => setBoardFilters(chosen))

  function retry() {
    // A load of the list may have rebuilt the selection behind the alert.
    if (chosen) atoms.set(resetFiltersToInitialAtom, chosen)
    void saveFiltersAndReload(flags)
  }

  try {
    await save
    if (save.isCurrent()) {
      void reloadFilters(chosen)
      void getOrdersList()
    }
  } catch (error) {
    chooseErrorLogLevel({error, tags: FILTERS_TAGS}, 'Не удалось сохранить фильтры заказов')
    if (save.isCurrent()) {
      void offerRetry({
        error,
        onPressRetry: () => save.isCurrent() && retry(),
        onPressCancel: () => void (save.isCurrent() && giveUpSave()),
      })
    }
  } finally {
    for (const end of endings) end()
  }
}

/** When the new list doesn't come, the held one is marked: it would show, and later save, the earlier filter. */
async function reloadFilters(saved?: FilterSelectedValues) {
  const atoms = getDefaultStore()
  const load = filterSaves.beginLoad()
  const before = atoms.get(ordersFilterParamsAtom)
  await loadAndSetOrdersFilters(saved)
  if (saved && before && load.isCurrent() && atoms.get(ordersFilterParamsAtom) === before) {
    atoms.set(ordersFilterParamsAtom, withSavedSelection(before, saved))
  }
}

async function offerRetry(alert: {error: unknown; onPressRetry(): void; onPressCancel(): void}) {
  const store = await getAppStore()
  store.dispatch(showRetryAlert(alert))
  // The support sheet has come in place of the alert, and it has no "Отмена".
  if (getIsRetryError(store.getState())) alert.onPressCancel()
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
  const account = watchAccount()
  const before = atoms.get(ordersFilterParamsAtom)
  if (!before) return
  returnToSavedFilters()
  await loadAndSetOrdersFilters()
  if (account.isCurrent() && !isEqual(atoms.get(ordersFilterParamsAtom), before)) await getOrdersList()
}
