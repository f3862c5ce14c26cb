import {createListeners} from '../phone/listeners'

/** As `app.json` names them to the phone. */
export const OWN_SCHEMES = ['kedesk-app', 'kedesk-react-app']

export const schemeOf = (url: string) => /^([a-z][a-z\d+.-]*):/i.exec(url)?.[1]?.toLowerCase() ?? ''
export const isOwnLink = (url: string) => OWN_SCHEMES.includes(schemeOf(url))

/** Those of the app's links that it opens itself: they needn't pass through the system. */
export const ownLinks = createListeners<string>()
