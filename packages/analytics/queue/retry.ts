import {noop, sleep} from '@vandro/utils'
import {logTrouble} from './queueLogger'

/**
 * The operation's first result that is not empty; the common `retry` would take any. Never fails: after the last attempt
 * it gives an empty object. Each pause is `factor` times as long as the one before, and with the usual factor they last a
 * little less than the timeout together.
 */
export async function retry<Result extends object>(
  operation: () => Promise<Result | null | undefined>,
  {timeout = 10_000, attempts = 5, factor = 2} = {},
): Promise<Partial<Result>> {
  for (let attempt = 0; attempt < attempts; attempt++) {
    if (attempt > 0) await sleep(timeout / factor ** (attempts - attempt))
    const result = await Promise.resolve().then(operation).catch(noop)
    if (result) return result
  }
  logTrouble('error', 'retriesLeft', 'Analytics retry has failed and returned empty data')
  return {}
}
