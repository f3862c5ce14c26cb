/*
 * Checks when two callers may share the answer to one request, for both the GraphQL gateway and
 * the mobile API. The tests ask a question again while its first request is still on hold at the
 * stand, then count the requests that arrived or compare what the callers received.
 */
import './browserDrivers'
import {fetchGQL} from '@vandro/network/gql/fetchGQL'
import {gqlRequest} from '@vandro/network/gql/gqlRequest'
import {apiV2RequestCreator} from '@vandro/network/mobileApi/apiV2RequestCreator'
import {removeTokens} from '@vandro/network/session/AuthTokenService'
import {ordersOnStand, until} from './orders/ordersOnStand'

const {stand, signIn, sent, hold} = ordersOnStand()

const ME = 'query Me { me { ... on ProfileUser { profile { _id } } } }'
const getMe = () => gqlRequest<{me: {profile: {_id: string}}}>(ME)()
const getProfile = () => apiV2RequestCreator('getProfile')()

const asked = (name: string) => sent(name).length

const changeName = () =>
  fetchGQL({query: 'mutation Rename { changePrepName(newName: "") { error } }'}, {}, {}, true)

// The number is the total for both askings: 1 means that the second joined the request under way,
// 2 that the act between them made it ask afresh.
test.each<[string, number, () => unknown]>([
  ['nothing else', 1, () => {}],
  ['a record of what the specialist did', 1, () => apiV2RequestCreator('logAnalytics')({events: '[]'})],
  ['a change by the gateway', 2, () => changeName().catch(() => {})],
  ['a change by the mobile API', 2, () => apiV2RequestCreator('restoreProfile')().catch(() => {})],
  ['another sign-in', 2, () => removeTokens().then(() => signIn('andrey'))],
])('a question that is asked twice, with %s between, takes %i requests', async (_what, requests, act) => {
  const loads = [await hold('getProfile', getProfile), await hold('Me', getMe)]
  await act()
  const later = [getProfile(), getMe()]
  // A third question, sent after them, shows that the stand has had all that was to come.
  await apiV2RequestCreator('getHelp')({supportIntercom: true})
  // Where one request is expected, the held one already meets this condition, so it is the answer
  // to getHelp above that gives a wrong second request time to show up.
  await until(() => asked('getProfile') >= requests && asked('Me') >= requests)
  stand().rules.release()
  await Promise.allSettled([...loads.map(({ended}) => ended), ...later])
  expect([asked('getProfile'), asked('Me')]).toEqual([requests, requests])
})

test('whoever shares an answer has a record of his own', async () => {
  const first = await hold('Me', getMe)
  const second = getMe()

  const {me} = await first.release()
  const {_id} = me.profile
  // The change comes before the second answer is read, so an object in common would show 'changed'
  // there.
  me.profile._id = 'changed'
  expect((await second).me.profile._id).toBe(_id)
  expect(asked('Me')).toBe(1)
})

test('a question without the session has an answer of its own', async () => {
  const own = await hold('Me', () => fetchGQL({query: ME}, {}, {}, true))
  expect(await fetchGQL({query: ME})).toEqual({me: null})
  expect(await own.release()).toMatchObject({me: {profile: {_id: expect.any(String)}}})
})

test('a token is given to one page only', async () => {
  const getKeToken = () => apiV2RequestCreator('getKeToken')()
  await Promise.all([getKeToken(), getKeToken()])
  expect(asked('getKeToken')).toBe(2)
})
