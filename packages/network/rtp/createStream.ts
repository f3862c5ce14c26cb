export interface Subscription {
  readonly closed: boolean
  unsubscribe(): void
}

export interface Subscribable<Event> {
  /** `error`: the connection was lost, and the subscription with it. `complete`: the app closed the connection. */
  subscribe(next: (event: Event) => void, error?: (error: Error) => void, complete?: () => void): Subscription
}

interface Observer<Event> {
  next(event: Event): void
  error?(error: Error): void
  complete?(): void
}

/** The events of one subscription on the server, for any number of subscribers. It ends when the last one leaves. */
export function createStream<Event>(onDeserted: () => void) {
  const observers = new Set<Observer<Event>>()
  /** The server starts to send before the caller has had a turn to subscribe. */
  let early: Event[] | null = []
  let isEnded = false

  const subscribe: Subscribable<Event>['subscribe'] = (next, error, complete) => {
    const observer = {next, error, complete}
    if (!isEnded) observers.add(observer)
    const missed = early ?? []
    early = null
    for (const event of missed) next(event)
    return {
      get closed() {
        return !observers.has(observer)
      },
      unsubscribe() {
        if (!observers.delete(observer) || observers.size > 0) return
        isEnded = true
        onDeserted()
      },
    }
  }

  return {
    subscribe,
    push(event: Event) {
      early?.push(event)
      for (const observer of [...observers]) if (observers.has(observer)) observer.next(event)
    },
    end(error?: Error) {
      const told = [...observers]
      isEnded = true
      observers.clear()
      for (const observer of told) {
        if (error) observer.error?.(error)
        else observer.complete?.()
      }
    },
  }
}

export type Stream<Event> = ReturnType<typeof createStream<Event>>
