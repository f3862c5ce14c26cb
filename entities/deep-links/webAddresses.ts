import {getOrigins, getOwnDomain, isBuildForDevelopers} from '@vandro/network/config/buildSettings'
import {parseUrl} from '@vandro/network/config/urls'

export const hasUrlScheme = (text: string) => /^[a-z][a-z\d+.-]*:\/\//i.test(text)

/** Also a scheme without the slashes, such as "mailto:". */
export const hasUriSchemePrefix = (text: string) => /^[a-z][a-z\d+.-]*:/i.test(text)

export const hasWhitespaces = (text: string) => /\s/.test(text)

export const withUrlScheme = (text: string) => (hasUrlScheme(text) ? text : `https://${text}`)

/**
 * Address readers disagree on which host a text names when it holds "@", a backslash, an escape or a character that
 * only looks like a slash, and the phone loads it by its own reader.
 */
const hasPlainHost = (address: string) => /^[^/]*\/\/[a-z\d.:[\]-]+(?:[/?#]|$)/i.test(address)

/** Whether a page is the marketplace's own, and so may be given the specialist's session. */
export function isAllowedZelkoWebViewUrl(text: string) {
  const trimmed = text.trim()
  if (hasWhitespaces(trimmed) || (hasUriSchemePrefix(trimmed) && !hasUrlScheme(trimmed))) return false
  const address = withUrlScheme(trimmed)
  const url = hasPlainHost(address) ? parseUrl(address) : null
  if (!url) return false

  const isOnOwnDomain = url.protocol === 'https:' && `.${url.hostname}`.endsWith(`.${getOwnDomain()}`)
  const isOnStand = isBuildForDevelopers() && url.origin === parseUrl(getOrigins().site)?.origin
  return isOnOwnDomain || isOnStand
}
