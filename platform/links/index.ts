import {Linking} from 'react-native'
import type {Links} from './contract'

export const links: Links = {
  launchUrl: () => Linking.getInitialURL(),
  subscribe(listener) {
    const subscription = Linking.addEventListener('url', ({url}) => listener(url))
    return () => subscription.remove()
  },
  canOpen: url => Linking.canOpenURL(url),
  async open(url) {
    await Linking.openURL(url)
  },
}
