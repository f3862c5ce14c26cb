/*
 * Turns records into JSON so that data which can't be written doesn't make logging fail. The error
 * is converted when the call is made, the whole record later, with a reduced record as the
 * fallback.
 */
import {debugConsole} from '@vandro/ke-common/release/debugConsole'
import {errorMessageOf, errorSerializer} from './serializeError'
import type {LogData, LogRecord} from './types'

/** Stands in for details that cannot be written as JSON, such as those with a cycle. */
export const SERIALIZE_ERROR_TEXT = 'Logger serialize error (data will miss)'

export function withSerializedError(data: LogData): LogData {
  if (data.error === undefined || data.error === null) return data
  try {
    return {...data, error: errorSerializer(data.error)}
  } catch {
    // An error that can't be written, such as one with a cycle, stays as it is; `serializeRecord`
    // deals with it later.
    return data
  }
}

export function serializeRecord(record: LogRecord): string {
  try {
    return JSON.stringify(record)
  } catch (error) {
    debugConsole.warn('Logger serialize error:', error)
    // Only a text and two numbers are taken over, so the second `stringify` can't fail the way the
    // first did.
    const {message, level, time} = record
    const msgData = {error: SERIALIZE_ERROR_TEXT, errorMessage: errorMessageOf(error)}
    return JSON.stringify({message, level, time, data: {msgData}})
  }
}
