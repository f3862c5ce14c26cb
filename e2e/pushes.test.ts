import type {Locator} from '@playwright/test'
import type {PushMessage} from '~/platform/phone/contract'
import {appLink} from '~/stand/appLink'
import {signatureOf} from '~/stand/domains/pushSender/signature'
import type {Stand} from '~/stand/startStand'
import type {App} from './App'
import {drag, middleOf} from './gestures'
import {sentEvents} from './sentEvents'
import {expect, test} from './test'
import {requests} from './writes'

const LOGIN = 'PpnsDeviceLogin'
const DEVICE_UPDATE = 'rkeDeviceUpdate'
const MARKS = '/api/pushsender/event/package/'
const DEVICE_TOKEN = 'browser-device-token-1'

const PUSH = {
  id: '7',
  title: 'Анна',
  message: 'Когда вы сможете начать?',
  deeplink: 'kedesk-react-app://zelko/game25',
  hsh: 'hash-7',
  placeholder_name: 'Анна',
}
const LINKED_ROUTE = 'Game25MainMenu'
const BOARD_ROUTE = 'OrdersBoard'

const statuses = (stand: Stand, name: string) => requests(stand, name).map(({status}) => status)

const card = (app: App) => app.page.getByTestId('in_app_notification')
const push = (app: App, message: PushMessage) => app.phone((phone, message) => phone.push(message), message)

const route = async (app: App) => (await app.route())?.name

/** The device update is among the last things that a start does. */
async function start(stand: Stand, opening: () => Promise<unknown>, timeout?: number) {
  const before = requests(stand, DEVICE_UPDATE).length
  await opening()
  await expect.poll(() => statuses(stand, DEVICE_UPDATE)[before], {timeout}).toBe(200)
}

/** Repeated while the app is still sending the update before: no equal one is sent beside it. */
const comeBack = (app: App, stand: Stand) =>
  expect(() => start(stand, () => app.leaveAndReturn(), 5000)).toPass()

test('an iPhone brings the texts of a push in another place, and the card shows them too', async ({
  app,
  stand,
}) => {
  await start(stand, () => app.open({as: 'marina', with: {os: 'ios'}}))
  await push(app, PUSH)
  await expect(card(app)).toContainText(PUSH.title)
  await expect(card(app).getByText(PUSH.message)).toBeInViewport({ratio: 1})
})

test('a push comes as a card, and a tap on it opens its link', async ({app, stand}) => {
  await start(stand, () => app.open({as: 'marina'}))
  await push(app, PUSH)
  await expect(card(app)).toContainText(PUSH.title)
  await expect(card(app).getByText(PUSH.message)).toBeInViewport({ratio: 1})
  await card(app).getByText(PUSH.message).tap()

  await app.expectRoute(LINKED_ROUTE)
  await expect(card(app)).toBeHidden()
  const where = {push_id: '7', current_page: BOARD_ROUTE, push_display_type: 'in-app'}
  await expect
    .poll(() => sentEvents(stand, /^Push/))
    .toMatchObject([
      {action: 'PushShow', ...where},
      {action: 'PushClick', ...where},
    ])
  expect(requests(stand, MARKS)).toEqual([])
})

/** Each opens a sheet, and gives its field for an amount. */
const SHEETS = {
  async 'the top-up, which lies over any screen'(app: App) {
    await app.dispatch({type: 'SET_BALANCE_MODAL', payload: {isVisible: true, orderId: '7'}})
    return app.page.getByTestId('balance_modal_view').getByTestId('amount_input')
  },
  async 'a price, which has a route of its own'(app: App) {
    const editor = appLink('specialties', {screen_id: '101', specialty_id: '10103', intent: 'edit'})
    await app.follow(editor)
    return app.page.getByTestId('specialty_price_input')
  },
} satisfies Record<string, (app: App) => Promise<Locator>>

for (const [name, openSheet] of Object.entries(SHEETS)) {
  test(`a push opens its screen in front of ${name}, and the way back leads to what was typed`, async ({
    app,
    stand,
  }) => {
    await start(stand, () => app.open({as: 'marina'}))
    const field = await openSheet(app)
    await field.fill('1950')
    await push(app, PUSH)
    await card(app).getByText(PUSH.message).tap()
    await app.expectRoute(LINKED_ROUTE)
    await expect(field).not.toBeInViewport()

    await app.phone(phone => phone.back())
    await expect(field).toBeInViewport()
    await expect(field).toHaveValue('1950')
  })
}

test('a top-up that is asked for while one waits beneath the screen comes where it was asked for', async ({
  app,
}) => {
  const openTopUp = SHEETS['the top-up, which lies over any screen']
  await app.open({as: 'marina'})
  await app.expectRoute(BOARD_ROUTE)
  const field = await openTopUp(app)
  await field.fill('1950')
  await app.follow(PUSH.deeplink)
  await app.expectRoute(LINKED_ROUTE)
  await expect(field).not.toBeInViewport()

  await openTopUp(app)
  await expect(field).toBeInViewport()
  await app.expectRoute(LINKED_ROUTE)
})

test('a swipe throws all waiting pushes away, and the next one leaves by itself', async ({app, stand}) => {
  await start(stand, () => app.open({as: 'marina'}))
  await push(app, PUSH)
  await push(app, {...PUSH, id: '8', message: 'Жду ответа'})
  const text = card(app).getByText('Жду ответа')
  await expect(text).toBeInViewport({ratio: 1})
  await drag(app.page, await middleOf(text), {by: {y: -45}, speed: 1500})
  // Sooner than the card would leave by itself.
  await expect(card(app)).toBeHidden({timeout: 2500})

  await push(app, {...PUSH, id: '9'})
  await expect(card(app).getByText(PUSH.message)).toBeInViewport()
  await expect(card(app)).toBeHidden()
  expect(await route(app)).toBe(BOARD_ROUTE)
})

test('a click opens its link, and a read mark that was refused is sent after a restart', async ({
  app,
  stand,
}) => {
  stand.rules.add({name: MARKS, status: 500})
  await start(stand, () => app.open({as: 'marina'}))
  await app.phone((phone, message) => phone.click(message), PUSH)

  await app.expectRoute(LINKED_ROUTE)
  await expect
    .poll(() => sentEvents(stand, /^Push/))
    .toMatchObject([{action: 'PushClick', push_display_type: 'out-app'}])
  const queued = () =>
    app.phone(async ({app}) => (await app.sqlite.open('rke-push-logs')).all('SELECT data FROM logs'))
  await expect.poll(queued).toHaveLength(1)

  await start(stand, () => app.page.reload())
  stand.rules.clear()
  await expect.poll(() => statuses(stand, MARKS), {timeout: 25_000}).toContain(200)
  expect(JSON.stringify(requests(stand, MARKS).at(-1)?.data)).toMatch(/hash-7.*read/)
  await expect.poll(queued).toEqual([])
})

test('the click that launches the app is acted on once, also when the script starts again for it', async ({
  app,
  stand,
}) => {
  async function launchByClick() {
    await app.phone((phone, message) => phone.launchClick(message), PUSH)
    await start(stand, () => app.page.reload())
  }
  await start(stand, () => app.open({as: 'marina'}))

  await launchByClick()
  await app.expectRoute(LINKED_ROUTE)
  await expect.poll(() => statuses(stand, MARKS)).toEqual([200])
  await app.phone(phone => phone.back())
  await app.expectRoute(BOARD_ROUTE)

  await launchByClick()
  await comeBack(app, stand)
  expect(await route(app)).toBe(BOARD_ROUTE)
  expect(statuses(stand, MARKS)).toEqual([200])
})

test('a silent push confirms the token and takes the notifications of its tag off the phone', async ({
  app,
  stand,
}) => {
  await start(stand, () => app.open({as: 'marina'}))
  await app.phone(phone => phone.state('background'))
  await push(app, {...PUSH, tag: 'order-1'})
  await push(app, {...PUSH, id: '8', tag: 'order-2'})
  await push(app, {tag: 'order-2'})
  await push(app, {tag: 'order-1', intent: 'remove', push_token: DEVICE_TOKEN})

  await expect
    .poll(() => requests(stand, 'silentPushUpdate'))
    .toMatchObject([{data: {push_token: DEVICE_TOKEN}}])
  const calls = await app.phone(phone => phone.calls('pushes'))
  expect(calls.filter(({operation}) => operation === 'dismiss')).toMatchObject([{args: ['order-1']}])
  await expect(card(app)).toBeHidden()
})

test('the phone is bound again after a failure, and then not at every start', async ({app, stand}) => {
  stand.rules.add({name: LOGIN, status: 500, errors: [{detail: 'Сервис недоступен'}], times: 1})
  await start(stand, () => app.open({as: 'marina'}))
  await expect.poll(() => statuses(stand, LOGIN)).toEqual([500])

  await start(stand, () => app.page.reload())
  await expect.poll(() => app.stored('lastDeviceTokenUpdate')).not.toBeNull()
  expect(requests(stand, LOGIN)[1]).toMatchObject({status: 200, data: {device_token: DEVICE_TOKEN, app: 22}})

  await start(stand, () => app.page.reload())
  await comeBack(app, stand)
  expect(statuses(stand, LOGIN)).toEqual([500, 200])
})

test('after a log-out nothing binds the phone to the old profile, and the next account takes it over', async ({
  app,
  stand,
}) => {
  const lastUpdate = () => requests(stand, DEVICE_UPDATE).at(-1)?.data
  await start(stand, () => app.open({as: 'marina'}))
  await expect.poll(() => app.stored('PROFILE_KEY')).not.toBeNull()
  await expect.poll(() => app.stored('deviceToken')).not.toBeNull()
  await comeBack(app, stand)
  expect(lastUpdate()).toMatchObject({profileId: '1001', token: DEVICE_TOKEN, optInSys: 1})

  await app.dispatch({type: 'LOG_OUT_ADAPTER'})
  await push(app, {push_token: DEVICE_TOKEN})
  await app.phone(phone => phone.permission('notifications', 'blocked'))
  await comeBack(app, stand)
  expect(lastUpdate()).toMatchObject({profileId: null, optIn: 1, optInSys: 0})
  expect(requests(stand, 'silentPushUpdate')).toEqual([])

  await start(stand, () => app.open({as: 'andrey'}))
  await expect.poll(() => statuses(stand, LOGIN)).toEqual([200, 200])
})

test('the device update and the tags are signed, and go without the session', async ({app, stand}) => {
  await start(stand, () => app.open({as: 'marina'}))
  await expect.poll(() => statuses(stand, 'rkeAddTag')).toContain(200)

  for (const {data, headers} of [...requests(stand, DEVICE_UPDATE), ...requests(stand, 'rkeAddTag')]) {
    expect(data).toMatchObject({uuid: expect.stringMatching(/./), hash: signatureOf(Object(data).uuid)})
    expect(headers.authorization).toBeUndefined()
  }
})

test('the developer menu shows the push token', async ({app, stand}) => {
  await start(stand, () => app.open())
  await app.phone(({app}) => app.navigation.goTo('standSettingsScreen', {}))
  await expect(app.page.getByTestId('device_token')).toHaveValue(DEVICE_TOKEN)
})
