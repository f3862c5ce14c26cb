import type {Stand} from '~/stand/startStand'

interface SentEvent {
  action: string
  params?: {key: string; value: unknown}[]
}

/** The analytics events that have reached the stand, in the order of sending: each its name and its parameters. */
export const sentEvents = (stand: Stand, actions: RegExp): Record<string, unknown>[] =>
  stand.journal.entries
    .filter(({name}) => name === 'logAnalytics')
    .flatMap(({data}): SentEvent[] => JSON.parse(Object(data).events))
    .filter(({action}) => actions.test(action))
    .map(({action, params = []}) => ({
      action,
      ...Object.fromEntries(params.map(({key, value}) => [key, value])),
    }))
