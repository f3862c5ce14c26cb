import {tryOpenLink} from '@vandro/utils-rn'
import type {DeepLinkTypeCreator} from '../DeepLinkType'
import {linkLog} from '../linkLog'
import {isAllowedZelkoWebViewUrl, withUrlScheme} from '../webAddresses'

/** The screen calls the named method with the session, and anybody can send a link: it may only read. */
const READING_METHOD = /^get[A-Z]\w*$/

export const createSettingsDeepLinkType: DeepLinkTypeCreator = ({title, code, loadMethodName = ''}) => ({
  navigateTo: 'settings',
  params: {
    title: title || 'Настройки',
    code: code || 'main',
    loadMethodName: READING_METHOD.test(loadMethodName) ? loadMethodName : 'getProfileSettingsScreen',
  },
})

/** These reach into the phone or run a script, and any web page can send a link. */
const FORBIDDEN_SCHEME = /^(?:file|content|intent|javascript|data):/i
/** Blanks and invisible characters may stand in a scheme: whoever opens the address skips them. */
const SKIPPED_CHARACTERS = /[^!-~]/g

/** A page that isn't the marketplace's own opens outside the app. */
export const createWebViewDeepLinkType: DeepLinkTypeCreator = pairs => {
  if (!pairs.url) return null
  if (FORBIDDEN_SCHEME.test(pairs.url.replace(SKIPPED_CHARACTERS, ''))) {
    linkLog.warn('webview: forbidden scheme', {url: pairs.url})
    return null
  }
  const url = withUrlScheme(pairs.url)
  if (isAllowedZelkoWebViewUrl(url)) return {navigateTo: 'webview', params: {url, title: pairs.title}}
  tryOpenLink(url)
  return null
}

export const createPremiumSubsDeepLinkType: DeepLinkTypeCreator = ({spec_ids, duration = ''}) => ({
  navigateTo: 'premium_subscription',
  params: {
    spec_ids: spec_ids ? readIds(spec_ids) : undefined,
    duration: Number.parseInt(duration, 10) || undefined,
  },
})

function readIds(json: string) {
  const ids: unknown = JSON.parse(json)
  if (!Array.isArray(ids)) throw new Error('spec_ids is no list')
  return ids.map(String)
}
