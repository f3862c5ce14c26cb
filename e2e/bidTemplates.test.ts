import {BidForm} from './BidForm'
import {drag} from './gestures'
import {expect, test} from './test'

test('a new template outlives a failed save, reaches the limit and shows in the bid form', async ({
  app,
  stand,
}) => {
  const {page} = app
  const form = new BidForm(app, stand)
  const add = page.getByTestId('add_template_button')
  const save = page.getByText('Сохранить шаблон')
  await form.start('plain')
  await form.screen.getByText('Редактировать').tap()
  await add.tap()

  await page.getByTestId('template_name').fill('Скидка')
  await save.tap()
  await page.getByTestId('template_text').fill('я'.repeat(301))
  await expect(page.getByText('301 из 300')).toBeVisible()
  await save.tap({force: true})
  await page.getByTestId('template_text').fill('Первое занятие бесплатно.')
  stand.rules.add({name: 'createTemplate', status: 500, times: 1})
  await save.tap()
  await page.getByRole('button', {name: 'Ещё раз'}).tap()

  await expect(page.getByTestId('template_row')).toHaveCount(3)
  expect(form.sent('createTemplate')).toEqual(
    Array(2).fill({name: 'Скидка', text: 'Первое занятие бесплатно.'}),
  )
  await add.tap()
  await expect(page.getByText('Можно сохранить не больше трёх шаблонов')).toBeVisible()
  await app.phone(phone => phone.back())
  await form.screen.getByText('Скидка', {exact: true}).tap()
  await expect(form.comment).toHaveValue('Первое занятие бесплатно.')
})

test('templates whose saves got no answer are saved all the same', async ({app, stand}) => {
  const {page} = app
  const rows = page.getByTestId('template_row')
  const name = page.getByTestId('template_name')
  async function save(operation: string, text: string) {
    await name.fill(text)
    await page.getByTestId('template_text').fill('Первое занятие бесплатно.')
    stand.rules.add({name: operation, drop: 'after'})
    await page.getByText('Сохранить шаблон').tap()
    await expect(name).toBeHidden()
  }
  await app.open({as: 'marina', with: {link: 'kedesk-app://&sub1=templates&template_id=2'}})
  await save('editTemplate', 'Акция')
  await page.getByTestId('add_template_button').tap()
  await save('createTemplate', 'Скидка')
  await expect(rows).toHaveText([/Знакомство/, /Акция/, /Скидка/])
})

test('a link opens its template, and a row that could not be deleted comes back', async ({app, stand}) => {
  const {page} = app
  const rows = page.getByTestId('template_row')
  await app.open({as: 'marina', with: {link: 'kedesk-app://&sub1=templates&template_id=2'}})
  await expect(page.getByTestId('template_name')).toHaveValue('Уточнить время')
  await page.getByTestId('template_back').tap()
  await expect(page.getByTestId('template_name')).toBeHidden()

  async function deleteFirst() {
    await drag(page, rows.first(), {by: {x: -120}})
    await rows.first().getByText('Удалить').tap()
  }

  stand.rules.add({name: 'deleteTemplate', status: 500, times: 1})
  await deleteFirst()
  await page.getByRole('button', {name: 'Отмена'}).tap()
  // Its whole height.
  await expect(rows.first()).toHaveCSS('height', '77px')
  await deleteFirst()
  await expect(rows).toHaveText([/Уточнить время/])
})

test('templates that could not be loaded are loaded by the button for a new one', async ({app, stand}) => {
  const {page} = app
  stand.rules.add({name: 'getTemplates', status: 500, times: 1})
  await app.open({as: 'marina', with: {link: 'kedesk-app://&sub1=templates'}})
  await page.getByRole('button', {name: 'Отмена'}).tap()
  await page.getByTestId('add_template_button').tap()
  await expect(page.getByTestId('template_row')).toHaveCount(2)
})

test('a template joins a long text', async ({app, stand}) => {
  const form = new BidForm(app, stand)
  await form.start('plain')
  await form.comment.fill('Здравствуйте!\n'.repeat(20))
  await form.screen.getByText('Знакомство', {exact: true}).tap()
  await expect(form.comment).toHaveValue(/восьми лет/)
})

test('slow templates hold up no bid', async ({app, stand}) => {
  const form = new BidForm(app, stand)
  stand.rules.add({name: 'getTemplates', hold: true})
  await form.start('plain')
  await form.comment.fill('Здравствуйте!')
  stand.rules.release()
  await form.screen.getByText('Знакомство', {exact: true}).tap()
  await expect(form.comment).toHaveValue(/^Здравствуйте![\s\S]+восьми лет/)
})
