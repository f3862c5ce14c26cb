/*
 * Decides from the store when each overlay is mounted. The top-up sheet goes as soon as it is
 * hidden, while the success popup stays after its first showing. If the code of the sheet fails to
 * load, the user is offered a retry; the other two then show nothing.
 */
import {lazyComponent} from '@vandro/ke-common/loading/lazyComponent'
import {useAppDispatch, useAppSelector} from '@vandro/ke-common/store/hooks'
import {showRetryAlert} from '@vandro/ke-common/store/showRetryAlert'
import {getBalanceModal, getSuccessPaymentModal, setBalanceModal} from '@vandro/ke-common/store/shutters'
import {useEffect, useReducer} from 'react'
import {getInfoData} from '~/entities/interface-data'

// The app's root mounts these. Each loads its code only when it first has something to show.

/** Closes the sheet in the store, or its next opening would change nothing there. */
function SheetLoadFailure() {
  const dispatch = useAppDispatch()
  useEffect(() => {
    // The opening is read before the close overwrites it, so that a retry opens the sheet with the
    // same record, its amount and order included.
    dispatch((_, getState) => {
      const opening = getBalanceModal(getState())
      dispatch(setBalanceModal({isVisible: false}))
      dispatch(showRetryAlert({error: undefined, onPressRetry: () => dispatch(setBalanceModal(opening))}))
    })
  }, [dispatch])
  return null
}

const Nothing = () => null

const TopUpSheet = lazyComponent(async () => (await import('./TopUpSheet')).TopUpSheet, {
  Failure: SheetLoadFailure,
})
const SuccessPopup = lazyComponent(async () => (await import('./SuccessPopup')).SuccessPopup, {
  Failure: Nothing,
})
const InfoShutter = lazyComponent(async () => (await import('./InfoShutter')).InfoShutter, {Failure: Nothing})

export function BalanceModal() {
  const isVisible = useAppSelector(state => getBalanceModal(state).isVisible)
  // Each request raises the count, and the new key, say 1 after 0, makes React drop the sheet and
  // mount a fresh one.
  const [openings, openAnew] = useReducer((count: number) => count + 1, 0)
  return isVisible ? <TopUpSheet key={openings} onAskedElsewhere={openAnew} /> : null
}

export function SuccessPaymentModal() {
  // False still counts as shown: the popup needs to stay mounted to slide away and to run its
  // clean-up timer.
  const wasShown = useAppSelector(state => getSuccessPaymentModal(state).isVisible !== undefined)
  return wasShown ? <SuccessPopup /> : null
}

export function InfoModal() {
  const info = useAppSelector(getInfoData)
  return info?.modal ? <InfoShutter type={info.type} modal={info.modal} /> : null
}
