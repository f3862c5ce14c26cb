import type {Attempt} from '@vandro/ke-common/account/accountState'
import {getJwtTokenObject, type JwtTokenObject, sleep} from '@vandro/utils'
import debounce from 'lodash/debounce'
import type {HttpFetch} from '~/platform/http/contract'
import {nativeConfigurator} from '~/platform/nativeConfigurator'
import {getServerConfig} from '../config/serverConfig'
import {isLoggedOutError} from '../networkErrors'
import {networkLogger} from '../networkLogger'
import {isRefusedLogin} from './AuthenticationFetchError'
import {fetchWithAuthentication} from './fetchWithAuthentication'
import {getJwtToken, removeJwtToken, saveJwtToken} from './jwtTokenStore'
import {setNativeAuthorizationToken} from './nativeAuthorizationToken'
import {isTokenRefused, tokenCheckUrl, tokenRefusal} from './tokenCheck'
import {noteSessionRefused, tiedToSession, watchSession} from './watchSession'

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

const afterLastRefusal = debounce((error: unknown, session: Attempt) => {
  if (session.isCurrent()) unauthorizedExceptionHandler(error)
}, REFUSALS_SETTLE_MS)

/** A refusal ends only the session that met it, not one that has begun while it waited. */
function unauthorizedExceptionHandlerDebounced(error: unknown) {
  noteSessionRefused()
  afterLastRefusal(error, watchSession())
}

async function refreshJwtToken(fetch: HttpFetch) {
  const {GATE_ENDPOINT} = await getServerConfig()
  if (isTokenRefused(await fetch(tokenCheckUrl(GATE_ENDPOINT)))) throw tokenRefusal()
}

/** The refresher never fails: it asks until the gateway answers, and a refusal goes the way of every lost session. */
function createRefreshJwtTokenWithRetry() {
  let isFirstFailure = true
  return async (): Promise<void> => {
    const fetch = tiedToSession(fetchWithAuthentication)
    while (true) {
      try {
        return await refreshJwtToken(fetch)
      } catch (error) {
        if (isLoggedOutError(error)) return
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
