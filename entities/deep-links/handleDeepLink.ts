import type {AppDispatch, AppThunk} from '@vandro/ke-common/store/types'
import {DomainEnum, logger} from '@vandro/ke-logger'
import {apiV2RequestCreator} from '@vandro/network/mobileApi/apiV2RequestCreator'
import {AuthorizationPolicy} from '@vandro/network/mobileApi/apiV2Types'
import {openUrl} from '@vandro/rke-navigation/openUrl'
import {openLink} from '@vandro/utils-rn'
import {getDefaultStore} from 'jotai'
import {loadProfile, profileAtom} from '~/entities/ke-profile-entity'
import {linkLog} from './linkLog'
import {isLinkDeeplink, splitLink} from './linkText'

/**
 * Opens a link, wherever it came from. A web address with a path counts as a short link, which the server resolves;
 * one without is opened only with `openIfNotDeeplink`. Doesn't wait for the page, and never fails.
 */
export const handleDeepLink =
  (deeplink?: string | null, openIfNotDeeplink = false): AppThunk<Promise<void>> =>
  async dispatch => {
    if (!deeplink) return linkLog.info('handleDeepLink empty deeplink', {deeplink})

    if (isLinkDeeplink(deeplink)) {
      if (await canOpenAppDeepLink(dispatch, deeplink)) void openAppLink(dispatch, deeplink)
      return
    }
    const hash = splitLink(deeplink).path
    if (hash) void dispatch(handleShortWebLink(hash, deeplink))
    else if (openIfNotDeeplink) void openUrl(deeplink)
  }

const isRegistering = () => getDefaultStore().get(profileAtom)?.regState?.isRegProcess

async function canOpenAppDeepLink(dispatch: AppDispatch, deeplink: string) {
  // The registration may have been finished elsewhere.
  if (isRegistering()) await dispatch(loadProfile({withScreen: false}))
  if (!isRegistering()) return true
  linkLog.error('skip opening deeplink during registration process', {deeplink})
  return false
}

async function openAppLink(dispatch: AppDispatch, deeplink: string) {
  try {
    // Most starts meet no link, so the parser and the strategies stay out of the first script.
    const {handleAppDeepLink} = await import('./handleAppDeepLink')
    await dispatch(handleAppDeepLink(deeplink))
  } catch (error) {
    linkLog.error('handleAppDeepLink failed', {deeplink, error})
  }
}

type ShortLinkAnswer = {deeplink?: string; originalUrl?: string} | undefined

const getDeepLink = apiV2RequestCreator<ShortLinkAnswer, {hash: string}>('getDeepLink')

const parseShortUrl = (hash: string) => getDeepLink({hash}, null, AuthorizationPolicy.NONE)

const handleShortWebLink =
  (hash: string, deeplink: string): AppThunk<Promise<void>> =>
  async dispatch => {
    try {
      const answer = await parseShortUrl(hash)
      if (answer?.deeplink) void dispatch(handleDeepLink(answer.deeplink))
      else if (answer?.originalUrl) await openLink(answer.originalUrl)
    } catch (error) {
      logger.warn(
        {msgData: {error, hash, deeplink}, tags: [DomainEnum.KE_CORE]},
        'Не удалось распарсить короткую ссылку',
      )
    }
  }
