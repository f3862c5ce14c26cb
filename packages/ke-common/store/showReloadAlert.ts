import {getDefaultStore} from 'jotai'
import {accountAtom} from '../account/accountState'
import {showRetryAlert} from './showRetryAlert'
import type {AppThunk} from './types'

/** What the open alert repeats. */
const reloadsAtom = accountAtom<(() => void)[] | null>(null)

/** The retry alert for a failed load. Loads that fail while it is open share it, and its "Ещё раз" repeats them all. */
export const showReloadAlert =
  (error: unknown, reload: () => void): AppThunk =>
  dispatch => {
    const atoms = getDefaultStore()
    const shared = atoms.get(reloadsAtom)
    if (shared) return void shared.push(reload)

    const reloads = [reload]
    const forget = () => atoms.set(reloadsAtom, null)
    function reloadAll() {
      forget()
      for (const each of reloads) each()
    }
    const isShown = dispatch(showRetryAlert({error, onPressRetry: reloadAll, onPressCancel: forget}))
    if (isShown) atoms.set(reloadsAtom, reloads)
  }
