import {isTestBuild} from '@vandro/ke-common/release/isTestBuild'
import {isDev} from '@vandro/utils'
import {webPage} from '~/platform/webPage'

/**
 * Where the marketplace's servers are. One that the build doesn't name shares the API's origin, and in a browser the
 * API shares the page's.
 */
export function getOrigins() {
  const api = process.env.EXPO_PUBLIC_API_ORIGIN || webPage.origin
  return {
    api,
    log: process.env.EXPO_PUBLIC_LOG_ORIGIN || api,
    realtime: process.env.EXPO_PUBLIC_REALTIME_ORIGIN || api,
    pushSender: process.env.EXPO_PUBLIC_PUSH_SENDER_ORIGIN || api,
    site: process.env.EXPO_PUBLIC_SITE_ORIGIN || api,
    helpSite: process.env.EXPO_PUBLIC_HELP_SITE_ORIGIN || api,
    mapSite: process.env.EXPO_PUBLIC_MAP_SITE_ORIGIN || api,
  }
}

/** Pages on it and on its subdomains are the marketplace's own: the web view gives them the session. */
export const getOwnDomain = () => process.env.EXPO_PUBLIC_OWN_DOMAIN?.toLowerCase() || 'zelko.example'

/** Shared with the push sender, which knows the app's requests by it. */
export const getPushSenderSalt = () => process.env.EXPO_PUBLIC_PUSH_SENDER_SALT ?? ''

/** Shared with the server, which knows the app's results of the numbers game by it. */
export const getGameProof = () => process.env.EXPO_PUBLIC_GAME_PROOF ?? ''

/** The host names to which a stand configuration may lead. The setting lists them with commas. */
export const getStandHosts = () => process.env.EXPO_PUBLIC_STAND_HOSTS?.toLowerCase().match(/[^\s,]+/g) ?? []

/** Such a build trusts what a released one must not: a session among its launch arguments, a stand without https. */
export const isBuildForDevelopers = () => isTestBuild || isDev
