import type {LevelName} from '@vandro/ke-logger/types'
import {type ApiV2ErrorItem, CODE_CAN_PRINT_MSG, ERROR_LEVEL_WARN} from './apiV2Types'

export class ApiError extends Error {
  override name = 'ApiError'

  constructor(
    readonly code: string,
    message: string,
  ) {
    super(message)
  }
}

/** The mobile API refused a call. */
export class ApiV2Error extends ApiError {
  override name = 'ApiV2Error'
  readonly id: ApiV2ErrorItem['id']
  readonly title: string
  readonly type: ApiV2ErrorItem['type']
  /** Without it the failure is logged as an error. */
  readonly logLevel: LevelName | undefined

  constructor({id, title, detail, type}: ApiV2ErrorItem) {
    super(detail ? CODE_CAN_PRINT_MSG : String(id), detail || title || '')
    this.id = id
    this.title = title ?? ''
    this.type = type
    this.logLevel = type === ERROR_LEVEL_WARN ? 'warn' : undefined
  }
}

export class ErrorWithLogLevel extends Error {
  override name = 'ErrorWithLogLevel'

  constructor(
    message: string,
    readonly logLevel: LevelName = 'warn',
    readonly compoundMessage?: string,
  ) {
    super(message)
  }
}

/** The server's text, where it was written for the specialist. */
export const getMessageFromError = (error: unknown) =>
  error instanceof ApiV2Error && error.code === CODE_CAN_PRINT_MSG ? error.message : null
