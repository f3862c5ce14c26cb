/*
 * Carries out a press on a help item. After the token check the item's type picks a handler from a
 * table, and the handler opens a link, a screen, a mail or the share sheet. Some handlers deal
 * with their own rejections; whatever else goes wrong in them reaches the thunk, which logs it and
 * shows an alert that can repeat the press.
 */
import {APP_VER} from '@vandro/ke-common/release/versions'
import {needAuth} from '@vandro/ke-common/store/appActions'
import {showRetryAlert} from '@vandro/ke-common/store/showRetryAlert'
import type {AppDispatch, AppThunk} from '@vandro/ke-common/store/types'
import {logger} from '@vandro/ke-logger'
import {AuthTokenService} from '@vandro/network/session/AuthTokenService'
import {NAVIGATION, rkeNavigation} from '@vandro/rke-navigation'
import {noop} from '@vandro/utils'
import {openLink} from '@vandro/utils-rn'
import {getDefaultStore} from 'jotai'
import {handleDeepLink} from '~/entities/deep-links'
import {profileIdAtom} from '~/entities/ke-profile-entity'
import type {HelpItem} from '~/entities/support'
import {INTERCOM_FAQ_LINK} from '~/modules/app-info'
import {links} from '~/platform/links'
import {os} from '~/platform/os'
import {share} from '~/platform/share'

function generateEmailSubject() {
  // Read straight from the default jotai store, since no hook can be used outside a component. An
  // empty id shows in the subject as the word "undefined".
  const profileId = getDefaultStore().get(profileIdAtom) || 'undefined'
  return `Поддержка Зелко. Версия ${APP_VER} ${os.name} ${os.version} Специалист ${profileId}`
}

/**
 * A new native item needs a branch here: an id that is not listed throws, and the press ends in
 * the retry alert.
 */
function handleNativeHelp({id}: HelpItem) {
  if (id === 'aboutApp') rkeNavigation.goTo(NAVIGATION.AppInfo)
  else if (id === 'game25') rkeNavigation.goTo(NAVIGATION.Game25MainMenu)
  else throw new Error('Неизвестный нативный пункт справки')
}

/** By the item's type. */
const HANDLERS: Record<string, (item: HelpItem, dispatch: AppDispatch) => unknown> = {
  // The system says "can't open" of a store's own scheme, and opens it all the same. A link that won't open is no
  // failure of the help, and isn't told.
  link: ({id, url = ''}) => (id === 'otherApps' ? links.open(url) : openLink(url)).catch(noop),
  deeplink: ({url = ''}, dispatch) => dispatch(handleDeepLink(url)),
  // The subject holds spaces and Cyrillic letters, which have to be escaped in a mailto link.
  email: ({email}) => links.open(`mailto:${email}?subject=${encodeURIComponent(generateEmailSubject())}`),
  native: handleNativeHelp,
  webview: ({url = '', title}) => rkeNavigation.goTo(NAVIGATION.WebView, {uri: url, title, needAuth: false}),
  share: ({message = ''}) =>
    share.open({message}).catch(error => logger.warn({msgData: {error}}, 'Не удалось поделиться профилем')),
  intercom: () => rkeNavigation.goTo(NAVIGATION.SupportChat, {}),
  intercomHelp: () =>
    openLink(INTERCOM_FAQ_LINK).catch(error =>
      logger.error({error}, 'Не удалось открыть справочный центр Интеркома'),
    ),
}

export const onHelpPress =
  (item: HelpItem): AppThunk<Promise<void>> =>
  async dispatch => {
    if (!(await AuthTokenService.getAccessToken())) return void dispatch(needAuth())
    try {
      // The record's type promises a handler for every string, but a type that is not in the table
      // gives undefined.
      const handle = HANDLERS[item.type]
      if (!handle) throw new Error('Неверный тип справки')
      // Without the await a handler's rejected promise would slip past this catch, which would
      // then see synchronous throws only.
      await handle(item, dispatch)
    } catch (error) {
      logger.error({msgData: {error, item}}, 'Не удалось обработать экшн справки')
      dispatch(
        showRetryAlert({
          error,
          message: 'Не удалось открыть справку',
          onPressRetry: () => void dispatch(onHelpPress(item)),
        }),
      )
    }
  }
