import {timeout} from '@vandro/ke-common/loading/timeout'
import {noop} from '@vandro/utils'
import {LoggedOutError} from '../networkErrors'
import {isRefusedLogin} from '../session/AuthenticationFetchError'
import {AuthTokenService} from '../session/AuthTokenService'
import {isSessionEnding, watchSession} from '../session/watchSession'
import {isAccessDeniedGqlError} from './gqlErrors'

/** Whether a request with the session failed because that is over. A log-out then follows by itself. */
export async function meansLogOut(error: unknown) {
  if (isRefusedLogin(error)) {
    AuthTokenService.unauthorizedExceptionHandlerDebounced(error)
    return true
  }
  return isAccessDeniedGqlError(error) && (await isSessionOver())
}

/** The check goes on until the gateway answers, and a message must not stay "being sent" for so long. */
const CHECK_LIMIT_MS = 5000

/**
 * A denial may concern only what was asked for. The token check tells, and sees to the log-out, also when it is
 * answered too late for the request that was denied.
 */
async function isSessionOver() {
  const session = watchSession()
  // Sent by what a log-out has left behind. To end a session for it would throw out whoever is signing in by now.
  if (!(await AuthTokenService.getAccessToken())) throw new LoggedOutError()
  await timeout(CHECK_LIMIT_MS, AuthTokenService.createRefreshJwtTokenWithRetry()()).catch(noop)
  if (!session.isCurrent()) throw new LoggedOutError()
  return isSessionEnding()
}
