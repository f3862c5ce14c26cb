/*
 * Loads the board's first page and starts its search session, with flags raised meanwhile for the
 * screen. The page request and the load of a missing filter list run side by side; the page is
 * shown when it arrives, and the session starts once both are done. A newer first-page load or
 * refresh outdates this one, so each write to the board, session or error state first asks whether
 * the load is still current.
 */
import {$$_startPerf, $$_stopPerf, PerfKeysAppStart, PerfKeysOrderList} from '@vandro/analytics/performance'
import type {Attempt} from '@vandro/ke-common/account/accountState'
import {raiseFlag} from '@vandro/ke-common/loading/raiseFlag'
import {timeout} from '@vandro/ke-common/loading/timeout'
import {chooseErrorLogLevel} from '@vandro/ke-logger'
import {getDefaultStore} from 'jotai'
import {NETWORK_TIMEOUT_MS} from '../constants'
import {hasFilterListAtom} from '../filters/filterListAtoms'
import {loadAndSetOrdersFilters, logBoardFiltersFailure} from '../filters/loadFilters'
import {LIST_TAGS} from '../logTags'
import {firstPageLoads} from './boardAttempts'
import {
  type BoardSearch,
  readBoardSearch,
  requestBoardPage,
  showBoardError,
  showBoardPage,
  startBoardSession,
} from './loadSteps'
import {isLoadingOrdersAtom, isSavingQuickFiltersAtom} from './screenAtoms'

/** Starts the board over with its first page. Never fails: a failure becomes the screen's error state. */
export async function getOrdersList({isHistoryFirst}: {isHistoryFirst?: boolean} = {}) {
  $$_stopPerf(PerfKeysAppStart.AppStartMountingToOrderStartLoading)
  $$_startPerf(PerfKeysOrderList.ScreenCompleteLoad)
  // Begun before the first await, so an older load that answers from now on finds itself outdated.
  const load = firstPageLoads.begin()
  const endSaving = raiseFlag(isSavingQuickFiltersAtom)
  const endLoading = raiseFlag(isLoadingOrdersAtom)
  // Read once, so that the request, the shown search and the session agree even if the query
  // changes meanwhile.
  const search = readBoardSearch(isHistoryFirst)
  try {
    // The page is shown as soon as it comes; only the session needs the filters too.
    await Promise.all([loadPage(search, load), loadMissingFilters()])
    // Asked again after `loadPage`, because a newer load may have begun while the filters were
    // still on their way.
    if (load.isCurrent()) startBoardSession(search)
  } catch (error) {
    chooseErrorLogLevel({error, tags: LIST_TAGS}, 'Не удалось загрузить заказы')
    if (load.isCurrent()) showBoardError(error)
  } finally {
    endLoading()
    endSaving()
    $$_stopPerf(PerfKeysOrderList.ScreenCompleteLoad)
  }
}

async function loadPage(search: BoardSearch, load: Attempt) {
  $$_startPerf(PerfKeysOrderList.ScreenOrdersLoad)
  const page = await requestBoardPage(search)
  $$_stopPerf(PerfKeysOrderList.ScreenOrdersLoad)
  if (!load.isCurrent()) return

  $$_startPerf(PerfKeysOrderList.ScreenOrdersDispatch)
  showBoardPage(page, search)
  $$_stopPerf(PerfKeysOrderList.ScreenOrdersDispatch)
}

/**
 * A failure or timeout is caught here; otherwise it would reject the `Promise.all` and put an
 * error over a page that has loaded.
 */
async function loadMissingFilters() {
  if (getDefaultStore().get(hasFilterListAtom)) return
  await timeout(NETWORK_TIMEOUT_MS, loadAndSetOrdersFilters()).catch(logBoardFiltersFailure)
}
