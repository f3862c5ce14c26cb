import {os} from '../os/index.web'
import type {Phone} from '../phone/contract'
import {recordCall} from '../recorder'
import {BlockedPageError, type Links} from './contract'
import {isOwnLink, OWN_SCHEMES, ownLinks, schemeOf} from './ownLinks'

const WEB_SCHEMES = ['http', 'https']
const OTHER_APPS = ['tel', 'mailto', ...os.select({android: ['geo'], ios: ['telprompt', 'app-settings']})]

const query = new URLSearchParams(globalThis.location?.search)

export const links: Links = {
  // The page's own address starts the page, not the app: "?link=kedesk-app://…" stands for a link that was opened.
  launchUrl: async () => query.get('link'),
  subscribe: ownLinks.add,
  canOpen: async url => [...OWN_SCHEMES, ...WEB_SCHEMES, ...OTHER_APPS].includes(schemeOf(url)),
  async open(url) {
    if (!(await links.canOpen(url))) throw new Error(`No app takes the address ${url}`)
    recordCall('links', 'open', url)
    const scheme = schemeOf(url)
    if (isOwnLink(url)) ownLinks.tellAll(url)
    else if (WEB_SCHEMES.includes(scheme)) openTab(url)
    else window.open(url, '_self')
  },
}

/** With "noopener" the browser would answer null for an opened tab too. */
function openTab(url: string) {
  const tab = window.open(url, '_blank')
  if (!tab) throw new BlockedPageError('The browser has blocked a new tab')
  tab.opener = null
}

export const linksHand: Pick<Phone, 'link'> = {link: ownLinks.tellAll}
