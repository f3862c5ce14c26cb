/*
 * Tests how the identity check is opened, what is logged and when the user sees an alert. The
 * network function is a mock that reads `answers`, and the SDK launch, the alert, the navigation
 * and the logger are spies; the code between them runs on fake timers. A test first changes the
 * answers, the profile or the launch, then dispatches and looks at the spies. beforeEach puts the
 * defaults back, so no test depends on the one before.
 */
import {configureStore} from '@reduxjs/toolkit'
import type {AppDispatch} from '@vandro/ke-common/store/types'
import {logger} from '@vandro/ke-logger'
import {fetchKeApiV2} from '@vandro/network/mobileApi/fetchKeApiV2'
import {AuthenticationFetchError} from '@vandro/network/session/AuthenticationFetchError'
import {rkeNavigation} from '@vandro/rke-navigation/rkeNavigation'
import {getDefaultStore} from 'jotai'
import {isLoadingSumSubApplicantDataAtom, type ProfileRecord, profileAtom} from '~/entities/ke-profile-entity'
import {alert} from '~/platform/alert'
import {identityVerification} from '~/platform/identityVerification'
import {navigateToSumSubScreen, navigateToSumSubScreenIfAvailable} from './navigateToSumSubScreen'

jest.mock('@vandro/network/mobileApi/fetchKeApiV2')

const SDK_DATA = {accessToken: 'first', locale: 'ru', isTestEnv: false, apiUrl: 'https://checks.example'}
const LOST = new Error('Network request failed')

/**
 * The state is the same after any action. The store is here for its default middleware, which lets
 * thunks be dispatched.
 */
const dispatch: AppDispatch = configureStore({reducer: () => ({shutters: {lastRetryError: 0}})})
  .dispatch as AppDispatch
const launch = jest.spyOn(identityVerification, 'launch')
const showAlert = jest.spyOn(alert, 'show').mockReturnValue()
const goTo = jest.spyOn(rkeNavigation, 'goTo').mockReturnValue()
const logError = jest.spyOn(logger, 'error').mockReturnValue()
const atoms = getDefaultStore()

/**
 * An Error stored here is thrown by the mock instead of being returned.
 */
let answers: Record<string, unknown>
const asked = (method: string) =>
  jest.mocked(fetchKeApiV2).mock.calls.filter(([name]) => name === method).length
/**
 * The text is the second argument of logger.error, after the object with the cause.
 */
const logged = () => logError.mock.calls.map(([, text]) => text)

beforeAll(() => jest.useFakeTimers())

beforeEach(async () => {
  // The loader shares an answer for a second.
  await jest.advanceTimersByTimeAsync(2000)
  // Forgets the calls but keeps the implementations, so the return values set above still hold.
  // `launch` is set again because some tests change it.
  jest.clearAllMocks()
  launch.mockResolvedValue()
  atoms.set(profileAtom, {id: '1001'} as ProfileRecord)
  answers = {
    isVerificationAvailable: {isVerificationAvailable: true},
    getSumSubSdk: SDK_DATA,
    getSumSubAccessToken: {accessToken: 'second'},
  }
  // Looks the answer up at each call, so a change in the middle of a test counts from the next
  // request on.
  jest.mocked(fetchKeApiV2).mockImplementation(async method => {
    if (answers[method] instanceof Error) throw answers[method]
    return {data: answers[method]}
  })
})

// Whichever way a test ended, failures included, the loading flag has to be down again.
afterEach(() => expect(atoms.get(isLoadingSumSubApplicantDataAtom)).toBe(false))

test('a link opens the check over the profile, and the check gets new tokens while there are any', async () => {
  await dispatch(navigateToSumSubScreenIfAvailable())
  expect(goTo.mock.calls).toEqual([['profileScreen', {}]])
  // A partial match, because launch also receives the onTokenExpired callback.
  expect(launch.mock.calls).toMatchObject([[SDK_DATA]])

  // Takes the callback that was handed to the SDK, and calls it as the SDK would for an expired
  // token.
  const renew = launch.mock.lastCall?.[0].onTokenExpired
  expect(await renew?.()).toBe('second')

  answers.getSumSubAccessToken = LOST
  // Not awaited yet: the repeats wait on timers, which move only when the next line advances them.
  const renewing = renew?.()
  await jest.advanceTimersByTimeAsync(6000)
  expect(await renewing).toBeUndefined()
  // One request for the first renewal and four for the lost one, which is repeated before it gives
  // up.
  expect(asked('getSumSubAccessToken')).toBe(1 + 4)
  expect(logged()).toEqual(['Sum&Substance Verification. Не удалось обновить токен для Sum&Substance'])
})

test.each([
  ['is not available', {isVerificationAvailable: false}, 0],
  ["can't be asked for", LOST, 1],
])('where the check %s, a link asks for a photo', async (_, answer, logLines) => {
  // Both rows lead to the photo window; only the failed request leaves a line in the log.
  answers.isVerificationAvailable = answer
  await dispatch(navigateToSumSubScreenIfAvailable())
  expect(goTo).toHaveBeenLastCalledWith('profileScreen', {actionParam: 'ACTION_MODAL_CHANGE_AVATAR'})
  expect(launch).not.toHaveBeenCalled()
  expect(logged()).toHaveLength(logLines)
})

test('a second tap while the data load does nothing', async () => {
  // Both are dispatched before the data of the first have arrived, so the second meets a load
  // under way.
  await Promise.all([dispatch(navigateToSumSubScreen()), dispatch(navigateToSumSubScreen())])
  expect(launch).toHaveBeenCalledTimes(1)
})

/**
 * Each row has a name, what to break, and the expected alerts and log text; without `log` nothing
 * may be logged. A launch that throws at once gives an alert, while one that rejects later gives
 * only a log line, because launchSumSub doesn't wait for it.
 */
const failures: [string, () => unknown, {alerts: number; log?: string}][] = [
  ['lost data', () => Object.assign(answers, {getSumSubSdk: LOST}), {alerts: 1, log: 'загрузить данные для'}],
  ['no profile', () => atoms.set(profileAtom, undefined), {alerts: 1, log: 'достать profileId'}],
  [
    'a failed set-up',
    () =>
      launch.mockImplementation(() => {
        throw new Error('Not linked')
      }),
    {alerts: 1, log: 'Ошибка при запуске'},
  ],
  [
    'a failed launch',
    () => launch.mockRejectedValue(new Error('No camera')),
    {alerts: 0, log: 'Ошибка при запуске'},
  ],
  [
    'a check that is open already',
    () => launch.mockRejectedValue(new Error('Aborted since another instance is in use!')),
    {alerts: 0},
  ],
  [
    'a refused session',
    () => Object.assign(answers, {getSumSubSdk: new AuthenticationFetchError('Refused', '403', 'forbidden')}),
    {alerts: 0},
  ],
]

test.each(failures)('%s', async (_, arrange, {alerts, log}) => {
  // Runs after beforeEach, so it overrides the defaults for this row only.
  arrange()
  await dispatch(navigateToSumSubScreen())
  expect(showAlert).toHaveBeenCalledTimes(alerts)
  expect(logged()).toEqual(log ? [expect.stringContaining(log)] : [])
})

test('a retry at once shares the failure, and a later one opens the check', async () => {
  // Presses the last button of the newest alert, which is looked up anew at each call.
  const retry = () => showAlert.mock.lastCall?.[0].buttons?.at(-1)?.onPress?.()
  answers.getSumSubSdk = LOST
  await dispatch(navigateToSumSubScreen())
  retry()
  // Lets the pending promises settle without moving the clock, so the shared answer doesn't run
  // out.
  await jest.advanceTimersByTimeAsync(0)
  // One request but two alerts: the retry was given the failure of the first request.
  expect([asked('getSumSubSdk'), showAlert.mock.calls.length]).toEqual([1, 2])

  // The request that follows the last call fails with nobody waiting for it.
  await jest.advanceTimersByTimeAsync(2000)
  expect(asked('getSumSubSdk')).toBe(2)

  // The second request has already failed by now, so this retry asks anew and gets the data.
  answers.getSumSubSdk = SDK_DATA
  retry()
  await jest.advanceTimersByTimeAsync(0)
  expect(launch).toHaveBeenCalledTimes(1)
})
