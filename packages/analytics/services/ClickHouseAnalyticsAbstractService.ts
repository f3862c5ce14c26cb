import {AuthorizationPolicy} from '@vandro/network/mobileApi/apiV2Types'
import {watchSession} from '@vandro/network/session/watchSession'
import {noop} from '@vandro/utils'
import throttle from 'lodash/throttle'
import {AnalyticsService, AnalyticsServiceType} from '../events'
import {fetchClickHouseAnalytics} from './fetchClickHouseAnalytics'

const SEND_EVERY_MS = 3000

export interface ClickHouseEvent {
  schema?: string
  action: string
  params: {key: string; value: unknown}[]
  /** Milliseconds since 1970. */
  date: number
}

/** Events wait in memory, and those of a failed request are lost. `registerEvent` has a queue that is stored. */
export abstract class ClickHouseAnalyticsAbstractService extends AnalyticsService {
  readonly type = AnalyticsServiceType.CLICKHOUSE
  readonly events: ClickHouseEvent[] = []
  /** The one in which the waiting events were gathered. After its end they go without a session. */
  private session = watchSession()

  /** The event that ends a quiet spell goes at once, those that follow it go together. */
  readonly sendDebouncedEvent = throttle(() => void this.sendEvents(), SEND_EVERY_MS)

  protected gather(event: ClickHouseEvent) {
    if (!this.session.isCurrent()) void this.sendEvents()
    this.session = watchSession()
    this.events.push(event)
    this.sendDebouncedEvent()
  }

  async sendEvents() {
    if (this.events.length > 0) await this.sendEventsBase(this.events.splice(0)).catch(noop)
  }

  async sendEventsBase(events: ClickHouseEvent[]) {
    const policy = this.session.isCurrent() ? AuthorizationPolicy.OPTIONAL : AuthorizationPolicy.NONE
    await fetchClickHouseAnalytics(JSON.stringify(events), policy)
  }
}
