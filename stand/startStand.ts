import {createServer, type IncomingMessage} from 'node:http'
import type {AddressInfo} from 'node:net'
import {SAMPLE_ACCOUNTS, type SampleAccount} from './accounts'
import {createHttpAnswering} from './answerHttp'
import {createAnswering} from './control/answering'
import {createControl} from './control/control'
import {createJournal} from './control/journal'
import {createRules} from './control/rules'
import {loadDomains} from './domains'
import {wakeClients} from './domains/chats/wakeClients'
import {createMarketplace} from './marketplace'
import {answerAppFile} from './transports/appFiles'
import {answerFromBundler, forwardSockets} from './transports/bundler'
import {sendAnswer} from './transports/http'
import {attachSockets} from './transports/sockets'
import type {World} from './world'

export interface StandSettings {
  /** 0 takes any free port. */
  port?: number
  /** The loopback address unless told otherwise. */
  host?: string
  /** The built app. */
  appFolder: string
  /** Takes the app from a running bundler and not from the folder. */
  bundler?: URL
  /** The sample clients read, type and answer by themselves. For a person who tries the app, not for tests. */
  withLiveClients?: boolean
}

/** Under this name a browser trusts the page as it would over https, which SQLite and the file cache ask for. */
const NAMED_LOCALHOST = ['127.0.0.1', '0.0.0.0', '::', '::1']

export type Stand = Awaited<ReturnType<typeof startStand>>

export async function startStand(settings: StandSettings) {
  const {port = 0, host = '127.0.0.1', appFolder, bundler, withLiveClients} = settings
  const journal = createJournal()
  const rules = createRules()
  const answerRequest = createAnswering(journal, rules)

  const server = createServer(async (request, response) => {
    try {
      sendAnswer(request, response, await answerHttp(request))
    } catch (error) {
      console.error(`${request.method} ${request.url} failed:`, error)
      sendAnswer(request, response, {status: 500, data: 'The stand failed; its own output says why.'})
    }
  })
  // A bundler that is at work may answer its own sockets late.
  const sockets = attachSockets(server, () => marketplace, answerRequest, {endsOthers: !bundler})
  function createFresh() {
    const fresh = createMarketplace(loadDomains(), sockets.emit)
    if (withLiveClients) fresh.world.use(wakeClients)
    return fresh
  }
  let marketplace = createFresh()
  const current = () => marketplace

  const reset = () => {
    rules.clear()
    rules.release()
    sockets.disconnectAll()
    marketplace = createFresh()
    journal.clear()
  }
  const control = createControl({journal, rules, current, reset, ...sockets})
  const answerApp = (request: IncomingMessage) =>
    bundler ? answerFromBundler(bundler, request, host) : answerAppFile(appFolder, request.url ?? '/')
  const answerHttp = createHttpAnswering({current, answerRequest, control, answerApp, host})
  const dropForwardedSockets = bundler && forwardSockets(server, bundler, host)

  await new Promise<void>((resolve, reject) => {
    server.once('error', reject)
    server.listen(port, host, resolve)
  })

  return {
    url: `http://${NAMED_LOCALHOST.includes(host) ? 'localhost' : host}:${(server.address() as AddressInfo).port}`,
    journal,
    rules,
    reset,
    emit: sockets.emit,
    dropSockets: sockets.disconnectAll,
    /** The subscription fields that somebody listens to now. */
    listenedFields: () => marketplace.subscriptions.listenedFields(),
    /** Starts a session as a finished login does, and gives its token. */
    signIn: (name: SampleAccount) => marketplace.accounts.signIn(SAMPLE_ACCOUNTS[name]),
    /** The data of a domain, as the other domains reach it: `stand.use(createOrders).publish(3)`. */
    use: <T>(create: (world: World) => T) => marketplace.world.use(create),
    async close() {
      rules.release()
      // First, because closing the sockets waits for every connection, also one that a browser opened and never used.
      server.close().closeAllConnections()
      dropForwardedSockets?.()
      await sockets.close()
    },
  }
}
