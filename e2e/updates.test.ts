/*
 * Plays the app's handling of updates against two sources that the tests control: rules on the
 * stand answer the server's check for a new build, and values set on the phone's update client
 * decide which script is available, how long it takes and what fails. The client's values are set
 * through an app that is already open, so a test that needs them at launch opens the app a second
 * time. Outcomes are read from the page, the stand's journal and the phone's recorded calls.
 */
import type {Stand} from '~/stand/startStand'
import type {App} from './App'
import {sentEvents} from './sentEvents'
import {expect, test} from './test'
import {requests} from './writes'

const CHECK = 'checkUpdates'
const MANDATORY = {id: 'next-script', isMandatory: true, releaseId: '7'}
const OPTIONAL = {...MANDATORY, isMandatory: false}

/**
 * An entry counts once it has a status, so a poll on this waits for the answer and not just for
 * the request. A failed check counts too.
 */
const answeredChecks = (stand: Stand) => requests(stand, CHECK).filter(({status}) => status).length
const alert = ({page}: App) => page.getByRole('alertdialog')
const overlay = ({page}: App) => page.getByTestId('update_overlay')
const helpTab = ({page}: App) => page.getByTestId('help_tab')
const setClient = (app: App, values: object) => app.phone((phone, set) => phone.updates({...set}), values)

async function openTabs(app: App) {
  await app.open({as: 'marina'})
  await expect(helpTab(app)).toBeVisible()
}

/**
 * The second opening is the first launch that meets the client's values. Its wait for the help tab
 * also passes under an overlay, because Playwright calls a covered element visible.
 */
async function startWith(app: App, client: object) {
  await openTabs(app)
  await setClient(app, client)
  await openTabs(app)
}

/**
 * The tap goes through only if the tab itself would receive it, so any view lying over it fails
 * the test. Afterwards the help screen is open, which the test of the optional update relies on.
 */
async function expectUsable(app: App) {
  await expect(overlay(app)).not.toBeAttached()
  await helpTab(app).tap()
  await expect(app.page.getByRole('heading', {name: 'Поддержка'})).toBeVisible()
}

async function pageOpenedBy(app: App, text: string) {
  // The wait starts before the tap and is awaited after it, or a page that opens quickly would be
  // missed.
  const opened = app.page.context().waitForEvent('page')
  await app.page.getByText(text, {exact: true}).tap()
  return (await opened).getByRole('heading')
}

test('a required build is asked for at every return, also before login and without asking the server again', async ({
  app,
  stand,
}) => {
  stand.rules.add({name: CHECK, data: {status: 'required', message: 'Эта версия устарела'}})
  await app.open()
  await expect(alert(app)).toHaveText('Обновите приложениеЭта версия устарелаОбновить')
  // Going back must not close the alert: the next line still presses its button.
  await app.phone(phone => phone.back())
  await expect(await pageOpenedBy(app, 'Обновить')).toHaveText('Zelko для специалистов')
  await expect(alert(app)).toBeHidden()

  await app.leaveAndReturn()
  await expect(alert(app)).toContainText('Эта версия устарела')
  expect(requests(stand, CHECK)).toHaveLength(1)
})

test('a failed check is repeated, a build is recommended once, and may still become required', async ({
  app,
  stand,
}) => {
  // The rules are used up in order: check 1 fails, checks 2 and 3 recommend a build, and every
  // later one requires it.
  stand.rules.add({name: CHECK, times: 1, errors: [{title: 'Сбой'}]})
  stand.rules.add({name: CHECK, times: 2, data: {status: 'recommended'}})
  stand.rules.add({name: CHECK, data: {status: 'required'}})
  await openTabs(app)
  await expect.poll(() => answeredChecks(stand)).toBe(1)
  // The check carries no account, although the app is opened as marina.
  expect(requests(stand, CHECK)[0]?.headers.authorization).toBeUndefined()

  await app.leaveAndReturn()
  await expect(alert(app)).toHaveText('Пора обновить приложениеПозжеОбновить')
  await app.page.getByText('Позже').tap()
  await app.leaveAndReturn()
  // Both recommendations have to be spent before the loop below can meet the rule that requires a
  // build.
  await expect.poll(() => answeredChecks(stand)).toBe(3)

  // A return during a check shares its answer.
  await expect(async () => {
    await app.leaveAndReturn()
    // Given a list, toHaveText wants exactly one alert. The missing "Позже" tells a required build
    // from a recommended one.
    await expect(alert(app)).toHaveText(['Обновите приложениеОбновить'], {timeout: 1000})
  }).toPass()
})

test('a mandatory update reloads the app, and is then reported as running', async ({app, stand}) => {
  test.slow()
  await openTabs(app)
  await setClient(app, {available: MANDATORY, downloadTime: 4000})
  await app.open({as: 'marina'})
  // The download's 4 seconds leave time to start listening before the update reloads the page.
  await app.page.waitForEvent('load')
  await expectUsable(app)
  await expect
    .poll(() => requests(stand, '/codepush/telemetry'))
    .toMatchObject([{status: 200, data: {releaseId: 7, status: 'success'}}])
})

test('a mandatory update covers the app, with a progress that begins at a quarter and falls from there', async ({
  app,
}) => {
  // Keeps the first overlay text that doesn't end in 25%, and ??= ignores those after it. A start
  // at 30% would be kept and fail the pattern below, which takes 0 to 24 only.
  await app.page.addInitScript(`new MutationObserver(() => {
    const text = document.querySelector('[data-testid=update_overlay]')?.textContent
    if (text && !text.endsWith('25%')) window.nextText ??= text
  }).observe(document, {subtree: true, childList: true, characterData: true})`)
  await startWith(app, {available: MANDATORY, downloadTime: 600_000})
  await expect
    .poll(() => app.page.evaluate('window.nextText'))
    .toMatch(/^Загружаем\s+обновления(1?\d|2[0-4])%$/)
  expect(await app.phone(phone => phone.calls('updates').map(({args}) => args))).toEqual([
    ['device-id', expect.stringMatching(/\w/)],
    ['update-version', '1.150.0'],
  ])
})

test('after a failed reload the app goes on with the running script', async ({app}) => {
  await startWith(app, {available: MANDATORY, downloadTime: 2000, reloadError: 'The script is busy'})
  // Without this wait, expectUsable could pass before the overlay has come up, and prove nothing
  // about the failed reload.
  await expect.poll(() => app.phone(phone => phone.calls('updates').at(-1)?.operation)).toBe('reload')
  await expectUsable(app)
})

test('a download that takes long can be skipped', async ({app}) => {
  await startWith(app, {available: MANDATORY, downloadTime: 600_000})
  await expect(overlay(app)).toHaveText(/^Это дольше,\s+чем мы думали35%В следующий раз$/)
  await app.page.getByText('В следующий раз').tap()
  await expectUsable(app)
})

// Each key completes a test's title. The middle client has a mandatory update on offer, so there
// the app has to do without an update that exists.
for (const [which, client] of Object.entries({
  'is off': {launch: {isEnabled: false}},
  "can't be told who asks": {available: MANDATORY, parameterError: 'The database is locked'},
  'gets no answer': {checkTime: 600_000},
})) {
  test(`a client that ${which} doesn't hold the app back`, async ({app}) => {
    await startWith(app, client)
    await expectUsable(app)
  })
}

test('an optional update waits under the help tab, and its closed notice stays away after a restart', async ({
  app,
  stand,
}) => {
  const notice = app.page.getByText('Загрузили новую версию')
  await startWith(app, {available: OPTIONAL})
  // The 1 is the tab's badge, read together with its label; it goes when the notice is closed.
  await expect(helpTab(app)).toHaveText('1Поддержка')
  await expectUsable(app)
  await expect(notice).toBeVisible()
  await app.page.getByLabel('Закрыть').tap()
  await expect(notice).toBeHidden()
  await expect(helpTab(app)).toHaveText('Поддержка')
  await expect
    .poll(() => sentEvents(stand, /^WidgetInteracted$/))
    .toMatchObject([{widget_name: 'CodepushDowloadedAlert', screen_name: 'Help', interaction_type: 'close'}])

  // The new id makes this a different update, so the notice stays closed for more than the script
  // it was closed on.
  await startWith(app, {available: {...OPTIONAL, id: 'later-script'}})
  // The notice's absence means something only once the later update has been noted and, below, the
  // help screen is drawn.
  await expect.poll(() => app.stored('expo-update-pending-ids')).toContain('later-script')
  await expectUsable(app)
  await expect(app.page.getByText('Чат с поддержкой')).toBeVisible()
  await expect(notice).toBeHidden()
  await expect(helpTab(app)).toHaveText('Поддержка')
})

test('the about screen finds, downloads and launches an update, copies what runs and opens the documents', async ({
  app,
}) => {
  const {page} = app
  const openAbout = () => app.phone(phone => phone.app.navigation.goTo('appInfo'))
  const check = page.getByText('Проверить наличие обновлений')
  await page.context().grantPermissions(['clipboard-read', 'clipboard-write'])
  await openTabs(app)
  await openAbout()
  await check.tap()
  await expect(page.getByTestId('snackbar')).toHaveText('У вас установлена актуальная версия приложения')

  // No second opening here: the check pressed by hand has to find the new values in the running
  // app.
  await setClient(app, {available: MANDATORY, downloadTime: 4000})
  await check.tap()
  await expect(page.getByTestId('snackbar')).toBeHidden()
  await page.getByText('Скачать обновление').tap()
  await expect(page.getByTestId('update_in_progress')).toBeVisible()
  await expect(page.getByTestId('snackbar')).toHaveText('Обновление установлено, перезагрузите приложение')
  await expect(check).toBeHidden()

  await Promise.all([page.waitForEvent('load'), page.getByText('Перезагрузить приложение').tap()])
  await expect(helpTab(app)).toBeVisible()
  await openAbout()
  await page.getByText('Копировать').tap()
  // The id next-script with "isEmbeddedLaunch: нет" shows that the downloaded script is the one
  // running after the reload.
  await expect
    .poll(() => page.evaluate('navigator.clipboard.readText()'))
    .toBe(
      'Номер сборки: 1150\nВерсия сборки: 1.150.0\nВерсия пакета: 1.150.0 \n ' +
        ': Обновление\n: next-script\nruntimeVersion: 1.150.0\nchannel: production\nisEnabled: да\n' +
        'isEmbeddedLaunch: нет\nisUpdatePending: нет\nisEmergencyLaunch: нет\nemergencyLaunchReason: ',
    )
  await expect(await pageOpenedBy(app, 'Публичная оферта')).toHaveText('Публичная оферта')
})
