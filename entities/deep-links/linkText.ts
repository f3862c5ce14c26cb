import {OWN_SCHEMES} from '~/platform/links/ownLinks'

export const REACT_LINK_SCHEMES = OWN_SCHEMES

export const isLinkDeeplink = (link: string) => REACT_LINK_SCHEMES.some(scheme => link.startsWith(scheme))

/** The path without its first slash, and the query as it was written. Both are empty when the link has none. */
export function splitLink(link: string) {
  const [, path = '', query = ''] = /^(?:[^:/?#]+:)?\/\/[^/?#]*\/?([^?#]*)(?:\?([^#]*))?/.exec(link) ?? []
  return {path, query}
}
