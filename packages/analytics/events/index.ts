// Back-ends are imported from `../services/`, by start-up alone: a feature's events bring no network code with them.
export type {EventExtras, EventParams} from './AnalyticsEvent'
export {AnalyticsServiceType, COMMON_EXTRAS} from './AnalyticsEvent'
export {AnalyticsService} from './AnalyticsService'
export {analyticsServices, sendEvents, setupAnalyticServices} from './analyticsServices'
export {EventCreator} from './EventCreator'
export {safetyChangePage, safetyGoBack, safetyReload} from './leavePage'
