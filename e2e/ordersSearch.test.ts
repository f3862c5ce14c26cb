/*
 * Drives the keyword search of the orders board through its sheet: suggestions, search history,
 * the events it reports, and how it gets on with the back button, the phone keyboard and pushes.
 * Tests open the board, tap its search field and then type through the page's keyboard, so the
 * sheet must hold the focus before a key is pressed. Results are read from two sides: what the
 * page shows, and what the stand has received as requests and events. Rules added to the stand
 * hold an answer back, so that a test can close the sheet while a question is still pending.
 */
import type {Page} from '@playwright/test'
import {Board} from './Board'
import {sentEvents} from './sentEvents'
import {expect, test} from './test'
import {requests} from './writes'

const SUGGEST = 'SuggestSearchQueryKE'

const boardField = (page: Page) => page.getByTestId('filter_fulltext_button')
const input = (page: Page) => page.getByTestId('fulltext_edit_field')
/**
 * The text becomes part of a pattern unescaped, so characters such as a dot or a bracket would act
 * as pattern signs. The anchors keep "Плиточник" from also matching the row "Плиточник ванная".
 */
const row = (page: Page, text: string) =>
  page.getByTestId('suggest_view').filter({hasText: new RegExp(`^${text}$`)})

async function openSheet(page: Page) {
  await boardField(page).tap()
  // Keys are later sent to whatever has the focus, so typing before this point could be lost.
  await expect(input(page)).toBeFocused()
}

async function closeSheet(page: Page) {
  await page.evaluate('phone.back()')
  await expect(input(page)).toBeHidden()
}

test('a suggestion for a half-typed word narrows the board, and the cross brings all orders back', async ({
  app,
  page,
  stand,
}) => {
  const board = new Board(app, stand)
  await board.open()
  await openSheet(page)
  await page.keyboard.type('репетитор по хим')
  await expect(input(page)).toHaveValue('репетитор по хим')
  await expect(page.getByText('Поиск по ключевым словам')).toBeVisible()
  await row(page, 'Репетитор по химии').tap()

  await expect(input(page)).toBeHidden()
  await expect(boardField(page)).toHaveText('Репетитор по химии')
  await expect(
    board.card(board.orders.all().find(({specialty}) => specialty.name === 'Репетитор по химии')),
  ).toBeInViewport()
  // The first card of the unfiltered board has to go, otherwise the found order might be in view
  // without any narrowing.
  await expect(board.cardAt(0)).toBeHidden()

  await boardField(page).getByTestId('delete_filter_button').tap()
  await expect(board.cardAt(0)).toBeInViewport()
  await expect(boardField(page)).toHaveText('Какой заказ ищете?')
  await expect(input(page)).toBeHidden()
  // Events may arrive some time after the taps, hence the poll. The list must match in length and
  // order, so a second submit or cancel would fail here too.
  await expect
    .poll(() => sentEvents(stand, /^BoardSearch(Submit|Cancel)$/))
    .toMatchObject([
      {action: 'BoardSearchSubmit', board_search_query_source: 'suggest'},
      {action: 'BoardSearchCancel', board_search_query: 'Репетитор по химии', current_page: 'board'},
    ])
})

test('a sheet whose code is lost leaves the board standing, and comes at the next tap', async ({app}) => {
  const {page} = app
  const script = /FulltextSearchModal[^/]*\.(js|bundle)\b/
  await page.route(script, route => route.abort())
  await app.open({as: 'marina'})
  // The wait for the failure starts together with the tap; started after it, it could miss a
  // request that was aborted at once.
  await Promise.all([
    page.waitForEvent('requestfailed', request => script.test(request.url())),
    page.getByTestId('filter_fulltext_button').tap(),
  ])

  // With the route lifted the same script can load, so the second tap shows whether the app asks
  // for it again after a failure.
  await page.unroute(script)
  await page.getByTestId('filter_fulltext_button').tap()
  await expect(page.getByTestId('fulltext_submit_button')).toBeVisible()
})

test('a search made of a hint and words goes into the history, and can be removed from it', async ({
  app,
  page,
  stand,
}) => {
  const board = new Board(app, stand)
  await board.open()
  await openSheet(page)
  await page.keyboard.type('плиточ')
  await page.getByTestId('Плиточник_pservice_block').tap()
  await expect(input(page)).toHaveValue('Плиточник')
  await page.keyboard.type(' ванная')
  await page.keyboard.press('Enter')
  // The newest page request counts, as opening the board has already asked for orders. The hint
  // travels twice: as words in the query and as an entity of its own, while "ванная" is only in
  // the words.
  await expect
    .poll(() => board.pageRequests().at(-1)?.data)
    .toMatchObject({
      searchQuery: 'Плиточник ванная',
      searchEntities: [{title: 'Плиточник', type: 'PSERVICE'}],
    })

  await openSheet(page)
  await expect(input(page)).toHaveValue('Плиточник ванная')
  await page.getByTestId('inputTrailing').tap()
  await expect(page.getByText('История запросов')).toBeVisible()
  await page.getByLabel('Удалить из истории: Плиточник ванная').tap()
  await expect(row(page, 'Плиточник ванная')).toBeHidden()
  await closeSheet(page)
  // Removing the entry from the history leaves the search itself in force, so the board still
  // carries its text.
  await expect(boardField(page)).toHaveText('Плиточник ванная')

  // A fresh opening shows that the removal outlasts the sheet. The row "физика" is awaited first:
  // before the history is drawn, the removed entry would be absent anyway.
  await board.open()
  await openSheet(page)
  await expect(row(page, 'физика')).toBeVisible()
  await expect(row(page, 'Плиточник ванная')).toBeHidden()
})

test('a past search that finds fewer orders than were on screen replaces them', async ({
  app,
  page,
  stand,
}) => {
  const board = new Board(app, stand)
  await board.open()
  await openSheet(page)
  await row(page, 'Репетитор по математике ЕГЭ').tap()

  await expect(board.list.getByText('Профильная математика, ЕГЭ').first()).toBeInViewport()
  await expect
    .poll(() => sentEvents(stand, /^BoardOrderView$/))
    .toContainEqual(expect.objectContaining({board_search_query_source: 'history_with_entities'}))
})

test('an answer that comes after closing counts for nothing, and the next opening is reported', async ({
  app,
  page,
  stand,
}) => {
  await new Board(app, stand).open()
  // Holds just the first suggest request; the one from the second opening is answered normally.
  stand.rules.add({name: SUGGEST, times: 1, hold: true})
  await openSheet(page)
  // The question must have reached the stand before the sheet closes, or there would be no late
  // answer to test.
  await expect.poll(() => requests(stand, SUGGEST)).toHaveLength(1)
  await closeSheet(page)
  // The wait is set up before the release, since the answer may come through immediately
  // afterwards.
  const lateAnswer = page.waitForResponse(answer => Boolean(answer.request().postData()?.includes(SUGGEST)))
  stand.rules.release()
  // The whole body has to arrive before the sheet is opened again, so that the answer truly falls
  // in the time when it is closed.
  await (await lateAnswer).finished()

  await openSheet(page)
  // The exact list leaves no room for an Open or Input from the first opening: its answer came
  // after the cancel, so the single pair belongs to the second opening.
  await expect
    .poll(() => sentEvents(stand, /^BoardSearch(Open|Input|Cancel)$/).map(({action}) => action))
    .toEqual(['BoardSearchCancel', 'BoardSearchOpen', 'BoardSearchInput'])
})

test('what was typed just before the back button is not asked about', async ({app, page, stand}) => {
  const asked = () => requests(stand, SUGGEST)
  await new Board(app, stand).open()
  await openSheet(page)
  // Opening the sheet asks once by itself. That request is let through first, so any further one
  // must come from the typed letter.
  await expect.poll(asked).toHaveLength(1)
  // The timeout puts the back press right after the handlers of the input event, closer to the
  // keystroke than a separate command from the test could get.
  await page.evaluate("addEventListener('input', () => setTimeout(phone.back))")
  await page.keyboard.type('р')
  await expect(input(page)).toBeHidden()
  // Longer than the pause after which typing is asked about.
  await page.waitForTimeout(500)
  // Checked once after the wait: a poll would be content with the one request from the opening and
  // end too early.
  expect(asked()).toHaveLength(1)
})

test('"Найти" stays above the keyboard, and the filter button leads to the filter screen', async ({
  app,
  page,
  stand,
}) => {
  await new Board(app, stand).open()
  await openSheet(page)
  await page.keyboard.type('уборка')
  await app.phone(phone => phone.keyboard(300))
  const submit = page.getByTestId('fulltext_submit_button')
  // With a keyboard of 300 on a screen 915 high, the lower edge of the button must lie above 615.
  await expect
    .poll(() => submit.evaluate(button => button.getBoundingClientRect().bottom))
    .toBeLessThan(915 - 300)
  await submit.tap()
  await expect(boardField(page)).toHaveText('уборка')

  await page.getByTestId('filter_screen_button').tap()
  await app.expectRoute('ordersFilterScreen', {fromMap: false})
})

test('an order that a push opens is not covered by the search, which waits with its text', async ({
  app,
  page,
  stand,
}) => {
  const board = new Board(app, stand)
  await board.open()
  await openSheet(page)
  await page.keyboard.type('ремонт')
  await app.follow(`kedesk-app://&sub1=order&sub2=${board.orders.all()[0]?.id}`)
  await app.expectRoute('orderDetailsScreen')
  // The sheet is only out of view here, not closed: after the back press below it returns with the
  // typed text.
  await expect(input(page)).not.toBeInViewport()

  await app.phone(phone => phone.back())
  await expect(input(page)).toBeInViewport()
  await expect(input(page)).toHaveValue('ремонт')
})
