import {os} from '../os/index.web'
import type {Phone} from '../phone/contract'
import {createListeners} from '../phone/listeners'
import {recordCall} from '../recorder'
import {BlockedPageError, type Links} from './contract'

const OWN_SCHEMES = ['kedesk-app', 'kedesk-react-app']
const WEB_SCHEMES = ['http', 'https']
const OTHER_APPS = ['tel', 'mailto', ...os.select({android: ['geo'], ios: ['telprompt', 'app-settings']})]

const listeners = createListeners<string>()
const query = new URLSearchParams(globalThis.location?.search)

const schemeOf = (url: string) => /^([a-z][a-z\d+.-]*):/i.exec(url)?.[1]?.toLowerCase() ?? ''

export const links: Links = {
  // The page's own address starts the page, not the app: "?link=kedesk-app://…" stands for a link that was opened.
  launchUrl: async () => query.get('link'),
  subscribe: listeners.add,
  canOpen: async url => [...OWN_SCHEMES, ...WEB_SCHEMES, ...OTHER_APPS].includes(schemeOf(url)),
  async open(url) {
    if (!(await links.canOpen(url))) throw new Error(`No app takes the address ${url}`)
    recordCall('links', 'open', url)
    const scheme = schemeOf(url)
    if (OWN_SCHEMES.includes(scheme)) listeners.tellAll(url)
    else if (WEB_SCHEMES.includes(scheme)) openTab(url)
    else window.open(url, '_self')
  },
}

/** With "noopener" the browser would answer null for an opened tab too. */
function openTab(url: string) {
  const tab = window.open(url, '_blank')
  if (tab === null) throw new BlockedPageError('The browser has blocked a new tab')
  if (tab) tab.opener = null
}

export const linksHand: Pick<Phone, 'link'> = {link: listeners.tellAll}
