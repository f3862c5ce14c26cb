import {getJwtTokenObject, type JwtTokenObject, TYPE_JWT} from '@vandro/utils'
import {nativeConfigurator} from '~/platform/nativeConfigurator'

/**
 * The session as the app's native part holds it: the token, mostly after the word "JWT". Like all reads of a session it
 * gives a promise.
 */
export async function obtainNativeAuthorizationToken(): Promise<JwtTokenObject | null> {
  const text = nativeConfigurator.obtainAuthorizationToken()
  if (!text) return null
  return getJwtTokenObject(text.startsWith(TYPE_JWT) ? text.slice(`${TYPE_JWT} `.length) : text)
}

export function setNativeAuthorizationToken(record: JwtTokenObject | null) {
  nativeConfigurator.setAuthorizationToken(record && `${record.type} ${record.token}`)
}
