import {getDefaultStore} from 'jotai'
import {accountAtom} from '../account/accountState'
import {showRetryAlert} from './showRetryAlert'
import type {AppThunk} from './types'

/**
 * Longer than a load's own retries take. It has to end, because an alert can go without a press: Android puts a new
 * one in its place.
 */
const SHARED_FOR_MS = 10_000

const openAlertAtom = accountAtom<{shownAt: number; reloads: (() => void)[]} | null>(null)

/** The retry alert for a failed load. Loads that fail together share one, and its "Ещё раз" repeats them all. */
export const showReloadAlert =
  (error: unknown, reload: () => void): AppThunk =>
  dispatch => {
    const atoms = getDefaultStore()
    const open = atoms.get(openAlertAtom)
    if (open && Date.now() - open.shownAt < SHARED_FOR_MS) return void open.reloads.push(reload)

    const reloads = [reload]
    const forget = () => atoms.set(openAlertAtom, null)
    function reloadAll() {
      forget()
      for (const each of reloads) each()
    }
    const isShown = dispatch(showRetryAlert({error, onPressRetry: reloadAll, onPressCancel: forget}))
    if (isShown) atoms.set(openAlertAtom, {shownAt: Date.now(), reloads})
  }
