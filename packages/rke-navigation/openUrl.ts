import {logger} from '@vandro/ke-logger'
import {maskLinkData, maskLinkSecrets} from '@vandro/utils'
import {IS_IOS, openLink} from '@vandro/utils-rn'
import {NAVIGATION} from './NAVIGATION'
import {rkeNavigation} from './rkeNavigation'

const LOGGED_ADDRESS_LENGTH = 500

/** Opens an address in the phone's browser; on iOS, on demand or when nothing opens it, in the app's web view. */
export async function openUrl(
  uri: string,
  title?: string,
  needAuth = true,
  postData?: string,
  onUnmount?: () => void,
  forceWebView = false,
) {
  if (!IS_IOS && !forceWebView && (await openOutside(uri))) return
  rkeNavigation.goTo(NAVIGATION.WebView, {uri, title, needAuth, postData, onUnmount})
}

async function openOutside(uri: string) {
  try {
    await openLink(uri)
    return true
  } catch (error) {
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
