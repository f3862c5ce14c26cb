import {forgetAccount} from '@vandro/ke-common/account/accountState'
import {createManageablePromise} from '@vandro/utils'
import {getDefaultStore} from 'jotai'
import {savesOf} from './savesOf'

const saves = savesOf('schedule')

beforeEach(() => jest.useFakeTimers())

test('a slow save holds up a load for three seconds, and the next save until it has ended', async () => {
  const slow = createManageablePromise<void>()
  const next = jest.fn(async () => {})
  const onSettled = jest.fn()
  void saves.add(() => slow.promise)
  const nextSave = saves.add(next)
  void saves.settled().then(onSettled)

  await jest.advanceTimersByTimeAsync(2999)
  expect(onSettled).not.toHaveBeenCalled()
  await jest.advanceTimersByTimeAsync(1)
  expect(onSettled).toHaveBeenCalled()
  expect(next).not.toHaveBeenCalled()

  const load = saves.beginLoad()
  slow.res()
  await nextSave
  expect(next).toHaveBeenCalled()
  expect(load.isCurrent()).toBe(false)
})

test('what was saved stays known until a load after it has succeeded', async () => {
  const {get} = getDefaultStore()
  const reload = jest.fn().mockRejectedValueOnce(new Error('No answer')).mockResolvedValue(undefined)
  void saves.add(async () => {}, {value: 'Пн 9–18', reload})
  await jest.advanceTimersByTimeAsync(0)
  expect(get(saves.newestAtom)?.value).toBe('Пн 9–18')

  await jest.advanceTimersByTimeAsync(2000)
  expect(reload).toHaveBeenCalledTimes(2)
  expect(get(saves.newestAtom)).toBeUndefined()
})

test('a save that still waits for its turn at a log-out is not sent for the next account', async () => {
  const slow = createManageablePromise<void>()
  const next = jest.fn(async () => {})
  void saves.add(() => slow.promise)
  const nextSave = saves.add(next)

  forgetAccount()
  slow.res()
  await expect(nextSave).rejects.toMatchObject({name: 'LoggedOutError'})
  expect(next).not.toHaveBeenCalled()
})
