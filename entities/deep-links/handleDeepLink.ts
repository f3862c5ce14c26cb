import type {AppDispatch, AppThunk} from '@vandro/ke-common/store/types'
import {DomainEnum, logger} from '@vandro/ke-logger'
import {apiV2RequestCreator} from '@vandro/network/mobileApi/apiV2RequestCreator'
import {AuthorizationPolicy} from '@vandro/network/mobileApi/apiV2Types'
import {openUrl} from '@vandro/rke-navigation/openUrl'
import {maskLinkData} from '@vandro/utils'
import {openLink} from '@vandro/utils-rn'
import {getDefaultStore} from 'jotai'
import {loadProfile, profileAtom} from '~/entities/ke-profile-entity'
import {linkLog} from './linkLog'
import {isLinkDeeplink, splitLink} from './linkText'

/** A short link may resolve to another one, or to itself. */
const MAX_SHORT_LINKS_IN_A_ROW = 5

/**
 * Opens a link, wherever it came from. A web address with a path counts as a short link, which the server resolves;
 * one without, or one that the server doesn't know, is opened only with `openIfNotDeeplink`. Doesn't wait for the
 * page, and never fails.
 */
export const handleDeepLink = (deeplink?: string | null, openIfNotDeeplink = false) =>
  followLink(deeplink, openIfNotDeeplink, 0)

const followLink =
  (deeplink: string | null | undefined, openIfNotDeeplink: boolean, step: number): AppThunk<Promise<void>> =>
  async dispatch => {
    if (!deeplink) return linkLog.info('handleDeepLink empty deeplink', {deeplink})

    if (isLinkDeeplink(deeplink)) {
      if (await canOpenAppDeepLink(dispatch, deeplink)) void openAppLink(dispatch, deeplink)
      return
    }
    if (step >= MAX_SHORT_LINKS_IN_A_ROW)
      return linkLog.warn('handleDeepLink too many short links', {deeplink})
    void openWebLink(dispatch, deeplink, openIfNotDeeplink, step)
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

const getDeepLink = apiV2RequestCreator('getDeepLink')

const parseShortUrl = (hash: string) => getDeepLink({hash}, null, AuthorizationPolicy.NONE)

async function openWebLink(
  dispatch: AppDispatch,
  deeplink: string,
  openIfNotDeeplink: boolean,
  step: number,
) {
  const hash = splitLink(deeplink).path

  function warn(error: unknown) {
    const msgData = maskLinkData({error, hash, deeplink})
    logger.warn({msgData, tags: [DomainEnum.KE_CORE]}, 'Не удалось распарсить короткую ссылку')
    return undefined
  }

  const answer = hash ? await parseShortUrl(hash).catch(warn) : undefined
  if (answer?.deeplink) await dispatch(followLink(answer.deeplink, false, step + 1))
  else if (answer?.originalUrl) await openLink(answer.originalUrl).catch(warn)
  else if (openIfNotDeeplink) await openUrl(deeplink)
}
