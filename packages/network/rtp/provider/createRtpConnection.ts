// No screen reaches this: features use the socket of `rtp.ts`.
import {noop} from '@vandro/utils'
import type {RtpHandler} from '../createRtp'
import {initRtp, rtp} from '../rtp'
import {SOCK_CLOSE_EVENT, SOCK_OPEN_EVENT} from '../rtpEvents'
import {createSharedSubscriptions} from './createSharedSubscriptions'
import {createTurns, type Turns} from './createTurns'

const CONNECTION_TIMEOUT_MS = 30_000

export interface RtpConnectionStatus {
  isInited: boolean
  isOpened: boolean
}

/** The socket as screens share it. */
export function createRtpConnection(
  report: (change: Partial<RtpConnectionStatus>) => void,
  onTimeout: () => void,
) {
  const {gqlSubscriptions, subscribe, renewAll, forgetAll} = createSharedSubscriptions()
  const eventGroups = new Map<string, Turns>()
  let timer: ReturnType<typeof setTimeout> | undefined
  let closings = 0

  function onOpen() {
    clearTimeout(timer)
    report({isOpened: true})
  }

  function onClose() {
    report({isOpened: false})
    forgetAll()
  }

  async function initConnection() {
    const closingsBefore = closings
    clearTimeout(timer)
    timer = setTimeout(onTimeout, CONNECTION_TIMEOUT_MS)
    // After a failed attempt the socket keeps trying, and the timer tells when that takes too long.
    await initRtp().catch(noop)
    if (closings !== closingsBefore) return

    report({isInited: true})
    rtp.on(SOCK_OPEN_EVENT, onOpen).on(SOCK_CLOSE_EVENT, onClose)
    if (rtp.isOpened()) onOpen()
    await renewAll()
  }

  function closeConnection({clearSubscriptions = true} = {}) {
    closings += 1
    rtp.off(SOCK_OPEN_EVENT, onOpen).off(SOCK_CLOSE_EVENT, onClose).close()
    report({isOpened: false})
    if (clearSubscriptions) forgetAll()
    clearTimeout(timer)
  }

  /** Of the subscribers with one id, only the first hears the event. */
  function rtpSubscribe<Payload>(event: string, handler: RtpHandler<Payload>, subscriberId: string) {
    const key = `${event}_${subscriberId}`
    const group = eventGroups.get(key) ?? createTurns(() => eventGroups.delete(key))
    eventGroups.set(key, group)
    return group.join(() => {
      // The next in turn may bring the same function, and must not lose it when this one leaves.
      const own = (payload: Payload) => handler(payload)
      rtp.on(event, own)
      return {closed: false, unsubscribe: () => rtp.off(event, own)}
    })
  }

  return {rtpClient: rtp, gqlSubscriptions, initConnection, closeConnection, rtpSubscribe, subscribe}
}

export type RtpConnection = ReturnType<typeof createRtpConnection>
