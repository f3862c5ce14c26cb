import {getJwtTokenObject, type JwtTokenObject, sleep} from '@vandro/utils'
import debounce from 'lodash/debounce'
import {nativeConfigurator} from '~/platform/nativeConfigurator'
import {getServerConfig} from '../config/serverConfig'
import {networkLogger} from '../networkLogger'
import {isRefusedLogin} from './AuthenticationFetchError'
import {fetchWithAuthentication} from './fetchWithAuthentication'
import {getJwtToken, removeJwtToken, saveJwtToken} from './jwtTokenStore'
import {setNativeAuthorizationToken} from './nativeAuthorizationToken'
import {isTokenRefused, tokenCheckUrl, tokenRefusal} from './tokenCheck'

/** Requests that fail together make one log-out, this long after the last of them. */
const REFUSALS_SETTLE_MS = 1000
const CHECK_AGAIN_MS = 5000

/** A token from any other source came from the native part, which need not be told. */
const SOURCES_FOR_NATIVE = [undefined, 'init', 'touch']

export type LogOutHook = () => Promise<void> | undefined

let logOutHook: LogOutHook | undefined

async function saveNewJwtToken(record: JwtTokenObject, source?: string) {
  await saveJwtToken(record)
  // A log-out during the write has cleared the native copy, and it must stay so.
  const isStillHeld = record === (await getJwtToken())
  if (isStillHeld && SOURCES_FOR_NATIVE.includes(source)) setNativeAuthorizationToken(record)
}

function unauthorizedExceptionHandler(error: unknown) {
  networkLogger.error({msgData: {error}, tags: ['KE_AUTH']}, 'Forbidden: unable to refresh token')
  if (!logOutHook) throw new Error('AuthService not initialized!')
  // A failure is left to the app's handler of unhandled rejections.
  void logOutHook()?.then(() => nativeConfigurator.tokenProlongationFailed())
}

const unauthorizedExceptionHandlerDebounced = debounce(unauthorizedExceptionHandler, REFUSALS_SETTLE_MS)

async function refreshJwtToken() {
  const {GATE_ENDPOINT} = await getServerConfig()
  if (isTokenRefused(await fetchWithAuthentication(tokenCheckUrl(GATE_ENDPOINT)))) throw tokenRefusal()
}

/** The refresher never fails: it asks until the gateway answers, and a refusal goes the way of every lost session. */
function createRefreshJwtTokenWithRetry() {
  let isFirstFailure = true
  return async (): Promise<void> => {
    while (true) {
      try {
        return await refreshJwtToken()
      } catch (error) {
        if (isRefusedLogin(error)) return unauthorizedExceptionHandlerDebounced(error)
        if (!isFirstFailure) await sleep(CHECK_AGAIN_MS)
        isFirstFailure = false
      }
    }
  }
}

/** The one keeper of the session. */
export const AuthTokenService = {
  init(hook: LogOutHook) {
    logOutHook = hook
  },
  saveNewJwtToken,
  /** Null when nobody is signed in. */
  getAccessToken: getJwtToken,
  createRefreshJwtTokenWithRetry,
  unauthorizedExceptionHandlerDebounced,
}

export const getToken = async () => (await getJwtToken())?.token ?? null

export const setToken = (token: string, source?: string) => saveNewJwtToken(getJwtTokenObject(token), source)

/** Leaves the native copy alone: log-out clears that itself. */
export const removeTokens = removeJwtToken
