/*
 * Turns GraphQL documents and raw socket payloads into records for eventReporter. A document's
 * text is parsed once into a function that adds the variables of a single call, and socketHooks
 * and chatSubscriptions use that same function for their own logs. wrapFetchWithLog joins these
 * fields with the event descriptors of a request and reports before the fetch and after it. A
 * failed fetch is thrown on to the caller, while a failed socket handler ends in its wrapper.
 */
import memoize from 'lodash/memoize'
import {CHAT_EVENTS, type ChatEventType, LogScopes} from './chatEvents'
import {type EventFields, eventReporter} from './eventReporter'
import {loggable} from './loggable'

const LOGGED_LENGTH = 100

/** A document begins with the gateway's marker line, and the whole head of the operation stands on the next. */
export function parseGqlRequestDocument(document: string) {
  // Blank lines are dropped first, so a document that opens with a line break still yields its
  // marker as the first line.
  const [marker = '', requestBody = ''] = document
    .split('\n')
    .map(line => line.trim())
    .filter(Boolean)
  // A marker "m:s1:abc:def" gives signerId "s1", hash "abc" and devHash "def"; the part before the
  // first colon is skipped. Without colons all three are undefined.
  const [, signerId, hash, devHash] = marker.split(':')
  // "query Chats($id: ID) {" gives type "query" and name "Chats". An operation without a name
  // doesn't match, which leaves both undefined.
  const [, type, name] = requestBody.match(/^(query|mutation|subscription)\s+(\w+)/) ?? []
  return {type, name, requestBody, hash, devHash, signerId}
}

/**
 * The cache is keyed by the document's text and keeps each entry, which suits a fixed set of
 * documents but not text composed for each call.
 */
export const parseGqlDocumentToLogData = memoize((document: string) => {
  const {hash: id = '', name = '(anonymous)', requestBody} = parseGqlRequestDocument(document)
  const query = requestBody.slice(0, LOGGED_LENGTH)
  // Variables are filtered by loggable before they are cut to 100 characters, so the logged string
  // may end in the middle of its JSON. Missing variables get a substitute because
  // JSON.stringify(undefined) returns undefined, on which slice would throw.
  return (variables?: object) => ({
    zelko: {
      graphql: {
        id,
        name,
        query,
        variables: JSON.stringify(loggable(variables ?? '')).slice(0, LOGGED_LENGTH),
      },
    },
  })
})

interface Descriptor<Args extends unknown[]> {
  type: ChatEventType
  composeEvent(...args: Args): Partial<EventFields>
}

export interface RequestEvents<Variables, Result> {
  start: Descriptor<[variables: Variables]>
  success: Descriptor<[result: Result, variables: Variables]>
  /**
   * Without this descriptor a failure is still thrown to the caller, but isn't reported.
   */
  error?: Descriptor<[error: unknown, variables: Variables]>
}

type EventName = keyof typeof CHAT_EVENTS
/**
 * Keeps a name only when the same name with _SUCCESS exists too; the others become never and drop
 * out of the union.
 */
export type RequestFamily = {
  [Name in EventName]: `${Name}_SUCCESS` extends EventName ? Name : never
}[EventName]

/** What nearly every request reports: its variables, and with the success its result. */
export const usualEvents = <Variables, Result>(
  family: RequestFamily,
): Required<RequestEvents<Variables, Result>> => ({
  start: {type: CHAT_EVENTS[family], composeEvent: variables => ({msgData: {variables}})},
  success: {
    type: CHAT_EVENTS[`${family}_SUCCESS`],
    composeEvent: (data, variables) => ({msgData: {variables}, data}),
  },
  error: {type: CHAT_EVENTS[`${family}_ERROR`], composeEvent: (_, variables) => ({msgData: {variables}})},
})

export const httpLogData = (document: string, variables: object) => ({
  ...parseGqlDocumentToLogData(document)(variables),
  tags: [LogScopes.http],
})

export const wrapFetchWithLog =
  <Variables extends object, Result>(
    document: string,
    {start, success, error}: RequestEvents<Variables, Result>,
  ) =>
  (fetch: (variables: Variables) => Promise<Result>) =>
  async (variables: Variables) => {
    // Built once before the fetch, so the start and the outcome of a request carry the same
    // identifying fields.
    const base = httpLogData(document, variables)
    eventReporter.info({...base, ...start.composeEvent(variables), type: start.type})
    try {
      const result = await fetch(variables)
      eventReporter.info({...base, ...success.composeEvent(result, variables), type: success.type})
      return result
    } catch (failure) {
      if (error)
        eventReporter.error({...base, ...error.composeEvent(failure, variables), type: error.type}, failure)
      // Callers such as mutations must see the original failure, so it is reported and then passed
      // on.
      throw failure
    }
  }

/** A request that reports the usual events of its family. */
export const logged = <Variables extends object, Result>(
  family: RequestFamily,
  document: string,
  fetch: (variables: Variables) => Promise<Result>,
) => wrapFetchWithLog(document, usualEvents<Variables, Result>(family))(fetch)

/** Reports each payload of a raw socket event, and keeps the handler's failure from the socket. */
export const wrapRtpWithLog =
  <Payload, Result>(rtpEvent: string, handler: (payload: Payload) => Result) =>
  (payload: Payload) => {
    const fields = {msgData: {rtpEvent}, data: payload ?? {}, tags: [LogScopes.ws]}
    try {
      // Reported before the handler runs, so an event whose handler throws still shows as
      // received.
      eventReporter.info({...fields, type: CHAT_EVENTS.RTP_EVENT_RECEIVED})
      return handler(payload)
    } catch (error) {
      // Only a synchronous throw arrives here; a handler that returns a promise has to deal with
      // its rejection itself.
      eventReporter.error({...fields, type: CHAT_EVENTS.RTP_EVENT_ERROR}, error)
      return undefined
    }
  }
