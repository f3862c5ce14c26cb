import {$$_startPerf, $$_stopPerf, PerfKeysOrderList} from '@vandro/analytics/performance'
import type {Attempt} from '@vandro/ke-common/account/accountState'
import {tellOfFailedLoad} from '@vandro/ke-common/loading/checkNetworkConnection'
import {raiseFlag} from '@vandro/ke-common/loading/raiseFlag'
import {chooseErrorLogLevel} from '@vandro/ke-logger'
import {isEndOfSession} from '@vandro/network/session/watchSession'
import {getDefaultStore} from 'jotai'
import {askAnew} from '~/platform/http/underWay'
import {LIST_TAGS} from '../logTags'
import {firstPageLoads} from './boardAttempts'
import {setFreshOrdersCountWithStorageAtom} from './freshOrdersAtoms'
import {
  canBoardStay,
  readBoardSearch,
  requestBoardPage,
  showBoardError,
  showBoardPage,
  startBoardSession,
} from './loadSteps'
import {isRefreshingOrdersAtom} from './screenAtoms'

interface Refresh {
  /** Whether the phone is online; tells the specialist when it isn't. The request is tried whatever it answers. */
  checkNetworkConnection(): Promise<boolean>
}

/**
 * Loads the first page again while the old board stays on screen, also beside a failure. A board that no longer answers
 * the query, or has nothing left, gives way to the screen's error state.
 */
export async function refreshOrdersList({checkNetworkConnection}: Refresh) {
  $$_startPerf(PerfKeysOrderList.RefreshCompleteLoad)
  const load = firstPageLoads.begin()
  askAnew()
  const endRefreshing = raiseFlag(isRefreshingOrdersAtom)
  getDefaultStore().set(setFreshOrdersCountWithStorageAtom, 0)
  try {
    await checkNetworkConnection()
    if (load.isCurrent()) await replaceBoard(load)
  } catch (error) {
    const isOnline = await checkNetworkConnection()
    chooseErrorLogLevel({error, tags: LIST_TAGS}, 'Не удалось обновить заказы')
    if (!load.isCurrent() || isEndOfSession(error)) return
    if (!canBoardStay()) showBoardError(error)
    else if (isOnline) tellOfFailedLoad('Не удалось обновить заказы. Попробуйте ещё раз')
  } finally {
    endRefreshing()
    $$_stopPerf(PerfKeysOrderList.RefreshCompleteLoad)
  }
}

async function replaceBoard(load: Attempt) {
  const search = readBoardSearch()
  $$_startPerf(PerfKeysOrderList.RefreshOrdersLoad)
  const page = await requestBoardPage(search)
  $$_stopPerf(PerfKeysOrderList.RefreshOrdersLoad)
  if (!load.isCurrent()) return

  $$_startPerf(PerfKeysOrderList.RefreshOrdersDispatch)
  showBoardPage(page, search)
  $$_stopPerf(PerfKeysOrderList.RefreshOrdersDispatch)
  startBoardSession(search)
}
