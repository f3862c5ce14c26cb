import {AnalyticsServiceType, COMMON_EXTRAS, type EventParams} from '../events/AnalyticsEvent'
import {EventCreator} from '../events/EventCreator'

/** The base of a creator whose events go to ClickHouse alone, under the app's common schema. */
export class ClickHouseEventCreator extends EventCreator {
  protected track(type: string, params?: EventParams) {
    this.sendEvent({type, params, extras: COMMON_EXTRAS}, [AnalyticsServiceType.CLICKHOUSE])
  }
}
