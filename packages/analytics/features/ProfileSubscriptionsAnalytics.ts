/*
 * Reports actions on the profile's subscriptions to ClickHouse under the table's own schema, not
 * the common one. A method's single argument travels as `val`; the one without an argument sends
 * an empty object.
 */
import {eventTable, mappedEvent} from '../events/eventTable'

export const ProfileSubscriptionsAnalytics = eventTable(
  {
    subscriptionsOpened: mappedEvent('SubscriptionsOpened', (source: 'balance' | 'order' | 'deeplink') => ({
      val: source,
    })),
    subscriptionsAddMoreSpecialtiesClicked: mappedEvent('SubscriptionsAddMoreSpecialtiesClicked', () => ({})),
    subscriptionsToggleClicked: mappedEvent('SubscriptionsToggleClicked', (val: 'on' | 'off') => ({val})),
    subscriptionsSpecialtyRemoved: mappedEvent('SubscriptionsSpecialtiesRemoved', (val: string) => ({val})),
  },
  {extras: {schema: 'dlims_events'}},
)
