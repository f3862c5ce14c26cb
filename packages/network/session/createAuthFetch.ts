/*
 * Builds the session's two fetches over one shared set of options: one wraps ordinary requests
 * with authentication, the other turns a login address into a stored token. Both are handed a
 * function rather than the options themselves, so each use sees the overrides as they stand at
 * that moment.
 */
import {httpFetch} from '~/platform/http'
import {AppAuthenticationFetchWrapper} from './AuthenticationFetchWrapper'
import type {AuthFetchOptions, Revalidation} from './authFetchOptions'
import {AppLoginUrlFetcher} from './LoginUrlFetcher'
import {getToken, setToken} from './tokenStorage'

interface AuthFetchConfig extends Pick<AuthFetchOptions, 'authEndpoint' | 'isOwnAddress' | 'headers'> {
  /** Laid over the other options at each use. */
  wrapOptions?: () => Partial<AuthFetchOptions>
}

export function createAuthFetch({wrapOptions, ...config}: AuthFetchConfig) {
  // Lives as long as the pair of fetches made by this call; another call of createAuthFetch gets a
  // slot of its own and shares no check with this one.
  let revalidation: Promise<Revalidation> | undefined

  const options: AuthFetchOptions = {
    ...config,
    tokenStorage: {getToken, setToken},
    revalidationPromiseStorage: {
      getRevalidationPromise: () => revalidation,
      setRevalidationPromise(promise) {
        // The promise is stored and handed back unchanged, so a caller can store it and await it
        // in one expression. Passing undefined empties the slot.
        revalidation = promise
        return promise
      },
    },
  }
  // The overrides are spread last and only one level deep: an overriding tokenStorage replaces
  // both of its methods, not one of them.
  const getOptions = () => ({...options, ...wrapOptions?.()})

  return {
    fetchWithAuthentication: AppAuthenticationFetchWrapper.wrap(httpFetch, getOptions),
    fetchLoginUrl: (url: string, signal?: AbortSignal) =>
      AppLoginUrlFetcher.fetch(url, httpFetch, getOptions, signal),
  }
}
