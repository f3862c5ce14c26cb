import type {AnalyticsEvent, AnalyticsServiceType, EventExtras, EventParams} from './AnalyticsEvent'

/** A back-end: delivers events in its own way, and never fails to the one who sends them. */
export abstract class AnalyticsService {
  abstract readonly type: AnalyticsServiceType

  abstract track(name: string, params?: EventParams, extras?: EventExtras): void

  trackEvent({type, params, extras, aliases}: AnalyticsEvent) {
    this.track(aliases?.[this.type] || type, params, extras)
  }
}
