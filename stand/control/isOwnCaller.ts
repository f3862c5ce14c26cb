import type {IncomingHttpHeaders} from 'node:http'
import {isIP} from 'node:net'

/**
 * The journal holds session tokens, so no web page but the stand's own may steer it. A page elsewhere names its origin.
 * One whose name was pointed at this machine (DNS rebinding) counts as the same origin, but sends that name as host.
 */
export function isOwnCaller(
  {host = '', origin, 'sec-fetch-site': site}: IncomingHttpHeaders,
  ownName: string,
) {
  const name = host.replace(/:\d+$/, '').replace(/^\[(.*)\]$/, '$1')
  const isOwnHost = name === 'localhost' || name === ownName || isIP(name) !== 0
  const isOwnPage = origin ? origin === `http://${host}` : site !== 'cross-site' && site !== 'same-site'
  return isOwnHost && isOwnPage
}
