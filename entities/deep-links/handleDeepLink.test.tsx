/*
 * Counts the calls of links.open to tell whether handleDeepLink has opened a link: one that meets
 * a registration, an address that is no short link, and one that the server can't resolve. The
 * profile's loading and the server's answer are mocked, so each case decides them itself.
 */
import {configureStore} from '@reduxjs/toolkit'
import type {AppDispatch} from '@vandro/ke-common/store/types'
import {getDefaultStore} from 'jotai'
import {loadProfile, type ProfileRecord, profileAtom} from '~/entities/ke-profile-entity'
import {links} from '~/platform/links'
import {handleDeepLink} from './handleDeepLink'

jest.mock('~/entities/ke-profile-entity/loadProfile')

const mockGetDeepLink = jest.fn()
jest.mock('@vandro/network/mobileApi/apiV2RequestCreator', () => ({
  apiV2RequestCreator: () => () => mockGetDeepLink(),
}))

/**
 * The store is there only for its thunk middleware; the profile is kept in jotai's default store.
 */
const dispatch = configureStore({reducer: () => null}).dispatch as AppDispatch

afterEach(() => jest.restoreAllMocks())

const setRegistering = (isRegProcess: boolean) =>
  getDefaultStore().set(profileAtom, {id: '1', regState: {isRegProcess}} as ProfileRecord)

test.each([
  ['still under way', true, 0],
  ['finished meanwhile', false, 1],
])('a link that meets a registration %s', async (_, isStillRegistering, opened) => {
  jest.useFakeTimers()
  const open = jest.spyOn(links, 'open').mockResolvedValue()
  setRegistering(true)
  // Loading the profile writes the second value, so the link opens only if the handler looks again
  // after loading.
  jest.mocked(loadProfile).mockReturnValue(async () => setRegistering(isStillRegistering))

  await dispatch(handleDeepLink('kedesk-app://zelko.example/webview?url=maps.test'))
  await jest.advanceTimersByTimeAsync(0)

  expect(open).toHaveBeenCalledTimes(opened)
})

test.each([
  ['https://maps.test/', true, 1],
  ['https://maps.test/', false, 0],
  ['mailto:help@zelko.example', true, 1],
])('%s is no short link and opens only on demand: %s', async (link, openIfNotDeeplink, opened) => {
  jest.useFakeTimers()
  const open = jest.spyOn(links, 'open').mockResolvedValue()

  await dispatch(handleDeepLink(link, openIfNotDeeplink))
  await jest.advanceTimersByTimeAsync(0)

  expect(open).toHaveBeenCalledTimes(opened)
})

// The answers are functions, so the rejected promise arises when it is asked for and not while the
// table is built.
test.each([
  ['knows nothing', async () => ({}), true, 1],
  ['fails', () => Promise.reject(new Error('Broken')), true, 1],
  ['knows nothing', async () => ({}), false, 0],
])(
  'when the server %s, a web address opens as it is only on demand (%#)',
  async (_, answer, isDemanded, opened) => {
    jest.useFakeTimers()
    const open = jest.spyOn(links, 'open').mockResolvedValue()
    mockGetDeepLink.mockImplementation(answer)

    await dispatch(handleDeepLink('https://maps.test/route/7', isDemanded))
    await jest.advanceTimersByTimeAsync(0)

    // Checks number and address at once: 1 expects a single call with the unchanged address, 0 an
    // empty list.
    expect(open.mock.calls).toEqual(Array(opened).fill(['https://maps.test/route/7']))
  },
)
