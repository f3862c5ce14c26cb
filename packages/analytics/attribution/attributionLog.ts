/*
 * Logs at the given level under the `KE_CORE` tag, with `msgData` beside the message.
 */
import {DomainEnum, type LevelName, logger} from '@vandro/ke-logger'

export const log = (level: LevelName, message: string, msgData?: object) =>
  logger[level]({msgData, tags: [DomainEnum.KE_CORE]}, message)
