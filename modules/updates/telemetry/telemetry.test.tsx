import {renderHook} from '@testing-library/react'
import {StorageService} from '@vandro/ke-common/storage/StorageService'
import {httpFetch} from '~/platform/http'
import {keyValueStore} from '~/platform/keyValueStore'
import type {Launch} from '~/platform/updates/contract'
import {fakeClient} from '../fakeClient'
import {followLaunch} from './followLaunch'
import {useExpoUpdatesTelemetry} from './useExpoUpdatesTelemetry'

jest.mock('~/platform/http', () => ({httpFetch: jest.fn(async () => ({}))}))

const STATUS = 'expo-update-status'
const IDS = 'expo-update-pending-ids'
const CLEARED = ['"RUNNING"', null]
const NEXT = {isPending: true, downloaded: {id: 'next', isMandatory: false, releaseId: 8}}
const NEXT_MARKED = ['"PENDING"', String.raw`"{\"releaseId\":8,\"updateId\":\"next\"}"`]

const stored = () => [STATUS, IDS].map(key => localStorage.getItem(key))
const sent = () => jest.mocked(httpFetch).mock.calls.map(([, init]) => JSON.parse(String(init?.body)))
const pass = (milliseconds: number) => jest.advanceTimersByTimeAsync(milliseconds)

async function launch(pending?: object, values: Partial<Launch> = {}, state = {}) {
  if (pending) {
    await StorageService.set(STATUS, 'PENDING')
    await StorageService.set(IDS, JSON.stringify(pending))
  }
  const change = fakeClient(state, {updateId: 'running', ...values})
  await followLaunch()
  await pass(0)
  return change
}

beforeAll(() => StorageService.init(keyValueStore))
beforeEach(() => {
  jest.useFakeTimers()
  localStorage.clear()
  jest.mocked(httpFetch).mockReset()
})
afterEach(() => {
  jest.useRealTimers()
  jest.restoreAllMocks()
})

test.each<[string, object | undefined, Partial<Launch>, object[]]>([
  ['the first start', undefined, {}, []],
  ['the update runs', {releaseId: '7', updateId: 'running'}, {}, [{releaseId: 7, status: 'success'}]],
  ['another one runs', {releaseId: 7, updateId: 'other'}, {}, [{releaseId: 7, status: 'failed'}]],
  ['the running one is unknown', {releaseId: 7, updateId: 'other'}, {updateId: null}, []],
  ['the release has no number', {updateId: 'running'}, {}, []],
])('after ten seconds: %s', async (_, pending, values, reports) => {
  await launch(pending, values)
  await pass(9999)
  expect(sent()).toEqual([])
  await pass(1)
  expect(sent()).toEqual(reports)
  expect(stored()).toEqual(CLEARED)
})

test.each([
  [{releaseId: '7', updateId: 'broken'}, '7'],
  [undefined, 0],
])('an emergency launch with %j is reported at once and only once', async (pending, releaseId) => {
  await launch(pending, {isEmergency: true})
  expect(sent()).toEqual([{releaseId, status: 'failed'}])
  expect(stored()).toEqual(CLEARED)
  await pass(10_000)
  expect(sent()).toHaveLength(1)
})

test('an update downloaded in the first ten seconds keeps its mark, and the earlier one is still reported', async () => {
  const change = await launch({releaseId: 7, updateId: 'running'})
  await change(NEXT)
  await pass(10_000)
  expect(sent()).toEqual([{releaseId: 7, status: 'success'}])
  expect(stored()).toEqual(NEXT_MARKED)
})

test('so does one that an emergency launch finds downloaded', async () => {
  await launch({releaseId: 7, updateId: 'broken'}, {isEmergency: true}, NEXT)
  expect(stored()).toEqual(NEXT_MARKED)
})

test('an unreadable mark counts as none, and the next update is marked all the same', async () => {
  localStorage.setItem(IDS, '{')
  await launch(undefined, {}, NEXT)
  expect(stored()).toEqual(NEXT_MARKED)
})

test('a lost report is sent again', async () => {
  jest.mocked(httpFetch).mockRejectedValueOnce(new Error('Network request failed'))
  await launch(undefined, {isEmergency: true})
  await pass(60_000)
  expect(sent()).toHaveLength(2)
})

test('a new screen for the living script is no new launch, and finds no failure in what was downloaded', async () => {
  const change = fakeClient({}, {updateId: 'running'})
  const draw = () => renderHook(() => useExpoUpdatesTelemetry({enabled: true}))
  const firstScreen = draw()
  await pass(10_000)
  await change(NEXT)
  firstScreen.unmount()

  draw()
  await pass(10_000)
  expect(sent()).toEqual([])
  expect(stored()).toEqual(NEXT_MARKED)
})
