import type {HeaderMap} from '../headers/commonHeaders'
import {gqlClient, gqlClientAnonymous} from './gqlClient'
import type {GqlDocument} from './gqlTypes'
import {meansLogOut} from './meansLogOut'

interface FetchGqlOptions {
  credentialsMode?: RequestInit['credentials']
  apiUrl?: string
}

/** Without the session unless told otherwise. Null means that the session was refused, and a log-out follows. */
export async function fetchGQL<Data, Variables extends object = object>(
  {query, variables}: {query: GqlDocument<Data, Variables>; variables?: NoInfer<Variables>},
  headers: HeaderMap = {},
  {credentialsMode, apiUrl}: FetchGqlOptions = {},
  withSession = false,
): Promise<Data | null> {
  const client = withSession ? gqlClient : gqlClientAnonymous
  try {
    const {data} = await client.request(query, variables, {
      headers,
      credentials: credentialsMode,
      endpoint: apiUrl,
    })
    return data
  } catch (error) {
    if (withSession && (await meansLogOut(error))) return null
    throw error
  }
}

/** Makes `fetchGQL` a global, for a debugger's console. */
export function setupGqlFetcher() {
  Object.assign(globalThis, {fetchGQL})
}
