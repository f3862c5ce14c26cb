export const WEB_TOKEN_KEY = 'ke_tkn'

/** The address with the app's mark and whatever else is given, in front of its own query. */
export function getAuthorizedUrl(
  url: string,
  auth?: {type: string; token: string},
  webToken?: string,
  attributionId?: string,
  advertisingId?: string,
) {
  const [, base, ownQuery, fragment = ''] = /^([^?#]*)\??([^#]*)(.*)$/s.exec(url) ?? []
  const added = Object.entries({
    ke_name: 'KEX',
    appsflyer_id: attributionId,
    [WEB_TOKEN_KEY]: webToken,
    authToken: auth && `${auth.type} ${auth.token}`,
    advertising_id: advertisingId,
  }).flatMap(([key, value]) => (value ? `${key}=${encodeURIComponent(value)}` : []))
  return `${base}?${[...added, ownQuery].filter(Boolean).join('&')}${fragment}`
}
