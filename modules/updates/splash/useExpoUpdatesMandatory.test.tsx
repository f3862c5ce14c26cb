import {act, render, renderHook} from '@testing-library/react'
import {updates} from '~/platform/updates'
import type {UpdatesState} from '~/platform/updates/contract'
import {fakeClient} from '../fakeClient'
import {CodePushSplashScreen} from './CodePushSplashScreen'
import {nextSplashState, type SplashState} from './nextSplashState'
import {useExpoUpdatesMandatory} from './useExpoUpdatesMandatory'

const IDLE = {isChecking: false, isDownloading: false, isPending: false}
const CHECKED = {lastCheck: new Date()}
const FOUND = {...CHECKED, available: {id: 'next', isMandatory: true}}
const DOWNLOADED = {isDownloading: false, isPending: true}

const pass = (milliseconds: number) => act(() => jest.advanceTimersByTimeAsync(milliseconds))

beforeEach(() => jest.useFakeTimers())
afterEach(() => {
  jest.useRealTimers()
  jest.restoreAllMocks()
})

test.each<[string, SplashState, Partial<UpdatesState>, boolean, SplashState]>([
  ['no check yet', 'white', {}, false, 'white'],
  ['a second check runs', 'white', {...CHECKED, isChecking: true}, false, 'white'],
  ['nothing found', 'white', CHECKED, false, 'hidden'],
  ['an optional update', 'white', {...CHECKED, available: {id: 'a', isMandatory: false}}, false, 'hidden'],
  ['a failed check', 'white', {...FOUND, checkError: new Error()}, false, 'hidden'],
  ['a failed download', 'loading', {...FOUND, downloadError: new Error()}, false, 'hidden'],
  ['between the check and the download', 'white', FOUND, false, 'white'],
  ['a check that will not come', 'white', {}, true, 'hidden'],
  ['a download that nobody will start', 'white', FOUND, true, 'hidden'],
  [
    "the client's own download after a failed sync",
    'white',
    {...FOUND, isDownloading: true},
    true,
    'loading',
  ],
  ['a check by hand later on', 'hidden', {...FOUND, isChecking: true}, false, 'hidden'],
])('%s', (_, shown, client, isWaitInVain, next) => {
  expect(nextSplashState(shown, {...IDLE, ...client}, isWaitInVain)).toBe(next)
})

async function startDownload() {
  const reload = jest.spyOn(updates, 'reload').mockResolvedValue()
  const change = fakeClient()
  const {result} = renderHook(useExpoUpdatesMandatory)
  await change({...FOUND, isDownloading: true})
  expect(result.current.splashState).toBe('loading')
  return {reload, change, result}
}

test('the app is reloaded when the progress has run to its end, and stays covered until then', async () => {
  const {reload, change, result} = await startDownload()
  await change(DOWNLOADED)
  await pass(599)
  expect(reload).not.toHaveBeenCalled()
  await pass(1)
  await change({available: undefined, isPending: false})
  expect(reload).toHaveBeenCalledTimes(1)
  expect(result.current.splashState).toBe('finishing')
})

test.each(['loading', 'finishing'])('who skips in "%s" is never reloaded', async state => {
  const {reload, change, result} = await startDownload()
  if (state === 'finishing') await change(DOWNLOADED)
  act(() => result.current.onSkip())
  await change(DOWNLOADED)
  await pass(1000)
  expect(result.current.splashState).toBe('hidden')
  expect(reload).not.toHaveBeenCalled()
})

test('nothing is drawn when the check has ended before the first screen', () => {
  fakeClient(CHECKED)
  expect(render(<CodePushSplashScreen />).container.innerHTML).toBe('')
})
