import {noop} from '@vandro/utils'
import type {Connection, SocketOptions} from '~/platform/socket/contract'

const PREPARE_AGAIN_MS = 5000

interface LinkOptions extends Omit<SocketOptions, 'endpoint'> {
  getEndpoint(): Promise<string>
}

/** One life of the socket, from `initRtp` to `close`, with all its losses and reconnections. */
export function createLink({getEndpoint, onOpen, onFailure, ...options}: LinkOptions) {
  let connection: Connection | undefined
  let isEnded = false
  let timer: ReturnType<typeof setTimeout> | undefined
  let settle: (failure?: unknown) => void = noop

  /** Fails with the first attempt, although more follow. */
  const firstAttempt = new Promise<void>((resolve, reject) => {
    settle = failure => (failure ? reject(failure) : resolve())
  })

  function fail(error: Error, isRefusal = false) {
    settle(error)
    onFailure(error, isRefusal)
  }

  async function connect() {
    try {
      // The socket's library is large, and the first screen doesn't need it.
      const [{socket}, endpoint] = await Promise.all([import('~/platform/socket'), getEndpoint()])
      if (isEnded) return
      connection = socket.connect({
        ...options,
        endpoint,
        onFailure: fail,
        onOpen() {
          settle()
          onOpen()
        },
      })
    } catch (cause) {
      if (isEnded) return
      fail(new Error('The socket could not be prepared', {cause}))
      timer = setTimeout(connect, PREPARE_AGAIN_MS)
    }
  }
  void connect()

  return {
    firstAttempt,
    isOpen: () => connection?.isOpen() ?? false,
    emit: (name: string, payload: unknown) => connection?.emit(name, payload),
    /** Callers don't wait for `initRtp`, so a question waits for the first attempt. Later it fails at once. */
    async ask(name: string, payload: unknown) {
      await firstAttempt.catch(noop)
      if (!connection) throw new Error('The socket is not open')
      return connection.ask(name, payload)
    },
    end() {
      isEnded = true
      clearTimeout(timer)
      connection?.close()
      settle()
    },
  }
}

export type Link = ReturnType<typeof createLink>
