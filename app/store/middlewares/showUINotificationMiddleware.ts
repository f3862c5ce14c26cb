import {setIsRetryError} from '@vandro/ke-common/store/shutters'
import {addSnackbarMessageToQueue, showError, showSnackbar} from '@vandro/ke-common/store/snackbarQueue'
import type {AppMiddleware} from '@vandro/ke-common/store/types'

export const showUINotificationMiddleware: AppMiddleware =
  ({dispatch}) =>
  next =>
  action => {
    if (showSnackbar.match(action)) {
      dispatch(addSnackbarMessageToQueue(action.payload.message, action.payload.params))
    }
    if (showError.match(action)) dispatch(setIsRetryError(true))
    return next(action)
  }
