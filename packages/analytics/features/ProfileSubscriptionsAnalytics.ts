import {AnalyticsServiceType} from '../events/AnalyticsEvent'
import {EventCreator} from '../events/EventCreator'

class ProfileSubscriptionsAnalyticsClass extends EventCreator {
  subscriptionsOpened = (source: 'balance' | 'order' | 'deeplink') =>
    this.sendEvent({type: 'SubscriptionsOpened', params: {val: source}, extras: {schema: 'dlims_events'}}, [
      AnalyticsServiceType.CLICKHOUSE,
    ])
}

export const ProfileSubscriptionsAnalytics = new ProfileSubscriptionsAnalyticsClass()
