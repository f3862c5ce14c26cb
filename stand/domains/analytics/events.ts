/** The text of a JSON array of events, each with the name of what happened. */
export const isEventList = (text: unknown) => hasNames(parsed(text), 'action')

/** A batch of the app's own event queue. */
export function isBatch(text: unknown) {
  const {send_ts, events} = Object(parsed(text))
  return typeof send_ts === 'number' && hasNames(events, 'event_name')
}

const hasNames = (events: unknown, field: string) =>
  Array.isArray(events) && events.every(event => typeof Object(event)[field] === 'string')

function parsed(text: unknown): unknown {
  try {
    return JSON.parse(String(text))
  } catch {
    return undefined
  }
}
