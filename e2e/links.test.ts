/*
 * Follows deep links, short links and web pages through the app, both at its start and while it
 * runs, and checks the route they lead to. The journal of the stand's requests shows the other
 * half: which calls were made, with which session, and what must not have been sent. The table at
 * the end pairs each link key with its screen, and its type makes a new key without an entry fail
 * to compile.
 */
import {NAVIGATION, type RouteName} from '@vandro/rke-navigation/NAVIGATION'
import type {DeepLinkKey} from '~/entities/deep-links/DEEP_LINK_KEY'
import {dealOrderIdOf} from '~/stand/domains/messenger/sampleDeals'
import {orderIdOf} from '~/stand/domains/orderCard/orderKinds'
import type {App} from './App'
import {expect, test} from './test'
import {requests} from './writes'

const link = (path: string) => `kedesk-react-app://zelko.example/${path}`
/**
 * The address is encoded, or a & in its own query would end it and start another parameter of the
 * link.
 */
const pageLink = (url: string) => link(`webview?title=Кабинет&url=${encodeURIComponent(url)}`)

const webPage = (app: App) => app.page.frameLocator('iframe')

async function openBoard(app: App) {
  await app.open({as: 'marina'})
  await app.expectRoute('OrdersBoard')
}

async function openInWebView(app: App, params: object) {
  await openBoard(app)
  await app.phone((phone, given) => phone.app.navigation.goTo('WebViewScreen', given), params)
}

test('a link that starts the app opens its page over the board', async ({app}) => {
  // The board has to lie under the order, as the step back shows.
  await app.open({as: 'marina', with: {link: `kedesk-app://&sub1=order&sub2=${orderIdOf('plain')}`}})
  await app.expectRoute('orderDetailsScreen', {orderId: orderIdOf('plain')})

  await app.phone(phone => phone.back())
  await app.expectRoute('OrdersBoard')
})

test('links open while the app runs, short ones through the server and without the session', async ({
  app,
  stand,
}) => {
  await openBoard(app)
  await app.follow(link('profile_stats_tml'))
  await app.expectRoute('profileStatsTml')

  await app.follow('https://zelko.example/balance')
  await app.expectRoute('balance')
  // One request in all, and without an authorization header: the two links of the app's own scheme
  // around it don't ask the server.
  expect(requests(stand, 'getDeepLink').map(({headers}) => headers.authorization)).toEqual([undefined])

  await app.follow(link('orders?emailConfirm=5'))
  await expect(app.page.getByText('Почта подтверждена')).toBeVisible()
  await app.expectRoute('profileScreen')
})

test('signed out, a link into the account is dropped and a page opens without a session', async ({
  app,
  stand,
}) => {
  await app.open({with: {link: link('orders?emailConfirm=5')}})
  await app.expectRoute('onboarding')
  await app.follow(pageLink(`${stand.url}/cabinet`))

  await expect(webPage(app).getByText('Войдите, чтобы увидеть свои данные.')).toBeVisible()
  // Neither the dropped link nor the opened page may have called for the account.
  expect([...requests(stand, 'confirmEmail'), ...requests(stand, 'getKeToken')]).toEqual([])
})

test('an own page gets the session, has its history, and hands its links to the app', async ({
  app,
  stand,
}) => {
  const previous = app.page.getByLabel('Предыдущая страница')
  await openBoard(app)
  await app.follow(pageLink(`${stand.url}/cabinet`))
  await expect(webPage(app).getByText('Здравствуйте, Марина Соколова!')).toBeVisible()
  // Nothing to go back to yet. After the terms page and one step back, the next-page button has to
  // be enabled.
  await expect(previous).toBeDisabled()

  await webPage(app).getByRole('link', {name: 'Условия использования'}).tap()
  await previous.tap()
  await expect(app.page.getByLabel('Следующая страница')).toBeEnabled()

  await webPage(app).getByRole('link', {name: 'Пополнить баланс'}).tap()
  await app.expectRoute('fillUpBalanceScreen')
})

test("an own page that can't get the session says so, and another try shows it", async ({app, stand}) => {
  // Only the first request for the session fails, so the tap on the refresh button finds a working
  // server.
  stand.rules.add({name: 'getKeToken', times: 1, status: 500})
  await openInWebView(app, {uri: `${stand.url}/cabinet`})
  await app.page.getByText('Обновить').tap()
  await expect(webPage(app).getByText('Здравствуйте, Марина Соколова!')).toBeVisible()
})

for (const [page, paramsOf] of Object.entries({
  'a foreign page': (site: string) => ({uri: `${site.replace('localhost', '127.0.0.1')}/cabinet?from=app`}),
  'a page that needs no session': (site: string) => ({uri: `${site}/cabinet?from=app`, needAuth: false}),
})) {
  test(`${page} is asked for by its own address`, async ({app, stand}) => {
    await openInWebView(app, paramsOf(stand.url))

    // Exactly one request whose query is unchanged, so nothing was added to the address and no
    // detour was made for a session.
    await expect.poll(() => requests(stand, '/cabinet').map(({query}) => query)).toEqual([{from: 'app'}])
    expect(requests(stand, 'getKeToken')).toEqual([])
  })
}

test('on iOS the position is reported at the start and at each return', async ({app, stand}) => {
  await app.open({as: 'marina', with: {os: 'ios'}})
  await expect.poll(() => requests(stand, 'setCoords').map(({status}) => status)).toEqual([200])

  // The new position is set first, so the report on return has to carry it and not the one from
  // the start.
  await app.phone(phone => phone.location({latitude: 59.9, longitude: 30.3}))
  await app.phone(phone => phone.state('background'))
  await app.phone(phone => phone.state('active'))
  // Index 1 is the second report; until it has come, the value is undefined and the poll goes on.
  await expect
    .poll(() => requests(stand, 'setCoords')[1]?.data)
    .toMatchObject([
      {priority: 1, permission_answer_type: 'always', coords: {latitude: 59.9, longitude: 30.3}},
    ])
})

test('a short link that resolves to itself is given up, and no secret of a link is logged or reported', async ({
  app,
  stand,
}) => {
  // The server answers with the same short link each time, so without a limit the app would ask
  // forever.
  const short = 'https://zelko.example/loop?ke_tkn=topSecret'
  stand.rules.add({name: 'getDeepLink', data: {deeplink: short}})
  await openBoard(app)
  await app.follow(link('orders?emailConfirm=topSecret'))
  await app.follow(short)

  // The request that confirms the mail has to carry the secret from the link, so it alone is left
  // out of the search.
  const logged = () => JSON.stringify(stand.journal.entries.filter(({name}) => name !== 'confirmEmail'))
  await expect.poll(logged, {timeout: 30_000}).toContain('too many short links')
  // The limit: five requests to the server, then the link is given up.
  expect(requests(stand, 'getDeepLink')).toHaveLength(5)
  const reported = JSON.stringify(await app.phone(phone => phone.calls('attribution')))
  // The parameter's name stays in the report and its value is masked. This also proves that the
  // link was reported at all, without which the next check would mean little.
  expect(reported).toContain('emailConfirm=***')
  expect(logged() + reported).not.toContain('topSecret')
})

const ORDER = dealOrderIdOf('plain')

/** Where each key leads, and what its link must carry. Null for a key that opens no screen of a signed-in app. */
const SCREENS: Record<DeepLinkKey, [route: RouteName, query?: string] | null> = {
  order: [NAVIGATION.OrderDetails, `sub2=${ORDER}`],
  nk_chat: [NAVIGATION.Chat, `sub2=${ORDER}&sub3=1`],
  order_candidate: [NAVIGATION.OrderDetails, `sub2=${ORDER}`],
  admin_chat: [NAVIGATION.OrderSupportChat, `sub2=${ORDER}&sub3=1`],
  myorder: [NAVIGATION.OrderDetails, `sub2=${ORDER}`],
  client_chat: [NAVIGATION.Chat, `sub2=${ORDER}`],
  my_orders: [NAVIGATION.MyMessengers],
  support_chat: [NAVIGATION.SupportChat],
  subscriptions: [NAVIGATION.ProfileSubscriptions],
  balance: [NAVIGATION.Balance],
  subscription: [NAVIGATION.ProfileSubscriptions],
  payment: [NAVIGATION.FillUpBalance],
  offers_history: [NAVIGATION.OffersHistoryScreen],
  premium_subscription: [NAVIGATION.PremiumSubscriptions],
  auto_selection: [NAVIGATION.AutoSelection],
  zelko_comfort_subscription: [NAVIGATION.ZelkoComfortSubscription],
  templates: [NAVIGATION.OrderBidTemplates],
  ke_forms: [NAVIGATION.KeForms, 'type=chosen_tml_guide&isPage=true'],
  webview: [NAVIGATION.WebView, 'url=zelko.example'],
  orders: [NAVIGATION.OrdersList],
  filter: [NAVIGATION.OrdersFilter],
  orders_map: [NAVIGATION.OrdersMap],
  stories: [NAVIGATION.OrdersList],
  profile: [NAVIGATION.Profile],
  portfolio: [NAVIGATION.PortfolioGallery, 'section=photos'],
  settings: [NAVIGATION.SettingsScreen],
  profile_info: [NAVIGATION.ProfileInfo],
  profile_stats: [NAVIGATION.ProfileStats],
  profile_stats_tml: [NAVIGATION.ProfileStatsTml],
  profile_stats_bid_efficiency: [NAVIGATION.ProfileStatsBidsEfficiency],
  profile_stats_responses: [NAVIGATION.ProfileStatResponses],
  specialties: [NAVIGATION.SpecialtiesView],
  wants: [NAVIGATION.WantsScreen],
  game25: [NAVIGATION.Game25MainMenu],
  order_review: [NAVIGATION.PortfolioReviewImages, 'order_id=77'],
  stand_settings: [NAVIGATION.StandSettingsScreen],
  discount_packages: [NAVIGATION.Balance],
  standard_timeslots_modal: [NAVIGATION.OrdersList],
  onboarding: null,
  verification: null,
  app_os_settings: null,
  in_app_call: null,
}

test('each key opens its screen, and none of them fails to draw', async ({app, stand}) => {
  // Triples the time limit, as one test walks through the whole table.
  test.slow()
  await openBoard(app)
  for (const [key, screen] of Object.entries(SCREENS)) {
    // The type demands an entry for these keys, but they have no screen to wait for.
    if (!screen) continue
    await test.step(key, async () => {
      // order becomes order?sub2=<the order's id>; a key without a query, such as balance, just
      // ends in a question mark.
      await app.follow(link(`${key}?${screen[1] ?? ''}`))
      await app.expectRoute(screen[0])
      await expect(app.page.getByText(/что-то сломалось/i)).toHaveCount(0)
    })
  }

  // What comes late to a screen may have failed after the next link had taken that screen away.
  const logs = () => JSON.stringify(requests(stand, '/clientLogger/'))
  const LAST = 'All links were followed'
  // A marker written after the last link. Once it has reached the server, the search below has the
  // log up to that point to go through, instead of passing on an empty one.
  await app.phone((phone, message) => phone.app.logging.logger.info({}, message), LAST)
  await expect
    .poll(async () => {
      // Sends at each try what has been logged, rather than waiting for the logger's own time.
      await app.phone(phone => phone.app.logging.sendNow())
      return logs().includes(LAST)
    })
    .toBe(true)
  expect(logs()).not.toContain('Failed to draw')
})
