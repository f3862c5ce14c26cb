/*
 * Builds one instance of each back-end and registers the four together, under keys with the same
 * names as the service types that events are aimed at.
 */
import {isTestEnv} from '@vandro/utils'
import once from 'lodash/once'
import {setupAnalyticServices} from '../events'
import {AppsflyerService} from '../services/AppsflyerService'
import {ClickHouseAnalyticsService} from '../services/ClickHouseAnalyticsService'
import {FirebaseService} from '../services/FirebaseService'
import {PushSenderService} from '../services/PushSenderService'

/** Gives the event creators their back-ends. Only the first call counts. */
export const setupAnalytics = once(() => {
  // This return uses up the one call too.
  if (isTestEnv) return
  setupAnalyticServices({
    APPSFLYER: new AppsflyerService(),
    PUSH_SENDER: new PushSenderService(),
    CLICKHOUSE: new ClickHouseAnalyticsService(),
    FIREBASE: new FirebaseService(),
  })
})
