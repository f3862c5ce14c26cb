import {$$_startPerf, $$_stopPerf, PerfKeysOrderList} from '@vandro/analytics/performance'
import {accountAtom, createLoadCounter, watchAccount} from '@vandro/ke-common/account/accountState'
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
import {filterSelectedValuesAtom, resetFiltersToInitialAtom, selectionEdits} from './selectionAtoms'

/** Up while any save is under way. */
const isSavingAtom = accountAtom(false)

/** Each save carries the whole selection, so only the newest one's failure matters. */
const saves = createLoadCounter()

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

async function trySave() {
  try {
    await setBoardFilters()
    return true
  } catch (error) {
    chooseErrorLogLevel({error, tags: FILTERS_TAGS}, 'Не удалось сохранить фильтры заказов')
    return false
  }
}

/** Saves the selection, then starts the filters and the board over. The flags stay up from the save to the load. */
export async function saveFiltersAndReload(flags: PrimitiveAtom<boolean>[]) {
  const atoms = getDefaultStore()
  const isSameAccount = watchAccount()
  const isNewest = saves.begin()
  const isUnedited = selectionEdits.watch()
  const chosen = atoms.get(hasFilterListAtom) ? atoms.get(filterSelectedValuesAtom) : undefined

  function retry() {
    // A load of the list may have rebuilt the selection behind the alert.
    if (chosen) atoms.set(resetFiltersToInitialAtom, chosen)
    void saveFiltersAndReload(flags)
  }

  const endings = flags.map(raiseFlag)
  const isSaved = await trySave()
  if (!isSaved && isNewest()) {
    void offerRetry({
      onPressRetry: () => isNewest() && retry(),
      onPressCancel: () => void (isNewest() && giveUpSave()),
    })
  } else if (isSameAccount()) {
    endedSaves.begin()
    // The last of several saves reloads: a list from in between would bring a removed chip back.
    if (!atoms.get(isSavingAtom)) {
      void reloadFilters(chosen, isNewest() ? isUnedited : undefined)
      void getOrdersList()
    }
  }
  for (const end of endings) end()
}

/** When the new list doesn't come, the held one is marked: it would show, and later save, the earlier filter. */
async function reloadFilters(saved?: FilterSelectedValues, isUnedited?: () => boolean) {
  const atoms = getDefaultStore()
  const isLastSave = endedSaves.watch()
  const before = atoms.get(ordersFilterParamsAtom)
  await loadAndSetOrdersFilters(isUnedited)
  if (saved && before && isLastSave() && atoms.get(ordersFilterParamsAtom) === before) {
    atoms.set(ordersFilterParamsAtom, withSavedSelection(before, saved))
  }
}

async function offerRetry(answers: {onPressRetry(): void; onPressCancel(): void}) {
  const store = await getAppStore()
  store.dispatch(showRetryAlert({error: undefined, ...answers}))
  // The support sheet has come in place of the alert, and it has no "Отмена".
  if (getIsRetryError(store.getState())) answers.onPressCancel()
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
