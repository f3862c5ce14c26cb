import {fieldOfError} from '../networkErrors'

/** The servers no longer take the session. */
export class AuthenticationFetchError extends Error {
  override name = 'AuthenticationFetchError'
  /** Sessions end all the time, and the unauthorized handler reports it once. */
  readonly logLevel = 'info'

  constructor(
    message: string,
    readonly code: string,
    readonly type: 'forbidden' | 'unauthorized',
  ) {
    super(message)
  }
}

export function isRefusedLogin(error: unknown) {
  const type = fieldOfError(error, 'type')
  return type === 'forbidden' || type === 'unauthorized'
}

/** For `catch`: the network logs out then, and there is nothing to try again. */
export function nothingIfRefused(error: unknown) {
  if (!isRefusedLogin(error)) throw error
  return undefined
}
