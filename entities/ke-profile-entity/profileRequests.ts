import {AppsflyerController} from '@vandro/analytics/attribution/AppsflyerController'
import {getDeviceInfo} from '@vandro/ke-common/device'
import {fetchGQL} from '@vandro/network/gql/fetchGQL'
import {apiV2RequestCreator} from '@vandro/network/mobileApi/apiV2RequestCreator'
import {retry, retryOnNetworkErrorDefaultConfig} from '@vandro/network/retry'
import {getMeDocument} from './headInfo.generated'
import type {ProfileRecord} from './ProfileRecord'

const getProfile = apiV2RequestCreator('getProfile')
const getProfileScreen = apiV2RequestCreator('getProfileScreen')

async function fetchProfileOnce(): Promise<ProfileRecord> {
  const [install, device] = await Promise.all([
    AppsflyerController.getInstallConversionData(),
    getDeviceInfo(),
  ])
  const profile = await getProfile({
    appsflyer_id: install?.appsflyerId || undefined,
    idfa: install?.idfa || undefined,
    advertising_id: install?.advertisingId || undefined,
    ...device,
  })
  if (!profile) throw new Error('The answer to getProfile holds no profile')
  return {...profile, updatedFromBackend: true}
}

export const fetchProfile = () => retry(fetchProfileOnce, retryOnNetworkErrorDefaultConfig)()

export const fetchProfileScreen = () => retry(getProfileScreen, retryOnNetworkErrorDefaultConfig)()

export const ProfileHeadInfoService = {
  /** Null when the session was refused. */
  getProfileInfo: () => fetchGQL({query: getMeDocument}, {}, {}, true),
}
