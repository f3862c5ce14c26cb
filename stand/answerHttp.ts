/*
 * Takes an HTTP request to the stand and picks who answers it, trying in turn the control address,
 * the mobile API, the gateways, a domain's route and the app's files. For the APIs and the routes
 * the answer is made in a callback given to `answerRequest` along with a description of the
 * request, so that function stands between the question and its answer. The body is read once,
 * before the choice, and handed on as a buffer. The marketplace is asked for through `current()`
 * at each use and not kept.
 */
import type {IncomingMessage} from 'node:http'
import type {Anyone, Route} from './contract'
import type {Answer, AnswerRequest} from './control/answering'
import {isOwnCaller} from './control/isOwnCaller'
import type {CurrentMarketplace} from './marketplace'
import {operationName, readGraphqlCall} from './transports/graphql'
import {readBody} from './transports/http'
import {answerMobileCall, readMobileCall} from './transports/mobileApi'

const MOBILE_API = '/mobile/kedesk/v2/'
const GRAPHQL_ADDRESSES = ['/warp/v2/graphql', '/api/pushsender/graphql']
const CONTROL = '/__stand/'

interface Services {
  current: CurrentMarketplace
  answerRequest: AnswerRequest
  control: (method: string, name: string, body: Buffer) => Answer
  answerApp: AnswerApp
  /** What the stand listens on. */
  host: string
}

/** Answers every address that belongs to no one else, with the app's files. */
type AnswerApp = (request: IncomingMessage) => Promise<Answer>

/** Finds who answers a request: the control address, one of the two APIs, a domain's own address, or the app's files. */
export function createHttpAnswering({current, answerRequest, control, answerApp, host}: Services) {
  return async (request: IncomingMessage): Promise<Answer | null> => {
    const {headers, method = 'GET'} = request
    // A request's URL has no origin, so a base is needed to parse it; only the path and the query
    // are used.
    const {pathname: path, searchParams: query} = new URL(request.url ?? '/', 'http://stand')
    if (method === 'OPTIONS') return {status: 204}

    const body = await readBody(request)
    if (path.startsWith(CONTROL)) {
      if (!isOwnCaller(headers, host)) return {status: 403, data: {error: 'Only for callers on this address'}}
      return control(method, path.slice(CONTROL.length), body)
    }

    const caller = current().accounts.whoSends(headers)
    if (method === 'POST' && path === MOBILE_API) return answerMobile(body, caller)
    if (method === 'POST' && GRAPHQL_ADDRESSES.includes(path)) return answerGraphql(body, caller)

    const route = current().routes.find(candidate => candidate.method === method && leadsTo(candidate, path))
    // A GET without a route goes to the app's files, past `answerRequest`. Any other method
    // without one goes through it and ends in the 404 below.
    if (!route && method === 'GET') return answerApp(request)
    return answerRequest(
      {kind: 'http', name: path, headers, query: Object.fromEntries(query), data: readable(body)},
      async () => {
        if (!route) return {status: 404, data: `Nothing answers ${method} ${path}`}
        const {
          status = 200,
          body: data,
          headers: own,
        } = await route.answer({path, query, headers, body, caller})
        return {status, data, headers: own}
      },
    )
  }

  async function answerMobile(body: Buffer, caller: Anyone) {
    const call = await readMobileCall(body, caller.headers['content-type'])
    const answer = await answerRequest(
      {kind: 'mobile', name: call.method, headers: caller.headers, data: call.data},
      () => answerMobileCall(call, current().mobile[call.method], caller),
    )
    // A null answer is handed on as null. The mobile API's `errors` is a list even when there are
    // none; the gateway's is passed as it is.
    return answer && {status: answer.status, data: {data: answer.data, errors: answer.errors ?? []}}
  }

  async function answerGraphql(body: Buffer, caller: Anyone) {
    const {query, variables} = await readGraphqlCall(body, caller.headers['content-type'])
    const answer = await answerRequest(
      {kind: 'graphql', name: operationName(query), headers: caller.headers, data: variables},
      () => current().gateway(query, variables, caller),
    )
    return answer && {status: answer.status, data: {data: answer.data, errors: answer.errors}}
  }
}

const leadsTo = ({path}: Route, asked: string) =>
  path.endsWith('/*') ? asked.startsWith(path.slice(0, -1)) : asked === path

/**
 * Only for the description of the request: a route gets the raw buffer. What doesn't parse as JSON
 * stays text.
 */
function readable(body: Buffer): unknown {
  const text = String(body)
  try {
    return JSON.parse(text)
  } catch {
    return text
  }
}
