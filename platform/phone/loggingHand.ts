/** What browser tests and measurements use of the app's logs and events: `phone.app.logging`. */
export interface LoggingHand {
  logger: {info(data: {msgData?: unknown}, message: string): void}
  registerEvent(name: string, payload?: object): void
  /** One batch of logs and one of events leave without waiting for their timers. */
  sendNow(): void
  /** A started queue without a timer, in a database of its own. */
  openQueue(dbName: string, request: (items: unknown[]) => Promise<void>): Promise<BareQueue>
}

interface BareQueue {
  /** Registers the items one by one, and completes when they are ready to be sent. */
  store(items: unknown[]): Promise<void>
  /** Sends one batch, and completes when its rows are deleted. */
  flush(): Promise<void>
}
