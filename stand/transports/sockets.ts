import type {Server as HttpServer} from 'node:http'
import {Server, type Socket} from 'socket.io'
import type {Anyone} from '../contract'
import type {AnswerRequest} from '../control/answering'
import type {CurrentMarketplace} from '../marketplace'
import type {Emit} from '../world'
import {operationName} from './graphql'

interface GraphqlMessage {
  query: string
  variables?: Record<string, unknown>
}

/**
 * The realtime socket. The client shows its token in the handshake and then gets messages under their type's name;
 * "GQL_EXEC" runs a document and answers through the acknowledgement.
 */
export function attachSockets(server: HttpServer, current: CurrentMarketplace, answerRequest: AnswerRequest) {
  const io = new Server(server, {path: '/socket.io', transports: ['websocket'], serveClient: false})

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
    if (accountId) socket.join(accountId)

    socket.on(
      'GQL_EXEC',
      async ({query, variables = {}}: GraphqlMessage, reply: (answer: unknown) => void) => {
        const caller = whoConnects(socket)
        const answer = await answerRequest(
          {kind: 'socket', name: operationName(query), headers: caller.headers, data: variables},
          () => current().gateway(query, variables, caller),
        )
        if (answer) reply({data: answer.data, errors: answer.errors})
      },
    )
  })

  const emit: Emit = (event, payload, accountId) => {
    const receivers = accountId ? io.to(accountId) : io
    receivers.emit(event, payload)
  }

  return {emit, disconnectAll: () => io.disconnectSockets(true), close: () => io.close()}
}
