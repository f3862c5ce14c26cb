/*
 * Gives the identity check its own error and one place to log it. The thrower picks a type, which
 * sets the message, and passes what went wrong as `cause`; logSumSubError writes both.
 */
import {DomainEnum, LogTags, logger} from '@vandro/ke-logger'
import {fieldOfError} from '@vandro/network/networkErrors'

export enum SumSubErrorType {
  FAILED_TO_CHECK_AVAILABILITY = 'FAILED_TO_CHECK_AVAILABILITY',
  FAILED_TO_UPDATE_TOKEN = 'FAILED_TO_UPDATE_TOKEN',
  FAILED_TO_FETCH = 'FAILED_TO_FETCH',
  NO_PROFILE_ID = 'NO_PROFILE_ID',
  SDK_ERROR = 'SDK_ERROR',
}

/**
 * The Record type makes a new error type without a message fail to compile.
 */
const MESSAGES: Record<SumSubErrorType, string> = {
  FAILED_TO_CHECK_AVAILABILITY: 'Не удалось загрузить данные доступности запуска виджета Sum&Substance',
  FAILED_TO_UPDATE_TOKEN: 'Не удалось обновить токен для Sum&Substance',
  FAILED_TO_FETCH: 'Не удалось загрузить данные для Sum&Substance',
  NO_PROFILE_ID: 'Данные для Sum&Substance были получены, но не удалось достать profileId',
  SDK_ERROR: 'Ошибка при запуске виджета Sum&Substance',
}

const ALREADY_OPEN = 'Aborted since another instance is in use!'

export class SumSubError extends Error {
  constructor(type: SumSubErrorType, cause?: unknown) {
    // The type is not kept on the error: afterwards only the message tells the cases apart.
    super(MESSAGES[type], {cause})
  }
}

export function logSumSubError({message, cause}: SumSubError) {
  // Compares the cause, since the error's own message comes from MESSAGES. The text has to match
  // whole; then the check is merely open already, and nothing is logged.
  if (fieldOfError(cause, 'message') === ALREADY_OPEN) return
  logger.error(
    {msgData: {error: cause}, tags: [DomainEnum.KE_PROFILE, DomainEnum.KE_PROFILE_VERIFICATION]},
    `${LogTags.SumSub} ${message}`,
  )
}
