import {accountAtom, lazyAccountAtom} from '@vandro/ke-common/account/accountState'
import {StorageService} from '@vandro/ke-common/storage/StorageService'
import {noop} from '@vandro/utils'
import {atom, type PrimitiveAtom} from 'jotai'
import {FRESH_ORDERS_COUNT_STORAGE_KEY, FRESH_ORDERS_LAST_CHECK_TS_STORAGE_KEY} from '../constants'

/** The server's time of the first page, in seconds; 0 while there is none. Newer orders are the fresh ones. */
export const firstPageLoadTsAtom = accountAtom(0)

export const freshOrdersCountAtom = accountAtom(0)

/** When fresh orders were last counted or a first page came, in milliseconds. */
export const lastBoardFreshCheckTimeAtom = lazyAccountAtom(() => Date.now())

/** Nothing reads these copies back, so nobody waits for a write and a failed one is let go. */
export const mirrorToStorage = (key: string, value: number) => void StorageService.set(key, value).catch(noop)

const withStorage = (valueAtom: PrimitiveAtom<number>, key: string) =>
  atom(
    get => get(valueAtom),
    (_get, set, value: number) => {
      mirrorToStorage(key, value)
      set(valueAtom, value)
    },
  )

export const setFreshOrdersCountWithStorageAtom = withStorage(
  freshOrdersCountAtom,
  FRESH_ORDERS_COUNT_STORAGE_KEY,
)

export const setLastBoardFreshCheckTimeWithStorageAtom = withStorage(
  lastBoardFreshCheckTimeAtom,
  FRESH_ORDERS_LAST_CHECK_TS_STORAGE_KEY,
)
