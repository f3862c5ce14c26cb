import {createAccounts, SAMPLE_ACCOUNTS} from '~/stand/accounts'
import {createBids} from '~/stand/domains/bids/createBids'
import {createOrders} from '~/stand/domains/board/createOrders'
import {orderIdOf} from '~/stand/domains/orderCard/orderKinds'
import {createProfiles} from '~/stand/domains/profile/createProfiles'
import {createLedger} from '~/stand/ledger/createLedger'
import type {App} from './App'
import {BidForm, MARINA} from './BidForm'
import {Board} from './Board'
import {Login} from './Login'
import {sentEvents} from './sentEvents'
import {expect, test} from './test'
import {COUNTS, noteCount, watchRenders} from './watchRenders'
import {pressAgain} from './writes'

const PAID_ORDER = orderIdOf('leadGeneration')
const CHAT = {orderId: Number(PAID_ORDER), fromOrder: true}
const COMMENT = 'Добрый день! Могу завтра.'
const SLOW = {timeout: 15_000}

/** Goes back from the form of the other order. Beneath its card lies the paid order's, and no form of the bid that is done. */
async function expectNoFormBeneath(app: App) {
  for (const orderId of [orderIdOf('exactPrice'), PAID_ORDER]) {
    await app.phone(phone => phone.back())
    await app.expectRoute('orderDetailsScreen', {orderId})
  }
}

test('from the board through the card to a bid with a template, paid from the balance, and into the chat', async ({
  app,
  stand,
}) => {
  const board = new Board(app, stand)
  const form = new BidForm(app, stand)
  await board.open()
  await board.card({id: PAID_ORDER}).tap()
  await form.openFromCard()

  await form.price.fill('')
  // The kopecks are cut off, and don't make 150050.
  await form.price.pressSequentially('1500,50')
  await form.comment.fill(' Добрый день! ')
  await form.screen.getByText('Уточнить время').tap()
  await form.button.tap()

  await app.expectRoute('chat', CHAT)
  const text = 'Добрый день! Подскажите, какие дни и время вам удобны? Могу начать на этой неделе.'
  await expect(app.page.getByText(text).last()).toBeVisible()
  expect(form.bids()).toMatchObject([{order_id: CHAT.orderId, nk_stoim: 1500, nk_edizm: 2, nk_comment: text}])
  expect(form.money()).toEqual(['bid -171'])
  expect(form.sent('setUsedTemplate')).toEqual([{id: 2}])

  await app.phone(phone => phone.back())
  await app.expectRoute('orderDetailsScreen')
  await expect(form.card.screen.getByText('Написать клиенту')).toBeHidden()
  await app.phone(phone => phone.back())
  await expect(board.card({id: PAID_ORDER}).getByText('Вы откликнулись')).toBeVisible()
  const balance = Math.floor(stand.use(createLedger).balance(MARINA))
  await expect(app.page.getByTestId('balance_tab')).toContainText(String(balance))
  await expect
    .poll(() => sentEvents(stand, /^OrderZayavka(Sent|ScreenBack)$/), SLOW)
    .toMatchObject([
      {action: 'OrderZayavkaSent', payment_method: 'fromBalance', zayavka_edizm: 'час', from_page: 'board'},
    ])
})

for (const rules of [[], [{name: 'claimOrder', drop: 'after', times: 1} as const]]) {
  const how = rules.length ? 'without an answer' : 'with an answer'
  test(`a short balance: the bid is paid on the bank's page, confirmed once ${how}, and leads to the chat`, async ({
    app,
    stand,
  }) => {
    const form = new BidForm(app, stand)
    for (const rule of rules) stand.rules.add(rule)
    stand.use(createLedger).setBalance(MARINA, 10)
    await form.start('leadGeneration')
    await form.comment.fill(COMMENT)
    await form.payWith('Новая карта')
    await form.button.tap()
    await app.page.getByText('Не сейчас').tap()
    await app.page.frameLocator('iframe').getByRole('button', {name: 'Оплатить'}).tap()

    await app.expectRoute('orderDetailsScreen', {orderId: PAID_ORDER})
    await expect.poll(() => app.route(), SLOW).toMatchObject({name: 'chat', params: CHAT})
    expect(form.sent('claimOrder')).toMatchObject([
      {checkTransaction: true, price: '171', nk_comment: COMMENT},
    ])
    expect(form.bids()).toHaveLength(1)
    expect(form.money()).toEqual([expect.stringMatching(/^topUp/), 'bid -171'])
    expect(stand.use(createLedger).balance(MARINA)).toBe(10)
  })
}

test("a payment cancelled on the bank's page loses nothing of what was typed and chosen", async ({
  app,
  stand,
}) => {
  const form = new BidForm(app, stand)
  await form.start('leadGeneration')
  await form.price.fill('1500')
  await form.comment.fill(COMMENT)
  await form.payWith('Новая карта')
  await form.button.tap()
  await app.page.getByText('Не сейчас').tap()
  await app.page.frameLocator('iframe').getByRole('button', {name: 'Отмена'}).tap()
  await expect(app.page.getByText('Оплата не получена')).toBeVisible(SLOW)
  await app.page.getByRole('button', {name: 'OK'}).tap()

  // Whoever goes back to read the order once more finds it again.
  for (let visit = 0; visit < 2; visit++) {
    await form.openFromCard()
    await expect(form.comment).toHaveValue(COMMENT)
    if (visit === 0) await app.phone(phone => phone.back())
  }
  await expect(form.screen.getByTestId('payment_method_selector')).toHaveText('Новая карта')
  await form.payWith('С баланса')
  await form.button.tap()

  await app.expectRoute('chat', CHAT)
  expect(form.bids()).toMatchObject([{nk_stoim: 1500, nk_comment: COMMENT}])
  expect(form.money()).toEqual(['bid -171'])
})

test('neither a link nor the end of the app takes a half-written bid away, and a form that is closed by hand is forgotten', async ({
  app,
  stand,
}) => {
  const form = new BidForm(app, stand)
  await form.start('exactPrice')
  const offered = await form.price.inputValue()
  await form.price.fill('2000')
  await form.comment.fill(COMMENT)
  await expect(form.screen.getByTestId('possible_price')).toContainText('135 ₽')
  const asked = form.sent('calcPrice').length

  await app.follow('kedesk-react-app://zelko.example/orders')
  await app.expectRoute('OrdersBoard')
  await form.card.open('exactPrice')
  await form.openFromCard()
  await expect(form.comment).toHaveValue(COMMENT)
  await expect(form.price).toHaveValue('2000')
  await expect.poll(() => form.sent('calcPrice').slice(asked)).toMatchObject([{nk_stoim: 2000}])

  // The phone ends the app while the specialist looks something up in another one.
  await app.phone(phone => phone.state('background'))
  await app.open()
  await form.card.open('exactPrice')
  await form.openFromCard()
  await expect(form.comment).toHaveValue(COMMENT)
  await expect(form.price).toHaveValue('2000')

  await form.screen.getByTestId('bid_form_back').tap()
  await expect(form.screen).toBeHidden()
  await form.openFromCard()
  await expect(form.comment).toHaveValue('')
  await expect(form.price).toHaveValue(offered)
})

test('a bid that meets the end of its session is there after the next login, but for nobody else', async ({
  app,
  stand,
}) => {
  const form = new BidForm(app, stand)
  const login = new Login(app, stand)
  await form.start('exactPrice')
  await form.comment.fill(COMMENT)
  stand.use(createAccounts).endSessions(MARINA)
  await form.button.tap()
  await app.expectRoute('onboarding')

  await login.signIn('00')
  await app.expectRoute('OrdersBoard')
  await form.card.open('exactPrice')
  await form.openFromCard()
  await expect(form.comment).toHaveValue(COMMENT)

  await app.phone(phone => phone.app.navigation.goTo('authStack', {shouldLogoutOnMount: true}))
  await app.expectRoute('onboarding')
  expect(await app.stored('unfinished')).toContain(COMMENT)
  await login.signIn('09')
  await app.expectRoute('OrdersBoard')
  await expect.poll(() => app.stored('unfinished')).toBeNull()
})

test('while a page outside the app waits for its payment, the form takes no second one, and a late payment counts', async ({
  app,
  stand,
}) => {
  const form = new BidForm(app, stand)
  await form.start('leadGeneration')
  await form.comment.fill(COMMENT)
  await form.payWith('Северный банк')
  const bankPage = app.page.context().waitForEvent('page')
  await form.button.tap()
  const bank = await bankPage

  await expect(form.button).toBeHidden({timeout: 1000})
  await expect(app.page.getByText('Оплата не получена')).toBeVisible(SLOW)
  expect([form.bids(), form.money()]).toEqual([[], []])

  await bank.getByRole('button', {name: 'Оплатить'}).click()
  await expect.poll(form.bids).toHaveLength(1)
  await app.page.getByRole('button', {name: 'OK'}).tap()
  // The app has looked for some seconds, and looks again at each return to it.
  await app.leaveAndReturn()
  await app.expectRoute('chat', CHAT)
  await app.phone(phone => phone.back())
  await expect(form.card.screen.getByTestId('status_component')).toHaveText('Вы откликнулись')
  await app.phone(phone => phone.back())
  await expect(new Board(app, stand).card({id: PAID_ORDER}).getByText('Вы откликнулись')).toBeVisible()
})

test("a bank's page outside the app takes nobody out of the bid that he writes to another client meanwhile", async ({
  app,
  stand,
}) => {
  const form = new BidForm(app, stand)
  await form.start('leadGeneration')
  await form.comment.fill(COMMENT)
  await form.payWith('Северный банк')
  const bankPage = app.page.context().waitForEvent('page')
  stand.rules.add({name: 'claimOrder', hold: true})
  await form.button.tap()
  await (await bankPage).getByRole('button', {name: 'Оплатить'}).click()
  await form.card.open('exactPrice')
  await form.openFromCard()
  await form.comment.fill('Другому клиенту')

  await expect.poll(() => form.sent('claimOrder'), SLOW).toHaveLength(1)
  stand.rules.release()
  await expect.poll(() => form.sent('rkeGetOrdersStatus')).not.toHaveLength(0)
  await app.expectRoute('bidOrderScreen', {orderId: orderIdOf('exactPrice')})
  await expect(form.comment).toHaveValue('Другому клиенту')
  await expectNoFormBeneath(app)
})

test('a double tap sends one bid; one that has got lost can be sent again as it was typed, one that has arrived is found', async ({
  app,
  stand,
}) => {
  const form = new BidForm(app, stand)
  await form.start('exactPrice')
  await form.price.fill('2000')
  await form.comment.fill(COMMENT)
  await expect(form.screen.getByTestId('possible_price')).toContainText('135 ₽')
  stand.rules.add({name: 'claimOrder', drop: 'before', times: 1})
  stand.rules.add({name: 'claimOrder', drop: 'after', times: 1})

  await form.button.evaluate((button: HTMLElement) => {
    button.click()
    button.click()
  })
  await app.expectToast('Отклик мог уйти')
  expect(form.sent('claimOrder')).toHaveLength(1)
  await expect(form.comment).toHaveValue(COMMENT)
  await expect(form.price).toHaveValue('2000')

  await form.button.tap()
  await app.page.getByRole('button', {name: 'Отправить ещё раз'}).tap()
  await app.expectRoute('orderDetailsScreen')
  expect(form.sent('claimOrder')).toHaveLength(2)
  expect(form.bids()).toHaveLength(1)
  expect(form.money()).toEqual(['bid -135'])
})

test('a bid waits for no word of its cost: it leaves at once, with the price as it was corrected last', async ({
  app,
  stand,
}) => {
  const form = new BidForm(app, stand)
  await form.start('exactPrice')
  await form.comment.fill(COMMENT)
  stand.rules.add({name: 'calcPrice', hold: true})
  await form.price.fill('9000')
  await form.screen.getByTestId('price_range_access_view').getByRole('switch').tap()
  await form.screen.getByTestId('price_max_edit_text').fill('3000')
  await form.button.tap()
  await expect.poll(form.money).toEqual(['bid -180'])
})

test('a bid that fails for want of network can be sent again at once', async ({app, stand}) => {
  const form = new BidForm(app, stand)
  await form.start('leadGeneration')
  await form.comment.fill(COMMENT)
  await app.page.context().setOffline(true)
  await form.button.tap()
  await app.expectToast('Произошла ошибка отправки отклика')
  await expect(form.button).toBeEnabled()
  await app.page.context().setOffline(false)
  await pressAgain(form.button, () => form.sent('claimOrder').length > 0)
  await app.expectRoute('chat', CHAT)
})

test('a bid leaves the similar orders on its card, and asks for no others', async ({app, stand}) => {
  const form = new BidForm(app, stand)
  await form.card.start('standard')
  stand.rules.add({name: 'KeSearchCrossSellItems', status: 500})
  await form.openFromCard()
  await form.button.tap()
  await expect(form.card.screen.getByTestId('status_component')).toHaveText('Вы откликнулись')
  await expect(form.card.screen.getByTestId('cross_sell')).toContainText('Заказы рядом')
  expect(form.sent('KeSearchCrossSellItems')).toHaveLength(1)
})

test('a bonus that has expired is not paid in money: the new price is shown first', async ({app, stand}) => {
  const form = new BidForm(app, stand)
  const price = form.screen.getByTestId('payment_amount')
  await form.start('leadGeneration')
  await form.comment.fill(COMMENT)
  await expect(price).toHaveText('86 ₽')
  stand.use(createProfiles).of(SAMPLE_ACCOUNTS.marina).bonuses = []

  await form.button.tap()
  await expect(app.page.getByText('Новая цена — 171 ₽. Деньги не списаны.')).toBeVisible()
  await app.page.getByRole('button', {name: 'OK'}).tap()
  await expect(price).toHaveText('171 ₽')
  expect(form.money()).toEqual([])
  await expect(form.comment).toHaveValue(COMMENT)
  await form.button.tap()
  await expect.poll(form.money).toEqual(['bid -171'])
})

test('a card that has not heard of the bid opens no form for a second one', async ({app, stand}) => {
  const form = new BidForm(app, stand)
  await form.card.start('leadGeneration')
  const order = stand.use(createOrders).byId(PAID_ORDER)
  if (order) stand.use(createBids).place(SAMPLE_ACCOUNTS.marina, order, {order_id: CHAT.orderId})

  await form.card.screen.getByText('Написать клиенту').tap()

  await expect(app.page.getByText(/нельзя откликнуться/)).toBeVisible()
  await expect(form.comment).toBeHidden()
  await form.screen.getByTestId('bid_form_back').tap()
  await app.expectRoute('orderDetailsScreen')
})

test('a saved card has paid and the answer is lost: the bid is found and leads on, and nothing is told as failed', async ({
  app,
  stand,
}) => {
  const form = new BidForm(app, stand)
  await form.start('leadGeneration')
  await form.comment.fill(COMMENT)
  await form.payWith('VISA')
  stand.rules.add({name: 'createPayment', drop: 'after', times: 1})

  await form.button.tap()
  await app.expectRoute('chat', CHAT)
  await expect(app.page.getByRole('alertdialog')).toBeHidden()
  expect(form.sent('createPayment')).toHaveLength(1)
  expect(form.money()).toEqual([expect.stringMatching(/^topUp/), 'bid -171'])
})

test('an answer that comes after the form was left by hand leaves the card open', async ({app, stand}) => {
  const form = new BidForm(app, stand)
  await form.start('standard')
  await expect(form.price).not.toBeEditable()
  // The button stands right above the keyboard, and leaves the form its room.
  await app.phone(phone => phone.keyboard(300))
  await expect.poll(async () => (await form.button.boundingBox())?.y).toBeLessThan(600)
  await form.button.hover({trial: true})
  await expect(form.price).toBeInViewport()
  stand.rules.add({name: 'claimOrder', hold: true})
  await form.button.tap()
  await expect.poll(form.bids).toMatchObject([{nk_stoim: 5000}])
  await form.screen.getByTestId('bid_form_back').tap()
  await expect(form.screen).toBeHidden()

  stand.rules.release()
  await expect(form.card.screen.getByTestId('status_component')).toHaveText('Вы откликнулись')
  await app.expectRoute('orderDetailsScreen')
})

test('a bid that leads to its chat leaves alone who writes another bid by then', async ({app, stand}) => {
  const form = new BidForm(app, stand)
  await form.start('leadGeneration')
  await form.comment.fill(COMMENT)
  stand.rules.add({name: 'claimOrder', hold: true})
  await form.button.tap()
  await expect.poll(form.bids).toHaveLength(1)
  await form.card.open('exactPrice')
  await form.openFromCard()

  stand.rules.release()
  await expect.poll(() => form.sent('rkeGetOrdersStatus')).not.toHaveLength(0)
  await form.comment.fill('Другому клиенту')
  await app.expectRoute('bidOrderScreen', {orderId: orderIdOf('exactPrice')})

  await expectNoFormBeneath(app)
})

test(
  'a letter redraws only its field, the newest price hint wins, and a faulty form sends nothing',
  COUNTS,
  async ({app, stand}) => {
    const form = new BidForm(app, stand)
    const renders = await watchRenders(app.page)
    await form.start('exactPrice')
    await form.button.tap()
    await form.comment.fill('Д')
    await form.button.tap()

    stand.rules.add({name: 'calcPrice', match: {nk_stoim: 1000}, hold: true})
    await form.price.fill('1000')
    await expect.poll(() => form.sent('calcPrice')).toHaveLength(1)
    await form.price.fill('3000')
    const hint = form.screen.getByTestId('possible_price')
    await expect(hint).toContainText('При цене 3000 ₽')
    const lateAnswer = app.page.waitForResponse(async response =>
      (await response.text().catch(() => '')).includes('1000 ₽'),
    )
    stand.rules.release()
    await lateAnswer

    await form.comment.focus()
    // A timer or a late answer may draw elsewhere during one letter; a fault would during each.
    let drawn = {inside: 0, outside: 1}
    for (let length = 2; length <= 4 && drawn.outside > 0; length++) {
      await renders.forget()
      await form.comment.pressSequentially('а')
      await expect(form.screen.getByText(`${length} / 500`)).toBeVisible()
      drawn = await renders.countAround('comment_block')
    }
    const {inside, outside} = drawn
    expect(noteCount('Bid: renders in the comment for a letter', inside)).toBeGreaterThan(0)
    expect(noteCount('Bid: renders elsewhere', outside)).toBe(0)
    await expect(hint).toContainText('При цене 3000 ₽')
    expect(form.sent('claimOrder')).toEqual([])
  },
)

test('the return from the banner reloads the order: its new offer is sent, with what was typed', async ({
  app,
  stand,
}) => {
  const form = new BidForm(app, stand)
  await form.start('leadGeneration')
  await form.comment.fill(COMMENT)
  const elements = [
    {name: 'stavka', value: '700'},
    {name: 'comments4client', value: 'От сервера'},
  ]
  const bidForms = {zayavka: {bidSlideData: {price_hsh: 'new offer', elements}}}
  stand.rules.add({name: 'getOrder', data: {order: {id: PAID_ORDER, full_view: {bidForms}}}})

  await form.screen.getByTestId('comfort_subscription_banner').tap()
  await expect.poll(async () => (await app.route())?.name).not.toBe('bidOrderScreen')
  await app.phone(phone => phone.back())
  await expect(form.price).toHaveValue('700')
  await expect.poll(() => form.sent('calcPrice')).toMatchObject([{nk_stoim: 700}])
  await form.button.tap()

  await expect
    .poll(() => form.sent('claimOrder'))
    .toMatchObject([{price_hsh: 'new offer', nk_stoim: 700, nk_comment: COMMENT}])
})

test("a chat's form needs neither a kind of bid nor a loaded order, and outlives a look at the card", async ({
  app,
  stand,
}) => {
  const form = new BidForm(app, stand)
  await new Board(app, stand).open()
  await app.phone(
    (phone, orderId) => phone.app.navigation.goTo('bidOrderScreenForChat', {orderId}),
    CHAT.orderId,
  )
  await form.comment.fill(COMMENT)
  await expect(app.page.getByRole('button', {name: 'Назад'})).toHaveCount(1)
  await form.screen.getByTestId('bid_form_client').tap()
  await expect(app.page.getByTestId('client_name_row')).toBeVisible()
  await app.phone(phone => phone.back())
  await form.screen.getByTestId('order_preview').tap()
  await expect(form.card.title).toBeVisible()
  await app.phone(phone => phone.back())
  await expect(form.card.screen).toBeHidden()

  await form.button.tap()
  await app.expectRoute('chat', CHAT)
  expect(form.bids()).toMatchObject([{is_lidgen: true, nk_comment: COMMENT}])
})

test("a chat's form whose order didn't come loads it at a press, and never says that the order can't be answered", async ({
  app,
  page,
  stand,
}) => {
  const form = new BidForm(app, stand)
  await new Board(app, stand).open()
  stand.rules.add({name: 'getOrder', drop: 'before'})
  await app.phone(
    (phone, orderId) => phone.app.navigation.goTo('bidOrderScreenForChat', {orderId}),
    CHAT.orderId,
  )
  await page.getByRole('button', {name: 'Отмена'}).tap()
  await expect(form.screen).not.toContainText('нельзя откликнуться')
  stand.rules.clear()
  await form.screen.getByText('Обновить').tap()
  await expect(form.comment).toBeVisible()
})

test('a question to the client is paid by the card that was chosen on the page before its form', async ({
  app,
  stand,
}) => {
  const form = new BidForm(app, stand)
  await form.card.start('infoSlide')
  await form.card.screen.getByText('Уточнить детали').tap()
  await form.payWith('VISA')
  await app.page.getByText('Дальше', {exact: true}).tap()
  await form.comment.fill('Какая площадь?')
  await form.button.tap()

  await app.expectRoute('chat', {orderId: Number(orderIdOf('infoSlide'))})
  expect(form.sent('claimPpkOrder')).toMatchObject([
    {bank_card_id: expect.stringMatching(/^[1-9]/), send_contacts: false},
  ])
  expect(form.money()).toEqual(['topUp 90', 'bid -90'])
})

for (const os of ['android', 'ios']) {
  test(`the whole comment that is typed stays above the pay panel: ${os}`, async ({app, stand}) => {
    const form = new BidForm(app, stand)
    await form.start('leadGeneration', {os})
    await expect(form.screen.getByText('С баланса')).toBeVisible()
    await form.comment.tap()
    await app.phone(phone => phone.keyboard(300))
    const roomBelow = async () => {
      const comment = await form.screen.getByTestId('comment_block').boundingBox()
      const panel = await form.screen.getByTestId('payment_panel').boundingBox()
      return comment && panel && panel.y - comment.y - comment.height
    }
    await expect.poll(roomBelow).toBeGreaterThan(0)
  })
}

test.describe('on a small phone', () => {
  const size = {width: 360, height: 640}
  test.use({viewport: size, screen: size})

  test('the field at fault comes into sight, and one that is typed in stays above the keyboard', async ({
    app,
    stand,
  }) => {
    const form = new BidForm(app, stand)
    await form.start('exactPrice')
    await form.screen.getByTestId('order_preview').scrollIntoViewIfNeeded()
    // Only its lines are counted, without the padding around them.
    const whole = {ratio: 0.7}
    await expect(form.comment).not.toBeInViewport(whole)
    await form.button.tap()
    await expect(form.comment).toBeInViewport(whole)

    await form.price.tap()
    await app.phone(phone => phone.keyboard(300))
    await expect(form.price).toBeInViewport({ratio: 1})
  })
})
