/**
 * Sends the GraphQL queries of a login and turns each answer into one short string that a test can
 * compare. start opens a strategy, then use is called once for each step; both pass their answer
 * to read, which keeps the descriptors that the next use sends. So calls on one SignIn must run
 * one after another, with start first.
 */
const RESULT = `{
  strategy {strategyDescriptor stepDescriptor}
  result {
    ... on AuthStrategyResultRetry {answer {errors {code param}}}
    ... on AuthStrategyResultError {answer {errors {code param} askForSupport {title}}}
    ... on AuthStrategyResultSuccess {auth {loginUrl} step {__typename}}
  }
}`
const START = `query ($type: AuthStrategyType!, $phoneNumber: String) {
  answer: authStrategyStart(type: $type, initialState: {phoneNumber: $phoneNumber}) ${RESULT}
}`
const USE = `query ($method: AuthStrategyUseMethodType!, $payload: AuthStrategyStepPayload, $strategyDescriptor: String) {
  answer: authStrategyUse(method: $method, payload: $payload, strategyDescriptor: $strategyDescriptor) ${RESULT}
}`

interface Answer {
  strategy: {strategyDescriptor: string; stepDescriptor: string}
  result: {
    answer?: {errors: {code: string; param: string | null}[]; askForSupport?: object | null}
    auth?: {loginUrl: string} | null
    step?: {__typename: string} | null
  }
}

/**
 * The query must alias its field as answer, since only data.answer is returned. Data is not
 * checked at run time.
 */
export async function ask<Data>(
  site: string,
  query: string,
  variables: object = {},
  headers: Record<string, string> = {},
) {
  const response = await fetch(`${site}/warp/v2/graphql`, {
    method: 'POST',
    headers: {'Content-Type': 'application/json', ...headers},
    body: JSON.stringify({query, variables}),
  })
  const {data, errors}: {data: {answer: Data}; errors?: unknown} = await response.json()
  if (errors) throw new Error(JSON.stringify(errors))
  return data.answer
}

/** For tests: signs in as the app does, each request with the descriptors of the newest answer. */
export class SignIn {
  strategy = {strategyDescriptor: '', stepDescriptor: ''}
  loginUrl = ''

  constructor(
    private readonly site: string,
    readonly phone: string,
  ) {}

  start = async (type = 'phone', headers?: Record<string, string>) =>
    this.read(await ask<Answer>(this.site, START, {type, phoneNumber: this.phone}, headers))

  use = async (method: string, answer?: object) => {
    const {strategyDescriptor, stepDescriptor} = this.strategy
    // stepDescriptor follows the spread, so that an answer cannot replace it.
    return this.read(
      await ask(this.site, USE, {method, strategyDescriptor, payload: {...answer, stepDescriptor}}),
    )
  }

  /** A step's name, the errors' codes and fields, "session" or "nothing". */
  private read(answer: Answer | null): string {
    if (!answer) return 'nothing'
    // Saved before the result is examined, so a refused step can be tried again with the
    // descriptors that came with the refusal.
    this.strategy = answer.strategy
    const {answer: refusal, step, auth} = answer.result
    if (refusal) {
      // A code A with param b and a code C without one, plus askForSupport, give "A b, C,
      // support".
      const errors = refusal.errors.map(({code, param}) => (param ? `${code} ${param}` : code))
      return [...errors, ...(refusal.askForSupport ? ['support'] : [])].join(', ')
    }
    if (step) return step.__typename.replace('AuthStrategyStep', '')
    this.loginUrl = auth?.loginUrl ?? ''
    return 'session'
  }
}
