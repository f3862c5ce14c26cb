import {waitBriefly} from '@vandro/ke-common/loading/timeout'
import {AuthTokenService} from '@vandro/network/session/AuthTokenService'
import {NotificationController} from './NotificationController'

/**
 * Takes the phone off the account's pushes. That needs the session, so it is awaited before `logOut`. Never fails, nor
 * takes long.
 */
export async function disconnectNotifications(onNoSession?: () => void) {
  if (await AuthTokenService.getAccessToken()) await waitBriefly(NotificationController.sendLogout())
  else onNoSession?.()
}
