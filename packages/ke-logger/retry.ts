import {debugConsole} from '@vandro/ke-common/debugConsole'
import {sleep} from '@vandro/utils'

/** Never fails: after the last attempt, and the pause that follows it, it gives an empty object. */
export async function retry(
  operation: () => Promise<object>,
  {maxTimeout = 10_000, attempts = 5, factor = 2} = {},
): Promise<object> {
  for (let left = attempts; left > 0; left--) {
    try {
      return await operation()
    } catch {
      await sleep(maxTimeout / factor ** (left - 1))
    }
  }
  debugConsole.error('Logger retry has failed and returned empty data')
  return {}
}
