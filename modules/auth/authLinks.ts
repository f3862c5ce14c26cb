/*
 * Gives links as functions, so the site's origin is looked up at each call and not on import.
 */
import {getOrigins} from '@vandro/network/config/buildSettings'
import {joinUrl} from '@vandro/network/config/urls'

const onSite = (path: `/${string}`) => joinUrl(getOrigins().site, path)

export const authLinks = {
  serviceTerms: () => onSite('/documents/raznoe/oferta/'),
  personalData: () => onSite('/documents/raznoe/oferta/oferta_p3/'),
  // With `||` an empty variable counts as unset, and the site's page is used.
  profileSwitchedOff: () =>
    process.env.EXPO_PUBLIC_PROFILE_OFF_HELP_URL || onSite('/documents/profile-switched-off/'),
  /** Opens the clients' app, or its page in the store. */
  clientApp: () => process.env.EXPO_PUBLIC_CLIENT_APP_URL || onSite('/store/client'),
}
