import {links} from '.'
import {addressesOfIntent} from './addressesOfIntent'

type OnLink = (url: string) => boolean

/** Opens a link that was tapped in a page or a text, unless `onLink` says that the app has dealt with it. */
export const followLink = (url: string, onLink?: OnLink) =>
  openFirst(/^intent:/i.test(url) ? addressesOfIntent(url) : [url], onLink)

/** When no app takes any of them nothing happens, as in the phone's browser. */
function openFirst([address, ...others]: string[], onLink?: OnLink) {
  if (address !== undefined && !onLink?.(address)) links.open(address).catch(() => openFirst(others, onLink))
}
