import {AnalyticsServiceType, COMMON_EXTRAS, type EventExtras, type EventParams} from './AnalyticsEvent'
import {EventCreator} from './EventCreator'

interface EventRow<Args extends unknown[]> {
  /** What the reports call the event, where that is not the row's key. */
  name?: string
  toParams(...args: Args): EventParams | undefined
}

type Senders<Rows> = {
  [Key in keyof Rows]: Rows[Key] extends EventRow<infer Args> ? (...args: Args) => void : never
}

interface TableOptions {
  extras?: EventExtras
  /** Adds what all events of the table share, at the moment of sending. */
  complete?(params: EventParams, name: string): EventParams
}

/** An event that sends the record it is given. */
export const event = <Params extends object = EventParams>(name?: string): EventRow<[params: Params]> => ({
  name,
  toParams: params => params as EventParams,
})

/** An event without parameters. It ignores arguments, so it can be handed to `onPress` as it is. */
export const bareEvent = (name?: string): EventRow<[]> => ({name, toParams: () => undefined})

/** An event whose parameters are made from the caller's arguments. */
export const mappedEvent = <Args extends unknown[]>(
  name: string,
  toParams: (...args: Args) => EventParams | undefined,
): EventRow<Args> => ({name, toParams})

const creator = new EventCreator()

/** The one way by which a feature's event leaves: to ClickHouse alone. */
export function trackEvent(type: string, params?: EventParams, extras: EventExtras = COMMON_EXTRAS) {
  creator.sendEvent({type, params, extras}, [AnalyticsServiceType.CLICKHOUSE])
}

/** Makes a feature's analytics from its table: one method for each row, under the row's key. */
export function eventTable<Rows extends Record<string, EventRow<never>>>(
  rows: Rows,
  {extras, complete}: TableOptions = {},
) {
  const senders = Object.entries(rows).map(([key, {name = key, toParams}]) => [
    key,
    (...args: never) => {
      const params = toParams(...args)
      trackEvent(name, complete ? complete(params ?? {}, name) : params, extras)
    },
  ])
  return Object.fromEntries(senders) as Senders<Rows>
}
