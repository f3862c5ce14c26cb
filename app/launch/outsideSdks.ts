import {$$_startPerf, $$_stopPerf, PerfKeysAppStart} from '@vandro/analytics/performance'
import {DomainEnum, LogTags, logger} from '@vandro/ke-logger'
import {YmapsService} from '~/entities/geo'
import {ads} from '~/platform/ads'
import {map} from '~/platform/map/mapKit'

const logAs = (message: string) => (error: unknown) =>
  logger.error({msgData: {error}, tags: [DomainEnum.KE_CORE]}, message)

export async function initYaMap() {
  $$_startPerf(PerfKeysAppStart.InitYaMap)
  await map
    .init(process.env.EXPO_PUBLIC_MAP_API_KEY ?? '')
    .catch(logAs(`${LogTags.Geo} YaMap.init not working.`))
  YmapsService.init(map)
  $$_stopPerf(PerfKeysAppStart.InitYaMap)
}

export const initMobileAds = () => ads.initialize().catch(logAs('MobileAds.initialize not working.'))
