/*
 * Checks how failed requests are classified and what they do to the session. Rules make the stand
 * answer a named operation with errors or a status, drop the answer or hold it back. The tests
 * send queries through gqlRequest and fetchGQL, which treat a refused session differently, and
 * then look at the error, the log-outs and the session state.
 */
import './browserDrivers'
import {fetchGQL} from '@vandro/network/gql/fetchGQL'
import {isAccessDeniedGqlError, isGqlError, isGqlHttpError} from '@vandro/network/gql/gqlErrors'
import {gqlRequest, gqlRequestAsFormData} from '@vandro/network/gql/gqlRequest'
import {isUselessError} from '@vandro/network/networkErrors'
import {setToken} from '@vandro/network/session/AuthTokenService'
import {isSessionEnding} from '@vandro/network/session/watchSession'
import type {Rule} from '../control/rules'
import {appOnStand, until} from './appOnStand'

/**
 * Rules find a request by its operation name, so "Me" here must stay equal to the name in the
 * rules below.
 */
const ME = 'query Me { me { __typename } }'
const COUNT = 'query Count { keSearchBoardItemsCount(filter: {}, type: FILTER) { count } }'

const {stand, signIn, lastRequest, logOut, onRefusedSession} = appOnStand()

const KINDS = {isGqlError, isAccessDeniedGqlError, isGqlHttpError, isUselessError}
/**
 * Gives the names of all guards that accept the error, in the order of KINDS. An error can be of
 * two kinds, as the first row below shows.
 */
const kindsOf = (error: unknown) =>
  Object.entries(KINDS).flatMap(([name, isOfKind]) => (isOfKind(error) ? [name] : []))

// Only the exact message "Access denied" counts as a denial; the longer one in the second row is
// an ordinary GraphQL error.
test.each<[Omit<Rule, 'name'>, string[], number]>([
  [{data: {me: null}, errors: [{message: 'Access denied'}]}, ['isGqlError', 'isAccessDeniedGqlError'], 1],
  [{errors: [{message: 'Access denied to this order'}]}, ['isGqlError'], 0],
  [{status: 503}, ['isGqlHttpError'], 0],
  [{drop: 'after'}, ['isUselessError'], 0],
])('%j fails as %j, with %i log-outs', async (rule, kinds, logOuts) => {
  await signIn('marina')
  stand().rules.add({name: 'Me', ...rule})

  // If the request succeeded, its data would be compared with the kinds, so an unexpected success
  // fails too.
  expect(await gqlRequest(ME)().catch(kindsOf)).toEqual(kinds)
  expect(logOut).toHaveBeenCalledTimes(logOuts)
  expect(isSessionEnding()).toBe(logOuts > 0)
})

test('what is no error is of no kind', () => {
  expect([undefined, null, 'Network request failed'].flatMap(kindsOf)).toEqual([])
})

test('a request ends with its signal', async () => {
  await expect(gqlRequest(ME)({signal: AbortSignal.abort()})).rejects.toMatchObject({name: 'AbortError'})
})

test('files go with a document as parts of a form', async () => {
  await signIn('marina')
  await gqlRequestAsFormData(
    ME,
    {chat: 7},
    {photo: {uri: 'data:image/png,pixels', name: 'a.png', type: 'image/png'}},
  )()

  // The size is that of the decoded content: "pixels" has 6 bytes.
  expect(lastRequest()).toMatchObject({
    name: 'Me',
    status: 200,
    data: {chat: 7, photo: {name: 'a.png', size: 6}},
  })
})

test('the plain fetcher sends the session only when told, and "Access denied" logs nobody out there', async () => {
  await signIn('marina')

  // Marina is signed in, but without the fourth argument the request goes out as anonymous and is
  // denied. The same query succeeds below with true.
  await expect(fetchGQL({query: COUNT}, {'x-wtf-id': '1'})).rejects.toThrow('Access denied')
  expect(lastRequest()?.headers).toMatchObject({
    'x-gate-force-anon': '1',
    'x-warp-ui-app': 'RNMOBKE',
    'x-wtf-id': '1',
  })
  expect(logOut).not.toHaveBeenCalled()

  expect(await fetchGQL({query: COUNT}, {}, {}, true)).toEqual({
    keSearchBoardItemsCount: {count: expect.any(Number)},
  })
})

test('a denial to the plain fetcher ends a session only when the token check refuses it too', async () => {
  await signIn('marina')
  stand().rules.add({name: 'Me', errors: [{message: 'Access denied'}], times: 1})
  await expect(fetchGQL({query: ME}, {}, {}, true)).rejects.toThrow('Access denied')
  expect(isSessionEnding()).toBe(false)

  // The rule above is used up by now, so the refusal comes from how the stand treats this token.
  await setToken('revoked')
  expect(await fetchGQL({query: COUNT}, {}, {}, true)).toBeNull()
  expect(isSessionEnding()).toBe(true)
})

test('a denied request fails when the token check stays without an answer', async () => {
  // The fake clock also moves along with real time, so polling and requests still progress.
  jest.useFakeTimers({advanceTimers: true})
  await signIn('marina')
  stand().rules.add({name: 'Me', errors: [{message: 'Access denied'}]})
  stand().rules.add({name: '/warp/v2/auth/token/check', hold: true})
  const request = fetchGQL({query: ME}, {}, {}, true)
  // Attached before the clock jumps, so the rejection has a handler by the time it happens.
  const failure = expect(request).rejects.toThrow('Access denied')
  // Both the query and the token check must have reached the stand before time is advanced;
  // otherwise the wait for the check might not have begun.
  await until(() => stand().journal.entries.length === 2)
  await jest.advanceTimersByTimeAsync(5000)
  await failure
  jest.useRealTimers()
  // Lets go of the held token check, which would otherwise stay open after the test.
  stand().rules.release()
})

test('a refused session is null for the plain fetcher and a failure for the others', async () => {
  await setToken('revoked')
  // Has no limit on its uses, so it refuses both requests below.
  stand().rules.add({name: 'Me', status: 401})

  await expect(gqlRequest(ME)()).rejects.toMatchObject({type: 'forbidden'})
  // Checked between the two requests to show that the single call counted at the end comes from
  // fetchGQL.
  expect(onRefusedSession).not.toHaveBeenCalled()
  expect(await fetchGQL({query: ME}, {}, {}, true)).toBeNull()
  expect(onRefusedSession).toHaveBeenCalledTimes(1)
})
