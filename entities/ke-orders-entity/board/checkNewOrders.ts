import {logger} from '@vandro/ke-logger'
import {getDefaultStore} from 'jotai'
import {CHECK_FRESH_ORDERS_INTERVAL, CHECK_FRESH_ORDERS_STANDARD_INTERVAL} from '../constants'
import {LIST_TAGS} from '../logTags'
import {OrdersService} from '../service/OrdersService'
import {boards} from './boardAttempts'
import {
  firstPageLoadTsAtom,
  lastBoardFreshCheckTimeAtom,
  setFreshOrdersCountWithStorageAtom,
  setLastBoardFreshCheckTimeWithStorageAtom,
} from './freshOrdersAtoms'
import {readBoardSearch} from './loadSteps'

/**
 * Counts the orders that have come since the first page. Neither callback runs if another first page has come meanwhile.
 */
export function checkNewOrders(onFound: (count: number) => void, onNone?: () => void) {
  const keSortUp = getDefaultStore().get(firstPageLoadTsAtom)
  if (!keSortUp) return

  const board = boards.join()
  OrdersService.getOrderCount({...readBoardSearch(), keSortUp, type: 'fresh', useSavedFilter: true})
    .then(count => {
      if (!board.isCurrent()) return
      if (count > 0) onFound(count)
      else onNone?.()
    })
    .catch(error =>
      logger.error({msgData: {error}, tags: LIST_TAGS}, 'Не удалось проверить на наличие новых заказов'),
    )
}

/** Keeps `freshOrdersCountAtom`. It has no timer: call it often, and it asks the server once in an interval. */
export function throttledCheckNewOrders({isZelkoStandardActive}: {isZelkoStandardActive?: boolean} = {}) {
  const atoms = getDefaultStore()
  const lastCheck = atoms.get(lastBoardFreshCheckTimeAtom)
  // The flag comes from the server as it is, and nothing but `true` shortens the interval.
  const interval =
    isZelkoStandardActive === true ? CHECK_FRESH_ORDERS_STANDARD_INTERVAL : CHECK_FRESH_ORDERS_INTERVAL
  if (!lastCheck || Date.now() - lastCheck <= interval) return

  atoms.set(setLastBoardFreshCheckTimeWithStorageAtom, Date.now())
  const setCount = (count: number) => atoms.set(setFreshOrdersCountWithStorageAtom, count)
  checkNewOrders(setCount, () => setCount(0))
}
