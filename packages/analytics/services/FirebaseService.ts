import {analytics} from '~/platform/analytics'
import {AnalyticsService, AnalyticsServiceType, type EventParams} from '../events'
import {DefaultAnalyticsEventType} from '../usage/DefaultAnalyticsEventType'

/** A failure is left to the app's handler of unhandled rejections, which reports it. */
export class FirebaseService extends AnalyticsService {
  readonly type = AnalyticsServiceType.FIREBASE

  track(name: string, params: EventParams = {}) {
    if (name === DefaultAnalyticsEventType.SCREEN_CHANGE) {
      void analytics.logScreenView({screen_name: String(params.currentScreen ?? '')})
    } else {
      void analytics.logEvent(name, params)
    }
  }
}
