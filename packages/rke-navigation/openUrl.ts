import {logger} from '@vandro/ke-logger'
import {maskLinkData, maskLinkSecrets} from '@vandro/utils'
import {IS_IOS, openLink} from '@vandro/utils-rn'
import {isPageAddress} from '~/platform/webView/isWebAddress'
import {NAVIGATION} from './NAVIGATION'
import {rkeNavigation} from './rkeNavigation'

const LOGGED_ADDRESS_LENGTH = 500

/**
 * Opens an address in the phone's browser; on iOS, on demand or when nothing opens it, in the app's web view. What is no
 * page, such as a phone number, goes to the app that takes it.
 */
export async function openUrl(
  uri: string,
  title?: string,
  needAuth = true,
  postData?: string,
  onUnmount?: () => void,
  forceWebView = false,
) {
  const isPage = isPageAddress(uri)
  const staysInApp = isPage && (IS_IOS || forceWebView)
  if (!staysInApp && (await openOutside(uri))) {
    if (!isPage) onUnmount?.()
    return
  }
  rkeNavigation.goTo(NAVIGATION.WebView, {uri, title, needAuth, postData, onUnmount})
}

async function openOutside(uri: string) {
  try {
    await openLink(uri)
    return true
  } catch (error) {
    // An iPhone asks before it calls, and a "no" looks like a failure.
    if (IS_IOS && uri.startsWith('tel')) return true
    // The web view can still show a page, but hardly an address of another kind.
    if (!uri.startsWith('http')) {
      logger.error(
        {msgData: maskLinkData({error})},
        `Не удалось открыть в браузере страницу ${maskLinkSecrets(uri).slice(0, LOGGED_ADDRESS_LENGTH)}`,
      )
    }
    return false
  }
}
