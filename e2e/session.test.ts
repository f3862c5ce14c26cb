/*
 * Signs in, goes back and logs out against the stand, and checks what remains of a session in the
 * phone's storage, on the network and in the logs. The tests add a rule to the stand before the
 * request it concerns, so that the answer is held, delayed, lost or failed, and then release or
 * clear it at the moment in question. Where an answer is held, the test first waits until the
 * request is out, as there would otherwise be nothing to come late. The stored token and
 * PROFILE_KEY then tell who is signed in, and the journal tells what was sent.
 */
import type {WebSocket} from '@playwright/test'
import {SAMPLE_ACCOUNTS} from '~/stand/accounts'
import {PIN} from '~/stand/domains/login/steps'
import {LOGIN_ADDRESS} from '~/stand/domains/session/createLoginLinks'
import type {App} from './App'
import {Login} from './Login'
import {sentEvents} from './sentEvents'
import {test as base, expect} from './test'

const BOARD = 'OrdersBoard'
const ONBOARDING = 'onboarding'
const PROFILE_KEY = 'PROFILE_KEY'
/** What is asked between the right code and the first screen. */
const PROFILE_REQUESTS = ['KeProfileMe', 'getProfile']

/**
 * Playwright sets up a fixture before the body of a test that names it, so a test that asks for
 * `openSockets` has the listener in place before it opens the app.
 */
const test = base.extend<{login: Login; openSockets: Set<WebSocket>}>({
  login: ({app, stand}, use) => use(new Login(app, stand)),
  async openSockets({page}, use) {
    const open = new Set<WebSocket>()
    page.on('websocket', socket => {
      // `on` returns the socket itself, so one expression adds it and arranges its removal. The
      // set holds what is open now, not what has ever been opened.
      if (socket.url().includes('/socket.io')) open.add(socket.on('close', () => open.delete(socket)))
    })
    await use(open)
  },
})

/**
 * Counts calls instead of looking for one, so that a log-out made twice fails a test just as a
 * missing one does.
 */
const logOuts = (app: App) =>
  app.phone(phone => phone.calls('attribution').filter(({args}) => args[0] === 'logout_submitted').length)

async function openOnboarding(app: App, login: Login) {
  await app.open()
  await login.enterButton().waitFor()
}

test('whoever starts the app again right after the code needs no other one, also when the answers are slow', async ({
  app,
  page,
  stand,
  login,
}) => {
  await openOnboarding(app, login)
  // The token is stored long before this answer comes, and the app is opened again in between. The
  // rule still stands for the second start, hence the long timeout on the tab.
  stand.rules.add({name: 'KeProfileMe', delay: 12_000})
  await login.signIn('00')
  await expect.poll(login.storedToken).not.toBeNull()
  await app.open()
  await expect(page.getByTestId('new_orders_tab')).toBeVisible({timeout: 60_000})
})

for (const name of PROFILE_REQUESTS) {
  test(`after the right code, a failed ${name} is asked again without a new SMS`, async ({
    app,
    stand,
    login,
    page,
  }) => {
    await openOnboarding(app, login)
    // A lost answer to "getProfile" is retried for seconds before anybody is told.
    stand.rules.add({name, ...(name === 'getProfile' ? {status: 502} : {drop: 'after'})})
    await login.signIn('00')

    // The rule is still in force at this first retry, so the dialog has to come back. Only the
    // retry after `clear()` can get through.
    await page.getByRole('button', {name: 'Ещё раз'}).tap()
    await expect(page.getByRole('alertdialog')).toBeVisible()
    stand.rules.clear()
    await page.getByRole('button', {name: 'Ещё раз'}).tap()
    await app.expectRoute(BOARD)
    // A single start for the whole test means that neither retry has asked for another SMS.
    expect(login.requests('authStrategyStart')).toHaveLength(1)
  })

  test(`going back while ${name} is on its way leaves nobody signed in`, async ({
    app,
    stand,
    login,
    page,
    openSockets,
  }) => {
    await openOnboarding(app, login)
    stand.journal.clear()
    // Holds the first request only; the login that is started further down must not wait for it.
    stand.rules.add({name, hold: true, times: 1})
    await login.signIn('00')
    await expect.poll(() => login.requests(name)).toHaveLength(1)
    await login.backArrow().tap()
    await expect.poll(login.storedToken).toBeNull()

    // Has to be listening before the release, or the answer could pass unnoticed. `finished()`
    // then waits for its body as well, so the checks below come after the late answer and not
    // before it.
    const lateAnswer = page.waitForResponse(response =>
      Boolean(response.request().postData()?.includes(name)),
    )
    stand.rules.release()
    await (await lateAnswer).finished()
    // The next attempt is not disturbed either.
    await login.start('09')
    await expect(login.codeField()).toBeFocused()
    expect(await app.stored(PROFILE_KEY)).toBeNull()
    expect(openSockets.size).toBe(0)
    // The profile requests go out one after the other. A login left at "KeProfileMe" must not go
    // on to "getProfile", which gives 0; one left at "getProfile" has asked for it once and must
    // not ask again.
    expect(login.requests('getProfile')).toHaveLength(name === 'getProfile' ? 1 : 0)
    expect(await logOuts(app)).toBe(1)
  })
}

test('leaving while the session is being fetched leaves nobody signed in', async ({
  app,
  stand,
  login,
  page,
}) => {
  await openOnboarding(app, login)
  stand.rules.add({name: LOGIN_ADDRESS, hold: true})
  // Created before the sign-in and awaited after it, so that a quick request isn't missed.
  const asked = page.waitForRequest(request => request.url().includes(LOGIN_ADDRESS))
  await login.signIn('00')
  const request = await asked

  // From the code to the number, and out. The screen is still sliding away when the answer comes.
  await app.phone(phone => phone.back())
  await expect(login.numberField()).toBeVisible()
  await app.phone(phone => phone.back())
  stand.rules.release()
  await request.response()
  // Once the number field is gone the screen has finished leaving, and a session taken up by
  // mistake would have had its chance.
  await expect(login.numberField()).not.toBeAttached()

  expect(await login.storedToken()).toBeNull()
  // What would betray a session is the authorization header; requests without one don't count
  // here.
  expect(login.requests('KeProfileMe').filter(({headers}) => headers.authorization)).toEqual([])
  await app.expectRoute(ONBOARDING)
})

test('no number, code or token of a login reaches the logs', async ({app, stand, login}) => {
  // The entries are put into JSON once more, so quotes inside a logged string arrive with a
  // backslash before them.
  const logs = () => JSON.stringify(stand.journal.entries.filter(({name}) => name === '/clientLogger/'))
  const errors = [{code: 'TOO_OFTEN', message: 'Код 7391 не подходит к номеру +7 (999) 000-00-00.'}]
  const result = {__typename: 'AuthStrategyResultRetry', answer: {errors}}
  await openOnboarding(app, login)
  // The refusal carries a code and a phone number in its text, which gives the logs something to
  // hide. With `times: 1` the next start is answered as usual.
  stand.rules.add({name: 'authStrategyStart', times: 1, data: {authStrategyStart: {strategy: {}, result}}})
  await login.start('00')
  await app.expectToast('не подходит к номеру')
  // One start in three seconds gets through.
  await expect(async () => {
    // Taps only while the code field is missing. The short timeouts let a failed round end soon
    // and `toPass` begin another.
    if (!(await login.codeField().count())) await login.mainButton().tap({timeout: 2000})
    await expect(login.codeField()).toBeAttached({timeout: 500})
  }).toPass()
  await app.phone((phone, code) => phone.sms(code), PIN)
  await app.expectRoute(BOARD)

  // That something is absent means little before the logs have come. The board's name shows that
  // they have, and the next check that the refusal was logged too, without its secrets.
  await expect.poll(logs).toContain(BOARD)
  expect(logs()).toContain('не подходит к номеру')
  const {token} = JSON.parse((await login.storedToken()) ?? '')
  const loginKey = login.requests(LOGIN_ADDRESS)[0]?.query?.key
  // The number is sought with and without its punctuation: "(999) 000-00-00" and "9990000000" both
  // match. The PIN counts only between quotes, spaces or an escaping backslash, so that the same
  // digits within a longer number don't fail the test.
  for (const secret of [token, loginKey, 'Код 7391', /999\D{0,2}000\D?00\D?00/, RegExp(`[" ]${PIN}[\\\\" ]`)])
    expect(logs()).not.toMatch(secret)
})

test('giving up after a failure leaves the login, and its session', async ({app, stand, login, page}) => {
  await openOnboarding(app, login)
  stand.rules.add({name: 'KeProfileMe', status: 502})
  await login.signIn('00')
  await page.getByRole('button', {name: 'Отмена'}).tap()
  await app.expectRoute(ONBOARDING)
  await expect.poll(login.storedToken).toBeNull()
})

test('a log-out leaves nothing of the specialist for the next one', async ({
  app,
  stand,
  login,
  page,
  openSockets,
}) => {
  const {marina, andrey} = SAMPLE_ACCOUNTS
  await openOnboarding(app, login)
  await login.signIn('00')
  await expect(page.getByTestId('balance_tab')).toContainText('12345 ₽')
  await expect.poll(() => openSockets.size).toBe(1)
  // A mark in the query cache that no request brings back in this form. If the next specialist
  // still finds it, the cache has outlived the log-out.
  await app.phone(phone => void phone.app.queryCache.setQueryData(['tariff'], 'Тариф Марины'))
  const {token} = JSON.parse((await login.storedToken()) ?? '')

  await app.logOut()
  await expect(login.enterButton()).toBeVisible()
  await expect.poll(() => openSockets.size).toBe(0)
  const stored = await page.evaluate(() => JSON.stringify({...localStorage}))
  for (const trace of [token, 'Марина', marina.phone]) expect(stored).not.toContain(trace)
  expect(await app.stored(PROFILE_KEY)).toBeNull()
  // The event must still name her, although her profile is gone from the storage by now.
  await expect.poll(() => sentEvents(stand, /^Logout$/)[0]).toMatchObject({prep_id: marina.id})

  // Her own requests carried her token rightly. From here on, its appearance would mean that the
  // next session uses it.
  stand.journal.clear()
  await login.signIn('09')
  await expect(page.getByTestId('balance_tab')).toHaveText('-480 ₽')
  expect(await app.stored(PROFILE_KEY)).toContain(`"id":"${andrey.id}"`)
  expect(await app.phone(phone => phone.app.queryCache.getQueryData(['tariff']))).toBeUndefined()
  expect(JSON.stringify(stand.journal.entries)).not.toContain(token)
  await expect.poll(() => openSockets.size).toBe(1)
})

// The first two follow the same link and are held at different requests of it.
for (const [path, name] of [
  ['verification', 'isVerificationAvailable'],
  ['verification', 'getSumSubSdk'],
  ['orders?emailConfirm=5', 'confirmEmail'],
] as const) {
  test(`a link that waits for ${name} does nothing for whoever signs in next`, async ({
    app,
    stand,
    login,
    page,
  }) => {
    await app.open({as: 'andrey'})
    await app.expectRoute(BOARD)
    stand.rules.add({name, hold: true, times: 1})
    // The log-out must come after the request has left; otherwise no late answer would exist to
    // meet the next specialist.
    const asked = page.waitForRequest(request => Boolean(request.postData()?.includes(name)))
    await app.follow(`kedesk-react-app://zelko/${path}`)
    const request = await asked
    await app.logOut()
    await login.signIn('00')
    await app.expectRoute(BOARD)

    stand.rules.release()
    await (await request.response())?.finished()
    // A link of her own comes after all that the late answer could have done.
    await app.follow('kedesk-react-app://zelko/support_chat')
    await app.expectRoute('supportChat')
    await expect(page.getByRole('alertdialog')).toBeHidden()
    await app.phone(phone => phone.back())
    await app.expectRoute(BOARD)
    // The dialog is one trace that the old link could leave, and a launch of the passport check is
    // the other.
    expect(await app.phone(phone => phone.calls('identityVerification'))).toEqual([])
  })
}

test('a session that the server ends leads to the onboarding, with one log-out', async ({
  app,
  stand,
  login,
  page,
}) => {
  await app.open({as: 'marina'})
  await expect(page.getByTestId('balance_tab')).toContainText('12345 ₽')
  // Ends the session on the server without telling the page; the app has to find out by itself
  // when it is returned to.
  await page.request.post(`${stand.url}/__stand/revoke`, {data: {accountId: SAMPLE_ACCOUNTS.marina.id}})
  await app.leaveAndReturn()
  await app.expectRoute(ONBOARDING)
  expect(await login.storedToken()).toBeNull()

  await login.signIn('00')
  await app.expectRoute(BOARD)
  // Counted after the new sign-in, so a second log-out set off by the same ending would show up
  // too.
  expect(await logOuts(app)).toBe(1)
})

test('an onboarding that is asked to log out does so', async ({app, login, page}) => {
  await app.open({as: 'suspended'})
  // The token has to be there first, or its absence at the end would prove nothing.
  await expect.poll(login.storedToken).not.toBeNull()
  await expect(page.getByTestId('splash')).not.toBeAttached()
  await app.phone(phone => phone.app.navigation.goTo('authStack', {shouldLogoutOnMount: true}))
  await expect.poll(login.storedToken).toBeNull()
  await expect.poll(() => logOuts(app)).toBe(1)
})

test('a link opens the passport check over the profile', async ({app}) => {
  await app.open({as: 'andrey', with: {link: 'kedesk-app://&sub1=verification'}})
  await app.expectRoute('profileScreen')
  // The whole list is compared, so a check that is launched twice fails as well.
  await expect
    .poll(() => app.phone(phone => phone.calls('identityVerification')))
    .toEqual([{operation: 'launch', args: [{locale: 'ru', isTestEnv: true}]}])
})
