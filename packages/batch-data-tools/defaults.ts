import {debugConsole} from '@vandro/ke-common/release/debugConsole'
import type {QueueCallbacks} from './types'

/** The largest body that the servers take, just under 70 000 bytes. */
export const size70KB = 68 * 1024

export const printingCallbacks: Readonly<QueueCallbacks> = {onError: error => debugConsole.error(error)}
