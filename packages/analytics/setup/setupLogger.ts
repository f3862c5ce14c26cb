/*
 * Gives the main logger and the client metrics logger the same fetchers, query client and crash
 * report callbacks, from one object.
 */
import type {QueryClient} from '@tanstack/react-query'
import {initLogger} from '@vandro/ke-logger/mainLogger'
import {initClientMetricsLogger} from '@vandro/ke-logger/metricsLogger'
import {isTestEnv} from '@vandro/utils'
import once from 'lodash/once'
import {appIdFetcher, baseFetcher, routeFetcher} from '../diagnostics/logFetchers'
import {crashReportCallbacks, logToCrashlytics} from '../diagnostics/logToCrashlytics'

/** Starts both loggers. Only the first call counts. */
export const setupLogger = once((queryClient: QueryClient) => {
  if (isTestEnv) return
  const setup = {
    fetchers: [appIdFetcher, baseFetcher, routeFetcher],
    context: {queryClient},
    callbacks: crashReportCallbacks,
  }
  // Only the main logger is given `logToCrashlytics`; an option put into `setup` reaches both.
  initLogger({...setup, logToCrashlytics})
  initClientMetricsLogger(setup)
})
