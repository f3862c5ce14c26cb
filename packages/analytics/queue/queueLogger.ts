/*
 * Keeps the one logger to which the queue's code reports its troubles, each with the analytics tag
 * and an action. It is shared by the module, so the last `setQueueLogger` holds for every service.
 */
import {debugConsole} from '@vandro/ke-common/release/debugConsole'
import {LEVELS, type Logger} from '@vandro/ke-logger'
import {loggerOf} from '@vandro/ke-logger/levels'

const LOGGER_TAGS = ['#analytics_v2']

/** Prints, until a service is started with the app's logger. */
let logger = loggerOf(
  level => (data, message) => debugConsole[level >= LEVELS.ERROR ? 'error' : 'warn'](message, data),
)

export function setQueueLogger(appLogger: Logger) {
  logger = appLogger
}

export function logTrouble(level: 'warn' | 'error', action: string, message: string, error?: unknown) {
  logger[level]({error, tags: LOGGER_TAGS, event: {action}}, message)
}
