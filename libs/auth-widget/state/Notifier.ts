type Handler<Payload> = (payload: Payload) => unknown

interface Subscription<Payload> {
  priority: number
  handler: Handler<Payload>
}

const DEFAULT_PRIORITY = 100

/** Calls the handlers of a notification one after the other, highest priority first, and waits for each. */
export class Notifier<Payloads extends object, Base extends object = object> {
  // A list is replaced and never changed, so a notification under way reaches all that it started with.
  private subscriptions: {[Name in keyof Payloads]?: Subscription<Base & Payloads[Name]>[]} = {}
  private baseParams?: Base

  setBaseParams(params: Base) {
    this.baseParams = params
  }

  /** Gives the function that ends the subscription. */
  on<Name extends keyof Payloads>(
    name: Name,
    handler: Handler<Base & Payloads[Name]>,
    priority = DEFAULT_PRIORITY,
  ) {
    const added = {priority, handler}
    this.subscriptions[name] = [...(this.getHandlers(name) ?? []), added].sort(
      (a, b) => b.priority - a.priority,
    )
    return () => {
      this.subscriptions[name] = this.getHandlers(name)?.filter(other => other !== added)
    }
  }

  /** Fails with the first handler that fails; the later ones aren't called. */
  async notify<Name extends keyof Payloads>(name: Name, payload: Payloads[Name]) {
    for (const {handler} of this.getHandlers(name) ?? [])
      await handler(Object.assign({}, this.baseParams, payload))
  }

  getHandlers<Name extends keyof Payloads>(name: Name): Subscription<Base & Payloads[Name]>[] | undefined {
    return this.subscriptions[name]
  }

  clearHandlers() {
    this.subscriptions = {}
  }
}
