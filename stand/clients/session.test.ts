/*
 * Checks how requests carry the session and what happens when it is refused. After a 401 the app
 * asks the check whether the token still holds, and then either repeats the request or fails and
 * reports the refused session. The tests steer this with rules on the stand and read the whole
 * course from asked(), which gives the name and status of each request in order. Login addresses,
 * a full disk and the parts for a request made elsewhere are covered too, as they lead to the same
 * token.
 */
import './browserDrivers'
import {fetchKeApiV2} from '@vandro/network/mobileApi/fetchKeApiV2'
import {getApiV2RequestParamsCreator} from '@vandro/network/mobileApi/getApiV2RequestParamsCreator'
import {getToken, setToken} from '@vandro/network/session/AuthTokenService'
import {fetchLoginUrl, fetchWithAuthentication} from '@vandro/network/session/fetchWithAuthentication'
import {secureStore} from '~/platform/secureStore'
import {SAMPLE_ACCOUNTS} from '../accounts'
import {createLoginLinks} from '../domains/session/createLoginLinks'
import {appOnStand, until} from './appOnStand'

const CHECK = '/warp/v2/auth/token/check'

const {stand, signIn, asked, lastRequest, onRefusedSession} = appOnStand()
const getProfile = () => fetchKeApiV2('getProfile')
const getTemplates = () => fetchKeApiV2('getTemplates')
/**
 * Waits for at least this many requests, so that a test can act while the last of them is still
 * under way.
 */
const untilAsked = (count: number) => until(() => asked().length >= count)

test('requests refused together share one check, and each fails as forbidden', async () => {
  await setToken('revoked')
  // Keeps the check open long enough for the second 401 to join it instead of starting a check of
  // its own.
  stand().rules.add({name: CHECK, delay: 300})

  const calls = await Promise.allSettled([getProfile(), getTemplates()])

  const refusal = {reason: {name: 'AuthenticationFetchError', type: 'forbidden', logLevel: 'info'}}
  expect(calls).toMatchObject([refusal, refusal])
  // Sorted, because the two refusals may come in either order. There is one check for both.
  expect(asked().sort()).toEqual([`${CHECK} 403`, 'getProfile 401', 'getTemplates 401'])
  // The check is shared but the report is not: each refused request makes its own.
  expect(onRefusedSession).toHaveBeenCalledTimes(2)
})

// The columns are how often getProfile is refused, the status of the check, the status of the last
// request and the outcome. Apart from a check that says 403, the request is repeated once, and a
// second 401 ends the session without another check.
test.each([
  ['once goes out again', 1, 200, 200, 'answered'],
  ['twice ends the session', 2, 200, 401, 'unauthorized'],
  ['once goes out again although the check fails', 1, 500, 200, 'answered'],
  ['once goes out again although the check gets a 401 too', 1, 401, 200, 'answered'],
])('a request refused %s', async (_what, times, checkStatus, lastStatus, outcome) => {
  await signIn('marina')
  stand().rules.add({name: 'getProfile', status: 401, times})
  stand().rules.add({name: CHECK, status: checkStatus})

  const got = await getProfile().then(
    () => 'answered',
    error => error.type,
  )

  expect(got).toBe(outcome)
  expect(asked()).toEqual(['getProfile 401', `${CHECK} ${checkStatus}`, `getProfile ${lastStatus}`])
})

// The number says how many requests must have arrived before the token changes: 1 is the request
// itself, 2 includes its check. In the first case the 401 finds a new token already, so no check
// is made.
test.each([
  ['the request', 'getProfile', 1, ['getProfile 401', 'getProfile 200']],
  ['the check', CHECK, 2, ['getProfile 401', `${CHECK} 403`, 'getProfile 200']],
])(
  'a token that replaces the old one while %s is under way is taken for the repeat',
  async (_what, name, count, all) => {
    await setToken('revoked')
    stand().rules.add({name, hold: true, times: 1})
    const call = getProfile()
    await untilAsked(count)
    // Replaces the token while the answer is held, so the refusal that arrives afterwards concerns
    // the old one and must not log anybody out.
    await signIn('marina')
    stand().rules.release()

    await call
    expect(asked()).toEqual(all)
    expect(onRefusedSession).not.toHaveBeenCalled()
  },
)

test('a check that is lost is a network failure and no log-out, and the next request checks anew', async () => {
  await setToken('revoked')
  // The request is lost before the stand handles it, so nothing is known about the token, and the
  // session may not be ended for that.
  stand().rules.add({name: CHECK, drop: 'before', times: 1})

  await expect(getProfile()).rejects.toThrow('Network request failed')
  expect(onRefusedSession).not.toHaveBeenCalled()
  // The failed check must not be kept: a new one runs and finds the token revoked.
  await expect(getProfile()).rejects.toMatchObject({type: 'forbidden'})
})

test('another host gets no session, and its 401 ends none', async () => {
  await signIn('marina')
  stand().rules.add({name: '/elsewhere', status: 401})

  // The same stand under another name, so the app has to treat it as a foreign host.
  const url = `${stand().url.replace('localhost', '127.0.0.1')}/elsewhere`
  const {status} = await fetchWithAuthentication(url, {method: 'POST'})

  expect(status).toBe(401)
  // No check follows this 401, since the request carried no session that could have been refused.
  expect(asked()).toEqual(['/elsewhere 401'])
  expect(lastRequest()?.headers).not.toHaveProperty('authorization')
})

test('a login address gives its session once', async () => {
  const url = stand().url + stand().use(createLoginLinks).create(SAMPLE_ACCOUNTS.marina)

  await fetchLoginUrl(url)
  const token = await getToken()
  await getProfile()
  expect(lastRequest()).toMatchObject({status: 200, headers: {authorization: `JWT ${token}`}})

  await expect(fetchLoginUrl(url)).rejects.toMatchObject({name: 'AuthenticationFetchError'})
  // The used address gives an error but leaves the existing session in place.
  expect(await getToken()).toBe(token)
})

test('a phone without room for the session is signed in all the same', async () => {
  // Storing fails once. The token must then be usable from memory, which the next request shows.
  jest.spyOn(secureStore, 'set').mockRejectedValueOnce(new Error('The disk is full'))
  await fetchLoginUrl(stand().url + stand().use(createLoginLinks).create(SAMPLE_ACCOUNTS.marina))
  await getProfile()
  expect(lastRequest()).toMatchObject({name: 'getProfile', status: 200})
})

test('the parts of a request need a session, and carry it after a check', async () => {
  // Rejects before anything is sent, as the list at the end of the test has no entry for it.
  await expect(getApiV2RequestParamsCreator('getProfile')).rejects.toMatchObject({
    message: 'There is no token',
    logLevel: 'info',
  })

  await signIn('marina')
  const {url, ...init} = await getApiV2RequestParamsCreator('getProfile')
  // A plain fetch, so the session can only come from the parts themselves. The check has run
  // before they were handed out, because this caller would not handle a 401.
  await fetch(url, init)
  expect(asked()).toEqual([`${CHECK} 200`, 'getProfile 200'])
})
