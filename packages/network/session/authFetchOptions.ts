import type {HttpFetch} from '~/platform/http/contract'
import {type HeaderMap, withHeaders} from '../headers/commonHeaders'
import {APP_ID_HEADER_NAME} from '../headers/headerNames'

/** What the gateway said of one token. */
export interface Revalidation {
  token: string | null
  isRefused: boolean
}

export interface AuthFetchOptions {
  /** The gateway's base address. */
  authEndpoint(): Promise<string>
  /** Whether the session may go to this address. */
  isOwnAddress(url: string): Promise<boolean>
  headers(): HeaderMap
  tokenStorage: {getToken(): Promise<string | null>; setToken(token: string): Promise<void>}
  /** Holds the check that is under way, so that requests refused together share one. */
  revalidationPromiseStorage: {
    getRevalidationPromise(): Promise<Revalidation> | undefined
    setRevalidationPromise<Held extends Promise<Revalidation> | undefined>(promise: Held): Held
  }
  appId?: string
}

export type GetAuthFetchOptions = () => AuthFetchOptions

/** A fetch that names the app to the servers. */
export const fetchWithAppId =
  (fetch: HttpFetch, getOptions: GetAuthFetchOptions): HttpFetch =>
  (url, init) => {
    const {appId} = getOptions()
    return fetch(url, appId ? withHeaders(init, {[APP_ID_HEADER_NAME]: appId}) : init)
  }
