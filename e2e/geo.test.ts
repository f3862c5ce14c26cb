/*
 * Checks how the places where an account works are edited in the profile: the own address on a map
 * sheet, reception addresses, departure areas and remote work, and how a change reaches the board.
 * A test opens the profile or follows a link, edits through the sheet, and compares the screen
 * with the requests sent and the places the stand keeps. Rules hold or fail chosen requests; a
 * held answer waits for release, which lets a test close or reopen a sheet in between. Many checks
 * count requests since the start of the test, so earlier saves are included in the numbers.
 */
import type {Page} from '@playwright/test'
import {NAVIGATION} from '@vandro/rke-navigation/NAVIGATION'
import {SAMPLE_ACCOUNTS, type SampleAccount} from '~/stand/accounts'
import {addressAt} from '~/stand/domains/geo/addresses'
import {createWorkplaces} from '~/stand/domains/geo/createWorkplaces'
import type {Stand} from '~/stand/startStand'
import type {App} from './App'
import {Board} from './Board'
import {drag} from './gestures'
import {expect, test} from './test'
import {doubleTap, pressAgain, requests, sent} from './writes'

/**
 * This gives the stand's own record and not a copy: a test below pushes an address into its
 * reception list and then finds it in the app.
 */
const workplacesOf = (stand: Stand, who: SampleAccount) =>
  stand.use(createWorkplaces).of(SAMPLE_ACCOUNTS[who].id)
const sheetOf = (page: Page) => page.getByTestId('address_modal')
const fieldOf = (page: Page) => sheetOf(page).getByTestId('search_bar_input')
const save = (page: Page) => page.getByText('Сохранить', {exact: true}).tap()
const addressRows = (page: Page) => page.getByTestId('exact_geo_point_item_preset')
const chips = (page: Page) => page.getByTestId('selected_geo_place')
const placeRow = (page: Page, name: string) =>
  page.getByTestId('suggested_geo_place_name').filter({hasText: name})

async function openProfile(app: App, as: SampleAccount) {
  await app.open({as})
  await app.page.getByTestId('profile_tab').tap()
}

/**
 * Only the first four characters are typed, such as "Невс" for "Невский проспект, 28", and the
 * suggestion is then picked by the full address. An address used here must therefore be suggested
 * for its first four characters.
 */
async function chooseAddress(page: Page, address: string) {
  await fieldOf(page).tap()
  await fieldOf(page).fill(address.slice(0, 4))
  await sheetOf(page).getByTestId('suggestion_list_item').filter({hasText: address}).tap()
}

test('the own address is set by a suggestion, then by moving the map, and the pin’s point is what is saved', async ({
  app,
  page,
  stand,
}) => {
  await openProfile(app, 'polina')
  await expect(page.getByText('Укажите, где вы работаете')).toBeVisible()
  await page.getByTestId('prepAddress_header').tap()
  // Without an address the pin begins at the centre of the city.
  await expect(fieldOf(page)).toHaveValue(addressAt({lat: 55.75222, lon: 37.61556}).address)

  // The press comes before the chosen address has been found, and the map is then still on its way.
  stand.rules.add({name: 'getGeoPointByAddress', hold: true, times: 1})
  await chooseAddress(page, 'Ленинский проспект, 32')
  await save(page)
  stand.rules.release()
  await expect(sheetOf(page)).toBeHidden()
  await expect(addressRows(page)).toContainText('Ленинский проспект, 32')
  // The saved point is that of the chosen address, not the centre 55.75222, 37.61556 where the pin
  // began. There is no id yet, because this account had no address; the second save below carries
  // one.
  expect(sent(stand, 'savePrepAddress')).toEqual([{code: 'prepAddress', lat: 55.71028, lon: 37.58083}])

  await addressRows(page).tap()
  await expect(fieldOf(page)).toHaveValue('Ленинский проспект, 32')
  await sheetOf(page).getByLabel('Отдалить').tap()
  // Dragging the map down brings ground further north under the pin. Zoomed out first, 120 pixels
  // are enough to take the latitude from 55.71028 past 55.72.
  await drag(page, {x: 150, y: 500}, {by: {y: 120}})
  stand.rules.add({name: 'savePrepAddress', hold: true})
  await save(page)
  // The second press comes while the save is held; force skips Playwright's check that the button
  // can be tapped. It must add no request: both the check and the save stand at two in the end,
  // one for each address.
  await page.getByTestId('accept_button').tap({force: true})
  await expect.poll(() => sent(stand, 'savePrepAddress')).toHaveLength(2)
  const {lat, lon, id} = Object(sent(stand, 'savePrepAddress')[1])
  expect(lat).toBeGreaterThan(55.72)
  // The id of the address already kept by the stand shows that the second save changes that
  // address and does not add another.
  expect(id).toBe(workplacesOf(stand, 'polina').home?.id)
  await expect(fieldOf(page)).toHaveValue(addressAt({lat, lon}).address)
  expect(sent(stand, 'tryToSavePrepAddress')).toHaveLength(2)

  // The late answer leaves alone the sheet that was opened meanwhile.
  await app.phone(phone => phone.back())
  await expect(sheetOf(page)).toBeHidden()
  await page.getByTestId('atHome_header').tap()
  // The journal is emptied before the release, so the one settings request awaited below can only
  // come after the late answer. Waiting for it keeps the check of the open sheet from running too
  // early.
  stand.journal.clear()
  stand.rules.release()
  await expect.poll(() => sent(stand, 'getPrepGeoSettingsScreen')).toHaveLength(1)
  await expect(sheetOf(page)).toContainText('Принимаю у себя')
  await fieldOf(page).tap()
})

test('an address that is typed but not chosen is never taken for the pin’s', async ({app, page, stand}) => {
  await openProfile(app, 'marina')
  await page.getByTestId('prepAddress_header').tap()
  // inputValue reads the field at once, so the test first waits until it is filled; otherwise an
  // empty text could be taken for the pinned address.
  await expect(fieldOf(page)).not.toHaveValue('')
  const pinned = await fieldOf(page).inputValue()

  await fieldOf(page).tap()
  await fieldOf(page).fill('Профсоюзная улица, 56')
  // As wide as the screen, less the sheet's margins.
  expect((await sheetOf(page).getByTestId('accept_button').boundingBox())?.width).toBe(412 - 2 * 16)
  await save(page)
  await page.getByRole('alertdialog').getByText('Понятно').tap()
  await sheetOf(page).getByText('Отмена', {exact: true}).tap()
  await expect(fieldOf(page)).toHaveValue(pinned)
  // Not even the preliminary check was sent: the typed text was stopped in the app, before any
  // request.
  expect(sent(stand, 'tryToSavePrepAddress')).toEqual([])
})

test('an address that the server turns down without a word is told to be unsaved', async ({
  app,
  page,
  stand,
}) => {
  // The refusal brings no text for the user, so the message expected below has to come from the
  // app itself.
  stand.rules.add({name: 'tryToSavePrepAddress', data: {canBeSavedImmediately: false}})
  await openProfile(app, 'marina')
  await page.getByTestId('prepAddress_header').tap()
  await chooseAddress(page, 'Невский проспект, 28')
  await save(page)
  await expect(page.getByRole('alertdialog')).toContainText('Не удалось сохранить адрес')
})

test('an address in another region is saved only with consent, and the departure areas follow', async ({
  app,
  page,
  stand,
}) => {
  await openProfile(app, 'marina')
  await page.getByTestId('prepAddress_header').tap()
  await chooseAddress(page, 'Невский проспект, 28')
  await save(page)
  await page.getByRole('alertdialog').getByText('Отмена').tap()
  expect(sent(stand, 'savePrepAddress')).toEqual([])

  // The question comes after the sheet was closed, and the first try to move fails.
  stand.rules.add({name: 'tryToSavePrepAddress', hold: true, times: 1})
  await save(page)
  // The count is two because the attempt that was cancelled above had already sent its own check.
  // Waiting for the second one makes sure that it is under way before the sheet is closed.
  await expect.poll(() => sent(stand, 'tryToSavePrepAddress')).toHaveLength(2)
  await app.phone(phone => phone.back())
  await expect(sheetOf(page)).toBeHidden()
  stand.rules.release()
  // The save is sent only after consent, so this rule is in time as long as it is added before the
  // dialog is answered. It fails once, and the retry goes through.
  stand.rules.add({name: 'savePrepAddress', status: 500, times: 1})
  await page.getByRole('alertdialog').getByText('Переехать').tap()
  await page.getByRole('alertdialog').getByRole('button', {name: 'Ещё раз'}).tap()
  // An array given to toHaveText also fixes the number of rows, so this is the one address left in
  // the list.
  await expect(addressRows(page)).toHaveText([/Невский проспект, 28/])
  await expect(page.getByText('Выбран выезд по всему городу. Добавьте')).toBeVisible()
})

test('the last reception address and remote work go only after a question', async ({app, page, stand}) => {
  await openProfile(app, 'marina')
  await addressRows(page).filter({hasText: 'Пятницкая'}).tap()
  await page.getByText('Удалить', {exact: true}).tap()
  await page.getByRole('alertdialog').getByText('Удалить', {exact: true}).tap()
  await expect(page.getByText('Добавьте адрес, если клиенты')).toBeVisible()

  const remote = page.getByTestId('dist_header').getByRole('switch')
  await remote.tap()
  // The switch stays on while the question is open and goes off only after the answer.
  await expect(remote).toBeChecked()
  await page.getByRole('alertdialog').getByText('Отключить', {exact: true}).tap()
  await expect(remote).not.toBeChecked()
  expect(sent(stand, 'toggleGeoSettings')).toEqual([{code: 'dist', isEnabled: false}])
})

test('a visit to the profile leaves the board where it was; after a change there it lists by the new places', async ({
  app,
  page,
  stand,
}) => {
  const board = new Board(app, stand)
  await board.open()
  await board.scrollBy(900)
  await expect.poll(board.offset).toBe(900)
  const pages = board.pageRequests().length
  const remote = page.getByTestId('dist_header').getByRole('switch')
  await page.getByTestId('profile_tab').tap()
  await expect(remote).toBeChecked()
  await page.getByTestId('new_orders_tab').tap()
  await app.expectRoute(NAVIGATION.OrdersList)
  // The next check proves that nothing was loaded, and it does not wait by itself. Without this
  // pause a late request for the list could slip past it.
  await page.waitForLoadState('networkidle')
  expect([await board.offset(), board.pageRequests().length]).toEqual([900, pages])

  await page.getByTestId('profile_tab').tap()
  await remote.tap()
  await page.getByRole('alertdialog').getByText('Отключить', {exact: true}).tap()
  await expect(remote).not.toBeChecked()
  // The count is taken after the change and just before the return, so the one further filter
  // request at the end belongs to that return.
  const lists = requests(stand, 'KeSearchBoardFilter').length
  await page.getByTestId('new_orders_tab').tap()
  // Exactly one page is loaded anew: had the scrolled board asked for 3 pages before, the total
  // would now be 4.
  await expect.poll(() => board.pageRequests().length).toBe(pages + 1)
  await expect.poll(board.offset).toBe(0)
  await expect(board.cardAt(0)).toBeInViewport()
  expect(requests(stand, 'KeSearchBoardFilter')).toHaveLength(lists + 1)
})

test('a link opens the departure areas; a failed save keeps the choice, and closing leads to the board', async ({
  app,
  page,
  stand,
}) => {
  await app.open({as: 'andrey'})
  await app.expectRoute(NAVIGATION.OrdersList)
  await app.phone(phone => phone.app.navigation.goTo('profileScreen', {actionParam: 'open_atClient'}))
  await expect(page.getByText('Выезд по всему городу. Нет предпочтений')).toBeVisible()

  const search = page.getByTestId('list_modal_input')
  await search.fill('хамов')
  await placeRow(page, 'район Хамовники').tap()
  await search.fill('спорт')
  await placeRow(page, 'Спортивная').tap()
  await search.fill('белорус')
  await placeRow(page, 'Белорусская').tap()
  // Three places were picked but two chips remain: Спортивная adds none once Хамовники is chosen.
  // Белорусская was picked last and yet stands first, so the order is not that of picking.
  await expect(chips(page)).toHaveText(['Белорусская', 'Хамовники'])

  stand.rules.add({name: 'savePrepVyezd', status: 500, times: 1})
  await save(page)
  await page.getByRole('alertdialog').getByText('Отмена').tap()
  await expect(chips(page)).toHaveCount(2)
  // The failed save counts as the first request, so two in the journal mean that the choice was
  // sent once more.
  await pressAgain(
    page.getByText('Сохранить', {exact: true}),
    () => sent(stand, 'savePrepVyezd').length === 2,
  )
  await app.expectRoute(NAVIGATION.OrdersList)
  expect(workplacesOf(stand, 'andrey').departure.map(({name}) => name)).toEqual(['Белорусская', 'Хамовники'])

  await page.getByTestId('profile_tab').tap()
  await expect(page.getByText('Белорусская')).toHaveCount(1)
  // Opening the profile by its tab must not bring the editor back: the link's parameter has been
  // used up.
  await expect(search).toBeHidden()
})

test('a search for areas without an answer is not taken for one that found nothing', async ({
  app,
  page,
  stand,
}) => {
  await openProfile(app, 'marina')
  await page.getByTestId('atClient_header').tap()
  await expect(chips(page).first()).toBeVisible()
  await app.dontRepeatLoads()
  stand.rules.add({name: 'KeProfileGeoEditorSearchGeoPlaces', status: 500})
  await page.getByTestId('list_modal_input').fill('измайл')
  await expect(page.getByText('Обновить')).toBeVisible()
  // toBeHidden passes at once for an element that is not there, so this check has meaning only
  // after the failure is on the screen.
  await expect(page.getByText('Ничего не найдено')).toBeHidden()

  stand.rules.clear()
  await page.getByText('Обновить').tap()
  await expect(placeRow(page, 'район Измайлово')).toBeVisible()
})

test('an address that is still being found is saved although the sheet is closed meanwhile', async ({
  app,
  page,
  stand,
}) => {
  await openProfile(app, 'marina')
  await page.getByTestId('prepAddress_header').tap()
  stand.rules.add({name: 'getGeoPointByAddress', hold: true})
  await chooseAddress(page, 'Тверская улица, 7')
  await save(page)
  await app.phone(phone => phone.back())
  await expect(sheetOf(page)).toBeHidden()

  stand.rules.release()
  // toMatchObject allows further fields in the body, such as an id, but the array must still hold
  // exactly one save.
  await expect.poll(() => sent(stand, 'savePrepAddress')).toMatchObject([{lat: 55.75806, lon: 37.61167}])
})

test('after a save whose reload fails, the editor starts from what was saved', async ({app, page, stand}) => {
  await openProfile(app, 'marina')
  await page.getByTestId('atClient_header').tap()
  await page.getByTestId('list_modal_input').fill('измайл')
  await placeRow(page, 'район Измайлово').tap()
  // The rule is added after the editor has loaded and has no limit, so it still applies when the
  // editor is opened again. The chips seen there cannot come from a fresh answer.
  stand.rules.add({name: 'KeProfileGeoEditorSelectedGeoPlaces', status: 500})
  await save(page)
  await expect(page.getByTestId('list_modal_title')).toBeHidden()

  // A save from here would drop the district that was just added.
  await page.getByTestId('atClient_header').tap()
  await expect(page.getByTestId('list_modal_title')).toBeVisible()
  await expect(chips(page).filter({hasText: 'Измайлово'})).toBeVisible()
  // Eight chips are the added district and seven others, so the whole saved list is there and not
  // just the new part.
  await expect(chips(page)).toHaveCount(8)
})

test('one of two reception addresses goes without a question, and once', async ({app, page, stand}) => {
  // The address is added before the profile opens, so the first load already has both. Only a
  // point is given; the street name looked for below is derived from it.
  workplacesOf(stand, 'marina').reception.push({id: 900, lat: 55.75028, lon: 37.59278})
  await openProfile(app, 'marina')
  const row = addressRows(page).filter({hasText: 'улица Арбат'})
  await row.tap()
  await doubleTap(page.getByText('Удалить', {exact: true}))
  await expect(row).toHaveCount(0)
  // The double tap must give a single request, and the id 900 shows that the address pushed above
  // is the one deleted.
  expect(sent(stand, 'deletePrepAddress')).toEqual([{id: 900}])
})
