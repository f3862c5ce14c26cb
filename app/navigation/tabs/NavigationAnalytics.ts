import type {EventParams} from '@vandro/analytics/events/AnalyticsEvent'
import {trackEvent} from '@vandro/analytics/events/eventTable'
import type {NavigationAnalyticsType} from '@vandro/analytics/features'

export type TabEvent = (typeof NavigationAnalyticsType)[keyof typeof NavigationAnalyticsType]

export const NavigationAnalytics = {
  registerTabEvent: (type: TabEvent, params?: EventParams) => trackEvent(type, params),
}
