export interface Socket {
  /**
   * Opens a connection that keeps itself open: it tries again after a failure, a refusal and a loss, until `close`.
   * Browsers send no headers with a websocket, so everything the server has to know travels in `auth`.
   */
  connect(options: SocketOptions): Connection
}

export interface SocketOptions {
  /** The address with its path: "https://rtp.example.com/socket.io". */
  endpoint: string
  /** Asked before each attempt, because a token may have changed since the last one. */
  auth: () => Promise<Record<string, unknown>>
  /** After the first opening and after each one that follows a loss. */
  onOpen(): void
  onClose(reason: string): void
  /** An attempt that failed, perhaps because the server has refused `auth`; the next one comes by itself. */
  onFailure(error: Error, isRefusal: boolean): void
  onMessage(name: string, payload: unknown): void
}

export interface Connection {
  isOpen(): boolean
  /** Lost, not kept for later, while the connection is not open. */
  emit(name: string, payload: unknown): void
  /** The server's answer. Fails when the connection is not open, or is lost before the answer. */
  ask(name: string, payload: unknown): Promise<unknown>
  /** For good: nothing is called back any more. */
  close(): void
}
