import type {LevelName, Logger, LogMethod} from './types'

export const LEVELS = {TRACE: 10, DEBUG: 20, INFO: 30, WARN: 40, ERROR: 50, FATAL: 60} as const

/** A logger of six methods that differ only in their level. */
export const loggerOf = (methodAt: (level: number, name: LevelName) => LogMethod): Logger => ({
  trace: methodAt(LEVELS.TRACE, 'trace'),
  debug: methodAt(LEVELS.DEBUG, 'debug'),
  info: methodAt(LEVELS.INFO, 'info'),
  warn: methodAt(LEVELS.WARN, 'warn'),
  error: methodAt(LEVELS.ERROR, 'error'),
  fatal: methodAt(LEVELS.FATAL, 'fatal'),
})
