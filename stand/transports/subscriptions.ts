/*
 * Holds the live subscriptions in one set and turns published events into GraphQL answers.
 * `subscribe` validates the document and has the library resolve its root field, which registers
 * the subscriber; `publish` then picks the matching subscribers, and each runs its own document on
 * the event. A subscriber stays until its signal aborts.
 */
import {createSourceEventStream, execute, GraphQLError, type GraphQLSchema, parse, validate} from 'graphql'
import type {Anyone, Domain, Interest, Subscribe} from '../contract'
import type {Answer} from '../control/answering'
import {isSignedIn} from '../openToAll'
import {answerOf} from './graphql'

interface Subscriber extends Interest {
  field: string
  accountId: string
  tell(event: unknown): void
}

interface SubscriptionCall {
  query: string
  variables: Record<string, unknown>
  caller: Anyone
  send(event: Answer): void
  /** Ends the subscription. */
  signal: AbortSignal
}

/** Who listens to which root field of `Subscription`. Each gets an event in the shape that its own document asks for. */
export function createSubscriptions(domains: Domain[], schema: GraphQLSchema) {
  const fields = schema.getSubscriptionType()?.getFields() ?? {}
  const starters: Record<string, Subscribe> = Object.assign({}, ...domains.map(domain => domain.subscription))
  for (const name of Object.keys(starters)) {
    if (!fields[name]) throw new Error(`The schema in gateway/ has no subscription "${name}"`)
  }
  const subscribers = new Set<Subscriber>()

  async function subscribe({query, variables, caller, send, signal}: SubscriptionCall): Promise<Answer> {
    const call = {schema, document: parse(query), variableValues: variables, contextValue: caller}
    const errors = validate(schema, call.document)
    if (errors.length) return answerOf({errors})

    // Each event waits for the one before it, because `execute` may be asynchronous and a quick
    // later event could otherwise overtake a slow earlier one.
    let lastEvent = Promise.resolve()
    // The library is asked only to find the root field and to check its arguments; the events come by `publish`.
    const started = await createSourceEventStream({
      ...call,
      subscribeFieldResolver(_source, args, _context, {fieldName: field}) {
        if (!isSignedIn(caller)) throw new GraphQLError('Access denied')
        const tell = (event: unknown) => {
          lastEvent = lastEvent.then(async () =>
            send(answerOf(await execute({...call, rootValue: {[field]: event}}))),
          )
        }
        // The starter's result is spread first, so it can't replace the field, account or `tell`.
        // A field without a starter adds nothing here and gets every event published to its
        // account.
        add({...starters[field]?.(args as never, caller), field, accountId: caller.account.id, tell}, signal)
        // The library demands an async iterable; this empty one only marks success, which is
        // answered with an empty result below.
        return (async function* () {})()
      },
    })
    return answerOf(Symbol.asyncIterator in started ? {} : started)
  }

  function add(subscriber: Subscriber, signal: AbortSignal) {
    // An abort listener added after the abort would never fire, and the subscriber would stay in
    // the set.
    if (signal.aborted) return
    subscribers.add(subscriber)
    signal.addEventListener('abort', () => subscribers.delete(subscriber))
    subscriber.initial?.forEach(subscriber.tell)
  }

  return {
    subscribe,
    hasField: (name: string) => Object.hasOwn(fields, name),
    publish(field: string, event: unknown, accountId?: string) {
      for (const subscriber of subscribers) {
        const isForIt = subscriber.field === field && (!accountId || subscriber.accountId === accountId)
        // A subscriber without `wants` takes every event of its field.
        if (isForIt && (subscriber.wants?.(event as never) ?? true)) subscriber.tell(event)
      }
    },
    /** The fields that somebody listens to now, once for each subscription. */
    listenedFields: () => [...subscribers].map(({field}) => field),
  }
}
