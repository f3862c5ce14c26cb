/*
 * Checks how an order is refused by swiping its card off the board, and how it comes back after an
 * undo, a failure or a form closed unsent. Each test starts with `openBoard`, which fixes on the
 * first card, and then compares the card's position, the requests in the stand's journal and the
 * orders the stand holds as refused. The page runs ahead of the server, so many tests hold the
 * request to look at the time before its answer. Orders that ask for reasons are refused through a
 * form, and their refusal goes out as `updateKEForm`.
 */
import {SAMPLE_ACCOUNTS} from '~/stand/accounts'
import {createOrderHistory} from '~/stand/domains/board/createOrderHistory'
import {createOrders} from '~/stand/domains/board/createOrders'
import type {Stand} from '~/stand/startStand'
import type {App} from './App'
import {Board} from './Board'
import {Form} from './Form'
import {drag, expectGlide, middleOf} from './gestures'
import {sentEvents} from './sentEvents'
import {expect, test} from './test'
import {pressAgain} from './writes'

/**
 * What the server believes in the end, as opposed to what was asked of it. The copy into an array
 * lets `toEqual` compare it with a plain list.
 */
const refusedIds = (stand: Stand) => [...stand.use(createOrderHistory).of(SAMPLE_ACCOUNTS.marina.id).refused]

/**
 * The ending fits both `OrderRefuse` and `CancelOrderRefuse`, so a refusal and its undo stand in
 * one list in the order of their arrival.
 */
const requests = (stand: Stand) => stand.journal.entries.filter(({name}) => name.endsWith('OrderRefuse'))

/**
 * The pattern has no end, so `BoardOrderHideConfirm` passes too. Clicks are let in so that a swipe
 * mistaken for a tap on the card would spoil the expected list.
 */
const hideEvents = (stand: Stand) => sentEvents(stand, /^BoardOrder(Hide|Click)/).map(({action}) => action)

async function openBoard(app: App, stand: Stand, {asksForReasons = false} = {}) {
  const {page} = app
  // Has to happen before the board opens, so that the orders it loads already carry the setting.
  for (const order of stand.use(createOrders).all()) order.asksRefuseReasons = asksForReasons
  await new Board(app, stand).open()
  // The id is read once and the card is then found by it. A plain `.first()` would point to the
  // next order as soon as this one is gone.
  const testID = await page
    .getByTestId(/^ORDER_SNIPPET_TEST_ID_/)
    .first()
    .getAttribute('data-testid')
  const card = page.getByTestId(testID ?? '')
  return {
    card,
    orderId: testID?.replace(/\D/g, ''),
    snackbar: page.getByTestId('snippet_refuse_snackbar'),
    // Zero is the card's resting place; a card that has no box gives undefined.
    left: async () => (await card.boundingBox())?.x,
    // The drag starts at 380 across, near the right edge: by -280 it ends at 100, by -120 at 260.
    swipe: async (x = -280, speed?: number) =>
      drag(page, {...(await middleOf(card)), x: 380}, {by: {x}, speed}),
  }
}

test('a short drag springs back; a long one hides the order for good, and the next glides into its place', async ({
  app,
  stand,
}) => {
  const {card, orderId, snackbar, left, swipe} = await openBoard(app, stand)
  // Too short to refuse: the card returns to zero and nothing is sent. The default of -280 below
  // is long enough.
  await swipe(-120)
  await expect.poll(left).toBe(0)
  expect(requests(stand)).toEqual([])

  // The place and the next card's id must be taken before the swipe, for afterwards the first is
  // empty and the second has moved.
  const place = await card.boundingBox()
  const nextId = await app.page
    .getByTestId(/^ORDER_SNIPPET_TEST_ID_/)
    .nth(1)
    .getAttribute('data-testid')
  const next = app.page.getByTestId(String(nextId))
  await expectGlide(next, async () => {
    await swipe()
    await expect(snackbar).toContainText('Заказ скрыт')
    await expect.poll(async () => (await next.boundingBox())?.y).toBe(place?.y)
  })
  await expect(card).not.toBeAttached()
  await expect
    .poll(() => hideEvents(stand), {timeout: 15_000})
    .toEqual(['BoardOrderHide', 'BoardOrderHideConfirm'])
  expect(refusedIds(stand)).toEqual([orderId])
})

test('an undo brings the order back at once, and reaches the server after the slow refusal', async ({
  app,
  stand,
}) => {
  const {card, orderId, snackbar, left, swipe} = await openBoard(app, stand)
  stand.rules.add({name: 'OrderRefuse', hold: true})
  const place = await card.boundingBox()
  // Leaves the swiped order out, so this is the first of the others whether that card is on the
  // board or not. Its top thus moves up on the refusal and back down on the undo.
  const next = app.page
    .getByTestId(/^ORDER_SNIPPET_TEST_ID_/)
    .filter({hasNot: app.page.getByTestId(`order_snippet_view_${orderId}`)})
    .first()
  const topOfNext = async () => (await next.boundingBox())?.y
  const ownTopOfNext = await topOfNext()
  await swipe(-160, 2500)
  // Often, for the undo is offered for some seconds only.
  await expect.poll(topOfNext, {intervals: [100]}).toBe(place?.y)

  // Chrome takes a tap soon after a fast swipe for a finger that stops the page, which no phone does.
  await pressAgain(snackbar.getByText('Отменить'), async () => (await card.count()) === 1)
  await expect.poll(left).toBe(0)
  await expect.poll(topOfNext).toBe(ownTopOfNext)
  // The undo is visible already, but the list holds one request: the cancelling waits for the
  // refusal's answer. Sent earlier, it could overtake the refusal and leave the order refused.
  expect(requests(stand)).toMatchObject([{name: 'OrderRefuse', data: {orderId, source: 'BOARD_QUICKLY'}}])

  stand.rules.release()
  await expect
    .poll(() => requests(stand)[1])
    .toMatchObject({
      name: 'CancelOrderRefuse',
      data: {orderId, prepId: SAMPLE_ACCOUNTS.marina.id},
      status: 200,
    })
  expect(refusedIds(stand)).toEqual([])
})

test('a refusal that fails brings the order back and takes its snackbar away', async ({app, stand}) => {
  const {card, snackbar, left, swipe} = await openBoard(app, stand)
  stand.rules.add({name: 'OrderRefuse', hold: true, data: {orderRefuse: {success: false}}})
  await swipe()
  // The card and its snackbar are checked while the request is held, since the release lets the
  // failure undo both.
  await expect(card).not.toBeAttached()
  await expect(snackbar).toBeVisible()

  stand.rules.release()
  // Sooner than the snackbar would go by itself.
  await expect(snackbar).toBeHidden({timeout: 2500})
  await expect.poll(left).toBe(0)
})

test('a list that still holds a refused order leaves it out, until the refusal fails', async ({
  app,
  stand,
}) => {
  const {card, swipe} = await openBoard(app, stand)
  const board = new Board(app, stand)
  stand.rules.add({name: 'OrderRefuse', hold: true, data: {orderRefuse: {success: false}}})
  await swipe()
  // The new order is the sign that the pulled list has arrived. Without it, the missing card could
  // simply mean that the old list is still shown.
  const [newest] = board.orders.publish()
  await board.pull()
  await expect(board.card(newest)).toBeInViewport()
  await expect(card).not.toBeAttached()

  stand.rules.release()
  await expect(card).toBeInViewport()
})

test('an order whose form is closed while it is being sent stays away, and comes back when that fails', async ({
  app,
  stand,
  page,
}) => {
  const {card, orderId, left, swipe} = await openBoard(app, stand, {asksForReasons: true})
  const form = new Form(app, stand)
  // Expects a held rule for `updateKEForm` to be in place, and releases it at the end. The caller
  // is left to check what the outcome does to the card.
  async function sendAndLeave() {
    await swipe()
    await form.input('Другая причина').tap()
    await page.keyboard.type('Уезжаю')
    await form.submit()
    await app.phone(phone => phone.back())
    await expect(form.sheet).not.toBeAttached()
    // Read once and not polled: the card must still be away at this moment, before the answer.
    expect(await left()).not.toBe(0)
    stand.rules.release()
  }

  stand.rules.add({name: 'updateKEForm', hold: true, times: 1, status: 500})
  await sendAndLeave()
  // The card has to be back in place before the second round can swipe it again.
  await expect.poll(left).toBe(0)

  stand.rules.add({name: 'updateKEForm', hold: true, times: 1})
  await sendAndLeave()
  await expect(card).not.toBeAttached()
  expect(refusedIds(stand)).toEqual([orderId])
})

test('an order that asks for reasons comes back when its form is closed unsent', async ({app, stand}) => {
  const {left, swipe} = await openBoard(app, stand, {asksForReasons: true})
  const form = app.page.getByText('Почему заказ не подходит?')
  await swipe()
  await expect(form).toBeInViewport()
  await app.phone(phone => phone.back())

  await expect(form).not.toBeAttached()
  await expect.poll(left).toBe(0)
  // Closing the form unsent must not even reach the server, so there is nothing to cancel.
  expect(requests(stand)).toEqual([])
})

test('an order that asks for reasons is refused through its form, also after a look at the rules', async ({
  app,
  stand,
  page,
}) => {
  const {card, orderId, swipe} = await openBoard(app, stand, {asksForReasons: true})
  const form = new Form(app, stand)
  await swipe()
  await page.getByText('Правила сервиса').tap()
  await app.expectRoute('WebViewScreen', {title: 'Правила сервиса', needAuth: false})
  // Goes back from the rules through the app's navigation; the form must still be open behind
  // them, as the next step types into it.
  await app.phone(phone => phone.app.navigation.back())

  await form.input('Другая причина').tap()
  await page.keyboard.type('Уезжаю')
  await form.submit()

  await expect(form.sheet).not.toBeAttached()
  await expect(card).not.toBeInViewport()
  // A refusal by form ends up in the same record as one by swipe alone.
  expect(refusedIds(stand)).toEqual([orderId])
  expect(form.sent()).toEqual([{reason: 'other', comment: 'Уезжаю'}])
})
