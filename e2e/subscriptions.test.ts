/*
 * Buys subscriptions and reply packages through the app's screens while the stand plays the
 * server, then compares what the screen says with what the ledger holds. OFFERS describes the four
 * services alike, so shared loops can run one scenario over several of them: open the link,
 * choose, perhaps pick a method, press pay, confirm, wait for the bought text. Tests bend the
 * server with stand.rules, which hold, drop, delay or replace answers. A rule has to be in place
 * before the request it is meant for leaves, and a held answer arrives only after release().
 */
import type {Locator, Page} from '@playwright/test'
import {SAMPLE_ACCOUNTS, type SampleAccount} from '~/stand/accounts'
import {createComfortStates} from '~/stand/domains/comfortSubscription/createComfortStates'
import {STANDARD_MONTH} from '~/stand/domains/comfortSubscription/tariffs'
import {createPayments} from '~/stand/domains/payments/createPayments'
import {createLedger} from '~/stand/ledger/createLedger'
import type {Stand} from '~/stand/startStand'
import {type App, text} from './App'
import {expect, test} from './test'
import {doubleTap, pressAgain, sent} from './writes'

const payButton = (page: Page) => page.getByTestId('submit_payment_button')

/**
 * Keeps the new ledger entries of kind subscription and turns their sign, so a purchase booked as
 * -1990 is returned as 1990. Money coming in from the bank is of another kind and doesn't show
 * here; tests that care about it read newEntries or balance as well. Without an account it reads
 * marina's, so the tests with maxim must name him.
 */
const charges = (stand: Stand, account: SampleAccount = 'marina') =>
  stand
    .use(createLedger)
    .newEntries(SAMPLE_ACCOUNTS[account].id)
    .filter(({kind}) => kind === 'subscription')
    .map(({money}) => -money)

/**
 * Waits for an enabled pay button before opening the selector, and ends only when the selector
 * shows the new name. Without that last check the caller's next press could still go out with the
 * former method.
 */
async function chooseMethod(page: Page, name: string) {
  await expect(payButton(page)).toBeEnabled()
  await page.getByTestId('payment_method_selector').click()
  await text(page, name).click()
  await text(page, 'Сохранить').tap()
  await expect(page.getByTestId('payment_method_selector')).toContainText(name)
}

async function pressStandardBanner(page: Page) {
  const banners = page.getByTestId('standard_promo_banner')
  // The board beneath has one too, and may draw it first.
  await expect(banners).toHaveCount(2)
  // last() takes whatever matches at the moment of the click, so the count of two has to be
  // reached first. With a single banner drawn, this could press the one on the board beneath.
  await banners.last().click()
}

async function chooseComfortPeriod(page: Page) {
  await page.getByTestId('comfort_tariff_basic').click()
  await text(page, 'Выбрать период').click()
}

async function passPremiumIntro(page: Page) {
  await text(page, 'Дальше').click()
  await text(page, 'Подключить снова').click()
}

/**
 * Ticks the consent but leaves the returned button unpressed, so that the caller decides between
 * one press and a double tap.
 */
async function consentTo(page: Page, label: string) {
  await page.getByTestId('consent_terms').click()
  return text(page, label)
}

/**
 * One service as the shared tests need it. choose must stop before the pay button and confirm
 * before the button it returns, because tests use these gaps to pick a method, swap the price or
 * tap twice. price is a plain number that is compared directly with the ledger.
 */
interface Offer {
  link: string
  price: number
  /** Up to the pay panel. */
  choose(page: Page): Promise<void>
  /** Gives the button that buys. */
  confirm(page: Page, price?: number): Promise<Locator>
  /**
   * Text whose appearance proves the purchase. For the package it is the number of replies left,
   * 10, so it shows that they were credited and not just that a notice came up.
   */
  bought: string
}

/**
 * satisfies checks every entry against Offer but keeps the literal keys, so OFFERS.comfort and the
 * name lists further down stay typed. It also keeps each confirm as narrow as it is written, which
 * is why tests that pass a price first assign the entry to a variable of type Offer.
 */
const OFFERS = {
  comfort: {
    link: 'zelko_comfort_subscription',
    price: 1990,
    choose: chooseComfortPeriod,
    // The label includes the price, so finding the button also checks the sum shown. A test with
    // an outdated price passes it in: 1890 looks for «Купить за 1890 ₽».
    confirm: (page, price = 1990) => consentTo(page, `Купить за ${price} ₽`),
    bought: 'Тариф «Комфорт» подключён',
  },
  premium: {
    link: 'premium_subscription',
    price: 990,
    choose: passPremiumIntro,
    confirm: async (page, price = 990) => text(page, `Оплатить ${price} ₽`),
    bought: 'Премиум-доступ подключён',
  },
  autoSelection: {
    link: 'auto_selection',
    price: 490,
    choose: page => text(page, 'Интересно').click(),
    // The button names no sum, so a price passed by a shared test is simply ignored here and in
    // the package's confirm.
    confirm: async page => page.getByTestId('payment_confirmation').getByText('Купить'),
    bought: 'Рекомендации подключены',
  },
  package: {
    link: 'subscriptions',
    price: 1100,
    choose: page => page.getByTestId('subscription_card_10').click(),
    confirm: async page => page.getByRole('alertdialog').getByText('Купить'),
    bought: 'Осталось 10 откликов',
  },
} satisfies Record<string, Offer>

/** Ends on the bank's page. */
async function payByNewCard(page: Page, offer: Offer) {
  // The offer must be the very object from OFFERS: the package is recognised below by identity,
  // and a copy of it would wait for a dialog that doesn't open for a new card.
  await offer.choose(page)
  await chooseMethod(page, 'Новая карта')
  await payButton(page).click()
  // A new card brings up one more question, which is declined here. Paying from the balance or by
  // a saved card has no such step.
  await text(page, 'Не сейчас').click()
  // A package asks its question only of methods that pay at once.
  if (offer !== OFFERS.package) await (await offer.confirm(page)).click()
  const bank = page.frameLocator('iframe')
  // Once the bank's button is visible the payment exists, but nothing is paid yet. Callers rely on
  // this pause to change prices or add rules before they press it.
  await expect(bank.getByText('Оплатить')).toBeVisible()
  return bank
}

for (const [name, offer] of Object.entries<Offer>(OFFERS)) {
  test(`${name}: a double tap buys once from the balance`, async ({app, page, stand}) => {
    await app.openAt(offer.link)
    await offer.choose(page)
    await payButton(page).click()
    await doubleTap(await offer.confirm(page))
    await expect(text(page, offer.bought)).toBeVisible()
    // The ledger shows one charge of the full price. The journal is counted too, because a second
    // request that the server turned down would leave no trace in the ledger.
    expect(charges(stand)).toEqual([offer.price])
    expect(stand.journal.entries.filter(({name}) => /^(Buy|prepBuy)/.test(name))).toHaveLength(1)
  })

  test(`${name}: bought through the bank's page`, async ({app, page, stand}) => {
    await app.openAt(offer.link)
    const bank = await payByNewCard(page, offer)
    await bank.getByText('Оплатить').click()
    await expect(text(page, offer.bought)).toBeVisible()
    expect(charges(stand)).toEqual([offer.price])
    // The balance is back at its opening sum: the bank's money came in and was spent whole, for
    // comfort 12345.67 + 1990 - 1990.
    expect(stand.use(createLedger).balance(SAMPLE_ACCOUNTS.marina.id)).toBe(12345.67)
  })
}

/**
 * Lets each matching request reach the stand and rewrites only the text of the answer, keeping
 * status and headers. The request itself goes out untouched, so the server still judges by its own
 * data. Without the g flag only the first match in each answer is replaced.
 */
const changeAnswers = (page: Page, words: RegExp, others: string) =>
  page.route(/\/graphql|\/mobile\//, async route => {
    const response = await route.fetch().catch(() => undefined)
    // A request that got no answer is aborted, so the app sees a network failure instead of the
    // handler throwing inside the test.
    if (!response) return route.abort()
    await route.fulfill({response, body: (await response.text()).replace(words, others)})
  })

/** What the app is told names a price of yesterday, until that is ended. */
async function showOldPrice(page: Page, {price}: Offer) {
  // The word boundaries keep longer numbers intact: 1990 becomes 1890, while 19900 stays. Only the
  // app is misled; the stand goes on selling at 1990.
  await changeAnswers(page, new RegExp(`\\b${price}\\b`, 'g'), String(price - 100))
  // Waiting for the running handlers makes sure that no answer with the old price is delivered
  // after this returns.
  return () => page.unrouteAll({behavior: 'wait'})
}

for (const [name, method] of [
  ['comfort', 'VISA *4242'],
  ['premium', 'VISA *4242'],
  ['premium', 'С баланса'],
  ['autoSelection', 'VISA *4242'],
  ['package', 'VISA *4242'],
] as const) {
  test(`${name}: a price that has changed is not charged but shown, and the next press pays it (${method})`, async ({
    app,
    page,
    stand,
  }) => {
    // Widened to Offer so that confirm accepts a price for all the names in the list, also where
    // the entry's own function takes only the page.
    const offer: Offer = OFFERS[name]
    const endOldPrice = await showOldPrice(page, offer)
    await app.openAt(offer.link)
    await offer.choose(page)
    await chooseMethod(page, method)
    await payButton(page).click()
    // From here on answers carry the true price, but the app still holds the old one. Hence the
    // confirm button is looked up at price - 100, and the server gets an offer to pay less than it
    // asks.
    await endOldPrice()
    await (await offer.confirm(page, offer.price - 100)).click()
    await expect(page.getByText(/^Новая цена — .*Деньги не списаны/)).toBeVisible()
    // No entries of any kind, which is stricter than no charges: a card debited and credited to
    // the balance would show up here.
    expect(stand.use(createLedger).newEntries(SAMPLE_ACCOUNTS.marina.id)).toEqual([])

    await page
      .getByText(/^(OK|Хорошо)$/)
      .last()
      .click()
    // The amount is grouped the Russian way, 1990 as 1 990. Waiting for it also keeps the next
    // press from going out before the new price has arrived.
    await expect(page.getByTestId('payment_amount')).toContainText(offer.price.toLocaleString('ru-RU'))
    await payButton(page).click()
    await (await offer.confirm(page)).click()
    await expect(text(page, offer.bought)).toBeVisible()
    expect(charges(stand)).toEqual([offer.price])
  })
}

test('comfort: money that came from the bank for an old price is on the balance, as the refusal says', async ({
  app,
  page,
  stand,
}) => {
  await app.openAt(OFFERS.comfort.link)
  const bank = await payByNewCard(page, OFFERS.comfort)
  const {id} = SAMPLE_ACCOUNTS.marina
  const state = stand.use(createComfortStates).of(id)
  // The price goes up while the bank's page is already open for 1990, so the money arrives for a
  // sale that now costs 2090. The && leaves a zero or missing price as it is, so free variants
  // stay free.
  state.grid = state.grid.map(variant => ({...variant, price: variant.price && variant.price + 100}))
  await bank.getByText('Оплатить').click()
  await expect(page.getByText(/^Новая цена — .*Ваши деньги на балансе/)).toBeVisible()
  // Nothing is sold, yet the 1990 stays with the specialist: the balance is the opening sum plus
  // the bank's payment.
  expect([charges(stand), stand.use(createLedger).balance(id)]).toEqual([[], 12345.67 + 1990])
})

test("comfort: paid for on the bank's page, it isn't sold again by a load that left before", async ({
  app,
  page,
  stand,
}) => {
  const loads = () => sent(stand, 'KePrepComfortSubscription').length
  await app.openAt(OFFERS.comfort.link)
  const bank = await payByNewCard(page, OFFERS.comfort)
  // Counted before the bank's button is pressed, so that the poll below recognises the load which
  // that press sets off. The rule catches one load only; later ones are answered normally.
  const earlier = loads()
  stand.rules.add({name: 'KePrepComfortSubscription', hold: true, times: 1})
  await bank.getByText('Оплатить').click()
  await expect.poll(loads).toBeGreaterThan(earlier)
  await app.phone(phone => phone.app.navigation.goTo('OrdersBoard'))
  await app.expectToast(OFFERS.comfort.bought)

  await app.phone(phone => phone.app.navigation.goTo('ZelkoComfortSubscription'))
  await app.expectRoute('ZelkoComfortSubscription')
  // The early load is answered only now, when the purchase is done and the screen has been opened
  // again. Its answer must not bring the sale back: the renewal method has to be there.
  stand.rules.release()
  await expect(page.getByTestId('renewal_method')).toBeVisible()
})

test("comfort: a bank's page closed by hand buys nothing, and the screen says so", async ({
  app,
  page,
  stand,
}) => {
  await app.openAt(OFFERS.comfort.link)
  await payByNewCard(page, OFFERS.comfort)
  // Going back closes the bank's page before its button was pressed, so no money is on its way.
  await app.phone(phone => phone.back())
  await expect(text(page, 'Оплата не поступила')).toBeVisible()
  expect(charges(stand)).toEqual([])
})

test("a bank's money that comes late buys nothing by itself, and pays at the next press from the balance", async ({
  app,
  page,
  stand,
}) => {
  // Set before the payment is made. The delay outlasts the app's patience: a notice comes up first
  // and is closed with «Хорошо» before the money arrives.
  stand.use(createPayments).settings.bankDelay = 12_000
  await app.openAt(OFFERS.autoSelection.link)
  const bank = await payByNewCard(page, OFFERS.autoSelection)
  await bank.getByText('Оплатить').click()
  await text(page, 'Хорошо').click()
  const {id} = SAMPLE_ACCOUNTS.marina
  // A single entry is the bank's money alone. Had the app bought by itself, the charge would stand
  // beside it as a second one.
  await expect.poll(() => stand.use(createLedger).newEntries(id)).toHaveLength(1)

  await chooseMethod(page, 'С баланса')
  await payButton(page).click()
  await (await OFFERS.autoSelection.confirm(page)).click()
  await expect(text(page, OFFERS.autoSelection.bought)).toBeVisible()
  expect(charges(stand)).toEqual([490])
})

// Two ways to lose the screen that was waiting for the bank. Each case brings its own function,
// which runs after the money is paid and before the purchase is looked for.
for (const [name, happening, happen] of [
  [
    'autoSelection',
    'a link has opened another page in its place',
    (app: App) => app.phone(phone => phone.app.navigation.goTo('WebViewScreen', {uri: 'about:blank'})),
  ],
  ['package', 'the phone has ended the app behind it', (app: App) => app.open()],
] as const) {
  test(`${name}: what was paid on a bank's page is bought although ${happening}`, async ({
    app,
    page,
    stand,
  }) => {
    const offer: Offer = OFFERS[name]
    await app.openAt(offer.link)
    await payByNewCard(page, offer)
    const payments = stand.use(createPayments)
    // Pays on the stand's side instead of pressing the button in the frame, so the test can take
    // the screen away straight after the payment.
    for (const payment of payments.of(SAMPLE_ACCOUNTS.marina.id)) payments.payOnPage(payment)
    await happen(app)
    // Only the ledger is asked, since the screen that would have shown the result is no longer
    // there.
    await expect.poll(() => charges(stand)).toEqual([offer.price])
  })
}

for (const name of ['comfort', 'package'] as const) {
  test(`${name}: what is chosen while another service is being confirmed stays, and can then be paid`, async ({
    app,
    page,
    stand,
  }) => {
    const offer = OFFERS[name]
    // Keeps premium's purchase unanswered until release(), so the second service is opened and
    // chosen while the first is still being confirmed.
    stand.rules.add({name: 'BuyPremiumSubscription', hold: true})
    await app.openAt(OFFERS.premium.link)
    const bank = await payByNewCard(page, OFFERS.premium)
    await bank.getByText('Оплатить').click()
    await expect.poll(() => sent(stand, 'BuyPremiumSubscription')).toHaveLength(1)
    await app.phone(
      (phone, screen) => phone.app.navigation.goTo(screen),
      name === 'comfort' ? ('ZelkoComfortSubscription' as const) : ('profileSubscriptions' as const),
    )
    await offer.choose(page)
    await expect(text(page, 'Проверяем платёж…')).toBeVisible()

    stand.rules.release()
    await expect(page.getByText(OFFERS.premium.bought)).toBeVisible()
    // Pay is pressed without choosing again, which proves that the choice outlived the other
    // purchase.
    await payButton(page).click()
    await (await offer.confirm(page)).click()
    await expect(text(page, offer.bought)).toBeVisible()
    // The order counts: premium's 990 was taken first, then the second service.
    expect(charges(stand)).toEqual([990, offer.price])
  })
}

test('a purchase whose answer is lost is not repeated, and the screen shows what it has bought', async ({
  app,
  page,
  stand,
}) => {
  // The stand carries out the purchase and only its answer is lost. The app has to find out what
  // happened; sending the purchase again could charge a second time.
  stand.rules.add({name: 'BuyAutoSelectionSubscription', drop: 'after'})
  await app.openAt(OFFERS.autoSelection.link)
  await OFFERS.autoSelection.choose(page)
  await payButton(page).click()
  await (await OFFERS.autoSelection.confirm(page)).click()
  await expect(text(page, 'Проверяем платёж…')).toBeVisible()
  await app.expectToast('Услуга подключена')
  await expect(text(page, 'Ещё 24 ч')).toBeVisible()
  // Exactly one request means that the app learned of the purchase by looking it up.
  expect(sent(stand, 'BuyAutoSelectionSubscription')).toHaveLength(1)
  expect(charges(stand)).toEqual([490])
})

test("what was paid on a bank's page is bought although the purchase after it was lost on its way", async ({
  app,
  page,
  stand,
}) => {
  // Here the request is lost before the stand acts on it, unlike a drop after it. Nothing has been
  // bought yet, so the charge below can only come from a later attempt.
  stand.rules.add({name: 'BuyAutoSelectionSubscription', drop: 'before', times: 1})
  await app.openAt(OFFERS.autoSelection.link)
  const bank = await payByNewCard(page, OFFERS.autoSelection)
  await bank.getByText('Оплатить').click()
  // A longer wait than elsewhere, because the first attempt has to be given up before another one
  // succeeds.
  await expect(text(page, OFFERS.autoSelection.bought)).toBeVisible({timeout: 30_000})
  expect(charges(stand)).toEqual([490])
  expect(stand.use(createLedger).balance(SAMPLE_ACCOUNTS.marina.id)).toBe(12345.67)
})

for (const history of ['a history', 'no history'])
  test(`a saved card has paid and the answer is lost: with ${history} the package shows as bought, and nothing as failed`, async ({
    app,
    page,
    stand,
  }) => {
    // $1 puts the key back, so only true turns into false. The app is then told that the
    // transactions list isn't available and has to recognise the purchase without it.
    if (history === 'no history')
      await changeAnswers(page, /("isTransactionsListRkeAvailable":)true/, '$1false')
    // The card has been debited when the answer is lost, so reporting a failure would invite the
    // specialist to pay again.
    stand.rules.add({name: 'createPayment', drop: 'after', times: 1})
    await app.openAt(OFFERS.package.link)
    await OFFERS.package.choose(page)
    await chooseMethod(page, 'VISA *4242')
    await payButton(page).click()
    await (await OFFERS.package.confirm(page)).click()
    await expect(text(page, OFFERS.package.bought)).toBeVisible()
    await expect(page.getByRole('alertdialog')).toBeHidden()
    expect(charges(stand)).toEqual([1100])
  })

// Without a title the app has to supply its own words; a title from the server is shown as it
// came.
for (const [name, given, title, words] of [
  ['package', 'no words', undefined, 'Абонемент не подключён.'],
  ['premium', 'no words', undefined, 'Услуга не подключена'],
  ['premium', 'a title alone', 'Банк отклонил платёж', 'Банк отклонил платёж'],
] as const) {
  test(`${name}: a payment that is refused with ${given} is not taken for a purchase`, async ({
    app,
    page,
    stand,
  }) => {
    const offer: Offer = OFFERS[name]
    // The refusal arrives as a regular answer with success false, not as an error, so an app that
    // looked only at whether the request went through would take it for a payment.
    stand.rules.add({name: 'createPayment', data: {success: false, title}})
    await app.openAt(offer.link)
    await offer.choose(page)
    await chooseMethod(page, 'VISA *4242')
    await payButton(page).click()
    await (await offer.confirm(page)).click()
    await expect(text(page, words)).toBeVisible()
    await expect(payButton(page)).toBeVisible()
  })
}

test('premium: a new choice cannot be paid at the price of the old one', async ({app, page, stand}) => {
  await app.openAt(OFFERS.premium.link)
  await passPremiumIntro(page)
  await expect(page.getByTestId('payment_amount')).toContainText('990')
  // Must be added before the period is changed, since that click sends the price request. While it
  // is held no price for 30 days is known, and the button may not fall back on the 990 shown
  // before.
  stand.rules.add({name: 'PremiumSubscriptionPrice', hold: true, times: 1})
  await text(page, '30 дней').click()
  await expect(payButton(page)).toBeDisabled()

  stand.rules.release()
  await payButton(page).click()
  await page.getByText(/^Оплатить 3\s180/).click()
  await expect(text(page, OFFERS.premium.bought)).toBeVisible()
  // One purchase with the new choice: 30 days × 86,400 seconds make 2,592,000, and the price sent
  // is 3180, the same as on the button.
  expect(sent(stand, 'BuyPremiumSubscription')).toMatchObject([
    {specIds: ['12', '15'], duration: 2_592_000, price: 3180},
  ])
})

test('premium: the orders that it was bought for are on the board to which the answer leads', async ({
  app,
  page,
}) => {
  await app.openAt(OFFERS.premium.link)
  // The board lies beneath the premium screen, so its text is in the page without being on view;
  // that is why only its presence is checked at this point.
  const soldOnBoard = page.getByText('Получайте заказы раньше других')
  await expect(soldOnBoard).toBeAttached()
  await passPremiumIntro(page)
  await payButton(page).click()
  await (await OFFERS.premium.confirm(page)).click()
  await text(page, 'Перейти к заказам').click()
  await app.expectRoute('OrdersBoard')
  // Asked once the board is the current screen, so hidden means that the offer is gone and not
  // merely covered.
  await expect(soldOnBoard).toBeHidden()
})

test('packages: a bought one is told of and not sold again, although the page can not be loaded', async ({
  app,
  page,
  stand,
}) => {
  await app.openAt(OFFERS.package.link)
  await OFFERS.package.choose(page)
  await payButton(page).click()
  // Added after the page has loaded and before the purchase, so the purchase goes through and the
  // reload that follows it fails.
  stand.rules.add({name: 'getPrepZubsV2', status: 500})
  await (await OFFERS.package.confirm(page)).click()
  await app.expectToast('Абонемент подключён')
  await expect(page.getByRole('alertdialog')).toContainText('К сожалению, что-то пошло не так')
  await expect(page.getByTestId('subscription_card_10')).toBeHidden()
  await expect(payButton(page)).toBeHidden()
  expect(charges(stand)).toEqual([1100])
})

test('packages: a free one is taken on an account in debt, also when the answer is lost', async ({
  app,
  page,
  stand,
}) => {
  // The rule has no limit, so each answer to this request would be lost. One request in the
  // journal at the end therefore shows that the app didn't repeat it.
  stand.rules.add({name: 'prepBuyZubsV2', drop: 'after'})
  await app.openAt(OFFERS.package.link, 'andrey')
  await payButton(page).click()
  await app.expectToast('Абонемент подключён')
  await expect(text(page, 'Осталось 5 откликов')).toBeVisible()
  expect(sent(stand, 'prepBuyZubsV2')).toHaveLength(1)
})

test('packages: a changed service unselects the package, and a failed change is taken back', async ({
  app,
  page,
  stand,
}) => {
  await app.openAt(OFFERS.package.link)
  await OFFERS.package.choose(page)
  // The page has loaded already, so the single use of this rule falls on the load that the switch
  // causes. It is held first, to look at the screen in between, and then fails.
  stand.rules.add({name: 'getPrepZubsV2', hold: true, status: 500, times: 1})
  const remote = page.getByRole('switch')
  await remote.click()
  await expect(payButton(page)).toBeHidden()
  // One load for opening and one for the switch. Until the second is answered the card can't be
  // chosen and shows no price, as the old one was for other services.
  await expect.poll(() => sent(stand, 'getPrepZubsV2')).toHaveLength(2)
  const card = page.getByTestId('subscription_card_10')
  await expect(card).toBeDisabled()
  await expect(card).not.toContainText('₽')

  stand.rules.release()
  await expect(page.getByRole('alertdialog')).toContainText('К сожалению, что-то пошло не так')
  // The failed change is undone on the switch itself. A retry then repeats the change and not just
  // the load: the switch is on again and the package costs 1300 instead of 1100.
  await expect(remote).not.toBeChecked()
  await text(page, 'Ещё раз').click()
  await expect(page.getByTestId('subscription_card_10')).toContainText(/1\s300/)
  await expect(remote).toBeChecked()
})

test('packages: services are added from a group and by a search', async ({app, page, stand}) => {
  await app.openAt(OFFERS.package.link)
  await text(page, 'Добавить').click()
  await text(page, 'естественные науки').click()
  await text(page, 'химия').click()
  await text(page, 'Найти ещё').click()
  // Types into whatever has the focus, so the click before it must have put the focus into the
  // search. The filter hides chemistry, which was picked earlier and must still be added.
  await page.keyboard.type('англ')
  await expect(text(page, 'химия')).toBeHidden()
  await text(page, 'английский язык').click()
  await page.getByTestId('submit_button').click()

  await expect(page.getByTestId('submit_button')).toBeHidden()
  await expect(text(page, 'Химия')).toBeVisible()
  await expect(text(page, 'Английский язык')).toBeVisible()
  // One load for opening and one after submitting, so both services went together.
  expect(sent(stand, 'getPrepZubsV2')).toHaveLength(2)
})

test('packages: the conditions open under the title of the screen', async ({app, page}) => {
  await app.openAt(OFFERS.package.link)
  await page.getByTestId('header_info_button').click()
  await expect(page.getByRole('heading', {name: 'Абонементы'})).toBeVisible()
})

test('comfort: a free tariff needs its consent, and then the screen is the active one', async ({
  app,
  page,
  stand,
}) => {
  await app.openAt(OFFERS.comfort.link)
  await page.getByTestId('comfort_tariff_free').click()
  await text(page, 'Выбрать период').click()
  await text(page, 'Подключить').click()
  // Kept for two uses: the first press lacks the consent and must send nothing, the second comes
  // after it is given.
  const confirm = page.getByTestId('comfort_confirm_sheet').getByText('Подключить', {exact: true})
  await confirm.click()
  await app.expectToast('Нужно согласие с условиями подписки')
  expect(sent(stand, 'BuyKePrepComfortSubscription')).toEqual([])

  await page.getByTestId('consent_terms').click()
  // Presses again until the tariff is reported as active. The short limits inside let a press
  // without effect fail quickly, so another can follow.
  await expect(async () => {
    await confirm.click({timeout: 1000})
    await expect(text(page, 'Тариф «Старт» подключён')).toBeVisible({timeout: 2000})
  }).toPass()
  // This step back has to close only the report of the purchase; the tariff screen stays and now
  // shows the active tariff.
  await app.phone(phone => phone.back())
  await app.expectRoute('ZelkoComfortSubscription')
  await expect(text(page, 'Сейчас действует')).toBeVisible()
})

/** Of the standard tariff, on the board. */
const INTRODUCTION = 'Заказы с готовой ценой'

test('comfort: prolonged once, moved to the standard tariff by its banner, paid from the balance from then on, and the board asks for its hours', async ({
  app,
  page,
  stand,
}) => {
  stand.use(createLedger).setBalance(SAMPLE_ACCOUNTS.maxim.id, 10_000)
  await app.openAt(OFFERS.comfort.link, 'maxim')
  // The delay keeps the first answer away while the second half of the double click lands, so both
  // presses meet an unfinished renewal.
  stand.rules.add({name: 'ProlongateKePrepComfortSubscription', delay: 500})
  await text(page, 'Оплатить').dblclick()
  await expect(text(page, 'Не получилось продлить подписку')).toBeHidden()

  await pressStandardBanner(page)
  await payButton(page).click()
  // A change of tariff has its own sheet and wording, so the comfort offer's confirm, which looks
  // for «Купить за», doesn't fit here.
  await page.getByTestId('consent_terms').click()
  await page.getByTestId('comfort_pay_confirm_sheet').getByText('Сменить тариф').click()
  await expect(text(page, 'Тариф «Стандарт»')).toBeVisible()
  // One renewal at 1990 despite the double click, then the standard tariff at 2990, both from the
  // 10,000 set above.
  expect(charges(stand, 'maxim')).toEqual([1990, 2990])

  await text(page, 'Выбрать').click()
  await text(page, 'С баланса').click()
  await text(page, 'Сохранить').tap()
  await expect(page.getByTestId('renewal_method')).toContainText('Баланс')

  // Its absence on this screen is checked first, so that finding it afterwards is owed to opening
  // the board.
  await expect(text(page, INTRODUCTION)).toBeHidden()
  await app.phone(phone => phone.app.navigation.goTo('OrdersBoard'))
  await expect(text(page, INTRODUCTION)).toBeVisible()
  await expect(page.getByTestId('work_schedule_card')).toBeVisible()
})

test('comfort: an overdue renewal is paid once, also when it is pressed again on a screen that was left and opened anew', async ({
  app,
  page,
  stand,
}) => {
  stand.use(createLedger).setBalance(SAMPLE_ACCOUNTS.maxim.id, 10_000)
  await app.openAt(OFFERS.comfort.link, 'maxim')
  await expect(text(page, 'Оплатить')).toBeVisible()
  stand.rules.add({name: 'ProlongateKePrepComfortSubscription', drop: 'after'})
  // So the screen goes on showing the debt.
  stand.rules.add({name: 'KePrepComfortSubscription', hold: true})
  await text(page, 'Оплатить').click()
  // The ledger tells that the renewal was paid, since the app gets no answer and its screen still
  // shows the debt.
  await expect.poll(() => charges(stand, 'maxim')).toEqual([1990])
  await app.phone(phone => phone.back())
  await app.expectRoute('OrdersBoard')
  await app.phone(phone => phone.app.navigation.goTo('ZelkoComfortSubscription'))
  await expect(text(page, 'Проверяем платёж…')).toBeVisible()
  // force skips Playwright's wait for a button that can be pressed. The press must be tried while
  // the payment is being checked, to show that it doesn't charge again.
  await text(page, 'Оплатить').click({force: true})

  // The rules go first, so that requests sent after the release aren't held or dropped again.
  stand.rules.clear()
  stand.rules.release()
  await app.expectToast('Премиум продлён')
  await expect(text(page, 'Оплатить')).toBeHidden()
  expect(charges(stand, 'maxim')).toEqual([1990])
})

test('comfort: a renewal is paid at the price that its notice names, or not at all', async ({
  app,
  page,
  stand,
}) => {
  const {id} = SAMPLE_ACCOUNTS.maxim
  stand.use(createLedger).setBalance(id, 10_000)
  await app.openAt(OFFERS.comfort.link, 'maxim')
  await expect(page.getByText('Оплатите 1 990 ₽ с баланса')).toBeVisible()
  // A load that came before the press would name the new price.
  stand.rules.add({name: 'KePrepComfortSubscription', hold: true})
  // On another phone.
  const {subscription} = stand.use(createComfortStates).of(id)
  if (subscription) subscription.variant = STANDARD_MONTH

  // The app still shows 1990 while the stand would now take 2990. The press has to fail without a
  // charge; after the release the notice names 2990, and that is what the second press pays.
  await text(page, 'Оплатить').click()
  await app.expectToast('Не удалось оплатить')
  stand.rules.clear()
  stand.rules.release()
  await expect(page.getByText('Оплатите 2 990 ₽ с баланса')).toBeVisible()
  expect(charges(stand, 'maxim')).toEqual([])
  await text(page, 'Оплатить').click()
  await app.expectToast('Премиум продлён')
  expect(charges(stand, 'maxim')).toEqual([2990])
})

test('comfort: while a new tariff is being paid for, the overdue renewal of the old one can not be', async ({
  app,
  page,
  stand,
}) => {
  // Enough to cover the old renewal as well, so a press on it that got through would appear as a
  // charge of 1990.
  stand.use(createLedger).setBalance(SAMPLE_ACCOUNTS.maxim.id, 10_000)
  await app.openAt(OFFERS.comfort.link, 'maxim')
  await pressStandardBanner(page)
  await chooseMethod(page, 'Новая карта')
  await payButton(page).click()
  await text(page, 'Не сейчас').click()
  await page.getByTestId('consent_terms').click()
  await page.getByTestId('comfort_pay_confirm_sheet').getByText('Сменить тариф').click()
  await page.frameLocator('iframe').getByText('Оплатить').click()
  await expect(text(page, 'Проверяем платёж…')).toBeVisible()
  // Pressed by force while the new tariff's payment is being checked. Only 2990 may be in the
  // ledger afterwards.
  await text(page, 'Оплатить').click({force: true})
  await app.expectToast('Тариф «Стандарт» подключён')
  expect(charges(stand, 'maxim')).toEqual([2990])
})

test("comfort: a new card pays the renewals although the specialist had left before the bank's page came", async ({
  app,
  page,
  stand,
}) => {
  await app.openAt(OFFERS.comfort.link, 'maxim')
  await page.getByTestId('renewal_method').click()
  await text(page, 'Новая карта').click()
  await text(page, 'Сохранить').tap()
  // Holds back the answer that leads to the bank's page, which leaves time to go to the board
  // first.
  stand.rules.add({name: 'createPayment', hold: true, times: 1})
  await text(page, 'Привязать карту').click()
  await expect.poll(() => sent(stand, 'createPayment')).toHaveLength(1)
  await app.phone(phone => phone.app.navigation.goTo('OrdersBoard'))
  await app.expectRoute('OrdersBoard')
  stand.rules.release()
  await page.frameLocator('iframe').getByText('Оплатить').click()

  await app.expectToast('Способ оплаты сохранён')
  await expect(page.getByTestId('renewal_method')).toContainText('MIR *2')
  // The app had returned to the tariff screen to show the new card; a single step back has to
  // reach the board.
  await app.phone(phone => phone.back())
  await app.expectRoute('OrdersBoard')
})

test('comfort: a late answer to a change of the tariff is told without taking the specialist from another screen', async ({
  app,
  page,
  stand,
}) => {
  // The board's introduction to the tariff has been seen.
  await page.addInitScript(() => localStorage.setItem('zelkoStandardEntryModalShown', '"true"'))
  stand.use(createLedger).setBalance(SAMPLE_ACCOUNTS.maxim.id, 10_000)
  stand.rules.add({name: 'ChangeKePrepComfortSubscriptionTariff', hold: true})
  await app.openAt(OFFERS.comfort.link, 'maxim')
  await pressStandardBanner(page)
  await payButton(page).click()
  await page.getByTestId('consent_terms').click()
  await page.getByTestId('comfort_pay_confirm_sheet').getByText('Сменить тариф').click()
  await expect.poll(() => sent(stand, 'ChangeKePrepComfortSubscriptionTariff')).toHaveLength(1)
  await app.phone(phone => phone.app.navigation.goTo('OrdersBoard'))
  await app.expectRoute('OrdersBoard')

  stand.rules.release()
  await app.expectToast('Тариф «Стандарт» подключён')
  // Checked again after the toast, because the answer is the very moment at which the app might
  // move to another screen.
  await app.expectRoute('OrdersBoard')
  expect(charges(stand, 'maxim')).toEqual([2990])
})

test('comfort: what the server refuses is not shown as done', async ({app, page, stand}) => {
  // Builds a rule for one use whose answer arrives normally but says no inside the named field.
  // The next request of that name is served as usual.
  const refusal = (field: string, message: string) => ({data: {[field]: {success: false, message}}, times: 1})
  stand.rules.add({
    name: 'SetKePrepComfortSubscriptionAutobill',
    ...refusal('setKePrepComfortSubscriptionAutobill', 'Идёт списание'),
  })
  stand.rules.add({
    name: 'SetPrepPromotionListingToggle',
    ...refusal('setPrepPromotionListingToggle', 'Пока нельзя'),
  })
  await app.openAt(OFFERS.comfort.link, 'maxim')

  await text(page, 'Продвижение анкеты').click()
  await text(page, 'Отключить').click()
  await app.expectToast('Пока нельзя')
  await text(page, 'Оставить').tap()
  await expect(page.getByTestId('uiSwitcherPointChecked')).toBeAttached()

  // Runs three times: refused, lost on the way back, and accepted. It first waits until the former
  // sheet is gone, so that it doesn't press a button that is just closing, and presses the link
  // until the confirm button shows.
  async function turnAutobillOff() {
    await expect(page.getByTestId('comfort_confirm_sheet')).toBeHidden()
    const confirm = text(page, 'Всё равно отменить')
    await pressAgain(text(page, 'Отменить автопродление'), () => confirm.isVisible())
    await confirm.click()
  }
  await turnAutobillOff()
  await app.expectToast('Идёт списание')

  // It is off by then, and the specialist is asked to try again.
  stand.rules.add({name: 'SetKePrepComfortSubscriptionAutobill', drop: 'after', times: 1})
  await turnAutobillOff()
  await app.expectToast('Что-то пошло не так, повторите позже')
  // By now the renewal is off on the server, so switching it off once more has to count as success
  // and not as an error.
  await turnAutobillOff()
  await expect(page.getByTestId('autobill_off_sheet')).toContainText('Автопродление отключено')
})

test('comfort: a policy is downloaded and opened', async ({app, page}) => {
  await app.openAt(OFFERS.comfort.link, 'maxim')
  await page.getByTestId('ZELKO_COMFORT_OPEN_DOWNLOAD_MODAL').click()
  // Replaces window.open within the page: the file is fetched and its text becomes the document's
  // title, where the test can wait for it. It returns a window because null would mean that
  // opening was blocked.
  await page.evaluate(() => {
    window.open = address => {
      void fetch(String(address)).then(async file => Object.assign(document, {title: await file.text()}))
      return window
    }
  })
  await page.getByTestId('policy_rules').click()
  await expect(page).toHaveTitle(/^%PDF.*rules 1006/)
})
