export const NETWORK_REQUEST_ERROR_TEXT = 'Network request failed'

/** A field of whatever was thrown, which need not be an object. */
export const fieldOfError = (error: unknown, field: string): unknown =>
  typeof error === 'object' && error !== null ? Reflect.get(error, field) : undefined

export const isNetworkConnectionError = (error: unknown) =>
  fieldOfError(error, 'message') === NETWORK_REQUEST_ERROR_TEXT

export const isAbortError = (error: unknown) => fieldOfError(error, 'name') === 'AbortError'

/** The account that made the request is gone. Nothing is shown for it: somebody else may hold the phone by now. */
export class LoggedOutError extends Error {
  override name = 'LoggedOutError'
  readonly logLevel = 'info'

  constructor() {
    super('The account that made the request has logged out')
  }
}

/** Also where another error wraps it. */
export const isLoggedOutError = (error: unknown): boolean =>
  error instanceof LoggedOutError || (error instanceof Error && isLoggedOutError(error.cause))

/** A failure that is not worth a report. */
export const isUselessError = (error: unknown) =>
  isNetworkConnectionError(error) || isAbortError(error) || isLoggedOutError(error)

/** For after a body was read: a phone's fetch no longer heeds the signal then. */
export function throwIfAborted(signal?: AbortSignal) {
  if (signal?.aborted) throw Object.assign(new Error('Aborted'), {name: 'AbortError'})
}
