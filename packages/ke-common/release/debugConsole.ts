// biome-ignore-all lint/suspicious/noConsole: this is the app's one way to the console.
import {isTestBuild} from './isTestBuild'

/** A build for the store prints nothing: nobody reads it there, and each line costs time. */
const isWatched = isTestBuild || process.env.NODE_ENV !== 'production'

const printing =
  (method: 'log' | 'warn' | 'error') =>
  (...values: unknown[]) => {
    if (isWatched) console[method](...values)
  }

/** For the logger and what stands under it, which cannot log their own troubles. Everything else uses `logger`. */
export const debugConsole = {log: printing('log'), warn: printing('warn'), error: printing('error')}
