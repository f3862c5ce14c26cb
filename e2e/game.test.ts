/*
 * Plays, in a real browser, a game in which cells 1 to 25 are tapped in rising order, from the
 * menu through the countdown to the results and the rating. The tests enter by a link as one
 * account and play by single taps or by findAll. Rules on the stand make a save or a load fail or
 * wait, so each rule is added before the request it is meant for. The outcome is read from the
 * screen, the route and the requests the stand received.
 */
import type {Page} from '@playwright/test'
import {createAccounts, SAMPLE_ACCOUNTS} from '~/stand/accounts'
import type {App} from './App'
import {sentEvents} from './sentEvents'
import {expect, test} from './test'
import {pressAgain, sent} from './writes'

const cell = (page: Page, number: number) => page.getByTestId(`game25_cell_${number}`)

const openMenu = (app: App) => app.open({as: 'marina', with: {link: 'kedesk-react-app://zelko/game25'}})

/** All within one frame, and twice on the last number. */
async function findAll(page: Page) {
  // The evaluate below does not wait for elements, and ?. passes over a missing cell in silence,
  // so without this wait the clicks could go nowhere.
  await cell(page, 1).waitFor()
  await page.evaluate(() => {
    // The list is 1 to 25 and then 25 again, 26 clicks in all. The extra click must not cause a
    // second save, which the tests notice by counting requests.
    for (const number of [...Array.from({length: 25}, (_, index) => index + 1), 25])
      document.querySelector<HTMLElement>(`[data-testid=game25_cell_${number}]`)?.click()
  })
}

test('a first game, played by taps, is saved and stands in the rating', async ({app, page, stand}) => {
  await openMenu(app)
  await expect(page.getByText('Найдите 25 чисел быстрее всех')).toBeVisible()
  await expect(page.getByTestId('game25_help')).toBeHidden()
  await page.getByText('Попробовать').tap()

  // The rules stop neither the countdown nor the clock, and the back button closes only them.
  await page.getByTestId('game25_help').tap()
  await expect(page.getByText('Правила игры')).toBeInViewport()
  await expect(page.getByTestId('game25_clock')).toHaveText(/^00:/)
  await app.phone(phone => phone.back())
  await expect(page.getByTestId('game25_sheet')).toBeHidden()

  // The number due is 1, so a tap on 2 is a mistake: the next number stays 1 and the phone gets
  // one haptics call, counted before the right taps begin.
  await cell(page, 2).tap()
  await expect(page.getByTestId('game25_next')).toHaveText('1')
  expect(await app.phone(phone => phone.calls('haptics'))).toHaveLength(1)
  for (let number = 1; number <= 25; number++) await cell(page, number).tap()

  await expect(page.getByTestId('game25_record')).toBeVisible()
  const time = await page.getByTestId('game25_time').innerText()
  await app.phone(phone => phone.back())
  await page.getByTestId('game25_rating_banner').tap()
  await expect(page.getByTestId('game25_own_row')).toContainText(time)
  await expect(page.getByText('Призовые места')).toBeVisible()
  await page.getByText('За всё время', {exact: true}).tap()
  await expect(page.getByText('Призовые места')).toBeHidden()

  // A widget event is listed by its widget name and a screen event by its screen name, so start
  // and end stand among the screens. The list must match in full, order included.
  await expect
    .poll(() =>
      sentEvents(stand, /ScreenVisited|WidgetInteracted/)
        .filter(({screen_name}) => String(screen_name).startsWith('Game25'))
        .map(({screen_name, widget_name}) => widget_name ?? screen_name),
    )
    .toEqual([
      'Game25Onboarding',
      'Game25Game',
      'start',
      'end',
      'Game25Results',
      'Game25MainMenu',
      'Game25Rating',
    ])
  expect(sent(stand, 'Game25PersonalStatsScreen')).toHaveLength(2)
})

test('a result outlives a failed save, and a new game takes the place of the results', async ({
  app,
  page,
  stand,
}) => {
  stand.rules.add({name: 'Game25SaveResult', status: 500, times: 1})
  await openMenu(app)
  await page.getByTestId('game25_start').tap()
  await findAll(page)
  await page.getByRole('alertdialog').getByRole('button', {name: 'Ещё раз'}).tap()
  await app.expectRoute('Game25Results')
  // The comparison demands exactly one request after the first, with an equal body. A retry with
  // other contents, or a third save, would fail here.
  const [first, ...retries] = sent(stand, 'Game25SaveResult')
  expect(retries).toEqual([first])

  await page.getByText('Сыграть ещё').tap()
  await expect(page.getByText('Приготовьтесь!')).toBeVisible()
  await app.phone(phone => phone.back())
  await app.expectRoute('Game25MainMenu')
})

test('a save with a refused session leads to the login, with no retry left over it', async ({
  app,
  page,
  stand,
}) => {
  await openMenu(app)
  await page.getByTestId('game25_start').tap()
  await cell(page, 1).waitFor()
  // The session ends only once the cells are shown, so the menu and the start still had a valid
  // one and the save meets the refusal.
  stand.use(createAccounts).endSessions(SAMPLE_ACCOUNTS.marina.id)
  await findAll(page)
  await app.expectRoute('onboarding')
  expect(sent(stand, 'Game25SaveResult')).toHaveLength(1)
  await expect(page.getByRole('alertdialog')).toBeHidden()
})

test('a late verdict leaves the next game alone', async ({app, page, stand}) => {
  stand.rules.add({name: 'Game25SaveResult', hold: true, times: 1})
  await openMenu(app)
  await page.getByTestId('game25_start').tap()
  await findAll(page)
  // The held request must have reached the stand before the player goes back, or there would be no
  // late answer to test.
  await expect.poll(() => sent(stand, 'Game25SaveResult')).toHaveLength(1)
  await app.phone(phone => phone.back())
  await page.getByTestId('game25_start').tap()
  await expect(page.getByText('Приготовьтесь!')).toBeVisible()

  // The answer to the first game's save arrives while the second game is already open; it must
  // neither open the results nor disturb the count.
  stand.rules.release()
  await cell(page, 1).tap()
  await expect(page.getByTestId('game25_next')).toHaveText('2')
  await app.expectRoute('Game25Game')
})

test('a result outlives the offer of support that follows a second failure', async ({app, page, stand}) => {
  stand.rules.add({name: 'Game25SaveResult', status: 500, times: 2})
  await openMenu(app)
  await page.getByTestId('game25_start').tap()
  await cell(page, 1).waitFor()
  // The offer comes only for failures within a few seconds.
  await page.clock.setFixedTime(Date.now())
  // With the date fixed, both failures fall at the same moment however slow the run is, while
  // timers go on running.
  await findAll(page)
  await page.getByRole('alertdialog').getByRole('button', {name: 'Ещё раз'}).tap()
  await expect(page.getByText('У нас что-то сломалось')).toBeVisible()
  await app.phone(phone => phone.back())
  await page.getByText('Отправить снова').tap()
  await app.expectRoute('Game25Results')
  const [first, ...retries] = sent(stand, 'Game25SaveResult')
  expect(retries).toEqual([first, first])
})

test("a menu and rules that can't be loaded say so, and another try brings them", async ({
  app,
  page,
  stand,
}) => {
  for (const name of ['Game25PersonalStatsScreen', 'Game25RulesModal'])
    stand.rules.add({name, status: 500, times: 1})
  await app.open({as: 'marina'})
  await app.expectRoute('OrdersBoard')
  // Each rule fails a single request, so a load repeated by itself would succeed and leave no
  // button to tap. This is why the app starts on the board and goes to the menu afterwards.
  await app.dontRepeatLoads()
  await app.phone(phone => phone.app.navigation.goTo('Game25MainMenu'))
  await page.getByText('Обновить').tap()
  await page.getByTestId('game25_start').tap()
  await page.getByTestId('game25_help').tap()
  const rules = page.getByText('Правила игры')
  await pressAgain(page.getByText('Обновить'), () => rules.isVisible())
  await expect(rules).toBeInViewport()
})
