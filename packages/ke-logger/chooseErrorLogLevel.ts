import {logger} from './logger'
import {fieldsOf, serializeError} from './serializeError'
import type {LevelName} from './types'

const isLevelName = (name: unknown): name is LevelName => Object.keys(logger).some(known => known === name)

/**
 * Logs an error at the level that it carries in `logLevel`, else as an error. `errorData` is the error itself, or an
 * object with the error under `error` or `err` beside `tags` and details.
 */
export function chooseErrorLogLevel(errorData: unknown, message = '') {
  const {tags, ...msgData} = fieldsOf(errorData)
  const level = [errorData, msgData.error, msgData.err].map(value => fieldsOf(value).logLevel).find(Boolean)
  logger[isLevelName(level) ? level : 'error'](
    {msgData, error: serializeError(errorData), tags: Array.isArray(tags) ? [...tags] : undefined},
    message,
  )
}
