/*
 * Starts the app's main logger and puts working methods on the shared `logger`. Each call
 * completes a copy of the data for the queue and, from INFO up, reports the original data to
 * Crashlytics if a callback was given.
 */
import type {QueueCallbacks} from '@vandro/batch-data-tools'
import once from 'lodash/once'
import {createLogger, type LoggerSetup} from './createLogger'
import {LEVELS, loggerOf} from './levels'
import {logger} from './logger'
import {setLoggerQueryCache} from './loggerQueries'
import {fieldsOf, getSerializedError} from './serializeError'
import type {FetcherContext, LogData} from './types'

const LOGGER_INDEX = 'ke-client-logs'
const LOGGER_INTERVAL = 3000

/**
 * `once` lets the functions below share a single controller. Importing the module creates nothing;
 * whichever of them is called first creates it, even if that is not `initLogger`.
 */
const controller = once(() => createLogger(LOGGER_INDEX, 'logger_db', {interval: LOGGER_INTERVAL}))

interface MainLoggerSetup extends LoggerSetup {
  logToCrashlytics?: (data: LogData, message: string, asError?: boolean) => unknown
}

/** Gives `logger` its voice. */
export function initLogger({fetchers, context, callbacks, logToCrashlytics}: MainLoggerSetup) {
  const main = controller()
  main.init()
  main.setLoggerFetcherContext(context)
  main.setCallbacks(callbacks)
  main.setLoggerFetchers(fetchers)
  setLoggerQueryCache(context.queryClient)

  const methods = loggerOf((level, name) => (data, message, extraFetchers) => {
    main.logger[name](completed(data, message), message, extraFetchers)
    // ERROR and FATAL pass `true` as the third argument, INFO and WARN leave it out, and lower
    // levels are not reported.
    if (level >= LEVELS.ERROR) logToCrashlytics?.(data, message, true)
    else if (level >= LEVELS.INFO) logToCrashlytics?.(data, message)
  })
  Object.assign(logger, methods)
}

/** The log server groups records by their event's category, and finds stack traces under `error`. */
function completed(data: LogData, message: string): LogData {
  const {error} = fieldsOf(data.msgData)
  // The spread comes first so that the two fields below it win. With the message 'Текст' and no
  // category the event gets `{category: 'Текст'}`, while a category 'own' stays. Likewise a given
  // `error` goes before one found in `msgData`.
  return {
    ...data,
    event: {...data.event, category: data.event?.category ?? message},
    error: data.error ?? (error instanceof Error ? getSerializedError(error) : undefined),
  }
}

export const sendLogsForce = () => controller().sendLogsForce()
export const destroyLogger = () => controller().destroy()
export const setLoggerCallbacks = (callbacks: Partial<QueueCallbacks>) => controller().setCallbacks(callbacks)
export const setLoggerFetcherContext = (context: FetcherContext) =>
  controller().setLoggerFetcherContext(context)
