import {Linking} from 'react-native'
import type {Links} from './contract'
import {isOwnLink, ownLinks} from './ownLinks'

/** An iPhone fails in place of a "no" for a scheme that `app.json` doesn't list. */
const takesLink = (url: string) => Linking.canOpenURL(url).catch(() => false)

export const links: Links = {
  // Android would give an old link again after a start from the recent apps: `withLinksOpenedOnce` takes it away before.
  launchUrl: () => Linking.getInitialURL(),
  subscribe(listener) {
    const subscription = Linking.addEventListener('url', ({url}) => listener(url))
    const unsubscribe = ownLinks.add(listener)
    return () => {
      subscription.remove()
      unsubscribe()
    }
  },
  canOpen: async url => isOwnLink(url) || takesLink(url),
  async open(url) {
    if (isOwnLink(url)) ownLinks.tellAll(url)
    else await Linking.openURL(url)
  },
}
