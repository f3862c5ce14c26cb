import {appendFile} from '~/platform/http'
import type {FilePart, HttpFetch} from '~/platform/http/contract'
import {type AnswerText, ask, isSuccess, sendChange, textFrom} from '~/platform/http/underWay'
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

/** Whatever its text may hold beside the operation: a change is never taken for a question. */
const mayChange = (query: string) => /\bmutation\b/.test(query)

/** An answer with errors fails, whatever data came with them. */
export function GraphQLClient(config: ClientConfig) {
  function prepare(body: string | FormData, {endpoint, headers, signal, ...init}: GqlRequestOptions = {}) {
    const request = {
      ...init,
      method: 'POST',
      // A form names its own type, with its boundary.
      headers: {
        ...(typeof body === 'string' && {'Content-Type': 'application/json'}),
        ...config.headers(),
        ...headers,
      },
      body,
    }
    // Made before the first wait, since a request belongs to who is signed in when it is made.
    const fetchText = config.withSession ? tiedToSession(textFrom(config.fetcher)) : textFrom(config.fetcher)
    return {
      question: [config.withSession, endpoint, request],
      post: async (ownSignal = signal) =>
        fetchText(endpoint ?? (await config.endpoint()), {...request, signal: ownSignal}),
    }
  }

  return {
    async request<Data, Variables extends object = object>(
      query: GqlDocument<Data, Variables>,
      variables?: NoInfer<Variables>,
      options?: GqlRequestOptions,
    ) {
      const {question, post} = prepare(JSON.stringify({query, variables}), options)
      if (!mayChange(query)) return dataIn<Data>(await ask(question, post, options?.signal))
      // One without the session tells only of the phone, and puts no answer out of date.
      return dataIn<Data>(await (config.withSession ? sendChange(post) : post()))
    },

    /** Each file is a part of the form under its key. */
    async requestAsFormData<Data>(
      query: GqlDocument<Data>,
      variables: object | undefined,
      files: Record<string, FilePart>,
      options?: GqlRequestOptions,
    ) {
      const form = new FormData()
      const {post} = prepare(form, options)
      form.append('query', query)
      form.append('variables', JSON.stringify(variables ?? {}))
      for (const [key, file] of Object.entries(files)) await appendFile(form, key, file)
      return dataIn<Data>(await sendChange(post))
    },
  }
}

function dataIn<Data>(answer: AnswerText) {
  if (!isSuccess(answer)) throw new GqlHttpError(answer.status)
  const {data, errors}: {data: Data; errors?: GqlErrorItem[]} = JSON.parse(answer.body)
  if (errors?.length) throw new GqlError(errors)
  return {data}
}
