import {configureStore} from '@reduxjs/toolkit'
import {waitFor} from '@testing-library/react'
import {forgetAccount} from '@vandro/ke-common/account/accountState'
import {StorageService} from '@vandro/ke-common/storage/StorageService'
import type {AppDispatch} from '@vandro/ke-common/store/types'
import {LoggedOutError} from '@vandro/network/networkErrors'
import {AuthTokenService} from '@vandro/network/session/AuthTokenService'
import {getDefaultStore} from 'jotai'
import {alert} from '~/platform/alert'
import {loadProfile} from './loadProfile'
import {profileAtom, profileHeadInfoAtom, profileScreenAtom} from './profileAtoms'
import {fetchProfile, fetchProfileScreen, ProfileHeadInfoService} from './profileRequests'

jest.mock('./profileRequests')

const dispatch = configureStore({reducer: () => ({shutters: {lastRetryError: 0}})}).dispatch as AppDispatch
const atoms = getDefaultStore()
const store = jest.spyOn(StorageService, 'set').mockResolvedValue()
const showAlert = jest.spyOn(alert, 'show').mockReturnValue()
jest.spyOn(AuthTokenService, 'getAccessToken').mockResolvedValue({token: 'token', type: 'JWT'})

beforeEach(() => {
  forgetAccount()
  jest.clearAllMocks()
})

/** Starts a load whose answers all bear `mark`. What it gives lets the record come, or fail. */
async function start(mark: string, options?: {withScreen: boolean}) {
  let settle: ((error?: Error) => void) | undefined
  jest.mocked(fetchProfileScreen).mockResolvedValue({items: [], name: mark})
  jest
    .mocked(ProfileHeadInfoService.getProfileInfo)
    .mockResolvedValue({me: {profile: {__typename: 'Profile', _id: mark}}})
  jest.mocked(fetchProfile).mockImplementationOnce(
    () =>
      new Promise((resolve, reject) => {
        settle = error => (error ? reject(error) : resolve({id: mark, updatedFromBackend: true}))
      }),
  )
  const load = dispatch(loadProfile(options))
  await waitFor(() => expect(settle).toBeDefined())
  return (error?: Error) => {
    settle?.(error)
    return load
  }
}

const held = () => ({
  record: atoms.get(profileAtom)?.id,
  head: atoms.get(profileHeadInfoAtom)?._id,
  screen: atoms.get(profileScreenAtom)?.name,
  stored: Object(store.mock.lastCall?.[1]).id,
})

test.each([
  [true, 'new'],
  [false, 'old'],
])(
  'a late answer fills only what a newer load (with sections: %s) has not written',
  async (withScreen, screen) => {
    const endOld = await start('old')
    const endNew = await start('new', {withScreen})
    await endNew()
    await endOld()
    expect(held()).toEqual({record: 'new', head: 'new', stored: 'new', screen})
  },
)

test('an older answer counts when the newer load has failed', async () => {
  const endOld = await start('old')
  const endNew = await start('new')
  await endNew(new Error('Broken'))
  await endOld()
  expect(held()).toEqual({record: 'old', head: 'old', stored: 'old', screen: 'old'})
  expect(showAlert).toHaveBeenCalledTimes(1)
})

test.each([
  ['is still open after a minute', 1, () => jest.setSystemTime(Date.now() + 60_000)],
  ['was cancelled', 2, () => showAlert.mock.lastCall?.[0].buttons?.[0]?.onPress?.()],
])('a second load fails, and the alert of the first %s: %i in all', async (_state, count, meanwhile) => {
  jest.useFakeTimers()
  await (await start('first'))(new Error('Broken'))
  meanwhile()
  await (await start('second'))(new Error('Broken'))
  jest.useRealTimers()
  expect(showAlert).toHaveBeenCalledTimes(count)
})

test('a log-out empties the profile, and a load that it ends shows nothing', async () => {
  await (await start('shown'))()
  const end = await start('late')
  forgetAccount()
  store.mockClear()
  await end(new LoggedOutError())
  expect(held()).toEqual({})
  expect(showAlert).not.toHaveBeenCalled()
})
