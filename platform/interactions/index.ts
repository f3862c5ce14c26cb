import type {Interactions} from './contract'

/** An endless stream of small work must not hold a task back for ever. */
const LONGEST_WAIT_MS = 500

/**
 * Phones and browsers alike. The toolkit's own queue is gone on phones, and in a browser a spinner that turns
 * without end would stop it.
 */
export const interactions: Interactions = {
  runAfter(task, longestWaitMs = LONGEST_WAIT_MS) {
    // Safari has no idle callbacks.
    if (!globalThis.requestIdleCallback) {
      const timer = setTimeout(task, 0)
      return () => clearTimeout(timer)
    }
    const request = requestIdleCallback(() => task(), {timeout: longestWaitMs})
    return () => cancelIdleCallback(request)
  },
}
