/*
 * Holds logger controllers by name in one map for the whole app, so code can reach a logger
 * without being handed it. A name has to be set before it is asked for, since the lookups throw
 * otherwise.
 */
import type {LoggerController} from './createLogger'

/** Only `LoggersTestProvider` registers under this name; the app's main logger is `logger`. */
export const CLIENT_LOGGER = 'client-logger'
export const CLIENT_METRICS_LOGGER = 'client-metrics-logger'

const controllers = new Map<string, LoggerController>()

export function setLogger(name: string, controller: LoggerController) {
  // A second controller under the same name replaces the first, which is not destroyed.
  controllers.set(name, controller)
}

export function getLoggerController(name: string): LoggerController {
  const controller = controllers.get(name)
  if (!controller) throw new Error(`Logger ${name} is not initialized`)
  return controller
}

export const getLoggerInstance = (name: string) => getLoggerController(name).logger

export const getClientLoggerInstance = () => getLoggerInstance(CLIENT_LOGGER)
