import {noop} from '@vandro/utils'
import type {DomainDirectiveEnum} from './schema.generated'

type NetworkLogData = {msgData?: Record<string, unknown>; tags?: DomainDirectiveEnum[]}

export type NetworkLogger = Record<
  'debug' | 'info' | 'warn' | 'error',
  (data: NetworkLogData, message: string) => void
>

/** The app's logger sends through this package, so it can't be imported here: start-up lends its methods to this one. */
export const networkLogger: NetworkLogger = {debug: noop, info: noop, warn: noop, error: noop}
