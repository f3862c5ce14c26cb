import type {HttpFetch} from '~/platform/http/contract'
import {throwIfAborted} from '../networkErrors'
import {networkLogger} from '../networkLogger'
import {AuthenticationFetchError} from './AuthenticationFetchError'
import {fetchWithAppId, type GetAuthFetchOptions} from './authFetchOptions'

const REFUSALS: Record<number, AuthenticationFetchError['type']> = {401: 'unauthorized', 403: 'forbidden'}

/**
 * Ends a login: its address gives the token, once. The address is a secret and stands in no message.
 * A login that was given up by the signal stores nothing.
 */
async function fetchToken(
  url: string,
  fetch: HttpFetch,
  getOptions: GetAuthFetchOptions,
  signal?: AbortSignal,
) {
  const {headers, tokenStorage} = getOptions()
  const response = await fetch(url, {headers: headers(), signal})
  const refusal = REFUSALS[response.status]
  if (refusal)
    throw new AuthenticationFetchError('The login address was refused', String(response.status), refusal)
  if (!response.ok) throw new Error(`The login address answered ${response.status}`)

  const {token}: {token?: unknown} = await response.json()
  if (typeof token !== 'string' || !token) throw new Error('The login address gave no token')
  throwIfAborted(signal)
  // On a full phone the specialist is signed in until the next start, rather than not at all.
  await tokenStorage
    .setToken(token)
    .catch(error => networkLogger.error({msgData: {error}, tags: ['KE_AUTH']}, 'Unable to save jwt token'))
}

export const LoginUrlFetcher = {fetch: fetchToken}

export const AppLoginUrlFetcher: typeof LoginUrlFetcher = {
  fetch: (url, fetch, getOptions, signal) =>
    fetchToken(url, fetchWithAppId(fetch, getOptions), getOptions, signal),
}
