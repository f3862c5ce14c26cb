/*
 * Starts the app in different states: with or without a session, with a stored profile that is
 * broken, old or absent, without network, and with a gateway that is slow or fails. useOnce leaves
 * a session and a stored profile behind, so the next open is the start of a known user. Routes
 * show where a start ended, and counted requests show what it asked for.
 */
import {SAMPLE_ACCOUNTS} from '~/stand/accounts'
import {createProfiles} from '~/stand/domains/profile/createProfiles'
import type {Stand} from '~/stand/startStand'
import type {App} from './App'
import {expect, test} from './test'
import {requests} from './writes'

const PROFILE_KEY = 'PROFILE_KEY'
const BOARD = 'OrdersBoard'
const LOGIN = 'onboarding'
/** Among the last things that a start, and a return to the app, ask for. */
const DEVICE_UPDATE = 'rkeDeviceUpdate'
const DEVICE_LOGIN = 'PpnsDeviceLogin'

const count = (stand: Stand, name: string) => requests(stand, name).length

/**
 * Gives the names of the logged events, the first argument of each call. The record starts anew
 * with each start, which the last test relies on.
 */
const attributedEvents = (app: App) =>
  app.phone(phone =>
    phone
      .calls('attribution')
      .filter(({operation}) => operation === 'logEvent')
      .map(({args}) => args[0]),
  )

/** Leaves a session and a profile on the phone. */
async function useOnce(app: App, as: 'marina' | 'suspended') {
  await app.open({as})
  // The profile may be stored after open has returned, so a caller that restarted at once might
  // find none.
  await expect.poll(() => app.stored(PROFILE_KEY)).not.toBeNull()
}

test('an unreadable stored profile does not stop the start, and is replaced', async ({app}) => {
  // This JSON breaks off after the key, so parsing it throws.
  await app.page.addInitScript(key => localStorage.setItem(key, '{"id":'), PROFILE_KEY)
  await app.open({as: 'marina'})
  await app.expectRoute(BOARD)
  await expect(app.page.getByTestId('splash')).not.toBeAttached()
  await expect.poll(() => app.stored(PROFILE_KEY)).toContain('"id":"1001"')
})

test("the native part's keys are written, and the start goes on when they can't be", async ({app}) => {
  await useOnce(app, 'marina')
  expect(await app.stored('appVersion')).toBe('1.150.0')

  await app.page.addInitScript(() => {
    // The real method is kept and called with the same this, so every other key is still stored.
    // The script is added after useOnce and first takes effect at the next open.
    const {setItem} = Storage.prototype
    Storage.prototype.setItem = function (key, text) {
      if (key === 'GATE_ENDPOINT') throw new Error('The disk is full')
      setItem.call(this, key, text)
    }
  })
  await app.open()
  await app.expectRoute(BOARD)
})

test('a signed-in specialist without network gets the tabs, is told why there are no chats, and keeps the session', async ({
  app,
}) => {
  await useOnce(app, 'marina')
  // The app's own script is on the phone.
  await app.page.route('**/*', route =>
    route.request().method() === 'POST' ? route.abort('internetdisconnected') : route.fallback(),
  )
  // page.route doesn't intercept web sockets, so these are cut off by replacing the class: an
  // address with socket.io is swapped for a dead one, and others stay as they are.
  await app.page.addInitScript(() => {
    const {WebSocket} = window
    // Nothing listens at this address.
    window.WebSocket = class extends WebSocket {
      constructor(url: string | URL) {
        super(String(url).includes('socket.io') ? 'ws://127.0.0.1:9' : url)
      }
    }
  })
  await app.open()
  await app.expectRoute(BOARD)
  await expect(app.page.getByTestId('balance_tab')).toContainText('12345 ₽')
  await app.phone(phone => phone.app.navigation.goTo('myMessengers'))
  await expect(app.page.getByText('Кажется, нет интернета')).toBeVisible()

  // The blocked requests come back, but the replaced WebSocket stays for this start too. Landing
  // on the board shows that the session outlived the failures.
  await app.page.unrouteAll()
  await app.open()
  await app.expectRoute(BOARD)
})

test('a start waits for no slow gateway, neither without a session nor with one, whose data are loaded later', async ({
  app,
  stand,
}) => {
  stand.rules.add({name: 'KeProfileMe', hold: true})
  await app.open()
  await app.expectRoute(LOGIN)
  stand.rules.clear()

  await useOnce(app, 'marina')
  await app.end()
  // Held again for a start with a session: the board must come while the profile is still
  // outstanding, and the interface data are asked for once it has arrived.
  stand.rules.add({name: 'KeProfileMe', hold: true})
  stand.journal.clear()
  await app.open()
  await app.expectRoute(BOARD)
  expect(count(stand, 'getInterfaceData')).toBe(0)
  stand.rules.release()
  await expect.poll(() => count(stand, 'getInterfaceData')).toBe(1)
})

test('a session that the server has ended leads to the login, whatever is stored', async ({app, stand}) => {
  await useOnce(app, 'marina')
  // The app is closed before the session is revoked, so it learns of it only at the next start,
  // with its profile still stored.
  await app.end()
  await app.page.request.post(`${stand.url}/__stand/revoke`, {data: {accountId: SAMPLE_ACCOUNTS.marina.id}})
  await app.open()
  await app.expectRoute(LOGIN)
})

test('a suspended profile opens on its own screen, also when the phone holds an older copy or none', async ({
  app,
  stand,
}) => {
  await useOnce(app, 'suspended')
  await app.expectRoute('SuspendedProfileScreen')

  await useOnce(app, 'marina')
  // Changed on the stand alone, after the phone has stored its copy: the start has to go by the
  // answer and not by what it holds.
  Object.assign(stand.use(createProfiles).of(SAMPLE_ACCOUNTS.marina), {activ: -3})
  await app.open()
  await app.expectRoute('SuspendedProfileScreen')
  await expect(app.page.getByTestId('new_orders_tab')).not.toBeAttached()
})

test('an unfinished registration goes on with its form, also when the gateway does not answer', async ({
  app,
  stand,
}) => {
  await app.open({as: 'registering'})
  await app.expectRoute('keForms', {type: 'registration'})
  await expect(app.page.getByTestId('splash')).not.toBeAttached()

  // Without a stored profile the failed gateway would leave nothing to go on with, so it must be
  // there before the app ends.
  await expect.poll(() => app.stored(PROFILE_KEY)).not.toBeNull()
  await app.end()
  stand.rules.add({name: 'KeProfileMe', status: 502})
  await app.open()
  await app.expectRoute('keForms', {type: 'registration'})
})

test("without its profile a registration can't go on, and the app opens on the login", async ({
  app,
  stand,
}) => {
  stand.rules.add({name: 'getProfile', errors: [{title: 'Сбой'}]})
  await app.open({as: 'registering'})
  await app.expectRoute(LOGIN)
})

test('the server hears of a specialist leaving, and the interface data are loaded at the return', async ({
  app,
  stand,
}) => {
  // Counts in the order update, inactive, interface data. Leaving adds one to the second alone,
  // and returning adds one to the first and the third: 1,0,1 then 1,1,1 then 2,1,2.
  const calls = () => [DEVICE_UPDATE, 'onAppInactive', 'getInterfaceData'].map(name => count(stand, name))
  await app.open({as: 'marina'})
  await expect.poll(calls).toEqual([1, 0, 1])

  await app.phone(phone => phone.state('background'))
  await expect.poll(calls).toEqual([1, 1, 1])
  await app.phone(phone => phone.state('active'))
  await expect.poll(calls).toEqual([2, 1, 2])
})

test('a phone that could not be bound to the pushes is bound at the next return', async ({app, stand}) => {
  stand.rules.add({name: DEVICE_LOGIN, status: 500, times: 1})
  await useOnce(app, 'marina')
  await expect.poll(() => count(stand, DEVICE_LOGIN)).toBe(1)
  await expect.poll(() => count(stand, DEVICE_UPDATE)).toBe(1)
  // A slow phone may still be busy with the refusal.
  await expect(async () => {
    await app.leaveAndReturn()
    await expect.poll(() => app.stored('deviceToken'), {timeout: 2000}).not.toBeNull()
  }).toPass()
  // One refused and one successful. The block above may have run more than once, and a repeat
  // mustn't bind again.
  expect(count(stand, DEVICE_LOGIN)).toBe(2)
})

test('after a log-out, leaving and returning ask for nothing that needs a session', async ({app, stand}) => {
  await useOnce(app, 'marina')
  await expect.poll(() => [count(stand, DEVICE_UPDATE), count(stand, 'getInterfaceData')]).toEqual([1, 1])
  await app.logOut()
  await app.expectRoute(LOGIN)
  const before = count(stand, DEVICE_UPDATE)

  // The second update comes after all that the first return asks for. A return during an update sends no other.
  await expect(async () => {
    await app.leaveAndReturn()
    await expect.poll(() => count(stand, DEVICE_UPDATE), {timeout: 1000}).toBeGreaterThan(before + 1)
  }).toPass()
  expect([count(stand, 'onAppInactive'), count(stand, 'getInterfaceData')]).toEqual([0, 1])
})

test('only the first start is reported as the first, and every start is counted', async ({app, stand}) => {
  await app.open()
  await app.expectRoute(LOGIN)
  await expect.poll(() => attributedEvents(app)).toEqual(expect.arrayContaining(['AppStart', 'first_open']))
  await expect.poll(() => count(stand, DEVICE_UPDATE)).toBe(1)

  await app.open()
  await expect.poll(() => count(stand, DEVICE_UPDATE)).toBe(2)
  await expect.poll(() => attributedEvents(app)).toContain('AppStart')
  // Checked after the second start's update, one of its last requests, so the check doesn't pass
  // merely by coming too early.
  expect(await attributedEvents(app)).not.toContain('first_open')
  expect(await app.stored('APP_OPEN_COUNT_KEY')).toBe('"2"')
})
