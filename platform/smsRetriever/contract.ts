/** Reads the code out of an incoming SMS that ends with this app's hash. Android only. */
export interface SmsRetriever {
  getAppHash(): Promise<string>
  getStatus(): Promise<unknown>
  /** Waits for one SMS; after it, or after an error, the listener has to be started again. */
  startListener(): Promise<void>
  stopListener(): Promise<void>
  /** Returns what ends the subscription. */
  onCode(listener: (code: string) => void): () => void
  /** Returns what ends the subscription. */
  onError(listener: (error: {type: string; message: string}) => void): () => void
}
