/*
 * Connects the notification prompt to the store: showing it is recorded on mount, and each of its
 * two buttons dispatches an action of its own.
 */
import {useAppDispatch} from '@vandro/ke-common/store/hooks'
import {useEffect} from 'react'
import {notificationBannerShown, notificationRemindLater} from './notificationPermission'
import {notificationTurnOnThunkAction} from './notificationTurnOnThunkAction'
import {PermissionPrompt} from './PermissionPrompt'
import {PERMISSION_TYPES} from './permissionParams'

/** Asks to switch notifications on. Neither answer closes it. */
export function PermissionScreen() {
  const dispatch = useAppDispatch()
  useEffect(() => {
    // The reducer answers this by stamping the current time as the date of the last showing.
    dispatch(notificationBannerShown())
  }, [dispatch])

  return (
    <PermissionPrompt
      type={PERMISSION_TYPES.NOTIFICATION}
      onTurnOn={() => dispatch(notificationTurnOnThunkAction())}
      onRemindLater={() => dispatch(notificationRemindLater())}
    />
  )
}
