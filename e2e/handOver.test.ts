/*
 * Signs one account in, leaves its traces on the device (a chat draft, an opened document, a web
 * page with a session, a push message), logs out and signs in a second account in the same browser
 * page. Then it dumps what the app and the browser still hold and searches every part for the
 * first account's data. The order matters: the traces have to exist before the log-out, or the
 * search at the end would prove nothing.
 */
import {SAMPLE_ACCOUNTS} from '~/stand/accounts'
import {Chat} from './Chat'
import {Login, numberOf} from './Login'
import {OrderCard} from './OrderCard'
import {expect, test} from './test'

const DATABASES = ['logger_db', 'client-metrics-db', 'analytic_db_v2', 'rke-push-logs']
const DRAFT = 'Могу приехать завтра'

test('the next specialist on a phone finds nothing of the last one', async ({app, stand, page}) => {
  const login = new Login(app, stand)
  const webPage = page.frameLocator('iframe[title="Страница"]')
  const openCabinet = (needAuth: boolean) =>
    app.phone(({app}, page) => app.navigation.goTo('WebViewScreen', page), {
      uri: `${stand.url}/cabinet`,
      needAuth,
    })
  // One device token for each PpnsDeviceLogin request so far, so the length tells how many logins
  // have bound the device.
  const boundTo = () => login.requests('PpnsDeviceLogin').map(({data}) => Object(data).device_token)

  await app.open()
  await login.signIn('00')
  await app.expectRoute('OrdersBoard')
  await expect.poll(boundTo).toHaveLength(1)
  // Has to be read while the first session lasts, because the search at the end looks for this
  // very value.
  const token = String(JSON.parse(String(await login.storedToken())).token)
  const chat = new Chat(app, stand)
  await chat.goTo()
  await chat.input.fill(DRAFT)
  const card = new OrderCard(app, stand)
  await card.open('finished')
  // The wait for the new page starts together with the tap, so a viewer that opens at once isn't
  // missed.
  const [viewer] = await Promise.all([
    page.context().waitForEvent('page'),
    card.screen.getByText('Список задач').tap(),
  ])
  await viewer.close()
  await openCabinet(true)
  await expect(webPage.getByText('Здравствуйте, Марина Соколова!')).toBeVisible()
  await app.phone(phone => phone.push({id: '7', message: 'Клиент ждёт', deeplink: 'kedesk-app://orders'}))

  // As in a lift: the server doesn't hear of the log-out.
  stand.rules.add({name: 'PpnsDeviceLogout', drop: 'before'})
  await app.phone(({app}) => app.navigation.goTo('SettingsScreen', {}))
  await page.getByTestId('logout_button').click()
  await page.getByRole('button', {name: 'Выйти', exact: true}).click()
  await login.signIn('02')
  await app.expectRoute('OrdersBoard')

  // Such a page knows only what the last one has left.
  await openCabinet(false)
  await expect(webPage.getByText('Войдите, чтобы увидеть свои данные.')).toBeVisible()
  await expect.poll(boundTo).toHaveLength(2)
  // Two equal tokens would leave a set of size 1, so this demands a new device token for the
  // second login.
  expect(new Set(boundTo()).size).toBe(2)
  const {id} = SAMPLE_ACCOUNTS.polina
  await expect
    .poll(() => login.requests('rkeDeviceUpdate').at(-1)?.data)
    .toMatchObject({token: boundTo()[1], profileId: id})

  // The callback runs inside the page and can't see this module's constants, so the database names
  // go in as an argument.
  const left = await app.phone(async ({app}, databases) => {
    const rowsOf = async (name: string) => {
      const database = await app.sqlite.open(name)
      const tables = await database.all<{name: string}>("SELECT name FROM sqlite_master WHERE type = 'table'")
      // A table name can't be bound as an SQL parameter, so it is quoted into the query.
      return Promise.all(tables.map(({name}) => database.all(`SELECT * FROM "${name}"`)))
    }
    return {
      stored: {...localStorage, ...sessionStorage},
      cookies: document.cookie,
      answers: app.queryCache
        .getQueryCache()
        .getAll()
        .map(({state}) => state.data),
      state: (await app.getStore()).getState(),
      documents: await caches.keys(),
      databases: await Promise.all(databases.map(rowsOf)),
    }
  }, DATABASES)
  expect(left.documents).toEqual([])
  const {name, phone} = SAMPLE_ACCOUNTS.marina
  // The name is split into words, so a store that kept only the surname fails too, and the message
  // tells which trace lay in which store.
  for (const [store, content] of Object.entries(left))
    for (const trace of [...name.split(' '), phone, numberOf('00'), token, DRAFT])
      expect(JSON.stringify(content), `${trace} in ${store}`).not.toContain(trace)
})
