import {HTTP_CODE_FORBIDDEN} from '@vandro/ke-common/constants/appConstants'
import {httpFetch} from '~/platform/http'
import {type AnswerText, ask, isSuccess, sendChange, textFrom} from '~/platform/http/underWay'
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
  async function post() {
    const {url: address, ...init} = await buildApiV2Request(method, data, file, url)
    return send(address, init)
  }
  const text = await sendAs(method, [method, data, policy, url], post)

  let answer: ApiV2Answer<AnswerOf<Method>>
  try {
    answer = JSON.parse(text.body)
  } catch (error) {
    const msgData = {error, status: text.status, ...withoutSecrets(method, data, text.body)}
    if (logsParseError) networkLogger.error({msgData, tags: ['KE_CORE']}, `${method} parse json error`)
    throw error
  }

  const refusal = answer?.errors?.[0]
  if (refusal && text.status === HTTP_CODE_FORBIDDEN) {
    throw new ErrorWithLogLevel(refusal.detail ?? '', 'info', refusal.compoundDetail || undefined)
  }
  // Callers take an answer without errors for a success, and a proxy or a crashed server names none.
  if (!refusal && !isSuccess(text)) {
    throw new ApiError(String(text.status), `${method} was answered with status ${text.status}`)
  }
  return answer
}

/** The API tells by the name what only reads. A token may be good for one use, though. */
const isQuestion = (method: string) => /^(get|check)(?!\w*Token$)/.test(method)

/** They tell of the phone and its owner's steps, at every turn, and change nothing that he is shown. */
const REPORTS = ['logAnalytics', 'onAppInactive', 'setCoords']

function sendAs(method: string, question: unknown, post: () => Promise<AnswerText>) {
  if (isQuestion(method)) return ask(question, post)
  return REPORTS.includes(method) ? post() : sendChange(post)
}

/** Made before the first wait, since a call belongs to who is signed in when it is made. */
function senderOfNow(policy: AuthorizationPolicy) {
  const session = watchSession()
  const sendWithSession = tiedToSession(textFrom(fetchWithAuthentication))
  return async (url: string, init: RequestInit) => {
    const hasSession =
      policy === AuthorizationPolicy.REQUIRED ||
      (policy === AuthorizationPolicy.OPTIONAL && (await getToken()) && session.isCurrent())
    try {
      return await (hasSession ? sendWithSession : textFrom(httpFetch))(url, init)
    } catch (error) {
      if (isRefusedLogin(error)) getSessionService()?.unauthorizedExceptionHandlerDebounced(error)
      throw error
    }
  }
}
