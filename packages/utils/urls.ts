import {isTestBuild} from '@vandro/ke-common/release/isTestBuild'
import {isDev} from './buildFlags'

/** Builds for development and for tests talk to a stand, which has no certificate. */
export const PICTURE_SCHEME = isDev || isTestBuild ? 'http' : 'https'

const PROTOCOL = `${PICTURE_SCHEME}:`

const WHOLE_WEB_ADDRESS = /^https?:\/\//

export interface PictureSource {
  uri: string
}

export function appendProtocolToUrl(protocol: string) {
  function append(url: string): string
  function append<Absent extends null | undefined>(url: string | Absent): string | Absent
  function append(url?: string | null) {
    return !url || url.startsWith(protocol) || WHOLE_WEB_ADDRESS.test(url) ? url : protocol + url
  }
  return append
}

/** Completes an address that begins with "//". */
export const appendProtocol = appendProtocolToUrl(PROTOCOL)

/** For an address that begins with "//". */
export const getUrlWithHTTPSProtocol = (url: string) => `https:${url}`

/** Completes an address that begins with "//", and with the scheme "https" makes one of "http" secure. */
export function normalizeUri(uri: string, scheme = 'https') {
  if (uri.startsWith('//')) return `${scheme}:${uri}`
  return scheme === 'https' ? uri.replace(/^http:\/\//, 'https://') : uri
}

export function resolveUrlWithoutProtocol(url?: string | null, scheme = 'https') {
  if (!url) return undefined
  return url.startsWith('//') ? `${scheme}:${url}` : url
}

export const getImageSource = (host?: string | null, path?: string | null): PictureSource => ({
  uri: `${PROTOCOL}//${host ?? ''}${path ?? ''}`,
})

/** For an address that begins with "//". */
export const getPFileImageSource = (url?: string | null): PictureSource => ({uri: PROTOCOL + (url ?? '')})
