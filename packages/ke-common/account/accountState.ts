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

/** Something that takes time: a load, a save, a specialist's visit to a bank. */
export interface Attempt {
  /** Whether what comes of it still counts. */
  isCurrent(): boolean
}

/** What it gives is current until somebody logs out. */
export function watchAccount(): Attempt {
  const number = getDefaultStore().get(accountNumberAtom)
  return {isCurrent: () => getDefaultStore().get(accountNumberAtom) === number}
}

/** Attempts at one thing, such as the loads of a list. Each is current until the next begins, or somebody logs out. */
export function createAttempts() {
  let newest = 0

  /** Joins the one that is under way, or has been the last. */
  function join(): Attempt {
    const number = newest
    const account = watchAccount()
    return {isCurrent: () => number === newest && account.isCurrent()}
  }

  return {
    join,
    begin() {
      newest += 1
      return join()
    },
    end() {
      newest += 1
    },
  }
}
