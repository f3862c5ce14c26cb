/*
 * Pays into the balance in the ways a specialist can, and checks that the screen, the ledger of
 * the stand and the requests agree. Most tests open the balance, type an amount, pay by a saved
 * card or on the bank's page in a frame, and wait for the outcome that the app finds by checking
 * the payment. Rules that drop or hold `createPayment` leave the app in doubt about money that may
 * have moved. The rest covers the history, commissions, saved methods and the offers shown over
 * the app.
 */
import type {Page} from '@playwright/test'
import {SAMPLE_ACCOUNTS, type SampleAccount} from '~/stand/accounts'
import {createCommissions} from '~/stand/domains/balance/createCommissions'
import {createInterfaces} from '~/stand/domains/interface/createInterfaces'
import {createPayments} from '~/stand/domains/payments/createPayments'
import {createLedger} from '~/stand/ledger/createLedger'
import type {Stand} from '~/stand/startStand'
import type {App} from './App'
import {BidForm} from './BidForm'
import {Login} from './Login'
import {sentEvents} from './sentEvents'
import {expect, test} from './test'
import {expectAfterChecks, sent} from './writes'

const {marina, polina} = SAMPLE_ACCOUNTS
const SUCCESS = 'Платёж прошёл успешно'

/**
 * The screen beneath and the sheet or route over it can each have such a button, so the last
 * visible one is taken.
 */
const payButton = (page: Page) => page.getByTestId('submit_payment_button').filter({visible: true}).last()
const bank = (page: Page) => page.frameLocator('iframe')
/**
 * Kept to the open history, since operations are previewed on the balance screen as well.
 */
const rowsOf = (page: Page) => page.getByTestId('modal_with_filters').getByTestId('payment_item_preset')
/**
 * Lists the money of the account's new ledger entries, such as [500] after one top-up and [] when
 * nothing was paid. It does not look at their kind, so it suits only tests in which nothing but
 * top-ups is added.
 */
const topUps = (stand: Stand, {id}: {id: string}) =>
  stand
    .use(createLedger)
    .newEntries(id)
    .map(({money}) => money)

async function openBalance(app: App, as: SampleAccount) {
  await app.open({as})
  await app.page.getByTestId('balance_tab').tap()
  await expect(app.page.getByTestId('my_balance')).toBeVisible()
}

/**
 * Waits for the suggested 3000 first, because a suggestion that came later could overwrite the
 * typed amount. Then it waits until the pay panel repeats the new amount and has a payment method,
 * so that the next tap pays what was typed.
 */
async function typeAmount(page: Page, amount: string) {
  await expect(page.getByTestId('amount_input')).toHaveValue('3000')
  await page.getByTestId('amount_input').fill(amount)
  await expect(page.getByTestId('payment_amount')).toHaveText(`${amount} ₽`)
  await expect(page.getByTestId('payment_method_selector')).toBeVisible()
}

test("a new card pays on the bank's page, and the money shows on the screen, the tab and in the history", async ({
  app,
  page,
  stand,
}) => {
  // The page's clock has to be replaced before the app starts its timers. Each test here that
  // calls `expectAfterChecks` does this first.
  await page.clock.install()
  await openBalance(app, 'polina')
  await typeAmount(page, '700')
  await payButton(page).tap()
  // Agreeing to link the card is what makes it appear among the saved methods below. The tests
  // that answer 'Не сейчас' pay without keeping it.
  await page.getByText('Привязать', {exact: true}).tap()
  await expect(bank(page).getByRole('heading')).toHaveText('700 ₽')
  await bank(page).getByText('Оплатить').tap()

  await expectAfterChecks(page, SUCCESS)
  await page.getByText('Закрыть').tap()
  await app.expectRoute('balance')
  await expect(page.getByTestId('my_balance')).toHaveText('700 ₽')
  await expect(page.getByTestId('balance_tab')).toHaveText('700 ₽')
  await expect(page.getByTestId('transactions_preview')).toContainText(/Пополнение.*\+700 ₽/)
  await expect(page.getByTestId('saved_method')).toContainText('Учебный банк')
  // After a success the field is left empty; it does not fall back to the suggested 3000.
  await expect(page.getByTestId('amount_input')).toHaveValue('')
  expect(topUps(stand, polina)).toEqual([700])
})

test('a saved card pays at once, and the field stays empty beside the live button', async ({
  app,
  page,
  stand,
}) => {
  await openBalance(app, 'marina')
  await typeAmount(page, '500')
  await payButton(page).tap()
  // This test runs on the real clock, so the checks of the payment need more than the usual time.
  await expect(page.getByText(SUCCESS)).toBeVisible({timeout: 15_000})
  await page.getByText('Закрыть').tap()
  await expect(page.getByTestId('balance_tab')).toContainText('12845 ₽')
  await expect(page.getByTestId('amount_input')).toHaveValue('')
  expect(topUps(stand, marina)).toEqual([500])
})

test('cancelled at the bank, it says that nothing was paid and keeps the amount', async ({
  app,
  page,
  stand,
}) => {
  await page.clock.install()
  await openBalance(app, 'polina')
  await typeAmount(page, '700')
  await payButton(page).tap()
  await page.getByText('Не сейчас').tap()
  await bank(page).getByText('Отмена').tap()

  await expectAfterChecks(page, 'Оплата не поступила')
  await expect(page.getByText(SUCCESS)).toBeHidden()
  // Only a success empties the field. After a cancelled payment the amount stays, ready for
  // another try.
  await expect(page.getByTestId('amount_input')).toHaveValue('700')
  expect(topUps(stand, polina)).toEqual([])
})

test('a double tap whose answer is lost pays once, and shows as paid without a word of a failure', async ({
  app,
  page,
  stand,
}) => {
  await page.clock.install()
  await openBalance(app, 'marina')
  await typeAmount(page, '500')
  // The stand takes the money and only the answer is lost, so the app has to find the payment by
  // its own checks.
  stand.rules.add({name: 'createPayment', drop: 'after', times: 1})
  await payButton(page).dblclick()

  await expectAfterChecks(page, SUCCESS)
  await expect(page.getByRole('alertdialog')).toBeHidden()
  // Both at once: the money came in a single time, and the second tap did not even send a request.
  expect([topUps(stand, marina), sent(stand, 'createPayment').length]).toEqual([[500], 1])
})

test('a top-up that was cancelled at the bank is not announced when a card pays as much for a bid', async ({
  app,
  page,
  stand,
}) => {
  // Without bonuses the bid costs more than the least top-up.
  stand.use(createLedger).add(marina.id, {kind: 'correction', money: 0, bonus: -1000})
  const form = new BidForm(app, stand)
  await page.clock.install()
  await openBalance(app, 'marina')
  // The same sum as the bid costs later. If the amounts differed, the two payments could not be
  // mistaken for each other and the test would prove nothing.
  await typeAmount(page, '171')
  await form.payWith('Новая карта')
  await payButton(page).tap()
  await page.getByText('Не сейчас').tap()
  await bank(page).getByText('Отмена').tap()
  await expectAfterChecks(page, 'Оплата не поступила')

  await form.card.open('leadGeneration')
  await form.openFromCard()
  await form.comment.fill('Добрый день!')
  await form.payWith('VISA')
  await expect(form.screen.getByTestId('payment_amount')).toHaveText('171 ₽')
  await form.button.tap()
  await app.expectRoute('chat')
  // A card pays for a bid by a top-up of 171 that is spent at once. This is a real success of the
  // very amount that was cancelled before.
  expect(form.money()).toEqual(['topUp 171', 'bid -171'])
  await app.leaveAndReturn()
  // A popup that is not there yet counts as hidden, so time has to pass after the return before
  // its absence means anything.
  await page.clock.fastForward(10_000)
  await expect(page.getByText(SUCCESS)).toBeHidden()
})

test('a top-up whose answer was lost is still in doubt after a restart, and only who knows the risk pays again', async ({
  app,
  page,
  stand,
}) => {
  const question = page.getByRole('alertdialog')
  await page.clock.install()
  await openBalance(app, 'marina')
  await typeAmount(page, '500')
  // Dropped before it takes effect, so no money moves. The app cannot tell this from a payment
  // whose answer was lost, and has to warn of both alike.
  stand.rules.add({name: 'createPayment', drop: 'before', times: 1})
  await payButton(page).tap()
  await expectAfterChecks(page, 'деньги могли списаться')

  // Opens the app anew, so the doubt about the first payment has to outlive the running app.
  await openBalance(app, 'marina')
  await typeAmount(page, '500')
  await payButton(page).tap()
  await expectAfterChecks(page, 'Прошлый платёж на 500 ₽ мог пройти')
  // Waiting pays nothing and settles nothing: the next tap on the pay button brings the same
  // question again.
  await question.getByText('Подождать').tap()
  expect(topUps(stand, marina)).toEqual([])

  await payButton(page).tap()
  await expectAfterChecks(page, 'Прошлый платёж на 500 ₽ мог пройти')
  await question.getByRole('button', {name: 'Оплатить ещё раз'}).tap()
  await expectAfterChecks(page, SUCCESS)
  // The first request left no money behind, so the one entry comes from the payment that was
  // knowingly repeated.
  expect(topUps(stand, marina)).toEqual([500])
})

for (const leaving of ['restart', 'log-out']) {
  test(`a top-up whose answer was cut off by a ${leaving} is told of when its specialist is back`, async ({
    app,
    page,
    stand,
  }) => {
    await openBalance(app, 'marina')
    await typeAmount(page, '500')
    stand.rules.add({name: 'createPayment', hold: true, times: 1})
    await payButton(page).tap()
    // The money is booked although the answer is held. Leaving has to wait for that, or the
    // payment itself might be cut off and there would be nothing to tell of.
    await expect.poll(() => topUps(stand, marina)).toEqual([500])

    if (leaving === 'restart') await app.open()
    else {
      // Logging out drops the session, so the news has to survive until the login is done again.
      await app.logOut()
      await new Login(app, stand).signIn('00')
    }
    await app.expectToast('Прошлый платёж на 500 ₽ прошёл')
  })
}

// Two ways from the bid to a top-up, each with the method its panel has to start with: the one
// chosen in the form for the sheet, the saved card for the route.
for (const [road, method] of [
  ['sheet', 'СБП'],
  ['route', 'VISA *4242'],
] as const) {
  test(`a typed bid outlives a top-up in the ${road}, and is then paid from the balance`, async ({
    app,
    page,
    stand,
  }) => {
    const form = new BidForm(app, stand)
    const comment = 'Добрый день! Могу завтра.'
    stand.use(createLedger).setBalance(marina.id, 10)
    await page.clock.install()
    await form.start('leadGeneration')
    await form.comment.fill(comment)
    // The sheet opens when the bid itself is sent with too little money, the route by the link
    // beside the form.
    if (road === 'sheet') {
      await form.payWith('СБП')
      await form.button.tap()
    } else {
      await form.screen.getByRole('link', {name: 'Пополнить'}).tap()
    }

    // Less is missing, but a top-up begins at 100.
    await expect(page.getByTestId('amount_input')).toHaveValue('100')
    // The form beneath has a selector too, which may already say the same.
    const topUpPanel = page.getByTestId('payment_panel').last()
    await expect(topUpPanel.getByTestId('payment_method_selector')).toHaveText(method)
    await form.payWith('Новая карта')
    await payButton(page).tap()
    await page.getByText('Не сейчас').tap()
    await bank(page).getByText('Отмена').tap()
    await expectAfterChecks(page, 'Оплата не поступила')

    // The cancelled payment keeps the method chosen for it and does not go back to the one the
    // panel began with.
    await expect(page.getByTestId('payment_method_selector').last()).toHaveText('Новая карта')
    await payButton(page).tap()
    await page.getByText('Не сейчас').tap()
    await bank(page).getByText('Оплатить').tap()
    await expectAfterChecks(page, SUCCESS)
    await page.getByText('Закрыть').tap()
    await expect(page.getByText(SUCCESS)).toBeHidden()
    // Only the route has to be left by hand; the sheet is gone once its popup is closed.
    if (road === 'route') await app.phone(phone => phone.back())
    await app.expectRoute('bidOrderScreen')

    await expect(form.comment).toHaveValue(comment)
    await expect(form.screen.getByTestId('payment_method_selector')).toHaveText('С баланса')
    await form.button.tap()
    // `form.money` is handed over uncalled, so that each round of the poll reads the ledger anew.
    // One top-up of whatever size and one bid are expected, which also shows that the cancelled
    // payment left no entry.
    await expect.poll(form.money).toEqual([expect.stringMatching(/^topUp/), 'bid -171'])
  })
}

test('what was paid while the app was away shows at the return', async ({app, page, stand}) => {
  await openBalance(app, 'marina')
  const commissions = page.getByTestId('balance_scrollview').getByText(/^Оплатите до/)
  // Read before anything is paid, so the list still has the orders whose deadlines are compared
  // and which are then paid off.
  const due = stand.use(createCommissions).of(marina.id).toPay
  await expect(commissions).toHaveText(due.slice(0, 3).map(order => order.payment_deadline))

  await app.phone(phone => phone.state('background'))
  stand.use(createLedger).add(marina.id, {kind: 'topUp', money: 1000, bonus: 0})
  // Pays all but the first order, which is why a single deadline is left after the return.
  for (const order of due.slice(1)) stand.use(createCommissions).pay(marina.id, order)
  await app.phone(phone => phone.state('active'))
  await expect(page.getByTestId('transactions_preview')).toContainText('Комиссия')
  await expect(commissions).toHaveCount(1)
  // Read from the ledger after the commissions are taken. The tab shows whole roubles, cut and not
  // rounded: 12.6 would show as 12.
  const balance = Math.floor(stand.use(createLedger).balance(marina.id))
  await expect(page.getByTestId('balance_tab')).toContainText(`${balance} ₽`)
})

test('an amount out of bounds is not paid, and the field takes the focus', async ({app, page, stand}) => {
  await openBalance(app, 'marina')
  // One below the least top-up of 100.
  await typeAmount(page, '99')
  // Filling has left the focus in the field. It has to be taken away first, or the check below
  // would pass without the app doing anything.
  await page.getByTestId('amount_input').blur()
  await payButton(page).tap()

  await expect(page.getByTestId('amount_input')).toBeFocused()
  expect(stand.use(createPayments).of(marina.id)).toEqual([])
})

test("the sheet makes way for the bank's page, and its popup carries the opener's button", async ({
  app,
  page,
  stand,
}) => {
  await page.clock.install()
  await app.open({as: 'polina'})
  await app.expectRoute('OrdersBoard')
  // Opens the sheet through the app's store, the way a screen with its own text, order and button
  // would ask for it.
  await app.phone(async phone => {
    const closePaymentSuccessModalAction = {
      label: 'К отклику',
      onClose: () => phone.app.navigation.goTo('myMessengers'),
    }
    const payload = {
      isVisible: true,
      orderId: '7',
      amount: 190,
      header: 'Нужны деньги',
      closePaymentSuccessModalAction,
    }
    ;(await phone.app.getStore()).dispatch({type: 'SET_BALANCE_MODAL', payload})
  })
  // The text of the sheet is read as one string, so the header, the amount and the method are
  // checked together with their order.
  await expect(page.getByTestId('balance_modal_view')).toContainText(/Нужны деньги.*190 ₽Новая карта/)
  await payButton(page).tap()
  await page.getByText('Не сейчас').tap()
  await bank(page).getByText('Оплатить').tap()

  await expectAfterChecks(page, 'К отклику')
  await expect(page.getByTestId('balance_modal_view')).toBeHidden()
  // The order and amount given by the opener reach the payment unchanged, and 'Не сейчас' shows up
  // as `saveCard: false`.
  expect(sent(stand, 'createPayment')).toMatchObject([{orderId: '7', moneyPrice: 190, saveCard: false}])
  expect(topUps(stand, polina)).toEqual([190])
})

test('the history goes on after a failed page, and each opening shows all operations from the beginning', async ({
  app,
  page,
  stand,
}) => {
  // Shortens each request to its first filter and its offset, so `LG 20` is the page of LG that
  // starts after twenty operations.
  const pages = () =>
    sent(stand, 'BalanceTransactions')
      .map(Object)
      .map(({filters, offset}) => `${filters[0].value} ${offset}`)
  await openBalance(app, 'marina')
  await app.dontRepeatLoads()
  stand.rules.add({name: 'BalanceTransactions', status: 500, times: 1})
  await page.getByTestId('transactions_history_watchall').tap()
  await page.getByRole('button', {name: 'Обновить'}).tap()
  await expect(rowsOf(page).first()).toBeVisible()

  await page.getByTestId('filter_item_LG').tap()
  // The list is scrolled again until the next page has been asked for. The pointer has to be over
  // the list, since the wheel acts on what lies under it.
  await expect(async () => {
    await rowsOf(page).last().scrollIntoViewIfNeeded({timeout: 1000})
    await page.mouse.move(200, 500)
    await page.mouse.wheel(0, 2000)
    // The first page failed and was asked for again at the same offset, the filter began at 0, and
    // scrolling added the page at 20.
    expect(pages()).toEqual(['ALL 0', 'ALL 0', 'LG 0', 'LG 20'])
  }).toPass({timeout: 20_000})
  await page.getByTestId('modal_with_filters_close_button').tap()
  await expect(page.getByTestId('modal_with_filters')).toBeHidden()

  await page.getByTestId('transactions_history_title').tap()
  await expect(rowsOf(page).filter({hasText: 'Пополнение'}).first()).toBeVisible()
  // Leaves out the four requests above. The new opening starts with all operations at 0 and keeps
  // neither the LG filter nor its offset.
  expect(pages().slice(4)).toEqual(['ALL 0'])
})

test('a refused commission opens the chat of its order', async ({app, page, stand}) => {
  await openBalance(app, 'marina')
  await page.getByTestId('orders_for_payment').tap()
  await expect(rowsOf(page)).toHaveCount(5)
  await page.getByTestId('filter_item_refusal').tap()
  await rowsOf(page).filter({hasText: '-300 ₽'}).first().tap()

  // The number of the order depends on the sample data, so any will do; the chat must know that it
  // was opened from an order.
  await app.expectRoute('chat', {orderId: expect.any(Number), fromOrder: true})
  await expect(page.getByTestId('modal_with_filters')).toBeHidden()
  await expect
    .poll(() => sentEvents(stand, /InvoiceListOrderClick/))
    .toMatchObject([{transaction_type: 'refusal', current_page: 'refusal'}])
})

test('saved methods are removed only when the server says so, and leave the pay panel too', async ({
  app,
  page,
  stand,
}) => {
  const saved = page.getByTestId('balance_scrollview').getByTestId('saved_method')
  // Removes whatever stands first and waits for the confirmation to close, so the next call meets
  // the list as the server left it.
  async function removeFirst(toast: string) {
    await page.getByTestId('saved_payment_methods').tap()
    await page.getByTestId('delete_method').first().tap()
    await page.getByTestId('confirm_delete_method').getByText('Удалить', {exact: true}).tap()
    await app.expectToast(toast)
    await expect(page.getByTestId('confirm_delete_method')).toBeHidden()
  }
  await openBalance(app, 'marina')
  await expect(page.getByTestId('payment_method_selector')).toHaveText('VISA *4242')

  // The request itself succeeds but says false. The method therefore has to stay, and the second
  // call removes the same one.
  stand.rules.add({name: 'revokeSavedSBPPayment', data: {revokeSavedSBPPayment: false}, times: 1})
  await removeFirst('Что-то пошло не так, повторите попытку')
  await removeFirst('Удалили автоплатёж СБП • Северный банк')
  await expect(saved).toHaveCount(2)
  await removeFirst('Удалили карту VISA • *4242')
  await expect(saved).toHaveText([/03\/24 • Карта просрочена/])
  // The card that is left has expired. The panel does not offer it and falls back to a new card.
  await expect(page.getByTestId('payment_method_selector')).toHaveText('Новая карта')
})

test('where a top-up is forbidden, a warning stands in the place of the form and the panel', async ({
  app,
  page,
  stand,
}) => {
  stand.use(createInterfaces).of(SAMPLE_ACCOUNTS.maxim).isRefillForbidden = true
  await openBalance(app, 'maxim')
  await page.getByText('Пополнить баланс пока нельзя').tap()
  // Neither may exist at all: the two locators are joined, and together they have to find nothing.
  await expect(page.getByTestId('amount_input').or(page.getByTestId('payment_panel'))).toHaveCount(0)
  await page.getByText('Поддержка', {exact: true}).last().tap()
  await app.expectRoute('supportChat')
})

test('the link to the discount packages shows them once each time, and the choice goes to analytics', async ({
  app,
  page,
  stand,
}) => {
  const follow = () => app.follow('kedesk-react-app://zelko.example/discount_packages')
  await app.open({as: 'marina'})
  await app.expectRoute('OrdersBoard')
  await follow()
  await page.getByText('Выбрать', {exact: true}).tap()
  await expect(page.getByRole('radio', {checked: true})).toContainText('30%')
  await page.getByText('50%', {exact: true}).tap()
  await page.getByText('Продолжить').tap()
  await page.getByText('Понятно').tap()
  await expect(page.getByTestId('discount_packages')).toBeHidden()

  // Turns each event into one line of screen, action and state. The trim removes the space left at
  // the end when there is no state, as in `main initiated`.
  const interactions = () =>
    sentEvents(stand, /WidgetInteracted/)
      .filter(({widget_name}) => widget_name === 'discount_packages')
      .map(({screen_name, interaction_type, widget_state = ''}) =>
        `${screen_name} ${interaction_type} ${widget_state}`.trim(),
      )
  // The first change of price, to 1990, comes without a tap, from the 30% that is chosen
  // beforehand; the second, to 4990, comes from the tap on 50%.
  await expect
    .poll(interactions)
    .toEqual([
      'main initiated',
      'onboarding continue selectedPrice=1990',
      'discounts price_changed selectedPrice=1990',
      'discounts price_changed selectedPrice=4990',
      'discounts continue selectedPrice=4990',
      'success close selectedPrice=4990',
    ])

  // The offer was closed with a choice made, yet following the link again has to bring it back.
  await follow()
  await expect(page.getByText('Пакеты скидок на отклики')).toBeVisible()
})

test("the server's message lies over the board until it is closed, and the server is told", async ({
  app,
  page,
  stand,
}) => {
  await app.open({as: 'irina'})
  await page.getByText('Понятно').tap()
  await expect(page.getByText('Бонусы за пополнение')).toBeHidden()
  // The message closes without waiting to be seen on the stand, so the request is polled for;
  // exactly one has to arrive.
  await expect.poll(() => sent(stand, 'hideUIElement')).toEqual([{type: 'top_up_promo'}])
})
