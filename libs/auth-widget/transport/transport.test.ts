import {FrontError} from '../errors/FrontError'
import {getFrontErrorFromException} from '../errors/getFrontErrorFromException'
import {fakeLogger} from '../testing/createTestEngine'
import {fakeGateway} from '../testing/fakeGateway'
import {gqlRequest} from './gqlRequest'
import {createGqlRequestParams, createRequester} from './gqlRequestParams'

const QUERY = 'query me { me }'
const {loginUrlFetcher} = fakeGateway().fetchOptions

test.each<[Response | Error, unknown, number]>([
  [new Response('{"data":{"me":1}}', {status: 400}), {me: 1}, 0],
  [new Response('{"data":null}'), null, 0],
  [new Response('{"data":{"me":1},"errors":[]}'), 'FRONT_GQL_ERROR GqlError', 0],
  [new Response('<html>', {status: 400}), 'FRONT_CATCHED SyntaxError', 0],
  [new Response('', {status: 401}), 'FRONT_NETWORK_HTTP_ERROR_STATUS Error', 1],
  [new Response('', {status: 500}), 'FRONT_NETWORK_HTTP_ERROR_STATUS Error', 0],
  [new TypeError('Failed to fetch'), 'FRONT_CATCHED Error', 0],
  [
    Object.assign(new Error(), {name: 'AuthenticationFetchError'}),
    'FRONT_CATCHED AuthenticationFetchError',
    0,
  ],
])('an answer gives its data, or the code of its failure: case %#', async (response, outcome, logged) => {
  const logger = fakeLogger()
  const request = gqlRequest('/graphql', logger, {fetcher: async () => response, loginUrlFetcher}, {})
  const describe = (failure: unknown) => {
    const {code, originalError} = getFrontErrorFromException(failure)
    return `${code} ${originalError}`
  }

  expect(await request(QUERY, {}).catch(describe)).toEqual(outcome)
  expect(logger.error).toHaveBeenCalledTimes(logged)
})

test('a fetcher with checks of its own gives the data itself', async () => {
  const request = gqlRequest(
    '/graphql',
    fakeLogger(),
    {hasExternalChecks: true, fetcher: async () => ({me: 1}), loginUrlFetcher},
    {},
  )

  expect(await request(QUERY, {})).toEqual({me: 1})
})

test.each([
  [undefined, 2],
  ['fixed', 1],
])(
  'with the request id %s, two requests have %i ids; a header goes only with later ones',
  async (wtfId, ids) => {
    const {asked, fetchOptions} = fakeGateway()
    const params = createGqlRequestParams('', {...fetchOptions, wtfId}, fakeLogger())
    const request = createRequester(params)
    await request(QUERY, {})
    params.setHeader('captcha', 'solved')
    await request(QUERY, {})

    expect(asked.map(({headers}) => headers.captcha)).toEqual([undefined, 'solved'])
    expect(new Set(asked.map(({headers}) => headers['x-wtf-id'])).size).toBe(ids)
  },
)

test("a front error's text follows the codes that have one", () => {
  const error = new FrontError({code: 'FRONT_CATCHED'})
  error.code = 'FRONT_NETWORK_ERROR'
  error.code = 'BAD_PINCODE'

  expect(error.message).toBe('Проверьте подключение к интернету и попробуйте ещё раз.')
})
