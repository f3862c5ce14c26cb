import type {EventParams} from '@vandro/analytics/events/AnalyticsEvent'
import type {NavigationAnalyticsType} from '@vandro/analytics/features'
import {ClickHouseEventCreator} from '@vandro/analytics/features/ClickHouseEventCreator'

export type TabEvent = (typeof NavigationAnalyticsType)[keyof typeof NavigationAnalyticsType]

class NavigationAnalyticsClass extends ClickHouseEventCreator {
  registerTabEvent = (type: TabEvent, params?: EventParams) => this.track(type, params)
}

export const NavigationAnalytics = new NavigationAnalyticsClass()
