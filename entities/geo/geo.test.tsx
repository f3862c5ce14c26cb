/*
 * Runs the permission, search and tracking code together on fake timers, with permission answers
 * set by hand and the position read or the sending spied on. The searches and the tracking loop
 * keep their state in modules, where it outlives a test, so a search has to be finished and the
 * loop stopped before the next one begins.
 */
import {forgetAccount} from '@vandro/ke-common/account/accountState'
import {createManageablePromise, noop} from '@vandro/utils'
import {location} from '~/platform/location'
import {os} from '~/platform/os'
import {permissions} from '~/platform/permissions'
import {permissionsHand} from '~/platform/permissions/index.web'
import {CoordsService} from './CoordsService'
import {requestGeoPermission} from './geoPermission'
import {stopGeoTracking, tryToStartGeoTracking} from './geoTracking'
import {getCurrentGeoLocation} from './getCurrentGeoLocation'

/**
 * With 0 it only lets the pending promises and the timers already due run.
 */
const pass = (ms = 0) => jest.advanceTimersByTimeAsync(ms)

function runOn(name: 'android' | 'ios', version: number | string) {
  jest.replaceProperty(os, 'name', name)
  jest.replaceProperty(os, 'version', version)
}

beforeEach(() => {
  localStorage.clear()
  sessionStorage.clear()
  jest.useFakeTimers()
  permissionsHand.permission('locationWhenInUse', 'granted')
})

// This also puts back the system name and version that `runOn` has replaced.
afterEach(() => jest.restoreAllMocks())

test.each([
  ['android', 30, ['locationWhenInUse'], 'blocked'],
  ['android', 31, ['locationWhenInUse', 'locationCoarse'], 'granted'],
  ['ios', '18.2', ['locationAlways', 'locationWhenInUse'], 'blocked'],
] as const)(
  '%s %s asks for %j, and without the exact place that is "%s"',
  async (name, version, asked, status) => {
    runOn(name, version)
    // Only the exact place is blocked. On Android 31 the rough one is asked for too and is
    // granted, which is enough for the whole answer.
    permissionsHand.permission('locationWhenInUse', 'blocked')
    const request = jest.spyOn(permissions, 'request')

    expect(await requestGeoPermission('map', true)).toBe(status)
    expect(request.mock.calls).toEqual([asked])
  },
)

test('those who ask together share one position, and a failure reaches those still waiting', async () => {
  const read = jest.spyOn(location, 'getCurrentPosition')
  const [served, failed] = [jest.fn(), jest.fn()]
  getCurrentGeoLocation(served, failed)
  // The first request is served and this one throws. It has already left the queue, so its own
  // `failed` isn't called; the third, still waiting, gets the failure. Hence one call of each.
  getCurrentGeoLocation(() => {
    throw new Error('No map')
  }, failed)
  getCurrentGeoLocation(served, failed)
  await pass()

  expect([read.mock.calls.length, served.mock.calls.length]).toEqual([1, 1])
  expect(failed.mock.calls).toEqual([[{code: 2, message: 'No map'}]])

  permissionsHand.permission('locationWhenInUse', 'blocked')
  getCurrentGeoLocation(served, failed)
  await pass()
  expect(failed).toHaveBeenLastCalledWith({code: 1, message: 'Permission denied'})
  // The count stays at 1 because a refused permission ends the search before the position is read.
  expect(read).toHaveBeenCalledTimes(1)
})

test('a map that opens gets its recent position also while a slow search for a new one is under way', async () => {
  const place = {coords: {latitude: 55, longitude: 37}} as never
  const search = createManageablePromise<never>()
  jest
    .spyOn(location, 'getCurrentPosition')
    .mockImplementation(async (_accuracy, isWanted) => (isWanted ? search.promise : place))
  const [slow, served] = [jest.fn(), jest.fn()]
  getCurrentGeoLocation(slow, noop)
  // `false` picks the other search, which has its own queue and so doesn't wait for the one above.
  getCurrentGeoLocation(served, noop, false)
  await pass()
  expect([slow.mock.calls.length, served.mock.calls.length]).toEqual([0, 1])
  search.res(place)
  await pass()
  expect(slow).toHaveBeenCalledTimes(1)
})

describe('reports', () => {
  let send: jest.SpyInstance

  beforeEach(() => {
    // On Android the tracking returns before it does anything.
    runOn('ios', '18.2')
    send = jest.spyOn(CoordsService, 'setCoords').mockResolvedValue({})
  })

  // A loop left over from one test would make the next start be ignored as a repeated one.
  afterEach(stopGeoTracking)

  test('go once a minute however often they are started, also after a failure', async () => {
    send.mockRejectedValueOnce(new Error('Network request failed'))
    // The second start meets the loop that the first has set before its permission check. The
    // failed send is caught, so the next report is still planned, at 60,000 ms.
    await Promise.all([tryToStartGeoTracking(), tryToStartGeoTracking()])
    await pass(59_999)
    expect(send).toHaveBeenCalledTimes(1)
    await pass(1)
    expect(send).toHaveBeenCalledTimes(2)
  })

  test('do not begin when they are stopped during the permission check', async () => {
    void tryToStartGeoTracking()
    // The start finds after its check that its loop is no longer the current one, and gives up.
    stopGeoTracking()
    await pass(60_000)
    expect(send).not.toHaveBeenCalled()
  })

  // The position is still being looked for when the loop stops. It is sent once, with no report
  // after it, unless the account has changed meanwhile.
  test.each([
    ['the app was put away', noop, 1],
    ['a log-out', forgetAccount, 0],
  ])('whose position comes after %s', async (_what, logOut, sent) => {
    await tryToStartGeoTracking()
    stopGeoTracking()
    logOut()
    await pass(60_000)
    expect(send).toHaveBeenCalledTimes(sent)
  })

  test('do not double when they are stopped and started during a send', async () => {
    const answer = createManageablePromise<unknown>()
    send.mockReturnValueOnce(answer.promise)
    await tryToStartGeoTracking()
    await pass()
    stopGeoTracking()
    await tryToStartGeoTracking()
    answer.res({})
    await pass(60_000)
    // One send from the first loop, then one at once and one a minute later from the second. Had
    // the first loop planned another after its late answer, there would be four.
    expect(send).toHaveBeenCalledTimes(3)
  })
})
