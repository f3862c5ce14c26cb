/*
 * Creates the app's pair of session fetches and decides which addresses count as its own. The
 * fetches are built as soon as the module loads, while the overrides gathered by
 * setAuthFetchWrapOptions are read through a closure at each use, so they take effect even when
 * set later.
 */
import {getApiConfig} from '../config/apiConfig'
import {getServerConfig} from '../config/serverConfig'
import {parseUrl} from '../config/urls'
import {commonAuthHeaders, getHeaders} from '../headers/commonHeaders'
import type {AuthFetchOptions} from './authFetchOptions'
import {createAuthFetch} from './createAuthFetch'

let wrapOptions: Partial<AuthFetchOptions> = {}

/**
 * Merges field by field, the later call winning: setting appId first and headers afterwards leaves
 * both in force.
 */
export function setAuthFetchWrapOptions(fields: Partial<AuthFetchOptions>) {
  wrapOptions = {...wrapOptions, ...fields}
  return wrapOptions
}

export const authEndpoint = async () => (await getApiConfig()).gateEndpoint

async function isOwnAddress(url: string) {
  const [server, gate] = await Promise.all([getServerConfig(), authEndpoint()])
  const origin = parseUrl(url)?.origin
  const ownAddresses = [gate, server.MKE_API_V2, server.PUSH_SENDER_API]
  // Whole origins are compared, so scheme, host and port must match and the path plays no part.
  // The check for undefined comes first because an unreadable address would otherwise equal an own
  // address that can't be parsed either.
  return origin !== undefined && ownAddresses.some(own => parseUrl(own)?.origin === origin)
}

/** The app's one fetch with the session, and the fetch that ends a login by storing its token. */
export const {fetchWithAuthentication, fetchLoginUrl} = createAuthFetch({
  authEndpoint,
  isOwnAddress,
  headers: getHeaders(commonAuthHeaders),
  wrapOptions: () => wrapOptions,
})
