/*
 * Hands each tracked event straight to `AppsflyerController`, with an empty object when it has no
 * params.
 */
import {AppsflyerController} from '../attribution/AppsflyerController'
import {AnalyticsService, AnalyticsServiceType, type EventParams} from '../events'

export class AppsflyerService extends AnalyticsService {
  readonly type = AnalyticsServiceType.APPSFLYER

  track(name: string, params: EventParams = {}) {
    AppsflyerController.trackAppsFlyerEvent(name, params)
  }
}
