/*
 * Posts a document with its variables as JSON to the gateway, and turns a failed status and errors
 * within an answer into two different exceptions.
 */
import {fetchWithAuthentication} from './authenticatedFetch'
import {GqlError, type GqlErrorItem, GqlHttpError} from './gqlErrors'
import {getServerConfig} from './serverConfig'

interface RequestOptions {
  headers?: Record<string, string>
  signal?: AbortSignal
}

interface GqlAnswer<Data> {
  data: Data
  errors?: GqlErrorItem[]
}

/** Sends documents to the gateway with the session. */
export const gqlClient = {
  async request<Data>(
    query: string,
    variables: object | undefined,
    {headers, signal}: RequestOptions = {},
  ): Promise<{data: Data}> {
    const response = await fetchWithAuthentication(getServerConfig().WARP_GQL_API, {
      method: 'POST',
      headers: {'Content-Type': 'application/json', ...headers},
      body: JSON.stringify({query, variables}),
      signal,
    })
    // Comes before the parsing, since a failed answer need not hold JSON.
    if (!response.ok) throw new GqlHttpError(response.status)
    const {data, errors}: GqlAnswer<Data> = await response.json()
    // An empty list counts as success; with one error or more, the data beside it is dropped.
    if (errors?.length) throw new GqlError(errors)
    return {data}
  },
}
