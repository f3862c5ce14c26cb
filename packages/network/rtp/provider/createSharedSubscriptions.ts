// No screen reaches this: features use the socket of `rtp.ts`.
import {noop} from '@vandro/utils'
import type {Subscribable, Subscription} from '../createStream'
import {createTurns, type Turns} from './createTurns'

/** A generated subscription. */
type SubscriptionMaker<Event, Variables> = ((variables: Variables) => Promise<Subscribable<Event>>) & {
  key: string
}

export interface SubscriptionHandlers<Event> {
  onNext(event: Event): void
  onError?(error: Error): void
  onComplete?(): void
}

/** One document with one set of variables. */
interface Topic {
  make(): Promise<Subscribable<unknown>>
  stream: Subscribable<unknown>
  /** By subscriber id. */
  groups: Map<string, Turns>
}

const ENDED: Subscription = {closed: true, unsubscribe: noop}

/** One subscription on the server for each document and variables, and one listener for each subscriber id. */
export function createSharedSubscriptions() {
  const gqlSubscriptions = new Map<string, Promise<Subscribable<unknown>>>()
  const topics = new Map<string, Topic>()

  function forget(key: string) {
    for (const group of topics.get(key)?.groups.values() ?? []) group.forget()
    topics.delete(key)
    gqlSubscriptions.delete(key)
  }

  /** Null when the key was forgotten while the server was being asked. A failure is not kept: the next one asks again. */
  async function sharedStream(key: string, make: Topic['make']) {
    const promise = gqlSubscriptions.get(key) ?? make()
    gqlSubscriptions.set(key, promise)
    const isStillShared = () => gqlSubscriptions.get(key) === promise
    try {
      const stream = await promise
      if (isStillShared()) return stream
      stream.subscribe(noop).unsubscribe()
      return null
    } catch (error) {
      if (isStillShared()) gqlSubscriptions.delete(key)
      throw error
    }
  }

  async function subscribe<Event, Variables>(
    maker: SubscriptionMaker<Event, Variables>,
    variables: Variables,
    subscriberId: string,
    {onNext, onError, onComplete}: SubscriptionHandlers<Event>,
  ): Promise<Subscription> {
    const key = `${maker.key}_${JSON.stringify(variables)}`
    const make = () => maker(variables)
    const stream = await sharedStream(key, make)
    if (!stream) return ENDED

    const topic: Topic = topics.get(key) ?? {make, stream, groups: new Map()}
    topics.set(key, topic)
    const group =
      topic.groups.get(subscriberId) ??
      createTurns(() => {
        topic.groups.delete(subscriberId)
        if (topic.groups.size === 0) forget(key)
      })
    topic.groups.set(subscriberId, group)
    // The key names the document, and with it the type of the events.
    return group.join(() => topic.stream.subscribe(event => onNext(event as Event), onError, onComplete))
  }

  async function renew([key, topic]: [string, Topic]) {
    gqlSubscriptions.delete(key)
    const stream = await sharedStream(key, topic.make)
    if (!stream) return
    topic.stream = stream
    for (const group of topic.groups.values()) group.renew()
  }

  return {
    gqlSubscriptions,
    subscribe,
    renewAll: () => Promise.all([...topics].map(renew)),
    forgetAll() {
      for (const key of [...topics.keys(), ...gqlSubscriptions.keys()]) forget(key)
    },
  }
}
