/*
 * Joins the socket and the HTTP client into the single object through which chat code talks to the
 * server. Requests are signed if there is a signer, and failures pass through one handler that
 * decides between a result with errors and a rejection. Subscriptions and events go straight to
 * the socket. Callers usually unwrap an answer with `dataOf`, which turns listed errors back into
 * a rejection.
 */
import type {gqlClient} from '@vandro/network/gql/gqlClient'
import {isGqlError} from '@vandro/network/gql/gqlErrors'
import type {GqlDocument} from '@vandro/network/gql/gqlTypes'
import {meansLogOut} from '@vandro/network/gql/meansLogOut'
import type {HeaderMap} from '@vandro/network/headers/commonHeaders'
import {LoggedOutError} from '@vandro/network/networkErrors'
import type {Rtp, RtpHandler} from '@vandro/network/rtp/createRtp'
import {SOCK_CLOSE_EVENT, SOCK_OPEN_EVENT} from '@vandro/network/rtp/rtpEvents'
import type {ChatFiles} from '../records/records'

export interface ChatResult<Data> {
  data: Data | null
  errors?: unknown[]
}

/** The one way of the engine to the server. It adds no retry, queue or time-out. */
export interface ChatClient extends Pick<Rtp, 'gqlSubscribe' | 'isOpened' | 'reconnect'> {
  fetchGql<Data, Variables extends object>(
    document: GqlDocument<Data, Variables>,
    variables: NoInfer<Variables>,
    headers?: HeaderMap,
  ): Promise<ChatResult<Data>>
  uploadGql<Data, Variables extends object>(
    document: GqlDocument<Data, Variables>,
    variables: NoInfer<Variables>,
    files: ChatFiles,
  ): Promise<ChatResult<Data>>
  on<Payload>(event: string, handler: RtpHandler<Payload>): ChatClient
  off(event: string, handler: RtpHandler): ChatClient
  /** These two give the function that removes the handler. */
  onSockOpen(handler: () => void): () => void
  onSockClose(handler: () => void): () => void
}

interface RequestSigner {
  computeSign(variables: object): Promise<HeaderMap | undefined>
}

async function gqlErrorAsResult(error: unknown): Promise<ChatResult<never>> {
  // The log-out check comes first, because a GraphQL error that means a log-out would otherwise be
  // returned as an ordinary result. What is neither kind, such as a broken connection, is thrown
  // on unchanged.
  if (await meansLogOut(error)) throw new LoggedOutError()
  if (isGqlError(error)) return {data: null, errors: [error]}
  throw error
}

export function composeChatClient(
  socket: Pick<Rtp, 'gqlSubscribe' | 'on' | 'off' | 'isOpened' | 'reconnect'>,
  http: typeof gqlClient,
  signer?: RequestSigner,
  handleError: (error: unknown) => ChatResult<never> | Promise<ChatResult<never>> = gqlErrorAsResult,
): ChatClient {
  async function signed<Data>(variables: object, send: (sign?: HeaderMap) => Promise<{data: Data}>) {
    try {
      // Signing happens inside the `try`, so a failure to sign reaches the same handler as a
      // failure to send. Without a signer the request goes out with no added headers.
      const {data} = await send(signer && (await signer.computeSign(variables)))
      return {data}
    } catch (error) {
      return await handleError(error)
    }
  }

  const listenTo = (event: string) => (handler: () => void) => {
    // Each call makes a function of its own, so a handler given twice has two registrations and
    // each remover names just one of them. It also keeps the event's arguments from the handler.
    const registration = () => handler()
    socket.on(event, registration)
    return () => void socket.off(event, registration)
  }

  const client: ChatClient = {
    // The signature is spread last and wins over a caller's header of the same name.
    fetchGql: (document, variables, headers) =>
      signed(variables, sign => http.request(document, variables, {headers: {...headers, ...sign}})),
    uploadGql: (document, variables, files) =>
      signed(variables, headers => http.requestAsFormData(document, variables, files, {headers})),
    gqlSubscribe: (document, variables) => socket.gqlSubscribe(document, variables),
    // Gives back this client and not the socket, so chained calls stay on the narrower interface.
    on(event, handler) {
      socket.on(event, handler)
      return client
    },
    off(event, handler) {
      socket.off(event, handler)
      return client
    },
    onSockOpen: listenTo(SOCK_OPEN_EVENT),
    onSockClose: listenTo(SOCK_CLOSE_EVENT),
    isOpened: () => socket.isOpened(),
    reconnect: () => socket.reconnect(),
  }
  return client
}

/** The data of an answer. One with errors fails with their list. */
export async function dataOf<Data>(request: Promise<ChatResult<Data>>): Promise<Partial<Data>> {
  const {data, errors} = await request
  if (errors) throw errors
  // Null data becomes an empty object, so callers can destructure at once. The type is partial for
  // that reason: each field may be missing and needs its own check.
  return data ?? {}
}
