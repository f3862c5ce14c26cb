const WEB_TOKEN_KEY = 'ke_tkn'
/** Many web servers take other signs in a key for "_": a dot, a space, a bracket. */
const OTHERS_SESSION = /ke.tkn|authToken/i
const MOST_TIMES_ENCODED = 5

/** Reads the codes of Latin letters, each by itself: `decodeURIComponent` gives up the whole text for a lone "%". */
function decoded(text: string) {
  const letterOf = (_: string, code: string) => String.fromCharCode(Number.parseInt(code, 16))
  for (let times = 0; times < MOST_TIMES_ENCODED; times++) text = text.replace(/%([0-7][\da-f])/gi, letterOf)
  // A browser skips these in an address.
  return text.replace(/[\t\n\r]/g, '')
}

/**
 * A page is shown as the specialist's own or as nobody's. Anybody can send a link that holds a session, and whoever paid
 * there would pay into the sender's account. Also an address that such a page would lead on to may hold one.
 */
export const withoutSession = (url: string) =>
  url.replace(/(?<=[?&#])[^?&#]+&?/g, pair => (OTHERS_SESSION.test(decoded(pair)) ? '' : pair))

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
