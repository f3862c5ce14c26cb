import {$$_stopPerf, PerfKeysAppStart} from '@vandro/analytics/performance'
import {accountAtom} from '@vandro/ke-common/account/accountState'
import {BOARD_SCREEN_ID, clearErrorState} from '@vandro/ke-common/loading/errorState'
import {atom, getDefaultStore} from 'jotai'
import {sessionIdAtom} from '../session/sessionAtoms'
import {firstPageLoads} from './boardAttempts'
import {getOrdersList} from './getOrdersList'
import {isLoadingOrdersAtom} from './screenAtoms'

/** The load that start-up has begun, until the board takes it over. */
const preloadAtom = accountAtom<Promise<void> | null>(null)

const isLoadingOrLoadedAtom = atom(get => get(isLoadingOrdersAtom) || get(sessionIdAtom) !== '')

/** For start-up, once it knows that somebody is signed in: asks for the first page before anything is drawn. */
export function preloadOrdersList() {
  const atoms = getDefaultStore()
  if (!atoms.get(isLoadingOrLoadedAtom)) atoms.set(preloadAtom, getOrdersList())
}

/** For start-up, when the session doesn't lead to the board: its page or failure would be stale by the time it does. */
export function dropPreloadedOrdersList() {
  firstPageLoads.end()
  getDefaultStore().set(preloadAtom, null)
  clearErrorState(BOARD_SCREEN_ID)
}

/** For the board when it mounts: takes start-up's load over, once and unless it has failed, or else loads itself. */
export function getInitialOrdersList() {
  $$_stopPerf(PerfKeysAppStart.AppStartMountingToOrderStartLoading)
  const atoms = getDefaultStore()
  const preload = atoms.get(preloadAtom)
  atoms.set(preloadAtom, null)
  return preload && atoms.get(isLoadingOrLoadedAtom) ? preload : getOrdersList()
}
