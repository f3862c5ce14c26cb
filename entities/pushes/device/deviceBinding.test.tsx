/*
 * Follows the requests that bind the phone's push token to an account and unbind it, with a mocked
 * server and faked time. The tests delay or fail single answers to make logins, log-outs and
 * changes of account overlap, then compare the order of requests and what was stored. The module
 * under test is not reloaded, so its running login and pending log-out carry over unless they are
 * ended.
 */
import {forgetAccount} from '@vandro/ke-common/account/accountState'
import {logger} from '@vandro/ke-logger'
import {fetchKeApiV2} from '@vandro/network/mobileApi/fetchKeApiV2'
import {removeTokens, setToken} from '@vandro/network/session/AuthTokenService'
import {createManageablePromise, MILLISECONDS_IN_HOUR} from '@vandro/utils'
import {handleDeviceLogin, handleDeviceLogout} from './deviceBinding'

jest.mock('@vandro/network/mobileApi/fetchKeApiV2')

const server = jest.mocked(fetchKeApiV2)
const sent = () => server.mock.calls.map(([method, data]) => `${method} ${Object(data).device_token}`)
const pass = (ms = 0) => jest.advanceTimersByTimeAsync(ms)
/**
 * Stands for a phone that gives no token at all; whoever waits for it goes on with 0000 after a
 * minute.
 */
const never = new Promise<string>(() => {})
const offline = new Error('Network request failed')

async function logInDevice(token = 'token-1') {
  handleDeviceLogin(Promise.resolve(token))
  await pass()
}

/**
 * The session goes without a log-out request, as when the servers end it. A login under way then
 * no longer counts as current.
 */
async function loseSession() {
  forgetAccount()
  await removeTokens()
}

beforeEach(async () => {
  jest.useFakeTimers()
  localStorage.clear()
  // Ends what the test before may have left running; otherwise the first login here would be taken
  // for a repeated one and ignored.
  forgetAccount()
  server.mockReset().mockResolvedValue({data: {}})
  await setToken('session')
})

// The limit itself still counts as lately bound: at exactly 12 hours there is no second request,
// one millisecond later there is. A different token doesn't wait for the limit.
test.each([
  ['the same token after 12 hours', 'token-1', 12 * MILLISECONDS_IN_HOUR, 1],
  ['the same token a moment later', 'token-1', 12 * MILLISECONDS_IN_HOUR + 1, 2],
  ['a new token at once', 'token-2', 0, 2],
])('a second login with %s', async (_when, token, waitMs, logins) => {
  await logInDevice()
  await pass(waitMs)
  await logInDevice(token)
  expect(server).toHaveBeenCalledTimes(logins)
})

test('a lost connection is tried again, calls made meanwhile share that, and the token stays out of the log', async () => {
  const info = jest.spyOn(logger, 'info')
  server.mockRejectedValueOnce(offline).mockRejectedValueOnce(offline)
  await logInDevice()
  await logInDevice()
  expect(server).toHaveBeenCalledTimes(1)

  await pass(4000)
  // By now the third request has succeeded and the token is stored as bound, so this login sends
  // nothing and the count stays at 3.
  await logInDevice()
  expect(server).toHaveBeenCalledTimes(3)
  expect(info).toHaveBeenCalledWith(expect.anything(), 'Get push device token')
  expect(JSON.stringify(info.mock.calls)).not.toContain('token-1')
})

test('a phone without a push service waits a minute to log in, and not at all to log out', async () => {
  handleDeviceLogin(never)
  await pass(59_999)
  expect(sent()).toEqual([])
  await pass(1)
  // The login has stored 0000 as the bound token, and the log-out reads it from there. Otherwise
  // it would wait for a promise that never settles.
  await handleDeviceLogout(never)
  expect(sent()).toEqual(['PpnsDeviceLogin 0000', 'PpnsDeviceLogout 0000'])
})

test.each([
  ['', false, ['PpnsDeviceLogin 0000', 'PpnsDeviceLogin token-1']],
  [', but not after a log-out', true, ['PpnsDeviceLogin 0000', 'PpnsDeviceLogout 0000']],
])(
  'a token that comes after the login had to do without is bound at once%s',
  async (_, logsOut, requests) => {
    const token = createManageablePromise<string>()
    handleDeviceLogin(token.promise)
    await pass(60_000)
    if (logsOut) await handleDeviceLogout(token.promise)
    // The first login still listens for the token. If it is current, it is ended and a new one
    // begins; 0000 is what was bound, so the new token is sent at once. A log-out has made it
    // stale, and the token is ignored.
    token.res('token-1')
    await pass()
    expect(sent()).toEqual(requests)
  },
)

test("a log-out that is still on its way doesn't take the phone off the next account's pushes", async () => {
  await logInDevice()
  const answer = createManageablePromise<{data: object}>()
  server.mockReturnValueOnce(answer.promise)
  void handleDeviceLogout(never)
  await pass()
  await loseSession()
  await setToken('next session')
  await logInDevice()
  // The next account's login is held back until the log-out is answered. Sent earlier, it could be
  // undone by a log-out that the server handles later.
  expect(sent()).toEqual(['PpnsDeviceLogin token-1', 'PpnsDeviceLogout token-1'])
  answer.res({data: {}})
  await pass()
  expect(sent().at(-1)).toBe('PpnsDeviceLogin token-1')
})

test('a log-out follows the login that is on its way', async () => {
  const answer = createManageablePromise<{data: object}>()
  server.mockReturnValueOnce(answer.promise)
  await logInDevice()
  // The login is unanswered, so no token is stored yet and the log-out needs the one it is given
  // here.
  void handleDeviceLogout(Promise.resolve('token-1'))
  await pass()
  expect(sent()).toEqual(['PpnsDeviceLogin token-1'])
  answer.res({data: {}})
  await pass()
  expect(sent()).toEqual(['PpnsDeviceLogin token-1', 'PpnsDeviceLogout token-1'])
})

test('a log-out ends although the server fails, and the next login is sent', async () => {
  await logInDevice()
  server.mockRejectedValueOnce(offline)
  await handleDeviceLogout(never)
  // The stored token is removed before the log-out request goes out, so even after a failure this
  // login isn't taken for lately bound.
  await logInDevice()
  expect(sent()).toEqual(['PpnsDeviceLogin token-1', 'PpnsDeviceLogout token-1', 'PpnsDeviceLogin token-1'])
})

test('a login that still waits for its token is left out after a log-out', async () => {
  const token = createManageablePromise<string>()
  handleDeviceLogin(token.promise)
  // Ends the waiting login before its first await, hence before the token arrives. The login then
  // gets its token but is no longer wanted.
  const loggingOut = handleDeviceLogout(token.promise)
  token.res('token-1')
  await loggingOut
  await pass()
  expect(sent()).toEqual(['PpnsDeviceLogout token-1'])
})

test('a login is not tried again once the session is lost', async () => {
  server.mockRejectedValueOnce(offline)
  await logInDevice()
  await loseSession()
  // Longer than the 4 seconds within which two retries come in the test of the lost connection.
  await pass(10_000)
  expect(server).toHaveBeenCalledTimes(1)
  expect(localStorage.getItem('deviceToken')).toBeNull()
})

test("the next account neither shares the last one's login nor takes its late answer for its own", async () => {
  const answer = createManageablePromise<{data: object}>()
  // The second login must fail: had it succeeded, it would store a token itself, and the check for
  // null could not tell whose answer was kept.
  server.mockReturnValueOnce(answer.promise).mockRejectedValueOnce(new Error('Refused'))
  await logInDevice()
  await loseSession()
  await setToken('next session')
  await logInDevice()
  // There is an access token again, so only the stale attempt keeps this answer from being stored
  // for the new account.
  answer.res({data: {}})
  await pass()
  expect(server).toHaveBeenCalledTimes(2)
  expect(localStorage.getItem('deviceToken')).toBeNull()
})
