import type {GqlDocument} from '@vandro/network/gql/gqlTypes'
import {v4 as uuid} from 'uuid'
import type {FetchOptions, HttpRequest, WidgetLogger} from '../types'
import {checkHttpResponseStatus, parseHttpResponseJSON} from './httpResponse'

export type Requester = ReturnType<typeof gqlRequest>

/** `headers` is read anew for each request. */
export function gqlRequest(
  url: string,
  logger: WidgetLogger,
  fetchOptions: FetchOptions,
  headers: Record<string, string>,
) {
  async function send(request: HttpRequest) {
    const {fetcher, hasExternalChecks} = fetchOptions
    if (hasExternalChecks) return fetcher(url, request)
    return parseHttpResponseJSON(checkHttpResponseStatus(logger, await fetcher(url, request)))
  }

  return <Data, Variables>(
    query: GqlDocument<Data, Variables>,
    variables: NoInfer<Variables>,
    options?: Partial<HttpRequest>,
  ) =>
    send({
      method: 'POST',
      body: JSON.stringify({query, variables}),
      headers: {
        Accept: 'application/json',
        'Content-Type': 'application/json',
        'X-Requested-With': 'XMLHttpRequest',
        'x-wtf-id': fetchOptions.wtfId ?? uuid(),
        ...headers,
      },
      credentials: 'include',
      ...options,
    }) as Promise<Data | null>
}
