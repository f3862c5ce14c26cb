import {loggerOf} from './levels'

const silent = () => () => {}

/** Silent until `initLogger` gives it its methods; the object stays the same, so anybody may hold it. */
export const logger = loggerOf(silent)

/** For measurements. Silent until `initClientMetricsLogger`. */
export const clientMetricsLogger = loggerOf(silent)
