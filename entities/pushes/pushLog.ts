import {DomainEnum, logger} from '@vandro/ke-logger'

export const PUSH_LOG_TAGS = [DomainEnum.KE_CORE, DomainEnum.KE_TECH]

/** For a `catch`: the specialist is never told of a failure around pushes. */
export const warnOf = (message: string) => (error: unknown) =>
  logger.warn({msgData: {error}, tags: PUSH_LOG_TAGS}, message)

/** The road of a push can be followed with one breakpoint here. It writes nothing: pushes hold people's messages. */
export function debugLog(_point: string, ..._values: unknown[]) {}
