import {getOrigins} from '@vandro/network/config/buildSettings'

const {site, helpSite} = getOrigins()

/** Opened for an item that has no link of its own. */
export const WEB_KE_URL = `${site}/kedesk/a.php`

/** The misspelt name is kept. */
export const HOW_TO_ACHIVE_GREAT_BADGE_GUIDE_URL = `${helpSite}/ru/articles/4119350-как-получить-бейджик-очень-хвалят`

/** The page that clients see. A stand's own domain keeps the stand's scheme. */
export function getProfileLink(profileId: string, domain?: string | null) {
  const origin = !domain || site.endsWith(`//${domain}`) ? site : `https://${domain}`
  return `${origin}/profile/${profileId}`
}
