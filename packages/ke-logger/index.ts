// Nearly everything logs, so this door brings neither the database nor the network with it.
// What starts and steers the loggers is imported from `mainLogger` and `metricsLogger`.
export {chooseErrorLogLevel} from './chooseErrorLogLevel'
export {DomainEnum} from './DomainEnum'
export {LogTags} from './LogTags'
export {LEVELS} from './levels'
export {clientMetricsLogger, logger} from './logger'
export {invalidateLoggerQueries} from './loggerQueries'
export {serializeError} from './serializeError'
export type {Fetcher, FetcherContext, LevelName, LogData, Logger} from './types'
