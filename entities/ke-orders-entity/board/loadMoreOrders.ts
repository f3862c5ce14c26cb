import {$$_startPerf, $$_stopPerf, PerfKeysOrderList} from '@vandro/analytics/performance'
import {raiseFlag} from '@vandro/ke-common/loading/raiseFlag'
import {chooseErrorLogLevel} from '@vandro/ke-logger'
import {getDefaultStore} from 'jotai'
import {LIST_TAGS} from '../logTags'
import {boards} from './boardAttempts'
import {throttledCheckNewOrders} from './checkNewOrders'
import {readShownSearch, requestBoardPage} from './loadSteps'
import {addBoardItemsAtom, nextCursorAtom} from './pageAtoms'
import {isLoadingMoreOrdersAtom} from './screenAtoms'

interface LoadMore {
  /** Runs in every case, also when there is no further page. */
  onFinish?(): void
  /** Tells the specialist after a failure that the phone is offline. */
  checkNetworkConnection?(): Promise<unknown>
  onBeforeNewItemsAdded?(): void
  isZelkoStandardActive?: boolean
}

/** Appends the next page. A failure is only logged: the list asks for the same page at its next end. */
export async function loadMoreOrders({
  onFinish,
  checkNetworkConnection,
  onBeforeNewItemsAdded,
  isZelkoStandardActive,
}: LoadMore = {}) {
  throttledCheckNewOrders({isZelkoStandardActive})
  $$_startPerf(PerfKeysOrderList.LoadMoreCompleteLoad)
  const cursor = getDefaultStore().get(nextCursorAtom)
  const endLoading = cursor ? raiseFlag(isLoadingMoreOrdersAtom) : undefined
  try {
    if (cursor) await appendPage(cursor, onBeforeNewItemsAdded)
  } catch (error) {
    await checkNetworkConnection?.()
    chooseErrorLogLevel({error, tags: LIST_TAGS}, 'Не удалось загрузить больше заказов')
  } finally {
    onFinish?.()
    endLoading?.()
    $$_stopPerf(PerfKeysOrderList.LoadMoreCompleteLoad)
  }
}

async function appendPage(cursor: string, onBeforeNewItemsAdded?: () => void) {
  const board = boards.join()
  $$_startPerf(PerfKeysOrderList.LoadMoreOrdersLoad)
  const page = await requestBoardPage(readShownSearch(), cursor)
  $$_stopPerf(PerfKeysOrderList.LoadMoreOrdersLoad)
  if (!board.isCurrent()) return

  $$_startPerf(PerfKeysOrderList.LoadMoreOrdersDispatch)
  onBeforeNewItemsAdded?.()
  getDefaultStore().set(addBoardItemsAtom, page)
  $$_stopPerf(PerfKeysOrderList.LoadMoreOrdersDispatch)
}
