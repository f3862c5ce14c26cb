import {noop} from '@vandro/utils'
import {appSources} from '../appSources'
import {AnalyticsService, AnalyticsServiceType, type EventParams} from '../events'

/** Turns an event into a tag by which pushes can be aimed. A tag has one value: the event's first. */
export class PushSenderService extends AnalyticsService {
  readonly type = AnalyticsServiceType.PUSH_SENDER

  track(name: string, params: EventParams = {}) {
    const [value] = Object.values(params)
    appSources.pushAddTag(name, value ? String(value) : undefined).catch(noop)
  }
}
