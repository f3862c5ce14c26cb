import type {EventParams} from '@vandro/analytics/events'
import {ClickHouseEventCreator} from '@vandro/analytics/features/ClickHouseEventCreator'

/** The base of a creator whose callers bring the parameters themselves. */
export class OrdersEventCreator extends ClickHouseEventCreator {
  /** An added parameter replaces a main one of the same name. */
  protected senderOf(type: string) {
    return (params: EventParams, added?: EventParams) => this.track(type, {...params, ...added})
  }
}
