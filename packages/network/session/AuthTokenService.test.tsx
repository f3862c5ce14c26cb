/*
 * Checks that a session survives restarts, that a log-out wins over reads and writes still under
 * way, and that the refresher retries and reports refusals as it should. Each start() loads the
 * modules afresh, so memory is lost while localStorage stays, and two calls in one test stand for
 * two runs of the app. Requests go to one mocked fetch, and calls to the native part are read from
 * the recorder.
 */
import {createManageablePromise} from '@vandro/utils'

const KEY = 'secure.STORAGE_JWT_TOKEN'

const mockFetch = jest.fn()
jest.mock('~/platform/http', () => ({httpFetch: mockFetch}))

/** The app after a start: what is stored is still there, and nothing else. */
function start() {
  jest.resetModules()
  // Required after the reset, these come from the same fresh registry as the service, so a spy on
  // secureStore reaches the very object that the service uses.
  const service: typeof import('./AuthTokenService') = require('./AuthTokenService')
  const {secureStore}: typeof import('~/platform/secureStore') = require('~/platform/secureStore')
  const {recordedCalls}: typeof import('~/platform/recorder') = require('~/platform/recorder')
  const native: typeof import('./nativeAuthorizationToken') = require('./nativeAuthorizationToken')
  const nativeCalls = () => recordedCalls('nativeConfigurator').map(({operation}) => operation)
  return {...service, ...native, secureStore, nativeCalls}
}

beforeEach(() => {
  localStorage.clear()
  mockFetch.mockReset()
})
afterEach(() => jest.useRealTimers())

describe('the stored session', () => {
  test('outlives a restart, and lies only in the secure store', async () => {
    await start().setToken('secret')

    expect(await start().AuthTokenService.getAccessToken()).toEqual({token: 'secret', type: 'JWT'})
    expect(Object.keys(localStorage).filter(key => localStorage.getItem(key)?.includes('secret'))).toEqual([
      KEY,
    ])
  })

  test('of a version that kept it readable goes on, encrypted', async () => {
    localStorage.setItem('STORAGE_JWT_TOKEN', '{"token":"secret","type":"JWT"}')
    localStorage.setItem('STORAGE_TOKEN', 'secret')

    // The second start finds only what the first one left in storage, so it proves that the move
    // to the new key was lasting.
    expect([await start().getToken(), await start().getToken()]).toEqual(['secret', 'secret'])
    expect(Object.keys(localStorage).filter(key => localStorage.getItem(key)?.includes('secret'))).toEqual([
      KEY,
    ])
  })

  test('of an earlier installation is deleted', async () => {
    localStorage.setItem(KEY, '{"token":"secret","type":"JWT"}')

    expect(await start().getToken()).toBeNull()
    expect(localStorage.getItem(KEY)).toBeNull()
  })

  test('does not come back by a read that a log-out overtakes', async () => {
    await start().setToken('secret')
    const {getToken, removeTokens, secureStore} = start()
    const [asked, slowRead] = [createManageablePromise(), createManageablePromise<string | null>()]
    // Taken before the log-out, so that the slow read can still deliver the old token afterwards.
    const stored = localStorage.getItem(KEY)
    jest.spyOn(secureStore, 'get').mockImplementation(() => {
      asked.res()
      return slowRead.promise
    })

    const reading = getToken()
    // The log-out must begin only once the read has reached the store; otherwise nothing would be
    // overtaken.
    await asked.promise
    const removal = removeTokens()
    slowRead.res(stored)

    // The mock would still hand out the old token to the third read, so its null doesn't come from
    // an emptied store.
    expect([await reading, await removal, await getToken()]).toEqual([null, undefined, null])
  })

  test('does not come back by a write that a log-out overtakes, nor by a removal that fails', async () => {
    const {setToken, removeTokens, secureStore, obtainNativeAuthorizationToken} = start()
    jest.spyOn(secureStore, 'delete').mockRejectedValue(new Error('Busy'))
    // setToken runs to its first wait before removeTokens starts, so the log-out falls within the
    // write. saveNewJwtToken then no longer finds its record held and leaves the native copy
    // empty.
    await Promise.all([setToken('secret'), removeTokens()])

    expect(await obtainNativeAuthorizationToken()).toBeNull()
    expect(await start().getToken()).toBeNull()
  })

  test('is read again after a failed read', async () => {
    await start().setToken('secret')
    const {getToken, secureStore} = start()
    // Only the first read fails. It gives null, which must not be remembered as the absence of a
    // session.
    jest.spyOn(secureStore, 'get').mockRejectedValueOnce(new Error('Locked'))

    expect([await getToken(), await getToken()]).toEqual([null, 'secret'])
  })

  test.each([
    [undefined, 'secret'],
    ['touch', 'secret'],
    ['native', undefined],
  ])('from the source %s reaches the native part as %s', async (source, token) => {
    const {setToken, obtainNativeAuthorizationToken} = start()
    await setToken('secret', source)

    expect((await obtainNativeAuthorizationToken())?.token).toBe(token)
  })
})

describe('the refresher', () => {
  // With the clock at 0, Date.now() gives the milliseconds since the start of the test.
  beforeEach(() => jest.useFakeTimers({now: 0}))

  test('without a network asks again at once, and then every five seconds', async () => {
    const times: number[] = []
    mockFetch.mockImplementation(async () => {
      // push returns the new length, so calls one to three fail and the fourth gets an answer. The
      // first failure is followed by no pause, the next two by 5000 ms each; the 500 ends the loop
      // because it is no refusal.
      if (times.push(Date.now()) < 4) throw new TypeError('Network request failed')
      return new Response('', {status: 500})
    })

    const refreshed = start().AuthTokenService.createRefreshJwtTokenWithRetry()()
    await jest.runAllTimersAsync()
    await refreshed

    expect(times).toEqual([0, 0, 5000, 10_000])
  })

  test('refusals that come together make one log-out, a second after the last, and then the native part hears', async () => {
    const {AuthTokenService, nativeCalls} = start()
    const loggedOut = createManageablePromise()
    const logOut = jest.fn(() => loggedOut.promise)
    AuthTokenService.init(logOut)
    mockFetch.mockImplementation(async () => new Response('', {status: 403}))

    // The refusals come at 0, 600 and 1200 ms, and each restarts the one-second wait. The loop
    // ends at 2199, so the single millisecond below reaches 2200, when the log-out is due.
    for (const pause of [600, 600, 999]) {
      await AuthTokenService.createRefreshJwtTokenWithRetry()()
      await jest.advanceTimersByTimeAsync(pause)
    }
    expect(logOut).not.toHaveBeenCalled()
    await jest.advanceTimersByTimeAsync(1)
    // The log-out has begun but its promise is still pending, so the native part must not have
    // heard yet.
    expect([logOut.mock.calls.length, nativeCalls()]).toEqual([1, []])

    loggedOut.res()
    await jest.runAllTimersAsync()
    expect([logOut.mock.calls.length, nativeCalls()]).toEqual([1, ['tokenProlongationFailed']])
  })
})
