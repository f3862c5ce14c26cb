export {AnalyticsTestProvider} from './AnalyticsTestProvider'
export {
  ANALYTICS_DB_NAME,
  KE_ANALYTICS,
  SCHEMA_VERSION,
  SYSTEM_WIDGETS_ANALYTICS,
  ZELKO_FRONT_ANALYTICS,
  ZELKOX_ANALYTICS,
} from './constants'
export {createAnalyticsService} from './createAnalyticsService'
export {destroyAnalytics, getAnalytics, isAnalyticsSet, registerEvent, setAnalytics} from './currentAnalytics'
export {useAnalyticsIsReady} from './useAnalyticsIsReady'
