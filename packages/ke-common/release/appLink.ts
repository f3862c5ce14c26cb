import {getOwnDomain} from '@vandro/network/config/buildSettings'

/** The scheme of the links that the app itself writes. */
export const OWN_LINK_SCHEME = 'kedesk-react-app'

/** A link that leads into the app, such as the way back from a bank's page: `appLink('balance')`. */
export const appLink = (page: string) => `${OWN_LINK_SCHEME}://${getOwnDomain()}/${page}`
