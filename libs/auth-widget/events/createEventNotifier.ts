/*
 * Builds the host's event notifier by subscribing, for each name in `allowedEvents`, whatever the
 * host gave: one function, a list, or nothing. Keys of `subscribers` outside that list are
 * ignored.
 */
import castArray from 'lodash/castArray'
import {Notifier} from '../state/Notifier'
import {
  allowedEvents,
  type EventName,
  type EventNotifier,
  type Subscriber,
  type WidgetSubscribers,
} from './widgetEvents'

export function createEventNotifier(subscribers: WidgetSubscribers) {
  const eventNotifier: EventNotifier = new Notifier()

  function subscribe<Name extends EventName>(name: Name) {
    for (const subscriber of castArray<Subscriber<Name>>(subscribers[name] ?? []))
      eventNotifier.on(name, subscriber)
  }

  for (const name of allowedEvents) subscribe(name)
  return eventNotifier
}
