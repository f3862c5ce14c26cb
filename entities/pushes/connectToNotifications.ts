import type {AppDispatch, AppThunk} from '@vandro/ke-common/store/types'
import {AuthTokenService} from '@vandro/network/session/AuthTokenService'
import once from 'lodash/once'
import {onDeeplinkOpen} from './clicks/onDeeplinkOpen'
import {NOTIFICATION_OPEN_DEEPLINK, NotificationController} from './NotificationController'

const listenForLinks = once((dispatch: AppDispatch) =>
  NotificationController.addListener(NOTIFICATION_OPEN_DEEPLINK, payload =>
    onDeeplinkOpen(payload, dispatch),
  ),
)

/** Binds the phone to the signed-in account's pushes, and opens the link of a push if one is given. */
export const connectToNotifications =
  (deeplink?: string, hash?: string): AppThunk<Promise<void>> =>
  async dispatch => {
    if (!(await AuthTokenService.getAccessToken())) return
    onDeeplinkOpen({deeplink, hash}, dispatch)
    NotificationController.sendLogin()
    listenForLinks(dispatch)
  }
