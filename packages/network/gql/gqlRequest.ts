import type {FilePart} from '~/platform/http/contract'
import type {HeaderMap} from '../headers/commonHeaders'
import {LoggedOutError} from '../networkErrors'
import {getToken} from '../session/tokenStorage'
import {noteSessionRefused, watchSession} from '../session/watchSession'
import {gqlClient} from './gqlClient'
import {isAccessDeniedGqlError} from './gqlErrors'
import type {GqlDocument} from './gqlTypes'

let onAccessDenied: (() => unknown) | undefined

/** Called when the gateway says that nobody is signed in. The request fails all the same. */
export function setOnAccessDenied(hook: typeof onAccessDenied) {
  onAccessDenied = hook
}

/** Gives a function that sends the document and gives the answer's data. An abort signal in its context ends it. */
export function gqlRequest<Data>(document: GqlDocument<Data>, variables?: object, headers?: HeaderMap) {
  return (context?: {signal?: AbortSignal}) =>
    dataOf(gqlClient.request<Data>(document, variables, {headers, signal: context?.signal}))
}

export function gqlRequestAsFormData<Data>(
  document: GqlDocument<Data>,
  variables: object | undefined,
  files: Record<string, FilePart>,
) {
  return () => dataOf(gqlClient.requestAsFormData<Data>(document, variables, files))
}

async function dataOf<Data>(answer: Promise<{data: Data}>): Promise<Data> {
  const session = watchSession()
  try {
    return (await answer).data
  } catch (error) {
    const isDenied = isAccessDeniedGqlError(error)
    // Without a session there is none to end: a log-out would only disturb whoever is signing in by now.
    const isOrphan = isDenied && !(await getToken())
    if (isOrphan || !session.isCurrent()) throw new LoggedOutError()
    if (isDenied) {
      noteSessionRefused()
      onAccessDenied?.()
    }
    throw error
  }
}
