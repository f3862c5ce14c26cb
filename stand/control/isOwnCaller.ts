import type {IncomingHttpHeaders} from 'node:http'
import {isIP} from 'node:net'

/**
 * The journal holds session tokens, and the bundler the whole code, so no web page but the stand's own may ask for them.
 * A page elsewhere names its origin, and can't read what its links open. One whose name was pointed at this machine (DNS
 * rebinding) counts as the same origin, but sends that name as host.
 */
export function isOwnCaller(
  {host = '', origin, 'sec-fetch-site': site, 'sec-fetch-mode': mode}: IncomingHttpHeaders,
  ownName: string,
) {
  const name = host.replace(/:\d+$/, '').replace(/^\[(.*)\]$/, '$1')
  const isOwnHost = name === 'localhost' || name === ownName || isIP(name) !== 0
  const isElsewhere = site === 'cross-site' || site === 'same-site'
  const isOwnPage = origin ? origin === `http://${host}` : !isElsewhere || mode === 'navigate'
  return isOwnHost && isOwnPage
}
