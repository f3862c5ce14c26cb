import {noop} from '@vandro/utils'
import {askAnew} from '~/platform/http/underWay'
import type {gqlClient} from '../gql/gqlClient'
import type {HeaderMap} from '../headers/commonHeaders'
import type {NetworkLogger} from '../networkLogger'
import {createLink, type Link} from './createLink'
import {createSocketGql} from './createSocketGql'
import {GQL_MESSAGES, SOCK_CLOSE_EVENT, SOCK_FAILURE_EVENT, SOCK_OPEN_EVENT} from './rtpEvents'

interface RtpConfig {
  logger: NetworkLogger
  rtpEndpoint(): Promise<string>
  headers(): HeaderMap
  getToken(): Promise<string | null>
  /** Ends the session if it is over. */
  checkSession(): Promise<unknown>
  /** For questions while there is no socket. */
  http: Pick<typeof gqlClient, 'request'>
}

/** The handler names the payload that the server sends under its event. */
export type RtpHandler<Payload = never> = (payload: Payload) => void

export interface Rtp extends Pick<ReturnType<typeof createSocketGql>, 'gql' | 'gqlSubscribe'> {
  /** Handlers outlive `close`. */
  on<Payload>(event: string, handler: RtpHandler<Payload>): Rtp
  off(event: string, handler: RtpHandler): Rtp
  isOpened(): boolean
  /** Also while the socket tries to come back by itself. */
  isClosed(): boolean
  /** Whether it is wanted and doesn't open, as in networks that let none through. Known after some seconds at most. */
  isBlocked(): Promise<boolean>
  /** Until the next `initRtp`. */
  close(): void
  /** A new connection in place of the present one. Opens none after `close`. */
  reconnect(): void
}

export function createRtp({logger, rtpEndpoint, headers, getToken, checkSession, http}: RtpConfig) {
  const handlers = new Map<string, Set<RtpHandler>>()
  let link: Link | undefined
  const {gql, gqlSubscribe, receiveEvent, endStreams} = createSocketGql(() => link, http)

  /** One feature's fault must not keep the event from the others. */
  function tell(event: string, payload?: unknown) {
    for (const handler of [...(handlers.get(event) ?? [])]) {
      try {
        handler(payload as never)
      } catch (error) {
        logger.error({msgData: {error, event}, tags: ['KE_CORE']}, 'A handler of a socket event failed')
      }
    }
  }

  /** Ends with the first attempt; after a failed one the socket keeps trying. Opens nothing when it is open already. */
  async function initRtp() {
    link ??= createLink({
      getEndpoint: rtpEndpoint,
      auth: async () => ({token: await getToken(), headers: headers()}),
      onOpen() {
        askAnew()
        tell(SOCK_OPEN_EVENT)
      },
      onClose(reason) {
        endStreams(new Error(`The socket was lost: ${reason}`))
        tell(SOCK_CLOSE_EVENT)
      },
      onFailure(error, isRefusal) {
        // Without a network this comes again and again.
        logger.debug({msgData: {error}, tags: ['KE_CORE']}, 'The socket did not open')
        if (isRefusal) checkSession().catch(noop)
        tell(SOCK_FAILURE_EVENT)
      },
      onMessage(name, payload) {
        askAnew()
        if (name === GQL_MESSAGES.event) receiveEvent(payload)
        else tell(name, payload)
      },
    })
    if (!link.isOpen()) await link.firstAttempt
  }

  const rtp: Rtp = {
    gql,
    gqlSubscribe,
    on(event, handler) {
      handlers.set(event, (handlers.get(event) ?? new Set<RtpHandler>()).add(handler))
      return rtp
    },
    off(event, handler) {
      handlers.get(event)?.delete(handler)
      return rtp
    },
    isOpened: () => link?.isOpen() ?? false,
    isClosed: () => !rtp.isOpened(),
    async isBlocked() {
      const wanted = link
      return wanted !== undefined && !(await wanted.opens()) && wanted === link
    },
    close() {
      const wasOpen = rtp.isOpened()
      link?.end()
      link = undefined
      endStreams()
      if (wasOpen) tell(SOCK_CLOSE_EVENT)
    },
    reconnect() {
      if (!link) return
      rtp.close()
      initRtp().catch(noop)
    },
  }

  return {rtp, initRtp}
}
