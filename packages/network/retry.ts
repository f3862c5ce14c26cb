import {watchAccount} from '@vandro/ke-common/account/accountState'
import {sleep} from '@vandro/utils'
import {fieldOfError, LoggedOutError, NETWORK_REQUEST_ERROR_TEXT} from './networkErrors'

export interface RetryConfig {
  /** How many attempts may follow the first. */
  retryLimit?: number
  /** Milliseconds before each of them. */
  retryDelay?: number
  /** Without the list every failure is tried again. */
  errorMessagesToRetry?: readonly string[]
  logger?: Record<'warn' | 'error', (data: {msgData: Record<string, unknown>}, message: string) => void>
}

const DEFAULT_RETRY_LIMIT = 3
const DEFAULT_RETRY_DELAY = 2000

/** Not for a call that must not happen twice: the same failure comes when only the answer was lost. */
export const retryOnNetworkErrorDefaultConfig: RetryConfig = {
  retryLimit: DEFAULT_RETRY_LIMIT,
  retryDelay: DEFAULT_RETRY_DELAY,
  errorMessagesToRetry: [NETWORK_REQUEST_ERROR_TEXT],
}

/**
 * The retries belong to the wrapper and not to one call of it: make a new wrapper for each call. An error that `fn`
 * returns counts as thrown.
 */
export function retry<Args extends unknown[], Result>(
  fn: (...args: Args) => Result,
  config: RetryConfig = {},
) {
  const {errorMessagesToRetry, logger} = config
  const retryLimit = Math.trunc(config.retryLimit ?? 0)
  const retryDelay = Math.trunc(config.retryDelay ?? 0)
  let retries = 0

  const mayRetry = (error: unknown) =>
    retries < retryLimit &&
    (errorMessagesToRetry?.some(text => text === fieldOfError(error, 'message')) ?? true)

  return async (...args: Args): Promise<Awaited<Result>> => {
    const account = watchAccount()
    while (true) {
      if (!account.isCurrent()) throw new LoggedOutError()
      try {
        const result = fn(...args)
        if (result instanceof Error) throw result
        return await result
      } catch (error) {
        const msgData = {error, args, fname: fn.name, retryLimit, retries}
        logger?.warn({msgData}, 'Retry due to error')
        if (!mayRetry(error)) {
          logger?.error({msgData}, 'Retry limit exhausted')
          throw error
        }
        retries += 1
        if (retryDelay > 0) await sleep(retryDelay)
      }
    }
  }
}
