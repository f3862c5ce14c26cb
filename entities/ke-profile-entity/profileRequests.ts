import {AppsflyerController} from '@vandro/analytics/attribution/AppsflyerController'
import {getDeviceInfo} from '@vandro/ke-common/device'
import {chooseErrorLogLevel, DomainEnum, LogTags} from '@vandro/ke-logger'
import {fetchGQL} from '@vandro/network/gql/fetchGQL'
import {apiV2RequestCreator} from '@vandro/network/mobileApi/apiV2RequestCreator'
import {retry, retryOnNetworkErrorDefaultConfig} from '@vandro/network/retry'
import {tiedToSession} from '@vandro/network/session/watchSession'
import {friendlyErrorAlert} from '@vandro/utils-rn'
import type {FilePart} from '~/platform/http/contract'
import {changePrepNameDocument, getMeDocument} from './headInfo.generated'
import type {ProfileRecord} from './ProfileRecord'
import {ProfileService} from './ProfileService'

async function fetchProfileOnce(): Promise<ProfileRecord> {
  // The phone may take longer to describe itself than the specialist to log out.
  const send = tiedToSession(ProfileService.fetchProfile)
  const [install, device] = await Promise.all([
    AppsflyerController.getInstallConversionData(),
    getDeviceInfo(),
  ])
  const profile = await send({
    appsflyer_id: install?.appsflyerId || undefined,
    idfa: install?.idfa || undefined,
    advertising_id: install?.advertisingId || undefined,
    ...device,
  })
  if (!profile) throw new Error('The answer to getProfile holds no profile')
  return {...profile, updatedFromBackend: true}
}

export const fetchProfile = () => retry(fetchProfileOnce, retryOnNetworkErrorDefaultConfig)()

/** Ends only with a profile: each failure is shown in an alert, whose one button tries again. No screen reaches it. */
export const fetchProfileRecursively = (): Promise<ProfileRecord> =>
  fetchProfileOnce().catch(async error => {
    chooseErrorLogLevel(
      {error, tags: [DomainEnum.KE_PROFILE]},
      `${LogTags.Profile} Не удалось загрузить данные профиля. Показываем алерт.`,
    )
    await new Promise<void>(onPress =>
      friendlyErrorAlert({
        title: 'Не удалось загрузить данные профиля.',
        message: error?.message ?? '',
        buttons: [{text: 'Ещё раз', onPress}],
      }),
    )
    return fetchProfileRecursively()
  })

export const fetchProfileScreen = () =>
  retry(ProfileService.fetchProfileScreen, retryOnNetworkErrorDefaultConfig)()

export async function sendAvatar(file: FilePart) {
  await apiV2RequestCreator('loadAvatar')({}, {key: 'avatar', data: file})
}

/** Both give null when the session was refused. */
export const ProfileHeadInfoService = {
  getProfileInfo: () => fetchGQL({query: getMeDocument}, {}, {}, true),
  /** No screen reaches it: the name is saved as a text of the questionnaire. */
  changePrepName: (variables: {newName: string}) =>
    fetchGQL({query: changePrepNameDocument, variables}, {}, {}, true),
}

export const HEAD_INFO = '@@zelko/profile/HEAD_INFO'

/** The head's record as a query of the cache. */
export const HeadInfo = {queryKey: [HEAD_INFO], queryFn: ProfileHeadInfoService.getProfileInfo}
