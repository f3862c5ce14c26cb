import {EventCreator} from '../events/EventCreator'

/** For tests: the analytics events that are sent from now on. */
export function recordEvents() {
  const sendEvent = jest.spyOn(EventCreator.prototype, 'sendEvent').mockImplementation().mockClear()
  const events = () => sendEvent.mock.calls.map(([event]) => event)
  return {
    names: () => events().map(({type}) => type),
    paramsOf: (name: string) => events().flatMap(({type, params}) => (type === name ? [params] : [])),
  }
}
