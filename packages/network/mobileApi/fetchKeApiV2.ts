import {HTTP_CODE_FORBIDDEN} from '@vandro/ke-common/constants/appConstants'
import {httpFetch} from '~/platform/http'
import type {HttpFetch} from '~/platform/http/contract'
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
  const {status, body} = await send(address, init)

  let answer: ApiV2Answer<AnswerOf<Method>>
  try {
    answer = JSON.parse(body)
  } catch (error) {
    const msgData = {error, status, ...withoutSecrets(method, data, body)}
    if (logsParseError) networkLogger.error({msgData, tags: ['KE_CORE']}, `${method} parse json error`)
    throw error
  }

  const refusal = answer?.errors?.[0]
  if (refusal && status === HTTP_CODE_FORBIDDEN) {
    throw new ErrorWithLogLevel(refusal.detail ?? '', 'info', refusal.compoundDetail || undefined)
  }
  // Callers take an answer without errors for a success, and a proxy or a crashed server names none.
  if (!refusal && !isSuccess(status)) {
    throw new ApiError(String(status), `${method} was answered with status ${status}`)
  }
  return answer
}

const isSuccess = (status: number) => status >= 200 && status < 300

const textFrom = (fetch: HttpFetch) => async (url: string, init: RequestInit) => {
  const response = await fetch(url, init)
  return {status: response.status, body: await response.text()}
}

/** Made before the first wait, since a call belongs to who is signed in when it is made. */
function senderOfNow(policy: AuthorizationPolicy) {
  const isSameSession = watchSession()
  const sendWithSession = tiedToSession(textFrom(fetchWithAuthentication))
  return async (url: string, init: RequestInit) => {
    const hasSession =
      policy === AuthorizationPolicy.REQUIRED ||
      (policy === AuthorizationPolicy.OPTIONAL && (await getToken()) && isSameSession())
    try {
      return await (hasSession ? sendWithSession : textFrom(httpFetch))(url, init)
    } catch (error) {
      if (isRefusedLogin(error)) getSessionService()?.unauthorizedExceptionHandlerDebounced(error)
      throw error
    }
  }
}
