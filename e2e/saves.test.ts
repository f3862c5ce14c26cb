import type {Page} from '@playwright/test'
import {generateIdForItem} from '~/entities/specialties/tree'
import {SAMPLE_ACCOUNTS} from '~/stand/accounts'
import {appLink} from '~/stand/appLink'
import {createWorkplaces} from '~/stand/domains/geo/createWorkplaces'
import {type App, text} from './App'
import {expect, test} from './test'
import {pressAgain, requests, sent} from './writes'

// Saves that are late, lost or refused after their form was closed, and loads that fail after a save.

const retry = (page: Page) =>
  page
    .getByRole('alertdialog', {name: 'Не удалось сохранить изменения'})
    .getByRole('button', {name: 'Ещё раз'})

async function openProfile(app: App) {
  await app.open({as: 'marina'})
  await app.page.getByTestId('profile_tab').tap()
}

test('a record opened again while it is being saved begins with what was typed, and the older save never wins', async ({
  app,
  page,
  stand,
}) => {
  const name = page.getByTestId('name_oio_input')
  const save = async (text: string) => {
    await name.fill(text)
    await page.getByTestId('oio_confirm_button').tap()
  }
  const close = async () => {
    await page.getByLabel('Закрыть').last().tap()
    await expect(name).toBeHidden()
  }
  const row = page.getByTestId('education_item_preset').filter({hasText: 'Задачи второй части'})
  await openProfile(app)
  await page.getByText('Курсы «Задачи второй части ЕГЭ»').tap()
  stand.rules.add({name: 'saveOiORecord', times: 1, hold: true, status: 500})
  await save('Первый текст')
  await expect.poll(() => sent(stand, 'saveOiORecord')).toHaveLength(1)
  await close()

  await row.tap()
  await expect(name).toHaveValue('Первый текст')
  await save('Второй текст')
  stand.rules.release()
  await expect(name).toBeHidden()
  await expect(page.getByText('Второй текст')).toBeVisible()
  await expect(retry(page)).toBeHidden()
  expect(sent(stand, 'saveOiORecord').map(data => Object(data).record.elements.inputValue)).toEqual([
    'Первый текст',
    'Второй текст',
  ])
})

const EDITORS = [
  {
    what: 'a template',
    link: appLink('templates', {template_id: '2'}),
    field: 'template_name',
    button: 'Сохранить шаблон',
    request: 'editTemplate',
  },
  {
    what: 'a record of education',
    link: appLink('profile'),
    taps: ['Курсы «Задачи второй части ЕГЭ»'],
    field: 'name_oio_input',
    request: 'saveOiORecord',
  },
  {
    what: 'a text of the profile',
    link: appLink('settings'),
    taps: ['Личные данные', 'Имя'],
    field: 'profile_info_input',
    request: 'savePrepText',
  },
  {
    what: 'the questionnaire',
    link: appLink('settings'),
    taps: ['Отметки в анкете', 'Налоговый статус'],
    field: 'select_pinf_comment_input',
    request: 'SetPrepSelectOptionPinfSetting',
  },
  {
    what: 'a price',
    link: appLink('specialties', {screen_id: '101'}),
    taps: ['1800 ₽ за час'],
    field: 'specialty_comment_input',
    request: 'validatePrepService',
  },
]

for (const {what, link, taps = [], field, button = 'Сохранить', request} of EDITORS)
  test(`${what} takes no more letters while it is being saved: they would go with the editor`, async ({
    app,
    page,
    stand,
  }) => {
    const input = page.getByTestId(field)
    await app.open({as: 'marina', with: {link}})
    for (const words of taps) await text(page, words).tap()
    await input.fill('Первый')
    await page.keyboard.type(' текст')
    stand.rules.add({name: request, times: 1, hold: true, status: 500})
    await text(page, button).tap()
    await page.keyboard.type('!')
    await input.tap({force: true})
    await page.keyboard.type('!')
    await expect(input).toHaveValue('Первый текст')

    await expect.poll(() => requests(stand, request)).toHaveLength(1)
    stand.rules.release()
    await page.getByRole('button', {name: 'Отмена'}).tap()
    await input.tap()
    await page.keyboard.type('!')
    await expect(input).toHaveValue('Первый текст!')
  })

test('areas chosen in two openings of the sheet are all saved, although the first answer is late or lost', async ({
  app,
  page,
  stand,
}) => {
  const title = page.getByTestId('list_modal_title')
  const add = async (search: string, name: string) => {
    await page.getByTestId('list_modal_input').fill(search)
    await page.getByTestId('suggested_geo_place_name').filter({hasText: name}).tap()
    await page.getByText('Сохранить', {exact: true}).tap()
  }
  await openProfile(app)
  await page.getByTestId('atClient_header').tap()
  stand.rules.add({name: 'savePrepVyezd', times: 1, hold: true, drop: 'before'})
  await add('измайл', 'район Измайлово')
  await expect.poll(() => requests(stand, 'savePrepVyezd')).toHaveLength(1)
  await app.phone(phone => phone.back())
  await expect(title).toBeHidden()

  await page.getByTestId('atClient_header').tap()
  await expect(page.getByTestId('selected_geo_place').filter({hasText: 'Измайлово'})).toBeVisible()
  await add('кузьм', 'район Кузьминки')
  stand.rules.release()
  await expect(title).toBeHidden()
  const saved = stand.use(createWorkplaces).of(SAMPLE_ACCOUNTS.marina.id).departure
  await expect
    .poll(() => saved.map(place => place.name))
    .toEqual(expect.arrayContaining(['Измайлово', 'Кузьминки']))
})

test('a price that is refused after its sheet was closed is told of, and does not have to be typed again', async ({
  app,
  page,
  stand,
}) => {
  const price = page.getByTestId('specialty_price_input')
  const comment = page.getByTestId('specialty_comment_input')
  const openPrice = () =>
    page.getByTestId(generateIdForItem('10103')).getByTestId('specialty_edit_button').tap()
  await app.open({as: 'marina'})
  await app.expectRoute('OrdersBoard')
  await app.follow(appLink('specialties', {screen_id: '101'}))
  await openPrice()
  await price.fill('7')
  await comment.fill('Дешевле не бывает')
  const messages = [{id: 'price_from', type: 'error', message: 'Слишком дёшево'}]
  stand.rules.add({name: 'validatePrepService', times: 1, hold: true, data: {status: 'error', messages}})
  await page.getByTestId('accept_button').last().tap()
  await expect.poll(() => requests(stand, 'validatePrepService')).toHaveLength(1)
  await app.phone(phone => phone.back())
  await expect(price).toBeHidden()

  stand.rules.release()
  await app.expectToast('Слишком дёшево')
  await openPrice()
  await expect(price).toHaveValue('7')
  await expect(comment).toHaveValue('Дешевле не бывает')
})

test('a saved change is shown although the load after it fails, and what was added as soon as one succeeds', async ({
  app,
  page,
  stand,
}) => {
  const rows = page.getByTestId('education_item_preset')
  const name = page.getByTestId('name_oio_input')
  const save = async (text: string, count: number) => {
    await name.fill(text)
    await pressAgain(
      page.getByTestId('oio_confirm_button'),
      () => sent(stand, 'saveOiORecord').length === count,
    )
    await expect(name).toBeHidden()
  }
  await openProfile(app)
  await page.getByText('Курсы «Задачи второй части ЕГЭ»').tap()
  stand.rules.add({name: 'getOiOScreen', status: 500})
  await save('Курсы для учителей', 1)
  await expect(rows.filter({hasText: 'Курсы для учителей'})).toBeVisible()

  await page.getByTestId('box_brick_oio').first().tap()
  await page.getByTestId('year_input_start').fill('2001')
  await save('Вечерняя школа', 2)
  stand.rules.clear()
  await app.leaveAndReturn()
  await expect(rows.filter({hasText: 'Вечерняя школа'})).toBeVisible()
  expect(sent(stand, 'saveOiORecord')).toHaveLength(2)
})

test('the rows of the profile show what was saved when they can not be loaded again', async ({
  app,
  page,
  stand,
}) => {
  await openProfile(app)
  await app.phone(phone => phone.app.navigation.goTo('profileInfoScreen', {title: 'Контакты'}))
  await page.getByTestId('settings_item_email').tap()
  stand.rules.add({name: 'getProfileContactsScreen', status: 500})
  await page.getByTestId('profile_info_input').fill('marina@example.ru')
  await page.getByText('Сохранить', {exact: true}).tap()
  await expect(page.getByTestId('text_email')).toHaveText('marina@example.ru')
})
