import {HTTP_CODE_FORBIDDEN} from '@vandro/ke-common/constants/appConstants'
import {httpFetch} from '~/platform/http'
import {networkLogger} from '../networkLogger'
import {isRefusedLogin} from '../session/AuthenticationFetchError'
import {getToken} from '../session/AuthTokenService'
import {fetchWithAuthentication} from '../session/fetchWithAuthentication'
import {tiedToSession, watchSession} from '../session/watchSession'
import {ApiError, ErrorWithLogLevel} from './apiErrors'
import {buildApiV2Request} from './apiV2Request'
import {type ApiV2Answer, type ApiV2File, AuthorizationPolicy} from './apiV2Types'
import {getSessionService} from './initKeApi'
import type {AnswerOf, DataOf, FilePartOf, MobileMethod} from './mobileContract'
import {withoutSecrets} from './withoutSecrets'

/** Calls a method of the mobile API. The answer's `errors` are the caller's to read; `apiV2RequestCreator` does it. */
export async function fetchKeApiV2<Method extends MobileMethod>(
  method: Method,
  given?: DataOf<Method>,
  file?: ApiV2File<FilePartOf<Method>> | null,
  policy = AuthorizationPolicy.REQUIRED,
  url?: string,
  logsParseError = true,
): Promise<ApiV2Answer<AnswerOf<Method>>> {
  const data = given ?? {}
  const send = senderOfNow(policy)
  const {url: address, ...init} = await buildApiV2Request(method, data, file, url)
  const response = await send(address, init)

  let body = ''
  let answer: ApiV2Answer<AnswerOf<Method>>
  try {
    body = await response.text()
    answer = JSON.parse(body)
  } catch (error) {
    const msgData = {error, status: response.status, ...withoutSecrets(method, data, body)}
    if (logsParseError) networkLogger.error({msgData, tags: ['KE_CORE']}, `${method} parse json error`)
    throw error
  }

  const refusal = answer?.errors?.[0]
  if (refusal && response.status === HTTP_CODE_FORBIDDEN) {
    throw new ErrorWithLogLevel(refusal.detail ?? '', 'info', refusal.compoundDetail || undefined)
  }
  // Callers take an answer without errors for a success, and a proxy or a crashed server names none.
  if (!refusal && !response.ok) {
    throw new ApiError(String(response.status), `${method} was answered with status ${response.status}`)
  }
  return answer
}

/** Made before the first wait, since a call belongs to who is signed in when it is made. */
function senderOfNow(policy: AuthorizationPolicy) {
  const isSameSession = watchSession()
  const fetchWithSession = tiedToSession(fetchWithAuthentication)
  return async (url: string, init: RequestInit) => {
    const hasSession =
      policy === AuthorizationPolicy.REQUIRED ||
      (policy === AuthorizationPolicy.OPTIONAL && (await getToken()) && isSameSession())
    try {
      return await (hasSession ? fetchWithSession : httpFetch)(url, init)
    } catch (error) {
      if (isRefusedLogin(error)) getSessionService()?.unauthorizedExceptionHandlerDebounced(error)
      throw error
    }
  }
}
