/*
 * Refreshes the session, builds the request and returns it with its Authorization header and the
 * token itself, sending nothing. A failed refresh rejects the whole call.
 */
import {LoggedOutError} from '../networkErrors'
import {AuthTokenService} from '../session/AuthTokenService'
import {watchSession} from '../session/watchSession'
import {ErrorWithLogLevel} from './apiErrors'
import {buildApiV2Request} from './apiV2Request'
import {type ApiV2File, AuthorizationPolicy} from './apiV2Types'
import {getSessionService} from './initKeApi'
import type {DataOf, FilePartOf, MobileMethod} from './mobileContract'

/** A call with a freshly checked session, for a sender other than the authenticated fetch. */
export async function getApiV2RequestParamsCreator<Method extends MobileMethod>(
  method: Method,
  data?: DataOf<Method>,
  file?: ApiV2File<FilePartOf<Method>> | null,
  url?: string,
  policy = AuthorizationPolicy.REQUIRED,
) {
  // Taken before the first wait, so that a log-out during any of the waits below is noticed.
  const session = watchSession()
  const token = await checkedToken(policy)
  const request = await buildApiV2Request(method, data ?? {}, file, url)
  // Otherwise the former account's token would go out after its log-out.
  if (token && !session.isCurrent()) throw new LoggedOutError()
  const headers = {...request.headers, ...(token && {Authorization: `${token.type} ${token.token}`})}
  return {...request, headers, token}
}

async function checkedToken(policy: AuthorizationPolicy) {
  if (await AuthTokenService.getAccessToken()) await getSessionService()?.createRefreshJwtTokenWithRetry()()
  else if (policy === AuthorizationPolicy.OPTIONAL) return null

  // Read again, since the refresh may have replaced the token or removed it; in the latter case
  // even an OPTIONAL call throws.
  const token = await AuthTokenService.getAccessToken()
  if (!token) throw new ErrorWithLogLevel('There is no token', 'info')
  return token
}
