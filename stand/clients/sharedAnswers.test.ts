import './browserDrivers'
import {fetchGQL} from '@vandro/network/gql/fetchGQL'
import {gqlRequest} from '@vandro/network/gql/gqlRequest'
import {apiV2RequestCreator} from '@vandro/network/mobileApi/apiV2RequestCreator'
import {removeTokens} from '@vandro/network/session/AuthTokenService'
import {waitFor} from '@vandro/utils'
import {appOnStand} from './appOnStand'

const {stand, signIn} = appOnStand()

const ME = 'query Me { me { ... on ProfileUser { profile { _id } } } }'
const getMe = () => gqlRequest<{me: {profile: {_id: string}}}>(ME)()
const getProfile = () => apiV2RequestCreator('getProfile')()

const asked = (name: string) => stand().journal.entries.filter(entry => entry.name === name).length

/** Starts a load, and waits until the stand has its request and holds the answer back. */
async function hold<Answer>(name: string, load: () => Promise<Answer>) {
  stand().rules.add({name, hold: true})
  const answer = load()
  await waitFor(() => asked(name) > 0, 4000, 5)
  return {answer}
}

beforeEach(() => signIn('marina'))

const changeName = () =>
  fetchGQL({query: 'mutation Rename { changePrepName(newName: "") { error } }'}, {}, {}, true)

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
  await waitFor(() => asked('getProfile') >= requests && asked('Me') >= requests, 4000, 5)
  stand().rules.release()
  await Promise.allSettled([...loads.map(({answer}) => answer), ...later])
  expect([asked('getProfile'), asked('Me')]).toEqual([requests, requests])
})

test('whoever shares an answer has a record of his own', async () => {
  const first = await hold('Me', getMe)
  const second = getMe()
  stand().rules.release()

  const {me} = await first.answer
  const {_id} = me.profile
  me.profile._id = 'changed'
  expect((await second).me.profile._id).toBe(_id)
  expect(asked('Me')).toBe(1)
})

test('a question without the session has an answer of its own', async () => {
  const {answer} = await hold('Me', () => fetchGQL({query: ME}, {}, {}, true))
  const anonymous = fetchGQL({query: ME})
  await waitFor(() => asked('Me') === 2, 4000, 5)
  stand().rules.release()
  expect(await answer).toMatchObject({me: {profile: {_id: expect.any(String)}}})
  expect(await anonymous).toEqual({me: null})
})

test('a token is given to one page only', async () => {
  const getKeToken = () => apiV2RequestCreator('getKeToken')()
  await Promise.all([getKeToken(), getKeToken()])
  expect(asked('getKeToken')).toBe(2)
})
