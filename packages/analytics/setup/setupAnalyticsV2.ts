/*
 * Builds the analytics service from its fetchers, starts it and only then makes it the current one
 * under `KE_ANALYTICS`.
 */
import {type FetcherContext, logger} from '@vandro/ke-logger'
import {isTestEnv} from '@vandro/utils'
import {ANALYTICS_DB_NAME, KE_ANALYTICS} from '../queue/constants'
import {createAnalyticsService} from '../queue/createAnalyticsService'
import {isAnalyticsSet, setAnalytics} from '../queue/currentAnalytics'
import {baseFetcher, issuerFetcher} from '../queue/fetchers'

/** Starts the queue behind `registerEvent`, unless it runs already. */
export function setupAnalyticsV2(fetcherContext: FetcherContext) {
  if (isTestEnv || isAnalyticsSet()) return
  const service = createAnalyticsService(ANALYTICS_DB_NAME, {
    baseFetchers: [baseFetcher],
    issuerFetcher,
    fetcherContext,
  })
  // Started before it is set: if `init` throws, nothing is set and a later call can try again.
  service.init(logger)
  setAnalytics(KE_ANALYTICS, service)
}
