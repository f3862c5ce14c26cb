/*
 * Ties a push token to the session on the server and unties it again. The login also reports the
 * app code of the platform and both the native and the script version, while the logout needs the
 * token alone. Only the login is wrapped in a retry here.
 */
import {APP_VER} from '@vandro/ke-common/release/versions'
import {apiV2RequestCreator} from '@vandro/network/mobileApi/apiV2RequestCreator'
import {retry, retryOnNetworkErrorDefaultConfig} from '@vandro/network/retry'
import {deviceInfo} from '~/platform/deviceInfo'
import {os} from '~/platform/os'

const APP_CODES = {android: 22, ios: 21}

export const deviceLoginOnce = (token: string) =>
  apiV2RequestCreator('PpnsDeviceLogin')({
    device_token: token,
    app: os.select(APP_CODES),
    app_version: deviceInfo.nativeVersion(),
    js_version: APP_VER,
  })

/** Tries again after a network failure. `isWanted` is asked before every try. */
export function deviceLogin(token: string, isWanted: () => Promise<boolean>) {
  // The question sits inside the attempt, so a token that stops being wanted between two tries
  // isn't registered. The attempt then resolves to undefined, which ends the retrying without an
  // error.
  const attempt = async () => ((await isWanted()) ? deviceLoginOnce(token) : undefined)
  return retry(attempt, retryOnNetworkErrorDefaultConfig)()
}

export const deviceLogout = (token: string) => apiV2RequestCreator('PpnsDeviceLogout')({device_token: token})
