import {createForms} from '~/stand/domains/forms/createForms'
import {element, field, input} from '~/stand/domains/forms/elements'
import {registration} from '~/stand/domains/forms/registration'
import {addressAt} from '~/stand/domains/geo/addresses'
import {createWorkplaces} from '~/stand/domains/geo/createWorkplaces'
import {Board} from './Board'
import {Form} from './Form'
import {drag} from './gestures'
import {Login} from './Login'
import {expect, test} from './test'

test('an unknown number registers through every step and reaches the board', async ({app, stand, page}) => {
  test.slow()
  const form = new Form(app, stand)
  await app.open()
  await new Login(app, stand).register('Анна', 'Ветрова')

  await expect(form.input('Имя и фамилия')).toHaveValue('Анна Ветрова')
  await form.input('Запасной телефон').pressSequentially('8916')
  await form.submit()
  await expect(page.getByText('В номере должно быть 11 цифр')).toBeVisible()
  await expect(page.getByTestId('header_error_dot')).toBeVisible()
  await form.input('Запасной телефон').fill('89161234567')
  await expect(page.getByText('В номере должно быть 11 цифр')).toBeHidden()
  await form.submit()

  await page.getByTestId('keform_suggest_opener').tap()
  await page.keyboard.type('сантех')
  await expect(page.getByTestId('DefaultAutoSuggestItem')).toHaveCount(1)
  await page.getByTestId('DefaultAutoSuggestItem').tap()
  await form.button('Готово').tap()
  await app.phone(phone => phone.permission('locationWhenInUse', 'blocked'))
  await form.submit()

  // The second move follows the first too soon to be geocoded at once, and the step is sent right after it.
  const map = page.getByTestId('keform_map')
  await drag(page, map, {by: {x: 60, y: 40}})
  await drag(page, map, {by: {x: -20, y: 90}})
  await form.submit()

  await form.button('Прикрепить фото').tap()
  await form.holdPhotos('/avatars/woman-3.png')
  await form.button('Выбрать из галереи').tap()
  await expect(page.locator('img[src*="uploaded-avatars"]')).toBeAttached()
  await form.submit()

  await page.getByTestId('CopyGroup/addCopyButton').tap()
  await form.input('Компания').fill('Водоканал')
  await form.submit()

  await app.expectRoute('OrdersBoard')
  await expect(page.getByTestId(/^ORDER_SNIPPET_TEST_ID_/).first()).toBeVisible()
  const {values = {}, account} = stand.use(createForms).submitted[0] ?? {}
  expect(account).toMatchObject({name: 'Анна Ветрова', state: 'active'})
  expect(values).toMatchObject({
    phone: '+7 916 123 45 67',
    'services.1': expect.stringMatching(/^\d+$/),
    'employer.1': 'Водоканал',
  })
  const point = {lat: Number(values['address-latitude']), lon: Number(values['address-longitude'])}
  expect(values.address).toMatch(/^Россия, /)
  expect(values.address).toContain(addressAt(point).address)

  await page.getByText('Анкета').tap()
  await page.getByTestId('specialties_header').tap()
  await page.getByTestId('section_item_title').getByText('Сантехник').tap()
  await page.getByTestId('specialty_edit_button').first().tap()
  await page.getByTestId('specialty_price_input').fill('1500')
  await page.getByTestId('accept_button').tap()
  await expect(page.getByTestId('specialty_price_input')).toBeHidden()
  await page.getByText('Устранение засора', {exact: true}).tap()
  await page.getByTestId('accept_button').tap()
  await app.expectToast('Сохранено')
})

const PLACES = {
  'a place without an address': {data: {country: '', location: '', address: '55.75222, 37.61556'}},
  'a geocoder that is silent': {hold: true},
}
for (const [name, answer] of Object.entries(PLACES)) {
  test(`a registration goes on with the position alone: ${name}`, async ({app, stand, page}) => {
    const form = new Form(app, stand)
    const forms = stand.use(createForms)
    const {steps, ...rest} = stand.use(registration)
    forms.add('registration', {...rest, steps: context => steps(context).filter(({id}) => id === 'address')})
    await app.open({as: 'registering'})
    const opener = page.getByTestId('keform_suggest_opener')
    await expect(opener).toContainText(/, \d/)

    stand.rules.add({name: 'getGeoPointByCoords', ...answer})
    await drag(page, page.getByTestId('keform_map'), {by: {x: 60, y: 40}})
    await form.submit()
    await app.expectRoute('OrdersBoard')
    const {values = {}, account} = forms.submitted[0] ?? {}
    expect(values.address).toBe('')
    const home = {lat: Number(values['address-latitude']), lon: Number(values['address-longitude'])}
    expect(stand.use(createWorkplaces).of(String(account?.id)).home).toMatchObject(home)
  })
}

test('a registration resumed at the start is connected at once, and tracks the position when it is done', async ({
  app,
  stand,
  page,
}) => {
  const form = new Form(app, stand)
  const forms = stand.use(createForms)
  forms.add('registration', {
    ...stand.use(registration),
    steps: () => [{id: 'only', elements: [input('name', 'Имя')]}],
  })
  const tracking = () =>
    app.phone(phone =>
      phone
        .calls('nativeConfigurator')
        .flatMap(({operation, args}) => (operation === 'setBackgroundLocationEnabled' ? args : [])),
    )

  const socket = page.waitForEvent('websocket', opened => opened.url().includes('/socket.io'))
  await app.open({as: 'registering'})
  await form.input('Имя').fill('Ольга')
  await socket
  await expect.poll(() => form.requests('PpnsDeviceLogin')).toHaveLength(1)
  expect(await tracking()).toEqual([])
  expect(form.requests('getInterfaceData')).toEqual([])

  await form.submit()
  await app.expectRoute('OrdersBoard')
  await expect.poll(tracking).toEqual([true])
  await expect.poll(() => form.requests('getInterfaceData')).toHaveLength(1)
  expect((await socket).isClosed()).toBe(false)
})

test('a registration that was sent ends on the board, however often the profile fails to load after it', async ({
  app,
  stand,
  page,
}) => {
  const form = new Form(app, stand)
  stand.use(createForms).add('registration', {
    ...stand.use(registration),
    steps: () => [{id: 'only', elements: [input('name', 'Имя')]}],
  })
  const dialog = page.getByRole('alertdialog')
  await app.open({as: 'registering'})
  await form.input('Имя').fill('Ольга')
  stand.rules.add({name: 'getMe', status: 500})
  await form.submit()
  await dialog.getByRole('button', {name: 'Отмена'}).tap()
  await form.press(page.getByTestId('keform_submit_button'), () => dialog.isVisible())
  stand.rules.clear()
  await dialog.getByRole('button', {name: 'Ещё раз'}).tap()
  await app.expectRoute('OrdersBoard')
  await expect(page.getByTestId(/^ORDER_SNIPPET_TEST_ID/).first()).toBeVisible()
  expect(form.requests('updateKEForm')).toHaveLength(1)
})

test('a registration has no close item, and its back button asks and logs out', async ({
  app,
  stand,
  page,
}) => {
  await app.open({as: 'registering'})
  await expect(page.getByText('Давайте познакомимся')).toBeVisible()
  await expect(page.getByTestId('header_dots_button')).toHaveCount(0)

  await app.phone(phone => phone.back())
  await new Form(app, stand).button('Выйти').tap()
  await expect(new Login(app, stand).enterButton()).toBeVisible()
  expect(await app.stored('secure.STORAGE_JWT_TOKEN')).toBeNull()
})

test('photos that the phone kept when it ended the app behind the camera reach the form', async ({
  app,
  stand,
  page,
}) => {
  const form = new Form(app, stand)
  const elements = [element('RegistrationAvatar'), field('File', 'diploma')]
  stand.use(createForms).add('TEST', {steps: () => [{id: 'only', elements}]})
  await new Board(app, stand).open()
  await app.phone(
    (phone, uri) =>
      phone.tell('photoPicker', 'lostPhotos', [{uri, type: 'image/jpeg', width: 300, height: 400}]),
    `${stand.url}/avatars/woman-3.png`,
  )
  await form.open('TEST')
  await expect(page.locator('img[src*="uploaded-avatars"]').last()).toBeAttached()
  expect(form.requests('loadAvatarRegistration')).toHaveLength(1)
  await expect.poll(() => form.requests('saveKEFormFile')).toHaveLength(1)
})
