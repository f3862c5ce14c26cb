import {noop} from '@vandro/utils'

export const NETWORK_REQUEST_TIMEOUT_ERROR_TEXT = 'operation timeout after:'

/** Fails when the operation takes longer. The operation itself goes on, and what it gives later is dropped. */
export function timeout<Result>(limitMs: number, operation: Promise<Result>): Promise<Result> {
  return new Promise((resolve, reject) => {
    const giveUp = () => reject(new Error(`${NETWORK_REQUEST_TIMEOUT_ERROR_TEXT} ${limitMs} ms`))
    const timer = setTimeout(giveUp, limitMs)
    operation.then(resolve, reject).finally(() => clearTimeout(timer))
  })
}

const SIDE_SERVER_LIMIT_MS = 3000

/**
 * Waits for a server that only serves the marketplace, such as the analytics or the push sender: a few seconds at most,
 * for the specialist needs nothing of it. Never fails, and the request itself goes on.
 */
export const waitBriefly = (request: Promise<unknown>) =>
  timeout(SIDE_SERVER_LIMIT_MS, request).then(noop, noop)

export const isTimeoutError = (error: unknown) =>
  error instanceof Error && error.message.includes(NETWORK_REQUEST_TIMEOUT_ERROR_TEXT)
