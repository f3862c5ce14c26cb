/*
 * Gives measurements a queue, a database and an index apart from the main logger's. Data passes
 * through as it is given, and the start-up also registers the controller by name for those who
 * look it up.
 */
import type {QueueCallbacks} from '@vandro/batch-data-tools'
import once from 'lodash/once'
import {createLogger, type LoggerSetup} from './createLogger'
import {loggerOf} from './levels'
import {clientMetricsLogger} from './logger'
import {CLIENT_METRICS_LOGGER, setLogger} from './registry'
import type {FetcherContext} from './types'

/**
 * No interval is given, so the default of 10000 ms applies.
 */
const controller = once(() => createLogger('ke-client-metrics', 'client-metrics-db'))

/** Gives `clientMetricsLogger` its voice. These fetchers run after those of a call, so their fields win. */
export function initClientMetricsLogger({fetchers, context, callbacks}: LoggerSetup) {
  const metrics = controller()
  metrics.init()
  metrics.setLoggerFetcherContext(context)
  metrics.setCallbacks(callbacks)

  const methods = loggerOf((_, name) => (data, message, extraFetchers = []) => {
    // The start-up's fetchers are added here and not through `setLoggerFetchers`, whose list runs
    // before a call's fetchers and would lose to them. A repeated start thus also replaces them
    // instead of adding to them.
    metrics.logger[name](data, message, [...extraFetchers, ...fetchers])
  })
  Object.assign(clientMetricsLogger, methods)
  setLogger(CLIENT_METRICS_LOGGER, metrics)
}

export const sendClientLogsForce = () => controller().sendLogsForce()
export const destroyClientMetricsLogger = () => controller().destroy()
export const setClientCallbacks = (callbacks: Partial<QueueCallbacks>) => controller().setCallbacks(callbacks)
export const setClientLoggerFetcherContext = (context: FetcherContext) =>
  controller().setLoggerFetcherContext(context)
