import {usePersistCallback} from '@vandro/hooks'
import {watchAccount} from '@vandro/ke-common/account/accountState'
import {MILLISECONDS_IN_SECOND} from '@vandro/utils'
import {getDefaultStore} from 'jotai'
import once from 'lodash/once'
import {useRef} from 'react'
import {hideOrderAtom} from '~/entities/ke-orders-entity'
import type {OnRefuse, RefusePayload} from '../../snippet/refusal/RefusePayload'
import {SNACKBAR_SHOWING_TIME_SEC, type Snackbar} from './useSnackbar'

const MOVED_TO_ARCHIVE = 'Вы отказались от предложения клиента. Переместили заказ в архив'

const hideOnBoard = (orderId: string) => getDefaultStore().set(hideOrderAtom, orderId)

/** A list's side of a refusal: the snackbar, and the removal of the order when its time is up. */
export function useOrderRefusal({showSnackbar, hideSnackbar}: Snackbar, remove = hideOnBoard): OnRefuse {
  const inSnackbar = useRef<RefusePayload>(undefined)

  return usePersistCallback(refusal => {
    const {orderId, isRefuseWithChoices, snackbarMessage, logRefuseConfirm, undoRefuse} = refusal
    if (!orderId) return
    const cancelRemoval = removeLater(refusal, remove)

    // A second tap can come before the snackbar is drawn as stopped.
    const undo = once(() => {
      cancelRemoval()
      undoRefuse?.()
    })

    inSnackbar.current = refusal
    if (isRefuseWithChoices) {
      logRefuseConfirm(true)
      showSnackbar({text: snackbarMessage || MOVED_TO_ARCHIVE, displayTimer: false})()
    } else {
      showSnackbar({displayTimer: true, onSnackbarActionPressed: undo})()
    }

    return function onRefusalFailed() {
      cancelRemoval()
      if (inSnackbar.current === refusal) hideSnackbar()
    }
  })
}

/** Outlives the list, but not the account. */
function removeLater(
  {orderId, isRefuseWithChoices, logRefuseConfirm}: RefusePayload,
  remove: typeof hideOnBoard,
) {
  const account = watchAccount()
  const timer = setTimeout(() => {
    if (!account.isCurrent()) return
    remove(orderId)
    if (!isRefuseWithChoices) logRefuseConfirm()
  }, SNACKBAR_SHOWING_TIME_SEC * MILLISECONDS_IN_SECOND)
  return () => clearTimeout(timer)
}
