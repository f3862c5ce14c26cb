import {timeout} from '@vandro/ke-common/loading/timeout'
import {JsonStorage} from '@vandro/ke-common/storage/JsonStorage'
import {LogTags} from '@vandro/ke-logger'
import {AuthTokenService} from '@vandro/network/session/AuthTokenService'
import {pushes} from '~/platform/pushes'
import {warnOf} from '../pushLog'

/** What the servers get from a phone that has no push service, or that is to get no pushes. */
export const NO_DEVICE_TOKEN = '0000'
const TOKEN_LIMIT_MS = 60_000
const GIVEN_UP_KEY = 'isPushTokenGivenUp'

/** Tells of the phone's push token and of its changes. Returns what ends the subscription. */
export function setupPushTokenListener(onToken: (token: string) => void) {
  const fail = warnOf(`${LogTags.Notifications} pushTokenListener: failed to register push token`)
  const take = (token: string) => (token ? onToken(token) : fail(new Error('token is empty')))
  askForToken().then(take, fail)
  return pushes.onTokenChange(take)
}

/** Not while nobody is signed in after a log-out: to ask for the token would bring its pushes back. */
export const askForToken = async () => ((await keepAwayPushes()) ? NO_DEVICE_TOKEN : pushes.getDeviceToken())

let givingUp: Promise<unknown> = Promise.resolve()

/**
 * After a log-out nothing of the account may appear on the phone, and neither a session nor a network may be left to
 * tell the server so. Never fails: what didn't work is tried again by `keepAwayPushes`.
 */
export function giveUpToken() {
  const giveUp = async () => {
    await JsonStorage.saveItem(GIVEN_UP_KEY, true)
    const shown = await pushes.getPresented()
    await Promise.all([
      ...shown.map(({identifier}) => pushes.dismiss(identifier)),
      pushes.giveUpDeviceToken(),
    ])
  }
  givingUp = timeout(TOKEN_LIMIT_MS, giveUp()).catch(warnOf('Не получилось отдать device token для пушей'))
  return givingUp
}

/** Whether the phone is to get no pushes. If so, its token is given up once more: it may still be known. */
export async function keepAwayPushes() {
  if (!(await JsonStorage.getItem(GIVEN_UP_KEY)) || (await AuthTokenService.getAccessToken())) return false
  await giveUpToken()
  return true
}

/** For whoever signs in next; nothing if the token wasn't given up. */
export async function takeNewToken() {
  await givingUp
  if (!(await JsonStorage.getItem(GIVEN_UP_KEY))) return
  const token = await pushes.getDeviceToken()
  // Only now: a failure is made good at the next login, which comes at each return to the app.
  await JsonStorage.removeItem(GIVEN_UP_KEY)
  return token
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
