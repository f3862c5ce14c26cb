import {timeout} from '@vandro/ke-common/loading/timeout'
import {LogTags} from '@vandro/ke-logger'
import {pushes} from '~/platform/pushes'
import {warnOf} from '../pushLog'

/** What the servers get from a phone that has no push service. */
export const NO_DEVICE_TOKEN = '0000'
const TOKEN_LIMIT_MS = 60_000

/** Tells of the phone's push token and of its changes. Returns what ends the subscription. */
export function setupPushTokenListener(onToken: (token: string) => void) {
  const fail = warnOf(`${LogTags.Notifications} pushTokenListener: failed to register push token`)
  const take = (token: string) => (token ? onToken(token) : fail(new Error('token is empty')))
  pushes.getDeviceToken().then(take, fail)
  return pushes.onTokenChange(take)
}

/** Never fails. */
export async function getDeviceToken(coming: Promise<string>) {
  try {
    return await timeout(TOKEN_LIMIT_MS, coming)
  } catch (error) {
    warnOf('Ошибка получения device token для пушей')(error)
    return NO_DEVICE_TOKEN
  }
}
