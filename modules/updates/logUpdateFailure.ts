/*
 * Logs a failed update step with the shared prefix and tag.
 */
import {DomainEnum, LogTags, logger} from '@vandro/ke-logger'

export const logUpdateFailure = (step: string, error: unknown) =>
  logger.error({msgData: {error}, tags: [DomainEnum.KE_CORE]}, `${LogTags.CodePush} ${step}`)
