/*
 * Asks a fetcher up to five times and reports to the debug console when it gives up.
 */
import {debugConsole} from '@vandro/ke-common/release/debugConsole'
import {retry} from '@vandro/utils/retry'

export const retryFetcher = (fetcher: () => Promise<object>) =>
  retry(fetcher, {
    attempts: 5,
    onGiveUp: () => debugConsole.error('Logger retry has failed and returned empty data'),
  })
