/*
 * Walks through choosing, pricing, searching and saving specialties, and compares what the page
 * shows with the requests that reached the stand. Rules on the stand make a request fail, wait or
 * answer with other data; they are set before the step that sends it, and lifted before another
 * try unless they count down by themselves. Lists can lie on top of each other, so the helpers go
 * through the last match on the page. The closing group swaps the tree for one of 2,000 services,
 * to count redrawn rows and to check scrolling.
 */
import type {Page} from '@playwright/test'
import {fakeNode, fakeTree} from '~/entities/specialties/testing/fakeNode'
import {generateIdForItem} from '~/entities/specialties/tree'
import {SAMPLE_ACCOUNTS} from '~/stand/accounts'
import {appLink} from '~/stand/appLink'
import {createChosenServices} from '~/stand/domains/specialties/createChosenServices'
import type {App} from './App'
import {sentEvents} from './sentEvents'
import {expect, test} from './test'
import {COUNTS, noteCount, watchRenders} from './watchRenders'
import {pressAgain, sent} from './writes'

const EDITOR = 'specialtiesEditorSpecialtyListScreen'
/**
 * The same name sets rules for the request and finds it among those sent.
 */
const SAVE = 'savePrepServices'

/** Of the top-most list: those beneath it stay mounted. */
const row = (page: Page, id: string) => page.getByTestId(generateIdForItem(id)).last()
/**
 * Searched inside the row, so it belongs to the top-most list as well.
 */
const checkbox = (page: Page, id: string) => row(page, id).getByTestId('circle_checkbox')
const chip = (page: Page, id: string) => row(page, id).getByTestId('specialty_edit_button')
/**
 * The price sheet and the list share this test id. While the sheet is open this is the sheet's
 * button, afterwards the list's.
 */
const saveButton = (page: Page) => page.getByTestId('accept_button').last()
const priceSheet = (page: Page) => page.getByTestId('specialty_edit_modal_title')

async function openByLink(app: App, pairs: Record<string, string> = {}) {
  await app.open({as: 'marina'})
  // The link is followed only once the board is there, so it reaches an app that is already
  // running.
  await app.expectRoute('OrdersBoard')
  await app.follow(appLink('specialties', pairs))
}

/**
 * Needs an open price sheet. An empty string removes the price.
 */
async function acceptPrice(page: Page, price: string) {
  await page.getByTestId('specialty_price_input').fill(price)
  await saveButton(page).tap()
  // Until the sheet is gone, saveButton would still find the sheet's button instead of the list's.
  await expect(priceSheet(page)).toBeHidden()
}

test('a newcomer finds a service, ticks it, sets its price, saves, and sees it in the profile', async ({
  app,
  page,
  stand,
}) => {
  await app.open({as: 'polina'})
  await page.getByText('Анкета').tap()
  await page.getByTestId('specialties_header').tap()
  await expect(page.getByTestId('suggest_item').first()).toBeVisible()
  // Typed without a tap on the field, so the search must have the focus as soon as it opens.
  await page.keyboard.type('укуле')
  await page.getByTestId('suggest_item').getByText('Укулеле').tap()
  await app.expectRoute(EDITOR, {dataId: '121'})

  await checkbox(page, '12103').tap()
  await chip(page, '12103').getByText('Указать цену').tap()
  await page.locator('select').selectOption({label: '45 минут'})
  await page.getByTestId('specialty_price_input').fill('450.50')
  // Three validations follow: the first fails with 500, the second, from the retry button, brings
  // the warning about a low price, and the third accepts that price.
  stand.rules.add({name: 'validatePrepService', times: 1, status: 500})
  await saveButton(page).tap()
  await page.getByRole('button', {name: 'Ещё раз'}).tap()
  await app.expectToast('Цена заметно ниже обычной')
  await pressAgain(saveButton(page), () => sent(stand, 'validatePrepService').length === 3)
  await expect(priceSheet(page)).toBeHidden()
  // The 450.50 that was typed is shown without its fraction.
  await expect(chip(page, '12103')).toHaveText('450 ₽ за 45 минут')

  await app.phone(phone => phone.back())
  await saveButton(page).tap()
  await page.getByText('Понятно').tap()
  // The first press only brings up a notice and sends nothing. The save goes out with a press
  // after the notice is dismissed.
  expect(sent(stand, SAVE)).toEqual([])
  await pressAgain(saveButton(page), () => sent(stand, SAVE).length === 1)
  await app.expectToast('Сохранено')

  await app.phone(phone => phone.back())
  await expect(page.getByTestId('section_item_title')).toContainText('Преподаватель гитары')
  await app.phone(phone => phone.back())
  await expect(page.getByTestId('specialties_overview')).toContainText('450 ₽ за 45 минут')
})

test("services that can't be loaded are not taken for none, and another try shows them", async ({
  app,
  page,
  stand,
}) => {
  // Without a times limit the rule holds for every such request until it is cleared, so a repeated
  // load can't hide the failure.
  stand.rules.add({name: 'getSpecialtiesOverview', status: 500})
  await app.open({as: 'marina'})
  await app.expectRoute('OrdersBoard')
  await app.phone(phone => phone.app.navigation.goTo('specialtiesViewScreen'))
  const again = page.getByRole('button', {name: 'Обновить'})
  await expect(again).toBeVisible()
  // The offer to search must not stand in for the error, as it would suggest that nothing has been
  // chosen.
  await expect(page.getByText('Искать специальности')).toBeHidden()

  // Has to come before the tap, or the second try would fail like the first.
  stand.rules.clear()
  await again.tap()
  await expect(page.getByTestId('section_item_title').first()).toBeVisible()
})

test('a search without an answer is not taken for one that found nothing', async ({app, page, stand}) => {
  await app.open({as: 'polina'})
  await app.expectRoute('OrdersBoard')
  await app.phone(phone => phone.app.navigation.goTo('specialtiesViewScreen', {focusSearch: true}))
  await expect(page.getByTestId('suggest_item').first()).toBeVisible()
  // Set after the first suggestions have arrived, so that only the typed search fails.
  stand.rules.add({name: 'getSpecialtiesSuggests', status: 500})
  await page.keyboard.type('укуле')
  await expect(page.getByText('Обновить')).toBeVisible()

  stand.rules.clear()
  await page.getByText('Обновить').tap()
  await expect(page.getByTestId('suggest_item').getByText('Укулеле')).toBeVisible()
})

test("a list that can't be loaded says so, and another try brings it", async ({app, page, stand}) => {
  await app.open({as: 'marina'})
  await app.expectRoute('OrdersBoard')
  await app.dontRepeatLoads()
  // The request is dropped instead of answered with an error status, and the dialog is expected to
  // speak of a missing connection.
  stand.rules.add({name: 'getRootSpecialties', drop: 'before'})
  await app.follow(appLink('specialties', {screen_id: '101'}))
  await expect(page.getByRole('alertdialog')).toContainText('нет интернета')
  stand.rules.clear()
  await page.getByRole('button', {name: 'Ещё раз'}).tap()
  await expect(checkbox(page, '10101')).toBeVisible()
})

test('a link opens a price once; a refused save stays, and only a good one leads to the board', async ({
  app,
  page,
  stand,
}) => {
  await openByLink(app, {screen_id: '101', specialty_id: '10103', intent: 'edit', redirectTo: 'OrdersBoard'})
  await priceSheet(page).waitFor()
  await expect(page.getByTestId('specialty_price_input')).toHaveValue('1800')
  await acceptPrice(page, '')
  // Accepting a price closes the sheet but must neither follow redirectTo nor open the sheet
  // again. The redirect is due only after the whole list has been saved.
  await app.expectRoute(EDITOR)
  // Once the price is emptied, the chip offers to set one again.
  await chip(page, '10103').getByText('Указать цену').tap()
  await expect(page.getByTestId('specialty_price_input')).toHaveValue('')
  await acceptPrice(page, '12000')

  // A specialty that is priced together with one of its services is saved without the help.
  await chip(page, '101').tap()
  await expect(priceSheet(page)).toBeVisible()
  await saveButton(page).tap()
  await expect(priceSheet(page)).toBeHidden()

  // The refusal is in the body of an otherwise normal answer, and only the first save gets it.
  stand.rules.add({name: SAVE, times: 1, data: {status: 'error'}})
  await saveButton(page).tap()
  await page.getByRole('button', {name: 'Ещё раз'}).tap()
  await app.expectToast('Сохранено')
  await app.expectRoute('OrdersBoard')
  // The request at index 1 is the retry. Arrays must match in length too, so it carries exactly
  // these two services, with the new price of 12000.
  expect(sent(stand, SAVE)[1]).toMatchObject({selected: [{id: '101'}, {id: '10103', price_from: 12000}]})
})

test('lists pile up: taps inside a row do not open it, and only the top list loads and reports', async ({
  app,
  page,
  stand,
}) => {
  await openByLink(app, {screen_id: '101'})
  await expect(checkbox(page, '10101')).toBeChecked()
  await checkbox(page, '10101').tap()
  await expect(row(page, '10101')).toContainText('0 из 3')
  await checkbox(page, '10107').tap()
  await expect(chip(page, '10107')).toBeHidden()
  // Cancelling takes back both changes: 10101 is ticked again, and 10107 loses its tick.
  await page.getByText('Отмена').tap()
  await expect(checkbox(page, '10101')).toBeChecked()
  // A forced service goes with the next save all the same, and must look it.
  await expect(checkbox(page, '10107')).not.toBeChecked()
  // The taps on the checkboxes must not have opened a row, so the list of 101 is still the current
  // one.
  await app.expectRoute(EDITOR, {dataId: '101'})

  await page.getByTestId('search_bar_input').last().tap()
  await page.keyboard.type('физи')
  await expect.poll(() => sent(stand, 'getSpecialtiesSuggests')).toContainEqual({searchQuery: 'физи'})
  // Waits for the results of the typed word before one of them is chosen.
  await expect(page.getByTestId('suggest_item')).toHaveCount(5)
  await page.getByTestId('suggest_item').getByText('ЕГЭ по физике').tap()
  await expect(chip(page, '10302')).toHaveText('3300 ₽ за 90 минут')
  await expect(checkbox(page, '10301')).toBeChecked()
  await checkbox(page, '10301').tap()
  await saveButton(page).tap()
  await app.expectToast('Сохранено')
  expect(sent(stand, 'getFullTreeForSpecialtyById')).toEqual([{specialty_id: '103'}])
  // Compared as a whole, so one more load fails the test. The first list asks for 101, the one
  // opened on top for both, and the covered list must not load again, not even after the save.
  expect(sent(stand, 'getRootSpecialties')).toEqual([
    {required_specialties_ids: ['101']},
    {required_specialties_ids: ['101', '103']},
  ])
  // Events may arrive after the save, hence the poll. The latest one must belong to 103, the top
  // list, and carry the search that led there.
  await expect
    .poll(() => sentEvents(stand, /ExpandService/).at(-1))
    .toMatchObject({pservice__id: '103', pservice__nesting_degree: '1', search__term: 'физи'})
})

test('a list that a push opens says which services of another one wait to be saved', async ({app, page}) => {
  await openByLink(app, {screen_id: '101'})
  await checkbox(page, '10101').tap()
  const pending = page.getByText(/^Также изменено: /)
  // The save button shows that the change was noticed. Only then does the missing note mean that a
  // list doesn't name its own changes.
  await expect(saveButton(page)).toBeVisible()
  await expect(pending).toBeHidden()
  // Puts the list of 103 on top, for which the change made in 101 is one from elsewhere.
  await app.follow(appLink('specialties', {screen_id: '103'}))
  await app.expectRoute(EDITOR, {dataId: '103'})
  await expect(pending).toBeVisible()
})

test('a specialty that was added on the site survives the next save in the app', async ({
  app,
  page,
  stand,
}) => {
  const {id} = SAMPLE_ACCOUNTS.marina
  const onServer = stand.use(createChosenServices)
  onServer.of(id).disableNativeEditor = true
  const maths = page.getByTestId('section_item_title').first()
  await openByLink(app)
  await maths.tap()
  // By now the app has loaded the services once, without the one that is added below.
  await expect(checkbox(page, '10103')).toBeChecked()
  await app.phone(phone => phone.back())

  await page.getByLabel('Добавить услугу').tap()
  // Changes the server's data directly, so the app can learn of it only by loading again.
  onServer.addSpecialties(id, ['302'])
  await maths.tap()
  // The tick below must work on the newly loaded tree, so the second load is awaited first.
  await expect.poll(() => sent(stand, 'getRootSpecialties')).toHaveLength(2)
  // The rows move down when the services above them get their automatic ticks.
  await expect(checkbox(page, '10101')).toBeChecked()
  await checkbox(page, '10103').tap()
  await saveButton(page).tap()
  await app.expectToast('Сохранено')
  // Read from the server, not from the page: 302 was never touched in the app, and the save must
  // not have dropped it.
  expect(onServer.list(id)).toContainEqual(expect.objectContaining({id: '302'}))
})

test('an id that the tree lacks is asked for once', async ({app, page, stand}) => {
  // The answer holds 101 without children, so 999 is still missing afterwards. Code that asks as
  // long as an id is missing would never stop.
  stand.rules.add({name: 'getFullTreeForSpecialtyById', data: fakeNode('101', {children: []})})
  await openByLink(app, {screen_id: '999'})
  await expect.poll(() => sent(stand, 'getFullTreeForSpecialtyById')).toHaveLength(1)
  // The search makes the screen work on after the failed lookup, which gives a second request the
  // chance to show up before the count is checked again.
  await page.getByTestId('search_bar_input').last().fill('укулеле')
  await expect(page.getByTestId('suggest_item')).toBeVisible()
  expect(sent(stand, 'getFullTreeForSpecialtyById')).toHaveLength(1)
})

test('the warning about unchecked services is hidden for good, and a missing service can be asked for', async ({
  app,
  page,
  stand,
}) => {
  await openByLink(app)
  await expect(page.getByText('Проверьте услуги')).toBeVisible()
  await page.getByLabel('Закрыть').last().tap()
  await expect(page.getByText('Проверьте услуги')).toBeHidden()
  // Hiding the warning on the page is not enough to keep it away, so the request must reach the
  // server as well, and just once.
  await expect.poll(() => sent(stand, 'KePrepHideAnketaNotification')).toHaveLength(1)

  await page.getByLabel('Добавить услугу').tap()
  await page.keyboard.type('дрессировка')
  await page.getByText('Не нашли услугу? Добавьте свою').tap()
  await expect(page.getByText('Какой услуги не хватает?')).toBeVisible()
})

test('a discount and a work condition that are saved in the profile show in the block', async ({
  app,
  page,
}) => {
  await app.open({as: 'polina'})
  await page.getByText('Анкета').tap()
  await page.getByTestId('discount_header').tap()
  // The field's text lies under its frame's touch area, so the wait for the sheet to stand still is apart.
  await page.getByTestId('pinf_modal_header_text').tap({trial: true})
  // With force the tap skips the checks for a steady and uncovered target, which is why the trial
  // tap above has to do the waiting.
  await page.getByTestId('pinf_modal_select').tap({force: true})
  await page.getByText('15%').tap()
  await page.getByTestId('select_pinf_comment_input').fill('Новым клиентам')
  await page.getByTestId('pinf_modal_submit_button').tap()
  // The text of the two parts is joined without a space between them.
  await expect(page.getByTestId('specialties_overview')).toContainText('15%Новым клиентам')

  // Both forms use the same id for their submit button, so the first must be gone before the
  // second is opened.
  await expect(page.getByTestId('pinf_modal_submit_button')).toBeHidden()
  await page.getByTestId('work_conditions_header').tap()
  await page.getByTestId('work_conditions_sheet').getByText('Минимальный заказ').tap()
  await page.getByRole('textbox').last().fill('От 2000 ₽')
  await page.getByTestId('pinf_modal_submit_button').tap()
  await expect(page.getByTestId('work_conditions_sheet')).toContainText('От 2000 ₽')
})

test('a condition whose form was closed early is saved by another try, and leaves alone what is typed next', async ({
  app,
  page,
  stand,
}) => {
  const SAVE_CONDITION = 'SetPrepTextPinfSettings'
  const conditions = page.getByTestId('work_conditions_sheet')
  const saveAndClose = async () => {
    // Counted from the present number because earlier saves stay in the log: the first call goes
    // from 0 to 1, the retry adds one, and the second call goes from 2 to 3.
    const before = sent(stand, SAVE_CONDITION).length
    await page.getByTestId('pinf_modal_submit_button').tap()
    // The form may close only when the request is under way, or there would be no late answer to
    // test.
    await expect.poll(() => sent(stand, SAVE_CONDITION)).toHaveLength(before + 1)
    await app.phone(phone => phone.back())
    await expect(page.getByTestId('pinf_modal_submit_button')).toBeHidden()
  }
  await app.open({as: 'polina'})
  await page.getByText('Анкета').tap()
  await page.getByTestId('work_conditions_header').tap()
  await conditions.getByText('Минимальный заказ').tap()
  await page.getByRole('textbox').last().fill('От 2000 ₽')
  // The answer is held back until release, so the failure comes in when the form is already
  // closed.
  stand.rules.add({name: SAVE_CONDITION, times: 1, hold: true, status: 500})
  await saveAndClose()
  stand.rules.release()
  await page
    .getByRole('alertdialog', {name: 'Не удалось сохранить изменения'})
    .getByRole('button', {name: 'Ещё раз'})
    .tap()
  await expect(conditions).toContainText('От 2000 ₽')

  await conditions.getByText('Минимальный заказ').tap()
  await page.getByRole('textbox').last().fill('От 3000 ₽')
  // Held again, but without an error status: this time a success arrives late.
  stand.rules.add({name: SAVE_CONDITION, times: 1, hold: true})
  await saveAndClose()
  await conditions.getByText('Гарантия').tap()
  await page.getByRole('textbox').last().fill('Год')
  // The late answer comes while the form of another condition is open. It must update the list and
  // leave the typed text alone.
  stand.rules.release()
  await expect(conditions).toContainText('От 3000 ₽')
  await expect(page.getByRole('textbox').last()).toHaveValue('Год')
})

test.describe('in a tree of 2,000 services', () => {
  // The ids run from 5000 to 6999. Each service links to 5006, so ticking any other one brings
  // that one along.
  const services = Array.from({length: 2000}, (_, place) =>
    fakeNode(String(5000 + place), {selectionType: 'unknown', links: [{id: '5006', inh: 1}]}),
  )
  test.beforeEach(({stand}) => {
    const projects = fakeTree(fakeNode('101', {isSpecialty: true, children: services}))
    // Set before each test opens the app, and without a limit, so every load of the tree gets the
    // large one.
    stand.rules.add({name: 'getRootSpecialties', data: {projects}})
  })

  test(
    'a tick redraws its own row and that of the service it brings, and no other',
    COUNTS,
    async ({app, page}) => {
      const renders = await watchRenders(page)
      await openByLink(app, {screen_id: '101'})
      await expect(row(page, '5003')).toBeVisible()
      // The list goes on mounting further rows, and their first drawing is not the tick's.
      const mounted = await page
        .getByTestId(new RegExp(generateIdForItem('')))
        .evaluateAll(rows => rows.map(row => row.getAttribute('data-testid')))
      // Drops what was counted while the list was being built, so that only the tick's redraws
      // remain.
      await renders.forget()

      await checkbox(page, '5003').tap()
      // Waits for the linked service, so that both changes are on the page before the redraws are
      // read.
      await expect(checkbox(page, '5006')).toBeChecked()
      // An empty id gives the part that all row ids share, which selects the rows among the
      // redrawn views. Rows mounted after the snapshot are left out.
      const redrawn = (await renders.redrawnViews(generateIdForItem(''))).filter(id => mounted.includes(id))
      noteCount('2,000 services: rows redrawn for a tick that changes two', redrawn.length)
      expect(redrawn).toEqual(['5003', '5006'].map(generateIdForItem))
    },
  )

  test('a searched service far down is scrolled to', async ({app, page}) => {
    await openByLink(app, {screen_id: '101', specialty_id: '5250'})
    // Service 5250 stands at place 250, counted from zero, so it can't be in sight unless the list
    // has scrolled.
    await expect(row(page, '5250')).toBeInViewport()
  })
})
