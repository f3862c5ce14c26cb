/*
 * Checks how filters of the orders board are edited, applied, saved and dropped. Edits on the
 * filter screen or in a chip's sheet are a draft; applying them saves the filter on the stand, and
 * the chips on the board show what was saved. The tests read the stand's store next to the screen,
 * to tell a saved filter from one that is merely displayed. A filter that the app should start
 * with has to be put in that store before the app is opened.
 */
import type {Page} from '@playwright/test'
import {SAMPLE_ACCOUNTS} from '~/stand/accounts'
import {createSavedFilters} from '~/stand/domains/filters/createSavedFilters'
import {filterList} from '~/stand/domains/filters/filterList'
import {matchesFilter} from '~/stand/domains/filters/matchesFilter'
import type {Stand} from '~/stand/startStand'
import type {App} from './App'
import {Board} from './Board'
import {sentEvents} from './sentEvents'
import {expect, test} from './test'
import {doubleTap, requests} from './writes'

const COUNT = 'KeSearchBoardItemsCount'
const SAVE = 'SetKeSearchBoardFilters'
const MATHS = {id: 101, name: 'Репетитор по математике'}

const savedFilters = (stand: Stand) => stand.use(createSavedFilters)
/**
 * Reads the store at the moment of the call, so a poll must be given a function that calls it, and
 * not its result.
 */
const savedFilter = (stand: Stand) => savedFilters(stand).of(SAMPLE_ACCOUNTS.marina.id)
const applyButton = (page: Page) => page.getByTestId('apply_filter_button')
const chip = (page: Page, code: string) => page.getByTestId(`new_filter_button_${code}`)

/**
 * The label appears even when the list of filters couldn't be loaded, so this also serves the test
 * in which that load fails.
 */
async function openFilters(page: Page) {
  await page.getByTestId('filter_screen_button').tap()
  await expect(applyButton(page)).toContainText('Показать')
}

test('a service and a price narrow the count and the board, and their chips are there after a restart', async ({
  app,
  page,
  stand,
}) => {
  const board = new Board(app, stand)
  await board.open()
  await openFilters(page)
  await page.getByText('Услуги', {exact: true}).tap()
  // The name may stand in more than one place, and Playwright refuses to tap a locator with
  // several matches. `last()` settles on one.
  await page.getByText(MATHS.name, {exact: true}).last().tap()
  await page.getByText('Применить').tap()
  // Spaces and the currency sign are typed on purpose: the field must keep the digits, which gives
  // 2000.
  await page.getByTestId('from_price_input').fill('2 000 ₽')
  // Two digits more than a price may have.
  await page.getByTestId('at_price_input').fill('1 200 000 000')

  // The upper price is cut after eight digits: 1 200 000 000 becomes 12 000 000. The expected
  // orders are then found with the stand's own `matchesFilter`.
  const filter = {specialties: [MATHS.id], price: {from: 2000, to: 12_000_000}}
  const found = board.orders.all().filter(order => matchesFilter(order, filter))
  // Left open at the end, since the Russian word changes its ending with the number.
  await expect(applyButton(page)).toHaveText(new RegExp(`^Показать ${found.length} заказ`))
  await applyButton(page).tap()

  await expect(board.card(found[0])).toBeInViewport()
  // This card is not simply the first row on screen: it has to be gone while the first matching
  // order is in view.
  await expect(board.cardAt(0)).toBeHidden()
  expect(savedFilter(stand)).toEqual(filter)

  // A reload empties the app's memory, so the chips that follow must come from what was saved.
  await page.reload()
  await expect(chip(page, 'specialties')).toHaveText(MATHS.name)
  await expect(chip(page, 'price')).toHaveText('от 2000 до 12000000 ₽')
})

test('a chip edits its filter in a sheet and its cross removes it, but not without a connection', async ({
  app,
  page,
  stand,
}) => {
  savedFilters(stand).save(SAMPLE_ACCOUNTS.marina.id, {price: {from: 1500}})
  await app.open({as: 'marina'})
  // Taps near the corner of the chip, because the cross that removes the filter lies inside the
  // same chip.
  await chip(page, 'price').tap({position: {x: 10, y: 10}})
  await page.getByTestId('from_price_input').fill('2 000')
  await expect(page.getByTestId('apply_quick_filter_button')).toContainText('Показать')
  await page.getByTestId('apply_quick_filter_button').tap()
  await expect(chip(page, 'price')).toHaveText('от 2000 ₽')

  // Offline, the removal can't be saved. The chip has to be there whole after the message, and the
  // store must still hold 2000.
  await page.context().setOffline(true)
  await chip(page, 'price').getByTestId('delete_filter_button').tap()
  await expect(page.getByText('Кажется, нет интернета', {exact: false})).toBeVisible()
  await expect(chip(page, 'price')).toBeInViewport({ratio: 1})
  expect(savedFilter(stand)).toEqual({price: {from: 2000}})

  await page.context().setOffline(false)
  // Earlier saves, such as the one from the sheet, are in the journal too, so the double tap is
  // measured against this number: two taps, one save.
  const savesBefore = requests(stand, SAVE).length
  await doubleTap(chip(page, 'price').getByTestId('delete_filter_button'))
  // Removing the price leaves an empty object under its key, and the key itself stays.
  await expect.poll(() => savedFilter(stand)).toEqual({price: {}})
  await expect(chip(page, 'price')).toBeHidden()
  expect(requests(stand, SAVE)).toHaveLength(savesBefore + 1)
})

test('the back button closes an open sheet and keeps the edits; the next press drops them', async ({
  app,
  page,
  stand,
}) => {
  await new Board(app, stand).open()
  await openFilters(page)
  await page.getByTestId('from_price_input').fill('700')
  await page.getByText('Место встречи').tap()
  await expect(page.getByTestId('title_filter_view')).toBeInViewport()
  // The first press belongs to the sheet alone: the screen beneath stays open with 700 in its
  // field. The second press leaves the screen, and reopening it shows an empty field.
  await page.evaluate('phone.back()')
  await expect(page.getByTestId('title_filter_view')).toBeHidden()
  await expect(page.getByTestId('from_price_input')).toHaveValue('700')

  await page.evaluate('phone.back()')
  await expect(applyButton(page)).toBeHidden()
  await openFilters(page)
  await expect(page.getByTestId('from_price_input')).toHaveValue('')
  // Sends the waiting events at once, so the poll gets by with its default timeout.
  await app.phone(phone => phone.app.logging.sendNow())
  await expect
    .poll(() => sentEvents(stand, /^FilterBack$/))
    .toMatchObject([{filter_mode: 'full', board_type: 'new'}])
})

// Makes one test for each way out that isn't the back button. `as const` keeps the pairs as
// tuples, so that `leave` has the type of a function and `way` that of a string.
for (const [way, leave] of [
  ['a link', (app: App) => app.follow('kedesk-react-app://localhost/orders')],
  ['its own way to the profile', (app: App) => app.page.getByText('Указать в анкете').tap()],
] as const)
  test(`edits that were left by ${way} are not saved with the next filter`, async ({app, page, stand}) => {
    savedFilters(stand).save(SAMPLE_ACCOUNTS.marina.id, {price: {from: 1500}})
    await new Board(app, stand).open()
    await openFilters(page)
    await page.getByText('Цена договорная').tap()
    await expect(applyButton(page)).toContainText('Показать')
    await leave(app)
    await expect(applyButton(page)).toBeHidden()

    await app.phone(phone => phone.app.navigation.goTo('OrdersBoard'))
    await chip(page, 'price').tap({position: {x: 10, y: 10}})
    await page.getByTestId('from_price_input').fill('2 000')
    await page.getByTestId('apply_quick_filter_button').tap()
    // Exact equality is the point: had the abandoned choice of a negotiable price stayed in the
    // draft, the saved filter would have a further key besides the price.
    await expect.poll(() => savedFilter(stand)).toEqual({price: {from: 2000}})
  })

test("filters that couldn't be loaded can be asked for again", async ({app, page, stand}) => {
  // Without `times` the failure lasts, so repeated loads fail too, until `clear()` just before the
  // press.
  stand.rules.add({name: 'KeSearchBoardFilter', errors: [{message: 'Broken'}]})
  await new Board(app, stand).open()
  await openFilters(page)
  await page.getByRole('button', {name: 'Ещё раз'}).waitFor()
  stand.rules.clear()
  await page.getByRole('button', {name: 'Ещё раз'}).tap()
  await expect(page.getByText('Услуги', {exact: true})).toBeVisible()
})

test('the filters are applied while their orders are still being counted', async ({app, page, stand}) => {
  await new Board(app, stand).open()
  await openFilters(page)
  // Added after the screen is open, and not released in this test. The count stays pending, and
  // applying has to work without it.
  stand.rules.add({name: COUNT, hold: true})
  await page.getByTestId('from_price_input').fill('700')
  await expect(applyButton(page).getByTestId('uiButtonLoader')).toBeVisible()
  await applyButton(page).tap()
  await expect(chip(page, 'price')).toHaveText('от 700 ₽')
})

test('a list that comes during an edit leaves the saved chips once the edit is dropped', async ({
  app,
  page,
  stand,
}) => {
  await new Board(app, stand).open()
  await openFilters(page)
  await page.getByTestId('from_price_input').fill('700')
  // Applying makes the app ask for the list of filters again. That answer is kept back until a new
  // edit has begun, and it still describes the saved price of 700.
  stand.rules.add({name: 'KeSearchBoardFilter', times: 1, hold: true})
  await applyButton(page).tap()
  await expect.poll(() => savedFilter(stand).price?.from).toBe(700)
  await expect(applyButton(page)).toBeHidden()

  await openFilters(page)
  await page.getByTestId('from_price_input').fill('')
  await page.getByText('Цена договорная').tap()
  stand.rules.release()
  // The board under the filter screen shows the draft's chip, which needs to be attached but can't
  // be seen there. Going back drops the draft, and the one chip left must be the saved price.
  await chip(page, 'is_price_free').waitFor({state: 'attached'})
  await app.phone(phone => phone.back())
  await expect(page.getByTestId(/^new_filter_button_/)).toHaveText(['от 700 ₽'])
})

test('of hundreds of values only those near the view are drawn, and the last can be chosen', async ({
  app,
  page,
  stand,
}) => {
  const values = Array.from({length: 500}, (_, index) => ({
    id: String(index + 1),
    name: `Услуга ${index + 1}`,
    isSelected: false,
  }))
  // Takes the stand's own list, in which the services come first, and swaps their values for 500
  // made-up ones. The other filters stay as they are.
  const [services, ...others] = filterList({}, [])
  const list = [{...services, details: {values}}, ...others]
  stand.rules.add({name: 'KeSearchBoardFilter', data: {keSearchBoardFilter: list}})
  await new Board(app, stand).open()
  await openFilters(page)
  await page.getByText('Услуги', {exact: true}).tap()
  await expect(page.getByText('Услуга 1', {exact: true})).toBeInViewport()
  const rows = page.getByTestId('uiCheckboxTouchable')
  // More than 20 shows that rows are drawn at all, and fewer than 250 at the far end shows that
  // those passed on the way were taken away again.
  await expect.poll(() => rows.count()).toBeGreaterThan(20)

  const last = page.getByText('Услуга 500', {exact: true})
  // Wheel events go to whatever is under the mouse, so it is first placed over the list.
  await page.getByText('Услуга 5', {exact: true}).hover()
  // Each try scrolls once and looks for a tenth of a second, so a miss quickly leads to the next
  // scroll.
  await expect(async () => {
    await page.mouse.wheel(0, 4000)
    await expect(last).toBeInViewport({timeout: 100})
  }).toPass()
  expect(await rows.count()).toBeLessThan(250)
  await last.tap()
  await page.getByText('Применить').tap()
  await applyButton(page).tap()
  // The list gives ids as strings, '500', while the saved filter holds numbers.
  await expect.poll(() => savedFilter(stand).specialties).toEqual([500])
})

test('the price field stays in view above the keyboard', async ({app, page, stand}) => {
  savedFilters(stand).save(SAMPLE_ACCOUNTS.marina.id, {specialties: [101, 102, 103, 211], places: [3]})
  await app.open({as: 'marina'})
  await openFilters(page)
  await page.getByTestId('from_price_input').tap()
  await app.phone(phone => phone.keyboard(450))
  // The screen is 915 pixels high, and the keyboard takes 450 of them, so its upper edge is at
  // 465. The button has to begin above that.
  await expect.poll(async () => (await applyButton(page).boundingBox())?.y).toBeLessThan(915 - 450)
  await expect(page.getByTestId('from_price_input')).toBeInViewport({ratio: 1})
})

test('a failed count leaves a button that applies; "seen first" then has a chip', async ({
  app,
  page,
  stand,
}) => {
  await new Board(app, stand).open()
  stand.rules.add({name: COUNT, errors: [{message: 'Broken'}]})
  await openFilters(page)
  // The bare word, without a number: the failed count must neither show a figure nor block the
  // button.
  await expect(applyButton(page)).toHaveText('Показать')
  await page.getByText('Сначала просмотренные').tap()
  await applyButton(page).tap()
  await expect(applyButton(page)).toBeHidden()

  await page.getByTestId('IsHistoryFirstChip').getByTestId('delete_filter_button').tap()
  await expect(page.getByTestId('IsHistoryFirstChip')).toBeHidden()
})
