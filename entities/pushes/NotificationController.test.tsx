/*
 * Runs the push controller through whole lives of the script: each test starts one or more scripts
 * with runScript, lets the simulated phone push or click, and looks at what was opened, dispatched
 * or reported. The modules are loaded anew for each script while storage stays, so a click can
 * pass from a script that ended to the next one. Timers are faked, so promise chains get on when
 * pass is awaited.
 */
import type {AppStore} from '@vandro/ke-common/store/types'
import type {PushMessage} from '~/platform/phone/contract'

/**
 * The phone's hsh comes out of parsing as hash, the name under which the first test expects it.
 */
const CLICK = {id: '7', message: 'Новый заказ', deeplink: 'kedesk-app://orders', hsh: 'h7'}
const pass = () => jest.advanceTimersByTimeAsync(10)

/** A fresh run of the script. What the phone keeps is still there. */
async function runScript(launchingClick?: PushMessage, {route = 'OrdersBoard', isReady = true} = {}) {
  // The click is left before the modules are reset, so that the new script finds it waiting, as
  // after a real launch.
  if (launchingClick) (await import('~/platform/pushes/index.web')).pushesHand.launchClick(launchingClick)
  // Module state such as the once around the launching click, the router promise and the token
  // must start afresh. Hence the imports below come after this line; a static import at the top
  // would hand out the old copies.
  jest.resetModules()
  const {NotificationController} = await import('./NotificationController')
  const {EventCreator} = await import('@vandro/analytics/events/EventCreator')
  const {rkeNavigation} = await import('@vandro/rke-navigation/rkeNavigation')
  const {createAppStoreWith} = await import('@vandro/ke-common/store/getAppStore')
  const {routeClicksWith} = await import('./clicks/onNotificationClick')
  const {receivePushes} = await import('./incoming/receivePushes')
  const {pushesHand} = await import('~/platform/pushes/index.web')
  const {keyValueStore} = await import('~/platform/keyValueStore')
  const {tellAnswer} = await import('~/platform/recorder')

  const dispatch = jest.fn()
  const open = jest.fn()
  const sendEvent = jest.spyOn(EventCreator.prototype, 'sendEvent')
  jest.spyOn(rkeNavigation, 'getCurrentRoute').mockResolvedValue({key: route, name: route})
  createAppStoreWith(async () => ({dispatch}) as Partial<AppStore> as AppStore)
  // Without this the router promise stays pending, so a click is written down but never opened.
  // That is how a script that ends too early is played.
  if (isReady) routeClicksWith(open)
  receivePushes()

  const events = () => sendEvent.mock.calls.map(([{type, params}]) => `${type} ${params?.error}`.trim())
  return {
    ...NotificationController,
    phoneSays: tellAnswer,
    phone: pushesHand,
    keyValueStore,
    dispatch,
    open,
    events,
  }
}

beforeEach(() => {
  jest.useFakeTimers()
  // Resetting the modules doesn't empty localStorage, so a click kept by one test could otherwise
  // open in another.
  localStorage.clear()
})

test('the launching click opens once, however often the controller is configured and the phone tells of it', async () => {
  const {configure, phone, open, dispatch} = await runScript(CLICK)
  configure()
  configure()
  phone.push(CLICK)
  await pass()
  expect(open.mock.calls).toEqual([
    [expect.objectContaining({deeplink: CLICK.deeplink, hash: 'h7'}), dispatch],
  ])
  expect(dispatch).not.toHaveBeenCalled()

  // Opens again only because the launching id is no longer held by now. While it is held, the
  // listener takes a click with that id for the phone repeating the launch.
  phone.click(CLICK)
  await pass()
  expect(open).toHaveBeenCalledTimes(2)
})

test.each(['launched the app', 'came to a script that a push had woken'])(
  'a click that %s opens once, although that script ends before it can open anything',
  async origin => {
    const isLaunch = origin === 'launched the app'
    const {configure, phone} = await runScript(isLaunch ? CLICK : undefined, {isReady: false})
    configure()
    if (!isLaunch) phone.click(CLICK)
    await pass()

    // Only of a launching click may the phone tell again.
    for (const [click, times] of [
      [isLaunch ? CLICK : undefined, 1],
      [undefined, 0],
    ] as const) {
      // In the launch case the first of these scripts hears of the click twice: from the stored
      // copy, which opens, and from the phone, whose id was already claimed. Opening removes the
      // stored copy, so the second script has nothing left.
      const next = await runScript(click)
      next.configure()
      await pass()
      expect(next.open).toHaveBeenCalledTimes(times)
    }
  },
)

test('a click that was given up before it could open anything does not open a day later', async () => {
  const first = await runScript(CLICK, {isReady: false})
  first.configure()
  await pass()
  // A day is far beyond the 600,000 ms for which a stored click is still wanted. Only the clock
  // moves; no timer fires.
  jest.setSystemTime(Date.now() + 86_400_000)
  const next = await runScript()
  next.configure()
  await pass()
  expect(next.open).not.toHaveBeenCalled()
})

test('the launching click opens although the storage fails', async () => {
  const {configure, keyValueStore, open} = await runScript(CLICK)
  // Both writes fail, the claim of the launch and the note of the unopened click. A failed claim
  // counts as new, so the click still opens.
  jest.spyOn(keyValueStore, 'setItem').mockRejectedValue(new Error('The disk is full'))
  configure()
  await pass()
  expect(open).toHaveBeenCalledTimes(1)
})

test('a phone that gave no token at the start is asked again at the next login', async () => {
  const {configure, getDeviceToken, sendLogin, phoneSays} = await runScript()
  phoneSays('pushes', 'getDeviceToken', new Error('SERVICE_NOT_AVAILABLE'))
  configure()
  await pass()
  phoneSays('pushes', 'getDeviceToken', 'token')
  // No token has come yet, so the login asks the phone again, and the answer settles the promise
  // that getDeviceToken waits for.
  sendLogin()
  await pass()
  expect(await getDeviceToken()).toBe('token')
})

test('a click on a push without a link is reported and opens nothing', async () => {
  const {configure, phone, open, events} = await runScript()
  configure()
  phone.click({id: '8', message: 'Без ссылки'})
  await pass()
  // The push has an id, so it is readable and not counted as no-data. The exact list also shows
  // that no PushClick goes out with the error.
  expect(events()).toEqual(['PushOpenError no-deeplink'])
  expect(open).not.toHaveBeenCalled()
})

test.each([
  ['OrdersBoard', 1],
  ['chat', 0],
  ['authPinScreen', 0],
])('a push that comes on %s waits for the banner %i times', async (route, times) => {
  const {phone, dispatch} = await runScript(undefined, {route})
  phone.push(CLICK)
  await pass()
  expect(dispatch).toHaveBeenCalledTimes(times)
})
