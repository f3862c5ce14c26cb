import type {IncomingHttpHeaders} from 'node:http'
import type {AnswerOf, DataOf, FilePartOf, MobileMethod} from '@vandro/network/mobileApi/mobileContract'
import type {World} from './world'

export interface Account {
  id: string
  /** Digits only, with the country: "79990000000". */
  phone: string
  name: string
  state: 'active' | 'suspended' | 'registration'
}

/** Who sends a request. */
export interface Caller {
  account: Account
  token: string
  headers: IncomingHttpHeaders
  /** Those that came in one form with a GraphQL document. */
  files?: File[]
}

/** A caller of an operation that is open to all: perhaps nobody is signed in. */
export interface Anyone {
  account: Account | null
  token: string | null
  headers: IncomingHttpHeaders
}

/**
 * Answers a method of the mobile API or a root field of the GraphQL schema. Refused without a session, unless it
 * is wrapped in `openToAll`.
 */
// biome-ignore lint/suspicious/noExplicitAny: each operation names the data that it takes; the schema checks it for GraphQL.
export type Operation = (data: any, caller: Caller) => unknown

/** Answers a method as its feature declares it. A file comes beside the data, under the name of its part. */
type MobileOperation<Method extends MobileMethod> = (
  data: DataOf<Method> & {[Name in FilePartOf<Method>]?: File},
  caller: Caller,
) => AnswerOf<Method> | Promise<AnswerOf<Method>>

export type MobileOperations = {[Method in MobileMethod]?: MobileOperation<Method>}

/**
 * Starts a subscription to a root field, for a caller with a session. An event is a value of that field, published by
 * `world.emit(field, value, accountId)`. A field without this function passes on every event.
 */
export type Subscribe = (args: never, caller: Caller) => Interest

export interface Interest {
  /** Sent at once, to this subscriber alone. */
  initial?: unknown[]
  /** Whether a published event is for this subscriber. */
  wants?(event: never): boolean
}

/** A plain address beside the two APIs, such as the log endpoint or the picture host. */
export interface Route {
  method: 'GET' | 'POST'
  /** The path, or its beginning when it ends in "/*". */
  path: string
  answer(request: PlainRequest): PlainAnswer | Promise<PlainAnswer>
}

export interface PlainRequest {
  path: string
  query: URLSearchParams
  headers: IncomingHttpHeaders
  body: Buffer
  caller: Anyone
}

export interface PlainAnswer {
  status?: number
  headers?: Record<string, string>
  /** Text and bytes go out as they are, anything else as JSON. */
  body?: unknown
}

/** One folder below `domains/`: its `index.ts` exports a function as `domain` that builds this, anew at each reset. */
export interface Domain {
  mobile?: MobileOperations
  query?: Record<string, Operation>
  mutation?: Record<string, Operation>
  subscription?: Record<string, Subscribe>
  routes?: Route[]
}

export type CreateDomain = (world: World) => Domain
