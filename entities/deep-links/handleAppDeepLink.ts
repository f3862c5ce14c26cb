import {DefaultAnalytics} from '@vandro/analytics/usage/DefaultAnalytics'
import {setKeForm} from '@vandro/ke-common/store/shutters'
import type {AppThunk} from '@vandro/ke-common/store/types'
import {AuthTokenService} from '@vandro/network/session/AuthTokenService'
import {type RouteName, rkeNavigation} from '@vandro/rke-navigation'
import {noop} from '@vandro/utils'
import {getDefaultStore} from 'jotai'
import {getIsProfileSuspended, lookForRestore, profileAtom} from '~/entities/ke-profile-entity'
import type {DeepLinkPage} from './DEEP_LINK_PAGE'
import type {DeepLinkType} from './DeepLinkType'
import {linkLog} from './linkLog'
import {parseDeepLink} from './parser/parseDeepLink'
import type {LinkStore} from './strategies/DeepLinkHandlingStrategy'
import {STRATEGIES} from './strategies/STRATEGIES'

const SCREEN_CHECK_DELAY = 500

/** Of the pages that need an account. A link to the orders may be the one that confirms an e-mail address. */
const OPEN_TO_SUSPENDED: ReadonlySet<DeepLinkPage> = new Set(['support_chat', 'orders'])

/**
 * Opens the page of a link with the app's scheme. A link that names no page is only logged; a value that can't be read,
 * and a page that can't be opened, are failures.
 */
export const handleAppDeepLink =
  (deeplink: string): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    linkLog.info('handleAppDeepLink', {deeplink})
    const deeplinkType = parseDeepLink(deeplink)
    if (!deeplinkType) return linkLog.warn('handleAppDeepLink: no deeplinkType', {deeplink})

    const {ignoreIfUnauthorized, navScreenAlias} = STRATEGIES[deeplinkType.navigateTo]
    const logged = {deeplink, deeplinkType, handlingStrategy: {ignoreIfUnauthorized, navScreenAlias}}
    if (ignoreIfUnauthorized && !(await AuthTokenService.getAccessToken())) {
      return linkLog.warn('handleAppDeepLink: no accessToken', logged)
    }

    if (ignoreIfUnauthorized && !OPEN_TO_SUSPENDED.has(deeplinkType.navigateTo)) {
      if (isSuspended()) await dispatch(lookForRestore())
      if (isSuspended()) return linkLog.warn('handleAppDeepLink: suspended profile', logged)
    }

    dispatch(setKeForm({}))
    linkLog.info('handleAppDeepLink: pre handler execution', logged)
    await runHandler(deeplinkType, {dispatch, getState})
    DefaultAnalytics.openDeepLink(deeplink).catch(noop)
    setTimeout(() => onPostHandle(navScreenAlias, logged), SCREEN_CHECK_DELAY)
  }

const isSuspended = () => getIsProfileSuspended(getDefaultStore().get(profileAtom))

const runHandler = <Page extends DeepLinkPage>({navigateTo, params}: DeepLinkType<Page>, store: LinkStore) =>
  STRATEGIES[navigateTo].handler(params, store)

/** Only tells the log whether the link has led where it should. */
async function onPostHandle(expected: RouteName | undefined, logged: object) {
  const currentScreen = (await rkeNavigation.getCurrentRoute())?.name ?? 'null'
  const message = 'handleAppDeepLink: post handler execution'
  if (!expected || expected === currentScreen) linkLog.info(message, {...logged, currentScreen})
  else linkLog.warn(`${message}, screens NOT matched`, {...logged, currentScreen, screensMatched: false})
}
