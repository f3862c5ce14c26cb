/*
 * Adds, edits and deletes the experience records of a specialist, from the profile and from the
 * older screen. openRoute signs in, waits for the board and only then goes to the wanted screen;
 * attach puts a picture on the phone and picks it from the gallery. The tests compare the page
 * with the requests that reached the stand, and use its rules to delay or fail an answer.
 */
import type {Page} from '@playwright/test'
import type {App} from './App'
import {sentEvents} from './sentEvents'
import {expect, test} from './test'
import {pressAgain, sent} from './writes'

const GIF = 'data:image/gif;base64,R0lGODlhAQABAAAAACw='

const rows = (page: Page) => page.getByTestId('education_item_preset')
/**
 * The exact match keeps a button from being confused with a longer text of the same dialog that
 * contains its word.
 */
const answer = (page: Page, button: string) =>
  page.getByRole('alertdialog').getByText(button, {exact: true}).tap()

async function openRoute(app: App, route: 'profileScreen' | 'profileOioScreen') {
  await app.open({as: 'marina'})
  await app.expectRoute('OrdersBoard')
  await app.phone((phone, route) => phone.app.navigation.goTo(route), route)
}

async function attach(app: App, uri: string) {
  // The picture has to be there before the gallery is chosen, since the choice takes what the
  // phone holds at that moment.
  await app.phone((phone, uri) => phone.pick([{uri}]), uri)
  await app.page.getByLabel('Добавить Фото диплома').tap()
  await app.page.getByText('Загрузить из галереи').tap()
  await expect(app.page.getByLabel('Удалить Фото диплома')).toBeVisible()
}

test('a record with a document is added, edited and deleted', async ({app, page, stand}) => {
  // The count is the total of saves sent since the test began, not the presses to make. That is
  // why the calls below go 1, 2, 3, and the refused save counts as well.
  const save = (count: number) =>
    pressAgain(page.getByTestId('oio_confirm_button'), () => sent(stand, 'saveOiORecord').length === count)
  await openRoute(app, 'profileScreen')
  await expect(page.getByText('Курсы «Задачи второй части ЕГЭ»')).toBeVisible()
  await expect(page.getByText('Магистратура, педагогическая психология')).toHaveCount(0)
  await page.getByTestId('edu_header').tap()
  await page.getByTestId('box_brick_oio').first().tap()

  // The spaces around the name are there to be trimmed: 'Политех' is what has to be sent.
  await page.getByTestId('name_oio_input').fill(' Политех ')
  await page.getByTestId('year_input_start').fill('2001')
  await page.getByTestId('toggle_row').getByTestId('switch').tap()
  await page.getByTestId('year_input_end').fill('2004')
  await attach(app, GIF)
  await save(1)
  await expect(page.getByRole('alertdialog')).toContainText('Не тот формат файла')
  await answer(page, 'Отмена')

  await page.getByLabel('Удалить Фото диплома').tap()
  await attach(app, `${stand.url}/avatars/man-2.png`)
  await save(2)
  const row = rows(page).filter({hasText: 'Политех'})
  await expect(row).toContainText('2001 — 2004')
  // The picture was picked from /avatars/, so this address shows that the row draws the saved
  // document and not the local choice.
  await expect(row.locator('img')).toHaveAttribute('src', /record-documents/)

  await row.tap()
  await page.getByTestId('name_oio_input').fill('Политех, вечернее отделение')
  await page.getByLabel('Удалить Фото диплома').tap()
  await save(3)
  await expect(row).toContainText('вечернее')
  await expect(row.getByTestId('drawing_onReview')).toBeVisible()
  const yearsValue = {start: 2001, end: 2004, toggle: false}
  // The first save, with the refused GIF, is cut off by slice(1). A new record goes out with its
  // section and no id, an edited one with its id and no section. Taking the photo away shows only
  // as deleted: true.
  expect(
    sent(stand, 'saveOiORecord')
      .slice(1)
      .map(data => Object(data).record),
  ).toEqual([
    {
      sectionType: 'edu',
      elements: {inputValue: 'Политех', yearsValue, photoValue: {toggle: false, deleted: false}},
    },
    {
      id: 601,
      elements: {
        inputValue: 'Политех, вечернее отделение',
        yearsValue,
        photoValue: {toggle: false, deleted: true},
      },
    },
  ])

  await row.tap()
  await page.getByTestId('delete_record_button').tap()
  await answer(page, 'Удалить')
  await expect(row).toHaveCount(0)
  // Events may arrive after the row is gone, hence the poll. The pattern lets only openings and
  // confirmed deletions through, so other events can't upset the order.
  await expect
    .poll(() => sentEvents(stand, /^ProfileExperience(Open|EditingDeleteConfirm)/).map(({action}) => action))
    .toEqual(['ProfileExperienceOpen', 'ProfileExperienceEditingDeleteConfirm'])
})

test('the profile opens an empty section with its editor, and follows a change made in the list', async ({
  app,
  page,
}) => {
  await openRoute(app, 'profileScreen')
  await page.getByTestId('misc_header').tap()
  await page.getByTestId('editmode_header_misc').tap()
  // The first step back leaves the editor, the second leaves the section for the profile.
  await app.phone(phone => phone.back())
  await expect(page.getByTestId('editmode_header_misc')).toHaveCount(0)
  await app.phone(phone => phone.back())
  await app.expectRoute('profileScreen')

  await page.getByText('Частная практика: математика и физика').tap()
  // A saved record is under review, and until then the profile doesn't show it.
  await page.getByTestId('oio_confirm_button').tap()
  // Going back while the editor is still open would close the editor and not the list.
  await expect(page.getByTestId('editmode_header_exp')).toHaveCount(0)
  await app.phone(phone => phone.back())
  await expect(page.getByText('Частная практика: математика и физика')).toHaveCount(0)
})

test('the older screen reloads after a save, whose late answer closes no other form', async ({
  app,
  page,
  stand,
}) => {
  await openRoute(app, 'profileOioScreen')
  await page.getByLabel('Курсы экспертов ОГЭ').tap()
  await expect(page.getByText('На фото не видно фамилии')).toBeVisible()
  const documentPhoto = page.locator('img[src^="data:image/png"]').last()
  await expect(documentPhoto).toBeAttached()
  // Holds the answer to the save, so that another record can be opened before it comes.
  stand.rules.add({name: 'saveOiORecord', times: 1, hold: true})
  await page.getByTestId('name_oio_input').fill('Курсы экспертов ЕГЭ')
  await page.getByTestId('oio_confirm_button').tap()
  await expect.poll(() => sent(stand, 'saveOiORecord')).toHaveLength(1)

  await app.phone(phone => phone.back())
  await page.getByLabel('Магистратура, педагогическая психология').tap()
  // The route is checked before the release and again after it. The check in between waits for the
  // new name in the list, which proves that the late answer has been dealt with; without it the
  // second look could come too early and pass for nothing.
  await app.expectRoute('oioDetailsScreen', {record: {id: 504}})
  stand.rules.release()
  await expect(page.getByLabel('Курсы экспертов ЕГЭ')).toBeAttached()
  await app.expectRoute('oioDetailsScreen', {record: {id: 504}})

  await page.getByLabel('Удалить запись').tap()
  await answer(page, 'Удалить')
  await app.expectRoute('profileOioScreen')
  await expect(page.getByLabel('Курсы экспертов ЕГЭ')).toContainText('На проверке')
  await expect(page.getByLabel('Магистратура, педагогическая психология')).toHaveCount(0)
})

test('the older screen offers a failed load again, and deletes a document of the portfolio', async ({
  app,
  page,
  stand,
}) => {
  const documents = page.getByTestId(/^PhotoPreview_\d$/)
  // Only the first load fails, so the one that "Ещё раз" starts gets a proper answer.
  stand.rules.add({name: 'getOiOScreen', times: 1, errors: [{id: 1, title: 'Down'}]})
  await openRoute(app, 'profileOioScreen')
  await answer(page, 'Ещё раз')
  await expect(documents).toHaveCount(2)

  await documents.first().tap()
  await page.getByTestId('photo_delete').tap()
  await answer(page, 'Удалить')
  await app.expectRoute('profileOioScreen')
  await expect(documents).toHaveCount(1)
})
