import {type Attempt, createAttempts, watchAccount} from '@vandro/ke-common/account/accountState'
import {timeout} from '@vandro/ke-common/loading/timeout'
import {JsonStorage} from '@vandro/ke-common/storage/JsonStorage'
import {STORAGE_DEVICE_TOKEN} from '@vandro/ke-common/storage/storageKeys'
import {logger} from '@vandro/ke-logger'
import {AuthTokenService} from '@vandro/network/session/AuthTokenService'
import {isTestEnv, MILLISECONDS_IN_HOUR, noop} from '@vandro/utils'
import {createListeners} from '~/platform/phone/listeners'
import {PUSH_LOG_TAGS, warnOf} from '../pushLog'
import {deviceLogin, deviceLogout} from './deviceRequests'
import {getDeviceToken, NO_DEVICE_TOKEN} from './deviceToken'

const LAST_LOGIN_TIME_KEY = 'lastDeviceTokenUpdate'
const LOGIN_HOLDS_MS = 12 * MILLISECONDS_IN_HOUR
const LOGOUT_HOLDS_UP_LOGIN_MS = 30_000

const newBindings = createListeners<void>()

/** Tells of each binding of another token or account: what else knows the phone by them has to hear of it. */
export const onDeviceBound = newBindings.add

const logins = createAttempts()
/** Of the login that is under way: whether no log-out has overtaken it. */
let running: Attempt | undefined

/** The request of a login. A log-out that reached the server before it would leave the phone bound. */
let binding: Promise<unknown> = Promise.resolve()

/** Nobody waits for a slow log-out, and it must not take the phone off the pushes of whoever signs in next. */
let loggingOut: Promise<unknown> = Promise.resolve()

/** Binds the phone's push token to the signed-in account, unless that was done lately or is being done. */
export function handleDeviceLogin(comingToken: Promise<string>) {
  if (running?.isCurrent()) return
  const login = logins.begin()
  running = login
  void logIn(comingToken, login)
    .catch(warnOf('Не получилось подписаться к пушам'))
    .finally(() => {
      if (running === login) running = undefined
    })
}

async function logIn(comingToken: Promise<string>, login: Attempt) {
  const token = await getDeviceToken(comingToken)
  if (token === NO_DEVICE_TOKEN) void comingToken.then(late => bindLate(late, login), noop)
  logger.info({msgData: {hasToken: token !== NO_DEVICE_TOKEN}, tags: PUSH_LOG_TAGS}, 'Get push device token')
  await loggingOut
  if (await isLatelyBound(token)) return

  const isWanted = async () => Boolean(await AuthTokenService.getAccessToken()) && login.isCurrent()
  if (!isTestEnv) {
    binding = deviceLogin(token, isWanted)
    await binding
  }
  if (!(await isWanted())) return
  await Promise.all([
    JsonStorage.saveItem(STORAGE_DEVICE_TOKEN, token),
    JsonStorage.saveItem(LAST_LOGIN_TIME_KEY, Date.now()),
  ])
  newBindings.tellAll()
}

/** On a bad network the phone may get its token only after a login had to do without. */
function bindLate(token: string, login: Attempt) {
  if (token === NO_DEVICE_TOKEN || !login.isCurrent()) return
  // It may still be on its way.
  logins.end()
  handleDeviceLogin(Promise.resolve(token))
}

async function isLatelyBound(token: string) {
  const [boundToken, boundAt] = await Promise.all([
    JsonStorage.getItem(STORAGE_DEVICE_TOKEN),
    JsonStorage.read(LAST_LOGIN_TIME_KEY, 0),
  ])
  return boundToken === token && Date.now() - boundAt <= LOGIN_HOLDS_MS
}

/** Never fails. */
export async function handleDeviceLogout(comingToken: Promise<string>) {
  // A login that still waits would bind the phone again.
  logins.end()
  const account = watchAccount()
  const token = (await JsonStorage.read(STORAGE_DEVICE_TOKEN, '')) || (await getDeviceToken(comingToken))
  if (!account.isCurrent()) return
  await JsonStorage.removeItem(STORAGE_DEVICE_TOKEN)
  const unbind = async () => {
    await binding.catch(noop)
    if (account.isCurrent()) await deviceLogout(token)
  }
  loggingOut = timeout(LOGOUT_HOLDS_UP_LOGIN_MS, unbind()).catch(warnOf('Не получилось отписаться от пушей'))
  await loggingOut
}
