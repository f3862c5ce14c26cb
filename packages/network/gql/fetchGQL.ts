import type {HeaderMap} from '../headers/commonHeaders'
import {LoggedOutError} from '../networkErrors'
import {isRefusedLogin} from '../session/AuthenticationFetchError'
import {AuthTokenService} from '../session/AuthTokenService'
import {isSessionEnding, watchSession} from '../session/watchSession'
import {gqlClient, gqlClientAnonymous} from './gqlClient'
import {isAccessDeniedGqlError} from './gqlErrors'
import type {GqlDocument} from './gqlTypes'

interface FetchGqlOptions {
  credentialsMode?: RequestInit['credentials']
  apiUrl?: string
}

/** Without the session unless told otherwise. Null means that the session was refused, and a log-out follows. */
export async function fetchGQL<Data, Variables extends object = object>(
  {query, variables}: {query: GqlDocument<Data, Variables>; variables?: NoInfer<Variables>},
  headers: HeaderMap = {},
  {credentialsMode, apiUrl}: FetchGqlOptions = {},
  withSession = false,
): Promise<Data | null> {
  const client = withSession ? gqlClient : gqlClientAnonymous
  try {
    const {data} = await client.request(query, variables, {
      headers,
      credentials: credentialsMode,
      endpoint: apiUrl,
    })
    return data
  } catch (error) {
    if (isRefusedLogin(error)) AuthTokenService.unauthorizedExceptionHandlerDebounced(error)
    else if (!withSession || !isAccessDeniedGqlError(error) || !(await isSessionOver())) throw error
    return null
  }
}

/** A denial may concern only what was asked for. The token check tells, and sees to the log-out. */
async function isSessionOver() {
  const isSameSession = watchSession()
  await AuthTokenService.createRefreshJwtTokenWithRetry()()
  if (!isSameSession()) throw new LoggedOutError()
  return isSessionEnding()
}

/** Makes `fetchGQL` a global, for a debugger's console. */
export function setupGqlFetcher() {
  Object.assign(globalThis, {fetchGQL})
}
