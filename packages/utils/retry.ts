import {sleep} from './promises'

interface RetryOptions {
  /** The last pause in milliseconds. Each earlier one is `factor` times shorter. */
  maxTimeout?: number
  attempts?: number
  factor?: number
  onGiveUp?(): void
}

/** Never fails: after the last attempt, and the pause that follows it, it gives an empty object. */
export async function retry(
  task: () => Promise<object>,
  {maxTimeout = 10_000, attempts = 3, factor = 2, onGiveUp}: RetryOptions = {},
): Promise<object> {
  for (let left = attempts; left > 0; left--) {
    try {
      return await task()
    } catch {
      await sleep(maxTimeout / factor ** (left - 1))
    }
  }
  onGiveUp?.()
  return {}
}
