import {noop} from '@vandro/utils'
import {onPausesEnd} from '~/platform/patience'
import type {Connection, SocketOptions} from '~/platform/socket/contract'

const PREPARE_AGAIN_MS = 5000
/** Some networks let no socket through and don't refuse it either: its library would wait for twenty seconds. */
const LONGEST_TRIAL_MS = 7000

interface LinkOptions extends Omit<SocketOptions, 'endpoint'> {
  getEndpoint(): Promise<string>
}

/** One life of the socket, from `initRtp` to `close`, with all its losses and reconnections. */
export function createLink({getEndpoint, onOpen, onClose, onFailure, ...options}: LinkOptions) {
  let connection: Connection | undefined
  let isEnded = false
  let timer: ReturnType<typeof setTimeout> | undefined
  let settle: (failure?: unknown) => void = noop

  /** Fails with the first attempt, although more follow. */
  const firstAttempt = new Promise<void>((resolve, reject) => {
    settle = failure => (failure ? reject(failure) : resolve())
  })

  /** While it isn't known whether the socket will open: at first, after a loss, and when its pauses have been ended. */
  let trial: Promise<void> | undefined
  let endTrial = noop
  let trialTimer: ReturnType<typeof setTimeout> | undefined

  function beginTrial() {
    if (connection?.isOpen()) return
    clearTimeout(trialTimer)
    trialTimer = setTimeout(() => fail(new Error('The socket did not open in time')), LONGEST_TRIAL_MS)
    trial ??= new Promise(resolve => {
      endTrial = () => {
        clearTimeout(trialTimer)
        trial = undefined
        resolve()
      }
    })
  }
  beginTrial()
  const stopListening = onPausesEnd(beginTrial)

  function fail(error: Error, isRefusal = false) {
    settle(error)
    endTrial()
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
          endTrial()
          onOpen()
        },
        onClose(reason) {
          beginTrial()
          onClose(reason)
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
    /** Whether it has opened: known when its trial has ended, or has taken too long. */
    async opens() {
      // Whoever asks because its pauses have ended may have heard of it before this link.
      await Promise.resolve()
      await trial
      return connection?.isOpen() ?? false
    },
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
      stopListening()
      settle()
      endTrial()
    },
  }
}

export type Link = ReturnType<typeof createLink>
