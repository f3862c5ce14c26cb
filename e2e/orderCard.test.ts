/*
 * Follows an order's card from the tap that opens it to the chat, the bid form or the top-up it
 * leads to. OrderCard and Board open and find things on the page, while the stand plays the
 * server: its rules hold, fail or replace chosen answers, and its order history and ledger are
 * changed directly. Much is proved by counting requests, so a count includes the loads of the
 * test's earlier steps. A held answer stops the app between request and result; the test looks at
 * that moment, then lets the answer go.
 */
import {createManageablePromise} from '@vandro/utils/promises'
import {createOrderHistory} from '~/stand/domains/board/createOrderHistory'
import {createOrders} from '~/stand/domains/board/createOrders'
import {orderIdOf} from '~/stand/domains/orderCard/orderKinds'
import {createLedger} from '~/stand/ledger/createLedger'
import {BidForm, MARINA} from './BidForm'
import {Board} from './Board'
import {OrderCard} from './OrderCard'
import {sentEvents} from './sentEvents'
import {expect, test} from './test'
import {expectAfterChecks} from './writes'

const SLOW_EVENTS = {timeout: 15_000}

test("a tap on a row shows the card's frame and asks for the order before the card's code has come", async ({
  app,
  stand,
}) => {
  const {page} = app
  const board = new Board(app, stand)
  const card = new OrderCard(app, stand)
  const order = board.orders.all()[0]
  // The gate for the card's code: the request for its script waits until res is called. The route
  // is set before the board opens, so that a script fetched ahead of the tap is held too.
  const code = createManageablePromise()
  await page.route(/OrderScreenBody[^/]*\.(js|bundle)\b/, route => code.promise.then(() => route.continue()))
  await board.open()

  await board.cardAt(0).tap()
  await expect(card.skeleton).toBeVisible()
  // Both requests have to go out while the code is still held; the hidden title below shows that
  // it is. The request carries the id as a number, the event at the end as the stand's order has
  // it.
  await expect
    .poll(() => card.requests('getOrder').map(({data}) => data))
    .toEqual([{order_id: Number(order?.id)}])
  await expect.poll(() => card.requests('ViewingOrder')).toHaveLength(1)
  await expect(card.title).toBeHidden()

  code.res()
  await expect(card.title).toHaveText(`${order?.title}`)
  await expect(card.screen.getByText(`${order?.description}`)).toBeVisible()
  await expect
    .poll(() => sentEvents(stand, /^OrderOpen$/), SLOW_EVENTS)
    .toMatchObject([{order_id: order?.id, from_page: 'board', board_type: 'new'}])
})

test('the bar takes over the title, a similar order opens over the card, and the return reloads it unseen', async ({
  app,
  stand,
}) => {
  const card = new OrderCard(app, stand)
  await card.start('exactPrice')
  const barTitle = card.screen.getByTestId('order_bar_title')
  await expect(barTitle).not.toBeInViewport({ratio: 0.5})

  const similar = card.screen.getByTestId('cross_sell')
  await similar.scrollIntoViewIfNeeded()
  await expect(barTitle).toBeInViewport({ratio: 0.9})
  await similar
    .getByTestId(/^order_snippet_view_/)
    .first()
    .tap()
  await expect.poll(() => card.requests('getOrder')).toHaveLength(2)

  // Held before the press, the third load cannot answer during the checks. The card must therefore
  // stay drawn and scrolled from what it already had; a skeleton in its place would hide the
  // similar orders.
  stand.rules.add({name: 'getOrder', hold: true})
  await app.phone(phone => phone.back())
  await expect.poll(() => card.requests('getOrder')).toHaveLength(3)
  await expect(app.page.getByTestId('order_screen')).toHaveCount(1)
  await expect(similar).toBeInViewport()
  await expect
    .poll(
      () => sentEvents(stand, /^BoardOrder(View|Click)$/).filter(event => event.board_type === 'cross-sell'),
      SLOW_EVENTS,
    )
    .toMatchObject([
      {action: 'BoardOrderView', board_order_index: 1, cross_sell_order_id: orderIdOf('exactPrice')},
      {action: 'BoardOrderClick', board_order_index: 0},
    ])
})

test('no order waits long for its similar ones: an open one not at all, and an answered one a second', async ({
  app,
  stand,
}) => {
  const card = new OrderCard(app, stand)
  // Held from the start, the similar orders never come by themselves. The open order has to be
  // usable without them, and the finished one gives up waiting after its second.
  stand.rules.add({name: 'KeSearchCrossSellItems', hold: true})
  await card.start('plain')
  await expect(card.screen.getByTestId('open_tariff_button')).toBeVisible()
  await expect(card.screen.getByTestId('cross_sell')).toBeHidden()
  await card.open('finished')

  const height = async () => (await card.title.boundingBox())?.y
  const before = await height()
  // Clearing takes the hold off later requests, and releasing lets the waiting ones answer. The
  // 200 then proves that the similar orders did arrive, but too late to be drawn.
  stand.rules.clear()
  stand.rules.release()
  await expect.poll(() => card.requests('KeSearchCrossSellItems').at(-1)?.status).toBe(200)
  // They would stand above the order, and push it from under the reader's finger.
  expect([await height(), await card.screen.getByTestId('cross_sell').count()]).toEqual([before, 0])
})

test('an order that failed to load comes with the retry, also without similar orders and the client', async ({
  app,
  stand,
}) => {
  const card = new OrderCard(app, stand)
  // Fails once, so the retry gets the order. The rule for similar orders has no limit, so they
  // fail after the retry too.
  stand.rules.add({name: 'getOrder', times: 1, status: 500})
  stand.rules.add({name: 'KeSearchCrossSellItems', status: 500})
  stand.rules.add({name: 'getKlientInfo', data: {name: 'Без контактов'}})
  await app.open({as: 'marina', with: {link: `kedesk-app://&sub1=order&sub2=${orderIdOf('plain')}`}})

  await app.page.getByRole('button', {name: 'Ещё раз'}).tap()
  await expect(card.title).toHaveText(`${stand.use(createOrders).byId(orderIdOf('plain'))?.title}`)
  await expect(card.screen.getByTestId('open_tariff_button')).toBeVisible()
  await expect(app.page.getByText('Без контактов')).toBeHidden()
})

test('a refusal with a reason leaves the card and takes the row off the board', async ({app, stand}) => {
  const {page} = app
  const board = new Board(app, stand)
  const card = new OrderCard(app, stand)
  await board.open()
  await board.cardAt(0).tap()
  await card.screen.getByText('Отказаться').tap()
  await page.getByText('Далеко ехать').tap()
  await page.getByText('Отказаться от заказа').last().tap()

  await app.expectRoute('OrdersBoard')
  await expect(board.cardAt(0)).toBeHidden()
})

test('documents of one name stay apart, and a failed download is never opened', async ({app, stand}) => {
  const {page} = app
  const card = new OrderCard(app, stand)
  await card.start('finished')

  async function read(name: string) {
    // The wait for the new page starts together with the tap, since a page that opened before the
    // wait would be missed.
    const [viewer] = await Promise.all([
      page.context().waitForEvent('page'),
      card.screen.getByText(name).tap(),
    ])
    const text = await viewer.locator('body').innerText()
    await viewer.close()
    return text
  }
  expect(await read('Список задач')).toContain('план работы')
  expect(await read('Удобное время')).toContain('написано в заказе')
  // Read again after the other document, to show that the other one did not take its place.
  expect(await read('Список задач')).toContain('план работы')
  // Three readings, and still one request for this file.
  expect(card.requests('/order-files/1/notes.txt')).toHaveLength(1)

  // The archive is tapped twice because a failed download could leave a file behind, which a
  // second tap would take for a good one. The message is closed each time, or it would still be
  // there to satisfy the next check.
  for (const name of ['Черновик', 'Весь архив', 'Весь архив']) {
    await card.screen.getByText(name).tap()
    await expect(page.getByText('При загрузке документа произошла ошибка')).toBeVisible()
    await page.getByRole('button', {name: 'Хорошо'}).tap()
  }
})

test('the tariff sheet keeps its choice under the help, and leads to the form of the chosen tariff', async ({
  app,
  stand,
}) => {
  const {page} = app
  const card = new OrderCard(app, stand)
  await card.start('tariffs')
  await card.screen.getByText('Написать клиенту').tap()
  const proceed = page.getByTestId('tariffs_continue_button')
  await page.getByTestId('tml_tariff_container').tap()
  await page.getByText('Оплата после заказа').tap()
  await expect(proceed).toContainText('Комиссия')

  // The help lies over the sheet, and back has to close the help alone. No tariff is chosen again
  // afterwards, so tml in the route shows that the choice was kept.
  await page.getByText('Детали').tap()
  await expect(page.getByText('Оплата за отклик')).toBeInViewport()
  await app.phone(phone => phone.back())
  await expect(page.getByText('Оплата за отклик')).toBeHidden()

  await proceed.tap()
  await app.expectRoute('bidOrderScreen', {orderId: orderIdOf('tariffs'), bidType: 'tml'})
})

test("the tariff bar's refusal shows on the card and takes the row off the board, and a specialist who is chosen answers in the chat", async ({
  app,
  stand,
}) => {
  const {page} = app
  const card = new OrderCard(app, stand)
  const row = page.getByTestId(`order_snippet_view_${orderIdOf('tariffs')}`)
  await new Board(app, stand).open()
  await row.tap()
  await card.screen.getByText('Отказаться').tap()
  await page.getByText('Далеко ехать').tap()
  // Added only now, so that the card's first load passes and the reload after the refusal is
  // caught. While it is held the skeleton shows; the answer then brings the status.
  stand.rules.add({name: 'getOrder', hold: true})
  await page.getByText('Отказаться от заказа').last().tap()
  await expect(card.skeleton).toBeVisible()
  stand.rules.clear()
  stand.rules.release()
  await expect(card.screen.getByTestId('status_component')).toHaveText('Вы отказались от заказа')
  await expect(card.screen.getByText('Отказаться', {exact: true})).toBeHidden()
  await app.phone(phone => phone.back())
  await expect(row).toBeHidden()

  stand.use(createOrderHistory).of(MARINA).stages.set(orderIdOf('plain'), 'awaited')
  await card.open('plain')
  await card.screen.getByText('Ответить клиенту').tap()
  await app.expectRoute('chat', {orderId: orderIdOf('plain'), fromPage: 'order_card'})
})

test('an open card learns unseen that its client has chosen the specialist: at the return to the app, and from a link to it', async ({
  app,
  stand,
}) => {
  const card = new OrderCard(app, stand)
  const {stages} = stand.use(createOrderHistory).of(MARINA)
  await card.start('plain')
  await expect(card.screen.getByText('Написать клиенту')).toBeVisible()

  stages.set(orderIdOf('plain'), 'awaited')
  // The hold makes "unseen" checkable: the reload is under way, and the title must stay where a
  // skeleton could have replaced it.
  stand.rules.add({name: 'getOrder', hold: true})
  await app.leaveAndReturn()
  await expect.poll(() => card.requests('getOrder')).toHaveLength(2)
  await expect(card.title).toBeVisible()
  stand.rules.clear()
  stand.rules.release()
  await expect(card.screen.getByText('Ответить клиенту')).toBeVisible()

  // Undone on the stand, so that the link has something to bring. It leads to the order whose card
  // is already open, and the third request is its reload: one came from the start, one from the
  // return.
  stages.delete(orderIdOf('plain'))
  await app.follow(`kedesk-app://&sub1=order&sub2=${orderIdOf('plain')}`)
  await expect(card.screen.getByText('Написать клиенту')).toBeVisible()
  expect(card.requests('getOrder')).toHaveLength(3)
})

test('a button that asks for a top-up leads to the form of the reloaded order once the money has come', async ({
  app,
  stand,
}) => {
  const {page} = app
  const form = new BidForm(app, stand)
  const buttons = {zayavka: {label: 'Откликнуться', action: {type: 'open_balance_modal'}}}
  const order = {id: orderIdOf('exactPrice'), subjects: 'Заказ', full_view: {form: {buttons}}}
  // Used up by the first load, which gets the button that asks for money. The reload after the
  // payment finds no rule and gets the stand's own order, whose form can be shown.
  stand.rules.add({name: 'getOrder', times: 1, data: {order}})
  await page.clock.install()
  await form.card.start('exactPrice')

  await form.card.screen.getByText('Откликнуться').tap()
  await expect(page.getByTestId('balance_modal_view')).toContainText(
    /Чтобы откликнуться, пополните баланс.*VISA \*4242/,
  )
  await page.getByTestId('submit_payment_button').tap()
  await expectAfterChecks(page, 'К отклику')
  await page.getByText('К отклику').tap()

  await app.expectRoute('bidOrderScreen', {orderId: order.id})
  await expect(form.price).toBeVisible()
})

test('the price table opens once its sheet is there, and an order without it is left usable', async ({
  app,
  stand,
}) => {
  const card = new OrderCard(app, stand)
  // Undefined means that the request to open the table has been used up or dropped. Object covers
  // a route without params.
  const asksForTable = async () => Object((await app.route())?.params).openStandardPriceTableOnMount
  const request = {openStandardPriceTableOnMount: true}
  await card.start('exactPrice')

  await app.dontRepeatLoads()
  // The error is given once, so a repeated load would succeed and open the table; that is why
  // repeats are ruled out first.
  stand.rules.add({name: 'ZelkoStandardOrderWidget', times: 1, status: 500})
  for (const kind of ['plain', 'standard'] as const) {
    await card.open(kind, request)
    await expect.poll(asksForTable).toBeUndefined()
    await app.expectRoute('orderDetailsScreen')
  }

  await app.phone(phone => phone.back())
  await expect(app.page.getByTestId('order_screen')).toHaveCount(2)
  stand.rules.add({name: 'ZelkoStandardOrderWidget', times: 1, hold: true})
  await card.open('standard', request)
  // The failed load from the loop is the first, this held one the second; the other cards asked
  // for no table. While it is held the flag stays in the route, and the table opens after the
  // release.
  await expect.poll(() => card.requests('ZelkoStandardOrderWidget')).toHaveLength(2)
  await app.expectRoute('orderDetailsScreen', request)
  stand.rules.release()
  await app.expectRoute('portalHost', {name: 'ZelkoStandardPriceTableModal'})

  await app.phone(phone => phone.back())
  await app.expectRoute('orderDetailsScreen')
  expect(await asksForTable()).toBeUndefined()
})

test('an order that is assigned automatically is paid once on the card, and its chat opens', async ({
  app,
  stand,
}) => {
  const card = new OrderCard(app, stand)
  await card.start('autoAssigned')
  await expect(card.screen.getByText('С баланса')).toBeVisible()
  const sum = await card.screen.getByTestId('payment_amount').innerText()
  await expect(card.screen.getByTestId('submit_payment_button')).toHaveText(`Взять за ${sum}`)
  // Two quick clicks must make one payment. The claims are counted once the chat is open.
  await card.screen.getByTestId('submit_payment_button').dblclick()

  await app.expectRoute('chat', {orderId: orderIdOf('autoAssigned')})
  expect(card.requests('claimOrder')).toHaveLength(1)
})

test('a photo opens over the card, and the back button closes only the photo', async ({app, stand}) => {
  const card = new OrderCard(app, stand)
  await card.start('infoSlide')
  const photo = card.screen.getByTestId('order_photo').nth(2)
  await photo.evaluate(element => element.scrollIntoView({inline: 'center', block: 'nearest'}))
  await expect(card.screen.getByTestId('order_photo_counter')).toHaveText('3/7')

  await photo.tap()
  const viewer = app.page.getByTestId('ImageGallery')
  await expect(viewer).toContainText(/3\D+7/)
  await app.phone(phone => phone.back())
  await expect(viewer).toBeHidden()
  await app.expectRoute('orderDetailsScreen')
})

test('a chosen specialist comes into the chat at a second try, and not once the card was left', async ({
  app,
  stand,
}) => {
  const card = new OrderCard(app, stand)
  const toChat = () => card.screen.getByText('Перейти в чат').tap()
  // Each rule serves one request, in this order: the first is held, the second loses its answer,
  // and the third, made by the retry, goes through.
  stand.rules.add({name: 'joinChatNk', hold: true, times: 1})
  stand.rules.add({name: 'joinChatNk', drop: 'after', times: 1})
  await card.start('toTake')
  await toChat()
  await expect.poll(() => card.requests('joinChatNk')).toHaveLength(1)
  await app.phone(phone => phone.back())
  // The wait is set up before the release and awaited after it, or a quick answer could pass
  // unnoticed. The missing chat proves something only when the answer has been read to its end.
  const lateAnswer = app.page.waitForResponse(answer => !!answer.request().postData()?.includes('joinChatNk'))
  stand.rules.release()
  await (await lateAnswer).finished()
  await card.open('toTake')
  await expect(app.page.getByTestId('chat_header_container')).toHaveCount(0)

  await toChat()
  await app.page.getByRole('button', {name: 'Ещё раз'}).tap()
  await app.expectRoute('ordersChat', {orderId: Number(orderIdOf('toTake'))})
})

test('an order that is taken in its chat leaves the board', async ({app, stand}) => {
  const board = new Board(app, stand)
  await board.open()
  const row = board.card({id: orderIdOf('toTake')})
  await board.scrollTo(row)
  await row.tap()
  await new OrderCard(app, stand).screen.getByText('Перейти в чат').tap()
  await app.page.getByTestId('msngr_r_take').tap()
  await expect(app.page.getByText(/^Вы взяли заказ\./).last()).toBeVisible()
  // The chat and the card lie above the board, so one press may not reach it. The block is
  // repeated, a press and a look at the route each time.
  await expect(async () => {
    await app.phone(phone => phone.back())
    await app.expectRoute('OrdersBoard')
  }).toPass()
  await expect(row).toBeHidden()
})

test("a card over another order's chat leads to its own chat, and a card over its own goes back to it", async ({
  app,
  stand,
}) => {
  const card = new OrderCard(app, stand)
  const finished = {orderId: orderIdOf('finished')}
  await new Board(app, stand).open()
  // Puts the chat of another order under the card. The first tap then has to open the card's own
  // chat on top, which keeps that card below it.
  await app.phone(
    (phone, orderId) => phone.app.navigation.goTo('ordersChat', {orderId}),
    orderIdOf('tariffs'),
  )

  await card.open('finished')
  await card.screen.getByText('Перейти в чат').tap()
  await app.expectRoute('chat', finished)

  // Now the finished order's chat lies right below the second card. The tap goes back to it: two
  // cards become one, where a newly opened chat would have left both.
  await card.open('finished')
  await expect(app.page.getByTestId('order_screen')).toHaveCount(2)
  await card.screen.getByText('Перейти в чат').tap()
  await expect(app.page.getByTestId('order_screen')).toHaveCount(1)
  await app.expectRoute('chat', finished)
})

test('a phone is dialled whole, and the chat hears of it', async ({app, stand}) => {
  const card = new OrderCard(app, stand)
  await card.start('finished')
  await card.screen.getByText('+7 916 555-****').tap()

  await expect.poll(() => card.requests('obmenKont')).toHaveLength(1)
  // The card shows the last digits as asterisks, while the link handed to the phone has to hold
  // them.
  expect(JSON.stringify(await app.phone(phone => phone.calls('links')))).toContain('tel:+7 916 555-01-42')
})

test('a card asks for no more money once that is there, although nothing proves its top-up', async ({
  app,
  page,
  stand,
}) => {
  const card = new OrderCard(app, stand)
  stand.use(createLedger).setBalance(MARINA, 49_500)
  await card.start('disabled')
  await card.screen.getByText('Пополнить баланс').tap()
  await page.getByTestId('amount_input').fill('1000')
  await expect(page.getByTestId('payment_method_selector')).toContainText('VISA')
  // Added after the payment method is shown and before the payment. The transactions keep failing,
  // so they cannot confirm the top-up; the notice has to go because of the balance itself.
  stand.rules.add({name: 'BalanceTransactions', status: 500})
  await page.getByTestId('submit_payment_button').tap()

  await app.expectToast('Пополнение ещё проверяется')
  await expect(card.screen.getByText('Нельзя откликнуться')).toBeHidden()
})

test("a notice's button leads to its page", async ({app, stand}) => {
  const card = new OrderCard(app, stand)
  await card.start('disabled')
  await card.screen.getByText('Открыть анкету').tap()
  await app.expectRoute('profileScreen')
})
