import {atom, getDefaultStore} from 'jotai'
import {queryCache} from '../loading/queryCache'
import {atomRenewedBy} from './atomRenewedBy'

/** Rises at every log-out. */
const accountNumberAtom = atom(0)

/** An atom that belongs to the account which is signed in: at log-out it returns to its initial value. */
export const accountAtom = <Value>(initial: Value) => lazyAccountAtom(() => initial)

/** The same with an initial value that is made when it is first needed, and anew for each account. */
export const lazyAccountAtom = <Value>(createInitial: () => Value) =>
  atomRenewedBy(accountNumberAtom, createInitial)

/** Resets every `accountAtom` and makes the answers that are still under way stale. */
export function forgetAccount() {
  getDefaultStore().set(accountNumberAtom, number => number + 1)
  // Requests that wait to be repeated would go out without a session.
  void queryCache.cancelQueries({predicate: ({state}) => state.fetchFailureCount > 0})
}

/** Called before a request; what it gives tells afterwards whether nobody has logged out meanwhile. */
export function watchAccount() {
  const number = getDefaultStore().get(accountNumberAtom)
  return () => getDefaultStore().get(accountNumberAtom) === number
}

/** Numbers the loads of one thing, so that only the newest, and only of this account, writes its answer. */
export function createLoadCounter() {
  let newest = 0

  /** What it gives tells later whether no load has begun and nobody has logged out since now. */
  function watch() {
    const number = newest
    const isSameAccount = watchAccount()
    return () => number === newest && isSameAccount()
  }

  return {
    watch,
    /** Begins a load; what it gives tells whether that is still the newest. */
    begin() {
      newest += 1
      return watch()
    },
  }
}
