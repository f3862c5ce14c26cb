import {AppsflyerController} from '@vandro/analytics/attribution/AppsflyerController'
import {getDeviceId} from '@vandro/ke-common/device'
import type {AuthStrategyImplementerInput} from '@vandro/network/schema.generated'

/** The number by which the gateway knows where a login comes from. */
export const getSiteId = () => 1816

const text = (value: unknown) => (typeof value === 'string' ? value : undefined)

/** Tells the gateway on which phone a login starts, and where the app was installed from. */
export async function prepareInitialState(): Promise<AuthStrategyImplementerInput> {
  const [uid, install] = await Promise.all([getDeviceId(), AppsflyerController.getConversionData()])
  return {
    siteId: String(getSiteId()),
    uid,
    advertisingId: install?.advertisingId,
    idfa: install?.idfa,
    appsflyerId: text(install?.appsflyerId),
    prr: text(install?.data?._prr),
    medium: text(install?.data?.af_status),
    mediaSource: text(install?.data?.media_source),
    campaignName: text(install?.data?.campaign),
  }
}
