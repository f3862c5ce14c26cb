import {$$_startPerf, $$_stopPerf, PerfKeysOrderList} from '@vandro/analytics/performance'
import {raiseFlag} from '@vandro/ke-common/loading/raiseFlag'
import {chooseErrorLogLevel} from '@vandro/ke-logger'
import {getDefaultStore} from 'jotai'
import {LIST_TAGS} from '../logTags'
import {setFreshOrdersCountWithStorageAtom} from './freshOrdersAtoms'
import {loadNumber} from './loadNumbers'
import {readBoardSearch, requestBoardPage, showBoardError, startBoardSession} from './loadSteps'
import {setOrdersBoardAtom} from './pageAtoms'
import {isRefreshingOrdersAtom} from './screenAtoms'

interface Refresh {
  /** Tells the specialist when the phone is offline. The request is tried whatever it answers. */
  checkNetworkConnection(): Promise<unknown>
}

/** Loads the first page again while the old board stays on screen. A failure becomes the screen's error state. */
export async function refreshOrdersList({checkNetworkConnection}: Refresh) {
  $$_startPerf(PerfKeysOrderList.RefreshCompleteLoad)
  const isNewest = loadNumber.begin()
  const endRefreshing = raiseFlag(isRefreshingOrdersAtom)
  getDefaultStore().set(setFreshOrdersCountWithStorageAtom, 0)
  try {
    await checkNetworkConnection()
    if (isNewest()) await replaceBoard(isNewest)
  } catch (error) {
    await checkNetworkConnection()
    chooseErrorLogLevel({error, tags: LIST_TAGS}, 'Не удалось обновить заказы')
    if (isNewest()) showBoardError(error)
  } finally {
    endRefreshing()
    $$_stopPerf(PerfKeysOrderList.RefreshCompleteLoad)
  }
}

async function replaceBoard(isNewest: () => boolean) {
  const search = readBoardSearch()
  $$_startPerf(PerfKeysOrderList.RefreshOrdersLoad)
  const page = await requestBoardPage(search)
  $$_stopPerf(PerfKeysOrderList.RefreshOrdersLoad)
  if (!isNewest()) return

  $$_startPerf(PerfKeysOrderList.RefreshOrdersDispatch)
  getDefaultStore().set(setOrdersBoardAtom, page)
  $$_stopPerf(PerfKeysOrderList.RefreshOrdersDispatch)
  startBoardSession(search)
}
