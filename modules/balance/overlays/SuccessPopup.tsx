/*
 * Tells that a payment went through, and takes all it shows from the store. Closing has two steps:
 * first `isVisible` turns false while the action stays for its label, then a timer drops the
 * action. Only the button runs the action's `onClose`; dismissing the popup or covering the screen
 * just closes it.
 */
import {useAppDispatch, useAppSelector} from '@vandro/ke-common/store/hooks'
import {getSuccessPaymentModal, setSuccessPaymentModal} from '@vandro/ke-common/store/shutters'
import {useCloseWhenCovered} from '@vandro/rke-navigation/useIsScreenCovered'
import {useEffect} from 'react'
import {Button, Popup} from '~/shared/ui/uikit'

/** The button keeps its label for so many milliseconds after closing, while the popup slides away. */
const CLEAN_UP_DELAY = 1000

export function SuccessPopup() {
  const dispatch = useAppDispatch()
  const {isVisible = false, closePaymentSuccessModalAction: action} = useAppSelector(getSuccessPaymentModal)

  useEffect(() => {
    // Opening again within the second cleans this timer up, or it would hide the new popup.
    if (isVisible || !action) return
    const timer = setTimeout(() => dispatch(setSuccessPaymentModal({isVisible: false})), CLEAN_UP_DELAY)
    return () => clearTimeout(timer)
  }, [isVisible, action, dispatch])

  const close = () =>
    dispatch(setSuccessPaymentModal({isVisible: false, closePaymentSuccessModalAction: action}))
  useCloseWhenCovered(isVisible, close)

  function closeAndGoOn() {
    // The button can still be tapped while the popup slides away, and its action must not run
    // twice.
    if (!isVisible) return
    close()
    action?.onClose()
  }

  return (
    <Popup
      visible={isVisible}
      title="Платёж прошёл успешно"
      insetsBottom
      onClose={close}
      buttons={
        <Button variant="secondary" onPress={closeAndGoOn}>
          {action?.label || 'Закрыть'}
        </Button>
      }
    />
  )
}
