import {os} from '~/platform/os'
import {CONSUMER_HEADER, CONSUMER_MOBILE, UI_TYPE_HEADER_NAME} from './headerNames'

export type HeaderMap = Record<string, string>

/** Asked anew for every request. */
type HeadersGetter = () => HeaderMap | undefined

export const commonAuthHeaders: HeaderMap = {
  [CONSUMER_HEADER]: CONSUMER_MOBILE,
  [UI_TYPE_HEADER_NAME]: os.name.toUpperCase(),
}

let gqlGetter: HeadersGetter | undefined
let authGetter: HeadersGetter | undefined

/** For every GraphQL request, with the session or without. */
export function setCommonRequestHeadersGetter(getter: HeadersGetter) {
  gqlGetter = getter
}

/** @unreached */
export function updateCommonRequestHeadersGetter(extra: HeaderMap) {
  const former = gqlGetter
  gqlGetter = () => ({...former?.(), ...extra})
}

export const getCommonRequestHeaders = (): HeaderMap => ({...gqlGetter?.()})

/** For every request of the authenticated fetch, and for the realtime socket. */
export function setCommonAuthRequestHeadersGetter(getter: HeadersGetter) {
  authGetter = getter
}

export const getHeaders = (base?: HeaderMap) => (): HeaderMap => ({...base, ...authGetter?.()})

/** The request with these headers under its own. */
export function withHeaders(init: RequestInit | undefined, common: HeaderMap): RequestInit {
  const headers = new Headers(init?.headers)
  for (const [name, value] of Object.entries(common)) if (!headers.has(name)) headers.set(name, value)
  return {...init, headers}
}
