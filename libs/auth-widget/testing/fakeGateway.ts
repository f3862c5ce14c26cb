import type {HttpRequest} from '../types'

/** For the steps and the failures that the stand never sends, and for tests that move the clock. */
export function fakeGateway(...answers: unknown[]) {
  const asked: {name: string; variables: Record<string, unknown>; headers: HttpRequest['headers']}[] = []

  /** Gives the next answer as the field that was asked for, and nothing once they have run out. */
  async function fetcher(_url: string, {body, headers}: HttpRequest) {
    const {query, variables} = JSON.parse(body)
    const name = /^query (\w+)/m.exec(query)?.[1] ?? ''
    asked.push({name, variables, headers})
    const answer = (await answers.shift()) ?? null
    if (answer instanceof Error) throw answer
    return {status: 200, json: async () => ({data: {[name]: answer}})}
  }

  return {asked, fetchOptions: {fetcher, loginUrlFetcher: jest.fn(async () => {})}}
}

const record = (result: object, type = 'phone') => ({
  strategy: {strategyDescriptor: 'strategy', stepDescriptor: 'step', name: type, type},
  result,
})

const success = (fields: object) => ({
  __typename: 'AuthStrategyResultSuccess',
  answer: {events: []},
  ...fields,
})

export const stepAnswer = (kind: string, fields?: object, type?: string) =>
  record(success({step: {__typename: `AuthStrategyStep${kind}`, ...fields}}), type)

export const passedAnswer = () => record(success({step: null, auth: {loginUrl: '/login'}}))

export const refusal = (kind: 'Retry' | 'Error', code: string, askForSupport?: object) =>
  record({
    __typename: `AuthStrategyResult${kind}`,
    answer: {errors: [{code, message: 'Нет.'}], askForSupport},
  })
