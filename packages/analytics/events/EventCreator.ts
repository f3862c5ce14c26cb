import type {AnalyticsEvent, AnalyticsServiceType} from './AnalyticsEvent'
import {analyticsServices} from './analyticsServices'

/** The base of each feature's object whose methods name and send the feature's events. */
export class EventCreator {
  sendEvent(event: AnalyticsEvent, serviceTypes: readonly AnalyticsServiceType[]) {
    for (const type of serviceTypes) analyticsServices[type]?.trackEvent(event)
  }
}
