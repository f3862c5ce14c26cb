import type {DeepLinkType, LinkPairs} from '../DeepLinkType'
import {linkLog} from '../linkLog'
import {SUB1} from '../linkParameters'
import {splitLink} from '../linkText'
import {creatorOf} from './creatorOf'

/**
 * Reads "kedesk-app://&sub1=order&sub2=77" and "kedesk-app://host/order?sub2=77" alike. Null for a link that names no
 * page. Throws on a value that can't be decoded.
 */
export function parseDeepLink(deepLink: string): DeepLinkType | null {
  const {key, keyValueObject} = readKeyAndPairs(deepLink)
  if (!key) {
    linkLog.warn('parseDeepLink: no key', {deepLink, keyValueObject})
    return null
  }
  const create = creatorOf(key)
  if (!create) {
    linkLog.warn('parseDeepLink: no deeplinkType', {deepLink, key, keyValueObject})
    return null
  }
  return create(keyValueObject)
}

function readKeyAndPairs(link: string) {
  // The attribution service adds pairs such as "af_sub1" to links of the path form.
  if (link.includes(`&${SUB1}=`)) {
    const keyValueObject = objectFromDeepLink(link)
    return {key: keyValueObject[SUB1], keyValueObject}
  }
  const {path, query} = splitLink(link)
  return {key: path, keyValueObject: objectFromDeepLink(query)}
}

/** Unlike in a form's query, "+" stays a plus sign. */
function objectFromDeepLink(text: string): LinkPairs {
  const pairs = text.split('&').flatMap(piece => {
    const at = piece.indexOf('=')
    return at === -1 ? [] : [[piece.slice(0, at), decodeURIComponent(piece.slice(at + 1))] as const]
  })
  return Object.fromEntries(pairs)
}
