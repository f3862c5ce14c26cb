/*
 * Walks through the app's ways of signing in: a code by SMS, a SIM push, the operator's page, a
 * password, and the registration and refusals that can follow. The `login` fixture opens the app
 * and hands over a helper for its screens, while the stand plays the server. The last digits of
 * the phone number choose the road that the stand takes. Rules on the stand hold or fail an answer
 * at a chosen moment. Tests then look at the route and the texts, and in the journal at which
 * requests were sent and how often.
 */
import type {Page} from '@playwright/test'
import {PIN} from '~/stand/domains/login/steps'
import {Login, numberOf} from './Login'
import {sentEvents} from './sentEvents'
import {test as base, expect} from './test'
import {pressAgain} from './writes'

const BOARD = 'OrdersBoard'
/**
 * Events reach the stand some time after the step that caused them, so polls for them get up to 15
 * seconds.
 */
const SENT = {timeout: 15_000}
const RED = 'rgb(250, 42, 72)'

/**
 * Playwright builds a fixture only for tests that name it. A test that takes `login` starts with
 * the app open, and one that doesn't has to call `app.open()` itself.
 */
const test = base.extend<{login: Login}>({
  async login({app, stand}, use) {
    await app.open()
    await use(new Login(app, stand))
  },
})

/**
 * The operator's page is a frame inside the app's own page, so its buttons can't be found from the
 * page directly.
 */
const tellOperator = (page: Page, answer: string) =>
  page.frameLocator('iframe').getByRole('button', {name: answer}).tap()

test('a number and its code lead to the board, and the session outlives a restart', async ({
  app,
  stand,
  login,
  page,
}) => {
  // The hash must be known before the flow begins, because it goes out with the first request,
  // which is checked below.
  await app.phone(phone => phone.tell('smsRetriever', 'getAppHash', 'FA+9qCX9VSu'))
  await login.enterButton().tap()
  await expect(login.numberField()).toBeFocused()
  await expect(login.mainButton()).toBeDisabled()
  await page.keyboard.type('9990000000')
  await login.mainButton().tap()
  await expect(login.codeField()).toBeFocused()
  await page.keyboard.type(PIN)
  await app.expectRoute(BOARD)

  // An array in `toMatchObject` has to match in length too, so this also shows that a single start
  // was sent. The list of events below is exact in the same way.
  expect(login.requests('authStrategyStart').map(({data}) => data)).toMatchObject([
    {
      type: 'phone',
      initialState: {
        phoneNumber: '+7 999 000 00 00',
        smsRetrieverHash: 'FA+9qCX9VSu',
        implementer: {siteId: '1816', uid: expect.stringMatching(/^\w{32}$/)},
      },
    },
  ])
  await expect
    .poll(() => sentEvents(stand, /^Auth/), SENT)
    .toMatchObject([
      {action: 'AuthShown'},
      {action: 'AuthStart', from_page: 'rke'},
      {action: 'AuthLoginInput'},
      {action: 'AuthLoginSubmit', auth_login_type: 'phone'},
      {action: 'AuthPasswordInput'},
      {action: 'AuthPasswordSubmit'},
      {action: 'AuthSuccess', auth_login_type: 'phone'},
    ])

  // Opening again without signing in shows that the session was stored and not just held in
  // memory.
  await app.open()
  await app.expectRoute(BOARD)
})

test('a number typed in front of the "+7" is the one that the code goes to', async ({login, page}) => {
  await login.enterButton().tap()
  await expect(login.numberField()).toBeFocused()
  // Home moves the caret in front of the prefix that the field already shows. The 8 typed first
  // doesn't stay as a digit of the number: 89990000000 becomes +7 999 000 00 00.
  await page.keyboard.press('Home')
  await page.keyboard.type('89990000000')
  await expect(login.numberField()).toHaveValue('+7 999 000 00 00')
})

test('a wrong code is red until a digit changes, and the next one comes out of the SMS', async ({
  app,
  login,
  page,
}) => {
  // Backspace takes away the last digit, while the colour is checked on the first, so the red has
  // to leave the whole code and not only the digit that changed.
  const digit = page.getByTestId('auth_pin_digit').first()
  await login.start('00')
  await login.codeField().fill('1111')
  await expect(digit).toHaveCSS('border-bottom-color', RED)
  await expect(page.getByText('Неверный код')).toBeVisible()
  await page.keyboard.press('Backspace')
  await expect(page.getByText('Неверный код')).toBeHidden()
  await expect(digit).not.toHaveCSS('border-bottom-color', RED)

  await app.phone((phone, code) => phone.sms(code), PIN)
  await app.expectRoute(BOARD)
})

test('a code that comes twice, from the keyboard and out of the SMS, is sent once', async ({
  app,
  stand,
  login,
}) => {
  await login.start('00')
  // The field takes the focus a moment after its screen has come, and would take it back from the SMS.
  await expect(login.codeField()).toBeFocused()
  // Holding the first answer keeps the code step open while the second copy of the code arrives.
  // With `times: 1` a second request would not be held, but it would still be counted below.
  stand.rules.add({name: 'authStrategyUse', hold: true, times: 1})
  await login.codeField().fill(PIN)
  await expect.poll(() => login.requests('authStrategyUse')).toHaveLength(1)
  await app.phone((phone, code) => phone.sms(code), PIN)
  await expect(login.codeField()).not.toBeFocused()
  stand.rules.release()

  await app.expectRoute(BOARD)
  expect(login.requests('authStrategyUse')).toHaveLength(1)
})

test('each new code has a countdown of its own', async ({app, login, page}) => {
  const resend = page.getByRole('button', {name: 'Отправить код ещё раз'})
  // The clock has to be in place before the app's scripts start their timers, so the app is opened
  // again after the fixture has already opened it.
  await page.clock.install()
  await app.open()
  await login.start('00')

  // The second round shows that a resend starts a fresh countdown. The installed clock goes on
  // running by itself, so the text may be anything from 01:00 down to 00:30.
  for (const _ of ['first', 'second']) {
    await expect(resend).toHaveText(/• (01:00|00:[3-5]\d)$/)
    await expect(resend).toBeDisabled()
    // Something is left in the field so that the resend can be seen to empty it.
    await login.codeField().fill('12')
    await page.clock.runFor(60_000)
    await expect(resend).toHaveText('Отправить код ещё раз')
    await resend.tap()
    await expect(login.codeField()).toHaveValue('')
  }
})

test("the phone's back button leads from the code to the number, as the arrow does, and from there out", async ({
  app,
  login,
}) => {
  await login.start('00')
  await expect(login.codeField()).toBeFocused()
  await app.phone(phone => phone.back())
  await expect(login.numberField()).toHaveValue('+7 999 000 00 00')
  await app.phone(phone => phone.back())
  await app.expectRoute('onboarding')
})

test('without a network the code step says so, and the same code can be sent again', async ({
  app,
  login,
  page,
}) => {
  await login.start('00')
  await expect(login.codeField()).toBeFocused()
  await page.context().setOffline(true)
  await login.codeField().fill(PIN)
  await expect(page.getByText('Кажется, нет интернета').last()).toBeVisible()

  await page.context().setOffline(false)
  // The code is still in the field, so the button sends it again without any typing.
  await page.getByRole('button', {name: 'Войти'}).tap()
  await app.expectRoute(BOARD)
})

test('a newcomer agrees to the terms, gives a name and goes on to the form', async ({
  app,
  stand,
  login,
  page,
}) => {
  const next = page.getByTestId('continue_button')
  const checkbox = page.getByTestId('registration_terms_of_use_checkbox')
  await login.signIn('01')
  await next.tap()
  await app.expectToast('Примите условия оферты и сервиса')
  // The one request is that of the code itself, so the press without consent sent nothing.
  expect(login.requests('authStrategyUse')).toHaveLength(1)

  // The wait for the new page starts together with the tap. Begun after it, the wait could miss a
  // page that had opened already.
  const [terms] = await Promise.all([
    page.context().waitForEvent('page'),
    page.getByText('условия сервиса').tap(),
  ])
  await expect(terms.getByRole('heading', {name: 'Публичная оферта'})).toBeVisible()
  await terms.close()
  await expect(checkbox).not.toBeChecked()

  // A tap near the corner keeps clear of the link within the text, which would open the terms
  // again instead of ticking the box.
  await page.getByTestId('registration_terms_of_use').tap({position: {x: 10, y: 10}})
  // The switch makes this the registration of an organisation: the request below carries
  // ORGANIZATION, with the first name filled in here as `shortname`.
  await page.getByRole('switch').tap()
  await page.getByTestId('clbName_input').fill('Белова и дочери')
  await page.getByTestId('lastName_input').fill('Белова')
  // The button drops a press that follows another at once.
  await expect(async () => {
    await next.tap()
    await expect(page.getByText('Введите данные')).toBeVisible({timeout: 1000})
  }).toPass()
  await page.getByTestId('name_input').fill('Ольга')
  await expect(page.getByText('Введите данные')).toBeHidden()
  stand.rules.add({name: 'authStrategyUse', times: 1, status: 500})
  await expect(async () => {
    await next.tap()
    // The rule fails one submit only, so the wait is long enough for its answer to come. A hasty
    // second press would meet no rule and could leave the form before the error was seen.
    await expect(page.getByText('Что-то пошло не так.', {exact: false})).toBeVisible({timeout: 5000})
  }).toPass()
  await expect(async () => {
    await next.tap()
    await expect(next).toBeHidden({timeout: 1000})
  }).toPass()

  await app.expectRoute('keForms')
  // The last request is the accepted one; before it came the code and the failed submit.
  // `Object()` lets data of an unknown type be read for a field.
  expect(Object(login.requests('authStrategyUse').at(-1)?.data).payload).toMatchObject({
    authStrategyImplementerStepFillUserInfo: {
      implementerType: 'ORGANIZATION',
      shortname: 'Белова и дочери',
      lastname: 'Белова',
      name: 'Ольга',
      patronymic: '',
    },
  })
  // The pattern lets AuthSuccess through as well, so the list matches only while RegistrationStart
  // stands alone, without a sign-in reported beside it.
  await expect
    .poll(() => sentEvents(stand, /^(RegistrationStart|AuthSuccess)$/), SENT)
    .toMatchObject([{action: 'RegistrationStart', auth_login_type: 'phone'}])
})

test('a start without the captcha is refused and opens it again; its token lets the next one through', async ({
  app,
  login,
}) => {
  const openings = () => app.phone(phone => phone.calls('captcha').length)
  // Told an error, the captcha yields no token, so the first start goes out without the header.
  // The two openings counted below are the failed one and the one that follows the refusal.
  await app.phone(phone => phone.tell('captcha', 'open', new Error('Has doubts')))
  await login.start('02')
  await app.expectToast('Подтвердите, что вы не робот')
  expect(await openings()).toBe(2)

  await app.phone(phone => phone.captcha('solved'))
  // One start in three seconds gets through.
  await expect(async () => {
    // An earlier tap may have got through just after its check ran out of time. The main button is
    // therefore tapped only while there is no code field.
    if (!(await login.codeField().count())) await login.mainButton().tap({timeout: 2000})
    await expect(login.codeField()).toBeAttached({timeout: 500})
  }).toPass()
  expect(login.requests('authStrategyStart').map(({headers}) => headers['g-recaptcha-response'])).toEqual([
    undefined,
    'solved',
  ])
  await login.codeField().fill(PIN)
  await app.expectRoute(BOARD)
})

test('a number pasted over another gets its own buttons, and no late captcha of the old one', async ({
  app,
  stand,
  login,
}) => {
  // The captcha question about the first number stays unanswered until another number stands in
  // the field.
  stand.rules.add({name: 'authCaptchaLimit', hold: true, times: 1})
  await login.enterNumber('02')
  await expect(login.mainButton()).toBeEnabled()
  await login.numberField().fill(numberOf('04'))
  await expect(login.operatorButton()).toBeVisible()

  // The wait is set up before the release, and finds the old number by its ending "00 02" in the
  // request. `finished()` then waits for the whole body, so the checks below run after the late
  // answer has arrived.
  const lateAnswer = app.page.waitForResponse(response => /00 02/.test(response.request().postData() ?? ''))
  stand.rules.release()
  await (await lateAnswer).finished()
  // One digit in place of two leaves the number incomplete, so neither road may be offered: the
  // operator's button goes and the main one is disabled.
  await login.numberField().fill(numberOf('0'))
  await expect(login.operatorButton()).toBeHidden()
  await expect(login.mainButton()).toHaveText('Продолжить')
  await expect(login.mainButton()).toBeDisabled()
  expect(await app.phone(phone => phone.calls('captcha'))).toEqual([])
})

test('an accepted SIM push signs in by itself', async ({app, stand, login, page}) => {
  await login.start('03')
  await expect(page.getByText('Скоро придёт уведомление')).toBeVisible()
  // The owner of the phone answers outside the app, so the decision is posted straight to the
  // stand. Nothing is pressed in the page, which has to notice by itself.
  await page.request.post(`${stand.url}/operator?phone=79990000003`, {form: {decision: 'confirm'}})
  await app.expectRoute(BOARD)
  await expect
    .poll(() => sentEvents(stand, /^AuthSuccess$/), SENT)
    .toMatchObject([{auth_login_type: 'mobile_id'}])
})

test('from the SIM push one goes back to the number, or after the countdown on to an SMS', async ({
  app,
  login,
  page,
}) => {
  const sms = page.getByRole('button', {name: 'Отправить СМС'})
  await login.start('03')
  await page.getByText('Изменить номер +7 999 000 00 03').tap()
  await expect(login.numberField()).toHaveValue('+7 999 000 00 03')
  await login.mainButton().tap()
  await expect(sms).toBeDisabled()
  // `tap()` waits for the button to be enabled, so this line sits out the countdown.
  await sms.tap()
  await login.codeField().fill(PIN)
  await app.expectRoute(BOARD)
})

test('after a failed request for an SMS the SIM push is still waited for', async ({
  app,
  stand,
  login,
  page,
}) => {
  await login.start('03')
  // The rule has no limit but fits only `submitStep`, so the other methods of the same request are
  // answered as usual.
  stand.rules.add({
    name: 'authStrategyUse',
    match: {method: 'submitStep'},
    errors: [{message: 'Не получилось'}],
  })
  await page.getByRole('button', {name: 'Отправить СМС'}).tap()
  await expect(page.getByTestId('Toast')).toBeVisible()
  await page.request.post(`${stand.url}/operator?phone=79990000003`, {form: {decision: 'confirm'}})
  await app.expectRoute(BOARD)
})

test("a wrong code of the operator is told in words, and can't be sent again", async ({
  app,
  login,
  page,
  stand,
}) => {
  await login.start('10')
  await login.codeField().fill('1111')
  await app.expectToast('Неверный код.')
  await expect(page.getByText('Отправить код ещё раз')).toBeHidden()

  stand.rules.add({name: 'validateMobileIdSmsPinCode', times: 1, status: 500})
  await login.codeField().fill('2222')
  await app.expectToast('Что-то пошло не так.')
  // The failure has to be told in the app's own words, without a "Can not" text beside them.
  await expect(page.getByText('Can not', {exact: false})).toHaveCount(0)
  await login.codeField().fill(PIN)
  await expect(page.getByText('Как вас зовут?')).toBeVisible()
})

test('a notification step asks the gateway when its time is up, and not after it was left', async ({
  app,
  login,
  page,
}) => {
  const title = page.getByText('Скоро придёт уведомление')
  await page.clock.install()
  await app.open()
  await login.start('11')
  await expect(title).toBeVisible()
  await login.backArrow().tap()
  await expect(login.numberField()).toBeVisible()
  // The step asks after 5 seconds, as the second visit shows. Running 6 here would set off a timer
  // that had survived the arrow.
  await page.clock.runFor(6000)

  await login.numberField().fill(numberOf('11'))
  await login.mainButton().tap()
  await expect(title).toBeVisible()
  await page.clock.runFor(5000)
  await expect(login.codeField()).toBeAttached()
  // The arrow sent the `goBack`, and the timer of the second visit the `submitStep`. A timer left
  // over from the first visit would add a third entry.
  expect(login.requests('authStrategyUse').map(({data}) => Object(data).method)).toEqual([
    'goBack',
    'submitStep',
  ])
})

test("the operator's page fills the screen and signs in, without a window of its own", async ({
  app,
  login,
  page,
}) => {
  await login.enterNumber('04')
  await login.operatorButton().tap()
  await expect(login.backArrow()).toBeHidden()
  await tellOperator(page, 'Подтвердить')
  await app.expectRoute(BOARD)
  expect(page.context().pages()).toHaveLength(1)
})

test("after somebody else's log-out at the operator comes the login, whose refusal stands under the arrow", async ({
  app,
  login,
  page,
}) => {
  await login.enterNumber('12')
  await login.operatorButton().tap()
  await tellOperator(page, 'Подтвердить')
  // Both of the operator's pages have an answer button in the same frame, so the login must be
  // there before the refusal is pressed.
  await expect(page.frameLocator('iframe').getByText('Вход через оператора')).toBeVisible()
  await tellOperator(page, 'Отказаться')
  await expect(page.getByTestId('title_view')).toContainText('Оператор не подтвердил вход')
  await login.backArrow().tap()
  await app.expectRoute('onboarding')
})

// Each row becomes a test of its own: the ending of the number, the code for the test's name, and
// the exact text expected on the screen.
for (const [road, code, message] of [
  ['05', 'CHECK_FAILED', 'Не получилось проверить номер. Напишите нам: help@zelko.example'],
  ['06', 'PHONE_REFUSED', 'С этим номером войти нельзя. Попробуйте другой.'],
] as const) {
  test(`the refusal ${code} is shown, and the arrow leads out`, async ({app, login, page}) => {
    await login.start(road)
    await expect(page.getByTestId('title_view')).toHaveText(message)
    await login.backArrow().tap()
    await app.expectRoute('onboarding')
  })
}

test('a switched-off profile is told so, and keeps no session', async ({app, login, page}) => {
  await login.signIn('07')
  await expect(page.getByText('Мы отключили вашу анкету')).toBeVisible()
  // The token may go a moment after the text appears, so it is polled for. The profile key is read
  // once after that and must be gone by then.
  await expect.poll(login.storedToken).toBeNull()
  expect(await app.stored('PROFILE_KEY')).toBeNull()
  await page.getByText('Выйти').tap()
  await app.expectRoute('onboarding')
})

test('who is suspended is told so, even in the middle of a registration', async ({app, login}) => {
  await login.signIn('08')
  await app.expectRoute('SuspendedProfileScreen')
})

test('a tester signs in with a password', async ({app, page}) => {
  await app.open()
  const next = page.getByRole('button', {name: 'Продолжить'})
  await app.expectRoute('onboarding')
  await app.phone(phone => phone.app.navigation.goTo('authLoginScreen'))
  await page.getByPlaceholder('Логин').fill(numberOf('00'))
  await expect(next).toBeDisabled()
  await page.getByPlaceholder('Пароль').fill('0000')
  await page.context().setOffline(true)
  await next.tap()
  await expect(page.getByText('Кажется, нет интернета').last()).toBeVisible()
  await page.context().setOffline(false)
  // The press is repeated until the refusal shows, which also covers a press that the button
  // drops.
  await pressAgain(next, () => page.getByText('Неверный логин или пароль.').isVisible())
  await page.getByPlaceholder('Пароль').fill(PIN)
  // The button can vanish between the check and the tap once the password is accepted. The short
  // timeout ends such a tap, and the next round finds the button gone.
  await expect(async () => {
    if (await next.isVisible()) await next.tap({timeout: 2000})
    await expect(next).toBeHidden({timeout: 1000})
  }).toPass()
  await app.expectRoute(BOARD)
})

test('the onboarding flips to the client and back, and a run of touches opens the developer menu', async ({
  app,
  login,
  page,
}) => {
  const clientApp = page.getByText('Приложение для заказа услуг')
  await pressAgain(page.getByText('Хочу заказать услугу'), () => clientApp.isVisible())
  // The side that was turned away has to leave the page altogether, not just go out of sight.
  await expect(login.enterButton()).not.toBeAttached()
  const [store] = await Promise.all([page.context().waitForEvent('page'), clientApp.tap()])
  await expect(store.getByRole('heading', {name: 'Zelko для клиентов'})).toBeVisible()
  await store.close()
  await page.getByText('Хочу выполнить заказ').tap()
  await expect(page.getByText('Поможем найти зелко')).not.toBeAttached()

  for (let touch = 0; touch < 10; touch++) await page.getByTestId('onboarding_drawing').tap()
  await app.expectRoute('standSettingsScreen')
})
