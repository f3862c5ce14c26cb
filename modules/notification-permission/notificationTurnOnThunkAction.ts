import type {AppThunk} from '@vandro/ke-common/store/types'
import {NotificationController} from '~/entities/pushes'
import {notificationTurnOn} from './notificationPermission'

export const notificationTurnOnThunkAction = (): AppThunk => dispatch => {
  NotificationController.configure()
  dispatch(notificationTurnOn())
}
