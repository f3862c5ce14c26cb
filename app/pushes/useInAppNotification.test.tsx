/*
 * Runs the banner hook against the real app store with fake timers, and checks how long pushes
 * stay and which analytics events they cause. `renderBanner` replaces the card's exit animation
 * with a function of the test's choice, so that sliding out can succeed, hang or fail.
 */
import {act, renderHook} from '@testing-library/react'
import {EventCreator} from '@vandro/analytics/events/EventCreator'
import {Provider} from 'react-redux'
import {pushReceived} from '~/entities/pushes'
import {configureAppStore} from '../store/configureAppStore'
import {useInAppNotification} from './useInAppNotification'

jest.mock('@vandro/rke-navigation/containerQueue', () => ({withContainer: async () => undefined}))

/**
 * The async variant also lets promise callbacks run between timers, which the exit animation and
 * the reports depend on.
 */
const pass = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms))

async function renderBanner(runExitAnimation = async () => {}) {
  const store = await configureAppStore()
  const sendEvent = jest.spyOn(EventCreator.prototype, 'sendEvent')
  const {result} = renderHook(() => useInAppNotification({current: {runExitAnimation}}), {
    wrapper: ({children}) => <Provider store={store}>{children}</Provider>,
  })
  return {
    result,
    // The id doubles as the message, and two pushes with one id stand for the same push received
    // twice.
    receive: (id: string) =>
      act(() => void store.dispatch(pushReceived({id, message: id, is_silent: false}))),
    // Each event becomes one short string, its type and then the push id or, where there is none,
    // the error.
    events: () =>
      sendEvent.mock.calls.map(([{type, params}]) => `${type} ${params?.push_id || params?.error}`),
  }
}

beforeEach(() => jest.useFakeTimers())
afterEach(() => jest.restoreAllMocks())

// The second push comes at 3000 ms. A different one restarts the timer, so both go at 3000 + 5000
// = 8000 ms; the same one leaves the first timer running, so both go at 3000 + 2000 = 5000 ms.
test.each([
  ['another push starts the five seconds again', 'b', 5000, ['PushShow a', 'PushShow b']],
  ['the same push does not', 'a', 2000, ['PushShow a']],
])('%s, and both go together', async (_what, secondId, staysMs, shown) => {
  const {result, receive, events} = await renderBanner()
  receive('a')
  await pass(3000)
  receive(secondId)
  await pass(staysMs - 1)
  expect(result.current.pushes.map(({id}) => id)).toEqual([secondId, 'a'])
  await pass(1)
  expect(result.current).toMatchObject({isShown: false, pushes: []})
  expect(events()).toEqual(shown)
})

test('a double tap opens the link once', async () => {
  // An exit that never ends keeps the push in the queue, so the second tap finds the same push as
  // the first.
  const {result, receive, events} = await renderBanner(() => new Promise(() => {}))
  receive('a')
  await act(async () => {
    result.current.onPress()
    result.current.onPress()
  })
  expect(events()).toEqual(['PushShow a', 'PushClick a'])
})

test('a card that cannot slide out goes all the same, and a tap that comes too late is reported', async () => {
  const {result, receive, events} = await renderBanner(() => Promise.reject())
  receive('a')
  // The handler is taken while the card is still shown, as a late tap would have it, and it finds
  // the queue empty because it reads the store anew.
  const {onPress} = result.current
  await pass(5000)
  expect(result.current.isShown).toBe(false)
  onPress()
  expect(events()).toEqual(['PushShow a', 'PushOpenError no-data'])
})
