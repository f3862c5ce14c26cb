/*
 * Carries GraphQL documents and events between clients and the marketplace over socket.io. Each
 * document goes through `answerRequest` and its answer returns in the acknowledgement, while a
 * subscription's events come later as separate messages with its id. The marketplace is fetched
 * through `current()` at each use rather than kept.
 */
import type {Server as HttpServer} from 'node:http'
import {Server, type Socket} from 'socket.io'
import {GQL_MESSAGES} from '../../packages/network/rtp/rtpEvents'
import type {Anyone} from '../contract'
import type {Answer, AnswerRequest} from '../control/answering'
import type {CurrentMarketplace} from '../marketplace'
import type {Emit} from '../world'
import {operationName} from './graphql'

interface GraphqlMessage {
  /** Of a subscription. */
  id: number
  query: string
  variables?: Record<string, unknown>
}

type Reply = (answer: unknown) => void

/**
 * The realtime socket. The client shows its token in the handshake and then gets messages under their type's name.
 * Documents are answered through the acknowledgement.
 */
export function attachSockets(
  server: HttpServer,
  current: CurrentMarketplace,
  answerRequest: AnswerRequest,
  {endsOthers}: {endsOthers: boolean},
) {
  // `destroyUpgrade` ends upgrade requests to other paths, so it has to be off when another
  // handler on the same HTTP server takes them.
  const io = new Server(server, {
    path: '/socket.io',
    transports: ['websocket'],
    serveClient: false,
    destroyUpgrade: endsOthers,
  })

  // Runs again for each document, so the account is looked up anew from the token. Headers from
  // the auth payload win over handshake headers of the same name.
  const whoConnects = (socket: Socket): Anyone => {
    const {token, headers} = socket.handshake.auth
    return {
      token,
      headers: {...socket.handshake.headers, ...headers},
      account: current().accounts.byToken(String(token)),
    }
  }

  io.use((socket, next) => next(whoConnects(socket).account ? undefined : new Error('Access denied')))

  io.on('connection', socket => {
    const accountId = whoConnects(socket).account?.id
    // The room named after the account gathers its sockets, which is how `emit` reaches one
    // account.
    if (accountId) socket.join(accountId)
    const subscriptions = new Map<number, AbortController>()

    function onDocument(
      name: string,
      work: (call: Required<GraphqlMessage>, caller: Anyone) => Promise<Answer>,
    ) {
      socket.on(name, async ({id, query, variables = {}}: GraphqlMessage, reply: Reply) => {
        const caller = whoConnects(socket)
        const answer = await answerRequest(
          {kind: 'socket', name: operationName(query), headers: caller.headers, data: variables},
          () => work({id, query, variables}, caller),
        )
        if (answer) reply({data: answer.data, errors: answer.errors})
        // As a lost network does, so that the client comes back by itself at once.
        else socket.conn.close()
      })
    }

    onDocument(GQL_MESSAGES.execute, ({query, variables}, caller) =>
      current().gateway(query, variables, caller),
    )

    onDocument(GQL_MESSAGES.subscribe, ({id, ...call}, caller) => {
      const ending = new AbortController()
      // Stored before the subscribing starts, so that an unsubscribe or a disconnect in the
      // meantime still aborts the signal and `add` then registers nothing.
      subscriptions.set(id, ending)
      const send = ({data, errors}: Answer) => socket.emit(GQL_MESSAGES.event, {id, data, errors})
      return current().subscriptions.subscribe({...call, caller, send, signal: ending.signal})
    })

    socket.on(GQL_MESSAGES.unsubscribe, ({id}: {id: number}) => {
      subscriptions.get(id)?.abort()
      subscriptions.delete(id)
    })

    socket.on('disconnect', () => {
      for (const ending of subscriptions.values()) ending.abort()
    })
  })

  const emit: Emit = (event, payload, accountId) => {
    const {subscriptions} = current()
    // An event named after a subscription field never goes out as a plain message, even when
    // nobody subscribes to it.
    if (subscriptions.hasField(event)) subscriptions.publish(event, payload, accountId)
    else (accountId ? io.to(accountId) : io).emit(event, payload)
  }

  function disconnectAll() {
    // Closing the connection underneath, instead of calling `disconnect` on the socket, leaves the
    // client's automatic reconnection working.
    for (const socket of io.sockets.sockets.values()) socket.conn.close()
  }

  return {emit, disconnectAll, close: () => io.close()}
}
