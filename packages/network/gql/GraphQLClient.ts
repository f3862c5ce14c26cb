import {appendFile} from '~/platform/http'
import type {FilePart, HttpFetch} from '~/platform/http/contract'
import type {HeaderMap} from '../headers/commonHeaders'
import {tiedToSession} from '../session/watchSession'
import {GqlError, type GqlErrorItem, GqlHttpError} from './gqlErrors'
import type {GqlDocument} from './gqlTypes'

interface ClientConfig {
  endpoint(): Promise<string>
  fetcher: HttpFetch
  /** The fetcher adds the session, so a request belongs to who is signed in when it is made. */
  withSession?: boolean
  headers(): HeaderMap
}

export interface GqlRequestOptions extends Pick<RequestInit, 'signal' | 'credentials'> {
  /** Laid over the client's. */
  headers?: HeaderMap
  /** In place of the client's. */
  endpoint?: string
}

/** An answer with errors fails, whatever data came with them. */
export function GraphQLClient(config: ClientConfig) {
  const fetcherOfNow = () => (config.withSession ? tiedToSession(config.fetcher) : config.fetcher)

  async function post<Data>(
    fetcher: HttpFetch,
    body: string | FormData,
    {endpoint, headers, ...init}: GqlRequestOptions = {},
  ) {
    const response = await fetcher(endpoint ?? (await config.endpoint()), {
      ...init,
      method: 'POST',
      // A form names its own type, with its boundary.
      headers: {
        ...(typeof body === 'string' && {'Content-Type': 'application/json'}),
        ...config.headers(),
        ...headers,
      },
      body,
    })
    if (!response.ok) throw new GqlHttpError(response.status)
    const {data, errors}: {data: Data; errors?: GqlErrorItem[]} = await response.json()
    if (errors?.length) throw new GqlError(errors)
    return {data}
  }

  return {
    request: <Data, Variables extends object = object>(
      query: GqlDocument<Data, Variables>,
      variables?: NoInfer<Variables>,
      options?: GqlRequestOptions,
    ) => post<Data>(fetcherOfNow(), JSON.stringify({query, variables}), options),

    /** Each file is a part of the form under its key. */
    async requestAsFormData<Data>(
      query: GqlDocument<Data>,
      variables: object | undefined,
      files: Record<string, FilePart>,
      options?: GqlRequestOptions,
    ) {
      const fetcher = fetcherOfNow()
      const form = new FormData()
      form.append('query', query)
      form.append('variables', JSON.stringify(variables ?? {}))
      for (const [key, file] of Object.entries(files)) await appendFile(form, key, file)
      return post<Data>(fetcher, form, options)
    },
  }
}
