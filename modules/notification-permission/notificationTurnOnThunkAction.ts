import type {AppThunk} from '@vandro/ke-common/store/types'
import {NotificationController} from '~/entities/pushes'
import {notificationTurnOn} from './notificationPermission'

/** `configure` asks the phone for the permission. Nothing hears the action yet. */
export const notificationTurnOnThunkAction = (): AppThunk => dispatch => {
  NotificationController.configure()
  dispatch(notificationTurnOn())
}
