import {TYPE_JWT} from '@vandro/utils'
import type {HttpFetch} from '~/platform/http/contract'
import {withHeaders} from '../headers/commonHeaders'
import {LoggedOutError} from '../networkErrors'
import {AuthenticationFetchError} from './AuthenticationFetchError'
import {fetchWithAppId, type GetAuthFetchOptions} from './authFetchOptions'
import {isTokenCheckUrl, isTokenRefused, tokenCheckUrl, tokenRefusal} from './tokenCheck'
import {tiedToSession} from './watchSession'

const UNAUTHORIZED = 401

/**
 * Adds the session to requests and finds out when it has ended. Only a 401 raises the question, because the mobile API
 * refuses ordinary things with 403; and only the token check or a second 401 answers it.
 */
function wrap(fetch: HttpFetch, getOptions: GetAuthFetchOptions): HttpFetch {
  const getToken = () => getOptions().tokenStorage.getToken()

  const sendBy = (sender: HttpFetch) => (url: string, init: RequestInit | undefined, token: string | null) =>
    sender(
      url,
      withHeaders(init, {...getOptions().headers(), ...(token && {Authorization: `${TYPE_JWT} ${token}`})}),
    )

  async function check(token: string | null) {
    const response = await sendBy(fetch)(tokenCheckUrl(await getOptions().authEndpoint()), undefined, token)
    return {token, isRefused: isTokenRefused(response)}
  }

  function sharedCheck(token: string | null) {
    const {getRevalidationPromise, setRevalidationPromise} = getOptions().revalidationPromiseStorage
    return (
      getRevalidationPromise() ??
      setRevalidationPromise(check(token).finally(() => setRevalidationPromise(undefined)))
    )
  }

  return async (url, init) => {
    const send = sendBy(tiedToSession(fetch))
    const {isOwnAddress, authEndpoint} = getOptions()
    const [isOwn, token] = await Promise.all([isOwnAddress(url), getToken()])
    if (!isOwn) return send(url, init, null)

    const response = await send(url, init, token)
    if (response.status !== UNAUTHORIZED || isTokenCheckUrl(url, await authEndpoint())) return response

    const present = await getToken()
    // Sent by what a log-out has left behind. To end a session for it would throw out whoever is signing in by now.
    if (!token && !present) throw new LoggedOutError()
    if (token === present) {
      const checked = await sharedCheck(token)
      // Somebody may have signed in meanwhile, and the old token's refusal must not sign them out.
      if (checked.isRefused && checked.token === (await getToken())) throw tokenRefusal()
    }

    const repeated = await send(url, init, await getToken())
    if (repeated.status !== UNAUTHORIZED) return repeated
    throw new AuthenticationFetchError('Unauthorized', String(UNAUTHORIZED), 'unauthorized')
  }
}

export const AuthenticationFetchWrapper = {wrap}

export const AppAuthenticationFetchWrapper: typeof AuthenticationFetchWrapper = {
  wrap: (fetch, getOptions) => wrap(fetchWithAppId(fetch, getOptions), getOptions),
}
