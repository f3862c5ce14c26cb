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
  /** Both the sending and the reading of the answer, for the app may be left between them. */
  const postOfNow = <Data>(options?: GqlRequestOptions) => {
    const fetcher = config.withSession ? tiedToSession(config.fetcher) : config.fetcher
    const send = (body: string | FormData) => post<Data>(fetcher, body, options)
    return config.withSession ? tiedToSession(send) : send
  }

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
    ) => postOfNow<Data>(options)(JSON.stringify({query, variables})),

    /** Each file is a part of the form under its key. */
    async requestAsFormData<Data>(
      query: GqlDocument<Data>,
      variables: object | undefined,
      files: Record<string, FilePart>,
      options?: GqlRequestOptions,
    ) {
      const send = postOfNow<Data>(options)
      const form = new FormData()
      form.append('query', query)
      form.append('variables', JSON.stringify(variables ?? {}))
      for (const [key, file] of Object.entries(files)) await appendFile(form, key, file)
      return send(form)
    },
  }
}
