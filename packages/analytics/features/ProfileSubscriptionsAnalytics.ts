import {eventTable, mappedEvent} from '../events/eventTable'

export const ProfileSubscriptionsAnalytics = eventTable(
  {
    subscriptionsOpened: mappedEvent('SubscriptionsOpened', (source: 'balance' | 'order' | 'deeplink') => ({
      val: source,
    })),
  },
  {extras: {schema: 'dlims_events'}},
)
