import {LoggedOutError} from '../networkErrors'
import {isRefusedLogin} from '../session/AuthenticationFetchError'
import {AuthTokenService} from '../session/AuthTokenService'
import {isSessionEnding, watchSession} from '../session/watchSession'
import {isAccessDeniedGqlError} from './gqlErrors'

/** Whether a request with the session failed because that is over. A log-out then follows by itself. */
export async function meansLogOut(error: unknown) {
  if (isRefusedLogin(error)) AuthTokenService.unauthorizedExceptionHandlerDebounced(error)
  else if (!isAccessDeniedGqlError(error) || !(await isSessionOver())) return false
  return true
}

/** A denial may concern only what was asked for. The token check tells, and sees to the log-out. */
async function isSessionOver() {
  const isSameSession = watchSession()
  await AuthTokenService.createRefreshJwtTokenWithRetry()()
  if (!isSameSession()) throw new LoggedOutError()
  return isSessionEnding()
}
