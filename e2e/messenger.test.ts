/*
 * Checks the chats in a browser: the list and its badge, single chats, links and pushes that lead
 * to them, and bids made from inside. Chats and orders are objects of the stand, so a test can let
 * a client write there and watch the news reach the page, then compare the screen with the same
 * objects. Rules on the stand hold, drop or fail requests by name, which puts an answer before or
 * after another event. Many tests begin with `openList`, which returns only once the page listens
 * for messages. The others open the app themselves because they need a link, a rule or a broken
 * network in place first.
 */
import type {Page} from '@playwright/test'
import {PAGE_SIZE} from '@vandro/ke-common/constants/appConstants'
import {SAMPLE_ACCOUNTS} from '~/stand/accounts'
import {createOrderHistory} from '~/stand/domains/board/createOrderHistory'
import {createOrders} from '~/stand/domains/board/createOrders'
import {isUnread} from '~/stand/domains/chats/chat'
import {createChats} from '~/stand/domains/chats/createChats'
import {announceMessengers} from '~/stand/domains/messenger/listEvents'
import {showDeal} from '~/stand/domains/messenger/orderChats'
import {
  DEALS_IN_LIST,
  dealOrderIdAt,
  dealOrderIdOf,
  UNLISTED_ORDER_ID,
} from '~/stand/domains/messenger/sampleDeals'
import {orderIdOf} from '~/stand/domains/orderCard/orderKinds'
import type {Stand} from '~/stand/startStand'
import type {App} from './App'
import {expect, test} from './test'
import {COUNTS, noteCount, watchRenders} from './watchRenders'
import {pressAgain, requests} from './writes'

const {marina} = SAMPLE_ACCOUNTS

const PLAIN = dealOrderIdOf('plain')

const card = (app: App, orderId: string) => app.page.getByTestId(`messenger_card_view_${orderId}`)
const tab = (app: App) => app.page.getByTestId('my_orders_tab')
/**
 * A screen beneath the current one can stay in the page, so the last header is the one on top.
 */
const header = (app: App) => app.page.getByTestId('chat_header_container').last()
const action = (app: App, id: string) => app.page.getByTestId(id)

const link = (path: string) => `kedesk-react-app://zelko.example/${path}`
const push = (id: string, deeplink: string) => ({id, title: 'Зелко', message: 'Новое сообщение', deeplink})

/** The list reuses its rows, so only their places tell their order. */
const cardsFromTop = (app: App) =>
  app.page
    .getByTestId(/^messenger_card_view_/)
    .evaluateAll(cards =>
      cards
        .sort((a, b) => a.getBoundingClientRect().top - b.getBoundingClientRect().top)
        .map(one => one.dataset.testid?.replace(/\D/g, '')),
    )

/**
 * An order can have one chat with the client and another with support, and the type tells them
 * apart. A missing chat throws here, so a wrong sample fails at once and not in some later check.
 */
function chatOf(stand: Stand, orderId: string, type = 'MSNGR_PREP_CLIENT') {
  const chat = stand
    .use(createChats)
    .messengerOf(marina, 'ORDER', orderId)
    ?.chats.find(one => one.type === type)
  if (!chat) throw new Error(`The order ${orderId} has no such chat`)
  return chat
}

const clientWrites = (stand: Stand, orderId: string, text: string) =>
  stand.use(createChats).clientWrites(chatOf(stand, orderId), text)

/**
 * The cards on the screen don't prove that the socket is listening. Without the last wait a
 * message written right after this could find no listener.
 */
async function openList(app: App, stand: Stand) {
  await app.open({as: 'marina'})
  await tab(app).tap()
  await expect(app.page.getByTestId('chats_banner')).toBeVisible()
  await expect(card(app, dealOrderIdAt(0))).toBeVisible()
  await expect.poll(stand.listenedFields).toContain('messengersMessages')
}

test("a client's message raises the badge and lifts the chat, and opening it clears both", async ({
  app,
  stand,
}) => {
  await openList(app, stand)
  // The first attempt to mark everything as read fails, so the button that offers another try has
  // to do the work.
  stand.rules.add({name: 'readUserMessages', status: 500, times: 1})
  await app.page.getByLabel('Прочитать все').tap()
  await app.page.getByRole('button', {name: 'Да'}).tap()
  await app.page.getByRole('button', {name: 'Ещё раз'}).tap()
  // The tab's text includes the number of its badge, and a string here must match in full. The
  // bare word therefore means that nothing is unread.
  await expect(tab(app)).toHaveText('Чаты')

  const question = clientWrites(stand, PLAIN, 'Вы ещё свободны?')
  await expect(tab(app)).toContainText('1')
  await expect.poll(async () => (await cardsFromTop(app))[0]).toBe(PLAIN)
  await expect(card(app, PLAIN).getByTestId('unread_counter')).toHaveText('1')

  await card(app, PLAIN).getByText('Вы ещё свободны?').tap()
  await expect(header(app)).toContainText(chatOf(stand, PLAIN).partner.name)
  await expect(app.page.getByTestId('message_text').getByText('Вы ещё свободны?')).toBeVisible()
  // This asks the stand's own message, so the server must have learnt of the reading; a badge
  // cleared only in the page would not do.
  await expect.poll(() => isUnread(question)).toBe(false)
  await app.page.getByTestId('back_header_button').tap()
  await expect(tab(app)).toHaveText('Чаты')
  await expect(app.page.getByTestId('unread_counter')).toHaveCount(0)
})

test('a message that comes while the list and the counts still load stays on top and in the badge', async ({
  app,
  stand,
}) => {
  const orderId = dealOrderIdAt(12)
  const slow = ['rkeQueryMyMessengersList', 'rkeQueryMessengersCounts']
  for (const name of slow) stand.rules.add({name, times: 1, hold: true})
  await app.open({as: 'marina'})
  await tab(app).tap()
  await expect.poll(stand.listenedFields).toContain('messengersMessages')
  // Both loads have to be on their way before the client writes, or they wouldn't be older than
  // the message.
  await expect.poll(() => slow.every(name => requests(stand, name).length)).toBe(true)

  clientWrites(stand, orderId, 'Вы ещё свободны?')
  await expect(card(app, orderId)).toContainText('Вы ещё свободны?')
  // The badge is read while the counts are still held, with the message already on its card. After
  // the release the loaded counts must neither lose the message nor add it twice. `textContent()`
  // may give null, hence the fallback below.
  const badge = await tab(app).textContent()
  stand.rules.release()
  await expect(card(app, dealOrderIdAt(0))).toBeVisible()
  await expect.poll(async () => (await cardsFromTop(app))[0]).toBe(orderId)
  await expect(card(app, orderId)).toContainText('Вы ещё свободны?')
  await expect(card(app, orderId).getByTestId('unread_counter')).toHaveText('1')
  await expect(tab(app)).toHaveText(badge ?? '')
})

test('after a cut socket the list is right again without a touch', async ({app, stand}) => {
  await openList(app, stand)
  stand.dropSockets()
  // An empty list of fields means that nobody listens, so the message written next can't come by
  // the socket. Only a new load after the reconnection brings it.
  await expect.poll(stand.listenedFields).toEqual([])
  clientWrites(stand, dealOrderIdAt(30), 'Написал, пока не было связи')

  await expect(card(app, dealOrderIdAt(30))).toContainText('Написал, пока не было связи', {timeout: 20_000})
  await expect.poll(async () => (await cardsFromTop(app))[0]).toBe(dealOrderIdAt(30))

  // One load for each opening, and all of it by the socket's word.
  expect(requests(stand, 'getMeInfo').map(({kind}) => kind)).toEqual(['socket', 'socket'])
  for (const name of ['rkeQueryMyMessengersList', 'rkeQueryMessengersCounts'])
    expect(requests(stand, name)).toHaveLength(2)
})

/** The phone goes on taking itself for connected, as behind a router without internet. Counts the tries to connect. */
function loseServer() {
  // Playwright runs this function in the page as text, so it can use nothing from this module. The
  // real class is taken first because the replacement extends it.
  const {WebSocket} = globalThis
  // The flag and the counter are put on the global object so that a test can read and change them
  // by name through `page.evaluate`.
  const server = Object.assign(globalThis, {isServerLost: true, tries: 0})
  globalThis.WebSocket = class extends WebSocket {
    constructor(address: string | URL, protocols?: string | string[]) {
      server.tries += 1
      // While the flag is up, the socket is sent to a local address where the connection is meant
      // to fail. The flag is read for each new socket, so lowering it helps the next try and not
      // one already made.
      super(server.isServerLost ? 'ws://127.0.0.1:9' : address, protocols)
    }
  }
}

// The first way lets each connection fail. The second gives the page a socket that opens but is
// joined to no server, so no error comes and no answer either. Both must be set up before the app
// opens.
for (const [way, treat] of [
  ['refuses', (page: Page) => page.addInitScript(loseServer)],
  ['swallows', (page: Page) => page.routeWebSocket(/socket\.io/, () => {})],
] as const)
  test(`in a network that ${way} sockets the chats come with their badge, news with a push, and support answers`, async ({
    app,
    page,
    stand,
  }) => {
    await treat(page)
    await app.open({as: 'marina'})
    await expect(tab(app)).toHaveText(/\d/, {timeout: 15_000})
    await tab(app).tap()
    await expect(card(app, dealOrderIdAt(0))).toBeVisible()

    clientWrites(stand, dealOrderIdAt(30), 'Вы ещё свободны?')
    // The push says less than the message does, so the full words on the card must come from a
    // load that the push set off, and not from the push itself.
    await app.phone((phone, message) => phone.push(message), {id: '7', title: 'Анна', message: 'Вы ещё?'})
    await expect(card(app, dealOrderIdAt(30))).toContainText('Вы ещё свободны?', {timeout: 15_000})
    await expect.poll(async () => (await cardsFromTop(app))[0]).toBe(dealOrderIdAt(30))

    await app.follow(link('support_chat'))
    await expect(page.getByText('С чем вам помочь?')).toBeVisible({timeout: 15_000})
  })

test('each try to load the chats without internet is answered, and they come with the first that has it', async ({
  app,
  page,
  stand,
}) => {
  // Both ways to the server are shut: the sockets by the script and this request by the rule. They
  // are opened again one after the other below.
  stand.rules.add({name: 'getMeInfo', drop: 'before'})
  await page.addInitScript(loseServer)
  await app.open({as: 'marina'})
  await tab(app).tap()
  const retry = page.getByText('Попробовать еще раз')
  for (let count = 0; count < 4; count++) {
    // The counter is read just before each tap. The app also tries by itself, so the check asks
    // for more tries, not for exactly one more.
    const before = await page.evaluate('tries')
    await retry.tap()
    await expect.poll(() => page.evaluate('tries')).toBeGreaterThan(Number(before))
  }
  await expect(retry).toBeVisible()

  stand.rules.clear()
  await page.evaluate('isServerLost = false')
  // The next try of its own may come first.
  await pressAgain(retry, () => card(app, dealOrderIdAt(0)).isVisible())
})

test('chats that the server refuses at first come within seconds for whoever looks at them', async ({
  app,
  stand,
}) => {
  // After five refusals the stand answers normally. At least two have been seen before the tab is
  // opened, and nobody taps a retry, so the app has to keep asking by itself.
  stand.rules.add({name: 'getMeInfo', errors: [{message: 'Busy'}], times: 5})
  await app.open({as: 'marina'})
  await expect.poll(() => requests(stand, 'getMeInfo').length, {timeout: 15_000}).toBeGreaterThan(1)
  await tab(app).tap()
  await expect(card(app, dealOrderIdAt(0))).toBeVisible({timeout: 15_000})
})

test('a list whose failed load was given up says so, and loads on a tap', async ({app, stand}) => {
  // Without a limit each load fails until the rules are cleared, so the list can't recover behind
  // the message.
  stand.rules.add({name: 'rkeQueryMyMessengersList', status: 500})
  await app.open({as: 'marina'})
  await tab(app).tap()
  await app.page.getByText('Отмена').tap()
  await expect(app.page.getByText('У нас что-то сломалось')).toBeVisible()
  stand.rules.clear()
  await app.page.getByText('Попробовать еще раз').tap()
  await expect(card(app, dealOrderIdAt(0))).toBeVisible()
})

test('older chats stay in reach when one without a cursor ends the list', async ({app, stand}) => {
  await openList(app, stand)
  const {messenger} = chatOf(stand, dealOrderIdAt(40))
  // This chat joins through the socket and not with a page of the list, so it has no cursor from
  // which to load on. The older ones must still be reachable.
  stand.use(world => announceMessengers(world, marina, [messenger], 'MSG_CHAT_JOINED'))

  await expect(async () => {
    await app.page.getByTestId('messengers_list').evaluate(list => {
      // The element that scrolls may be any of these, and setting `scrollTop` on one that can't
      // scroll does nothing. Repeating the step lets further pages load until the last deal, at
      // `DEALS_IN_LIST - 1`, is there.
      for (const part of [list, ...list.querySelectorAll('div')]) part.scrollTop += 2000
    })
    await expect(card(app, dealOrderIdAt(DEALS_IN_LIST - 1))).toBeAttached({timeout: 500})
  }).toPass()
})

for (const answer of ['Ещё раз', 'Отмена'])
  test(`a chat that was opened in a gap of the network gets its messages and its client after "${answer}"`, async ({
    app,
    page,
    stand,
  }) => {
    await openList(app, stand)
    // The list's own requests must be over before the network goes, or their failures could mix
    // with those of the chat.
    await page.waitForLoadState('networkidle')
    await page.context().setOffline(true)
    await card(app, PLAIN).tap()
    const button = page.getByRole('button', {name: answer, exact: true})
    await expect(button).toBeVisible({timeout: 15_000})
    await expect(page.getByText('У нас что-то сломалось')).toBeVisible({timeout: 15_000})

    await page.context().setOffline(false)
    await button.tap()
    await expect(header(app)).toContainText(chatOf(stand, PLAIN).partner.name)
    await expect(page.getByTestId('message_text').first()).toBeVisible()
  })

test('a push opens a chat of no loaded page from a cold start, and another push takes its place whole', async ({
  app,
  stand,
}) => {
  const first = chatOf(stand, UNLISTED_ORDER_ID)
  const second = chatOf(stand, dealOrderIdAt(30))
  // The link names the order in `sub2` and the chat in `sub3`, both taken from the stand's chat.
  const linkTo = ({messenger, id}: typeof first) => link(`nk_chat?sub2=${messenger.relValue}&sub3=${id}`)
  await app.open({as: 'marina'})
  await app.expectRoute('OrdersBoard')
  // The click is left for the next start of the app, and the reload below is that start. The app
  // has to be running first, since the phone is reached through its page.
  await app.phone((phone, message) => phone.launchClick(message), push('1', linkTo(first)))
  await app.page.reload()
  await expect(header(app)).toContainText(first.partner.name)
  await app.page.getByTestId('message_input').fill('Только для первого')

  await app.phone((phone, message) => phone.click(message), push('2', linkTo(second)))
  await expect(header(app)).toContainText(second.partner.name)
  // The draft typed for the first client must not appear in the second chat. The order behind the
  // details button has to change as well, which the route's `orderId` shows.
  await expect(app.page.getByTestId('message_input')).toHaveValue('')
  await app.page.getByTestId('order_details_button').tap()
  await app.expectRoute('orderDetailsScreen', {orderId: second.messenger.relValue})
})

test('words written after a link to support go to support, also from a cold start', async ({app, stand}) => {
  // The same order also has a chat with its client, so the type must be named to get the one with
  // support.
  const support = chatOf(stand, UNLISTED_ORDER_ID, 'MSNGR_ADMIN_PREP')
  await app.open({
    as: 'marina',
    with: {link: link(`admin_chat?sub2=${UNLISTED_ORDER_ID}&sub3=${support.id}`)},
  })
  await expect(header(app)).toContainText('Поддержка')
  await app.page.getByTestId('message_input').fill('Клиент не выходит на связь')
  await app.page.getByTestId('submit_button').tap()

  // The words are looked for in the support chat on the stand, so a message sent to the client's
  // chat of the same order would fail here.
  await expect.poll(() => support.messages.at(-1)?.text).toBe('Клиент не выходит на связь')
  await expect(app.page.getByTestId('support_fab')).toHaveCount(0)
})

test('a link to an order without chats says so, and a chat that is opened then comes in', async ({
  app,
  stand,
}) => {
  const orderId = dealOrderIdOf('noChats')
  await app.open({as: 'marina', with: {link: link(`client_chat?sub2=${orderIdOf('plain')}`)}})
  await app.page.getByText('Открыть заказ').tap()
  await app.expectRoute('orderDetailsScreen', {orderId: orderIdOf('plain')})

  await app.follow(link(`client_chat?sub2=${orderId}`))
  // The id from the link reaches the route as a number, while it is a string everywhere else in
  // this test.
  await app.expectRoute('chat', {orderId: Number(orderId)})
  await expect(app.page.getByText('Чата пока нет').last()).toBeVisible()
  // The chat is opened on the stand only after the page listens, so the screen that says there is
  // none has to change by itself.
  await expect.poll(stand.listenedFields).toContain('messengersMessages')
  const chats = stand.use(createChats)
  chats.clientWrites(chats.openOrderChat(marina, orderId), 'Вы ещё свободны?')
  await expect(app.page.getByTestId('message_text').getByText('Вы ещё свободны?')).toBeVisible()
})

test("a link to the client's chat of an order that has only one with support says that there is none", async ({
  app,
  page,
  stand,
}) => {
  const orderId = dealOrderIdOf('chosenTml')
  // Only the client's chat is removed, and before the app opens, so the first load already brings
  // the order with support alone.
  stand.use(createChats).removeChat(chatOf(stand, orderId))
  await app.open({as: 'marina', with: {link: link(`client_chat?sub2=${orderId}`)}})
  await expect(page.getByText('Чата пока нет')).toBeVisible()
})

test('a link opens a window over the chat, from a cold start and when the chat is open already', async ({
  app,
}) => {
  // The last parameter is what asks for the window; the rest of the link leads to the chat.
  const prices = link(`client_chat?sub2=${UNLISTED_ORDER_ID}&standard_price_table_source=push`)
  await app.open({as: 'marina', with: {link: prices}})
  await app.expectRoute('portalHost', {name: 'ZelkoStandardPriceTableModal'})
  await app.phone(phone => phone.app.navigation.back())
  await app.expectRoute('chat')

  // The chat is already on the screen, so the same link no longer changes the chat and still has
  // to bring the window back.
  await app.follow(prices)
  await app.expectRoute('portalHost', {name: 'ZelkoStandardPriceTableModal'})
})

test('an action that the server turns down is told, one whose answer is lost is not, and its success brings the next ones', async ({
  app,
  stand,
}) => {
  const orderId = dealOrderIdOf('unreadInBoth')
  // The request itself succeeds and the refusal stands in its data, so the app must look at
  // `success` and not just at the status.
  stand.rules.add({name: 'OrderRefuse', data: {orderRefuse: {success: false}}, times: 1})
  await openList(app, stand)
  await card(app, orderId).tap()
  await expect(app.page.getByTestId('support_fab')).toHaveText('1')

  const answer = (text: string) => app.page.getByTestId(`confirm_dialog_${text}`)
  await action(app, 'msngr_r_order_refused').tap()
  await answer('no').tap()
  await expect(answer('no')).toHaveCount(0)
  // Answering "no" must send nothing. This is checked before the next press, which does send.
  expect(requests(stand, 'OrderRefuse')).toHaveLength(0)
  await action(app, 'msngr_r_order_refused').tap()
  await answer('yes').tap()
  await expect(app.page.getByText('попробуйте отказаться от заказа позже')).toBeVisible()
  await app.page.getByRole('button', {name: 'OK'}).tap()
  // The stand does its work and only the answer is lost. The order is refused all the same, so the
  // action has to disappear without a message about a failure.
  stand.rules.add({name: 'OrderRefuse', drop: 'after', times: 1})
  await pressAgain(action(app, 'msngr_r_order_refused'), () => answer('yes').isVisible())
  await answer('yes').tap()
  await expect(action(app, 'msngr_r_order_refused')).toHaveCount(0)

  await app.page.getByTestId('back_header_button').tap()
  await card(app, dealOrderIdOf('twelveMessages')).tap()
  stand.rules.add({name: 'callChatAction', status: 500, times: 1})
  await action(app, 'msngr_p_p_nazn').tap()
  await expect(app.page.getByText('Что-то пошло не так. Попробуйте ещё раз.')).toBeVisible()
  await app.page.getByRole('button', {name: 'OK'}).tap()
  // The failed press was the first request, so a count above one means that a new press got
  // through. Presses that the button drops are simply repeated.
  await pressAgain(action(app, 'msngr_p_p_nazn'), () => requests(stand, 'callChatAction').length > 1)
  await expect(action(app, 'msngr_p_p_done')).toBeVisible()
  await expect(action(app, 'msngr_p_p_nazn')).toHaveCount(0)
})

test('a specialist whom the client has chosen bids from the chat, once, though the app ends before that, and can then write', async ({
  app,
  stand,
}) => {
  const field = app.page.getByPlaceholder('Написать сообщение...')
  await openList(app, stand)
  await card(app, dealOrderIdOf('chosenTml')).tap()
  await expect(app.page.getByTestId('info_chosen_view')).toContainText(
    'спишется, только если выполните заказ',
  )

  // The form is not offered in the order's chat with support, where a question would go to the client.
  await app.page.getByTestId('support_fab').tap()
  await expect(header(app)).toContainText('Поддержка')
  await expect(app.page.getByTestId('message_input')).toBeEditable()
  // The one view counted belongs to the order's chat beneath; the support chat on top adds none.
  await expect(app.page.getByTestId('info_chosen_view')).toHaveCount(1)
  await app.page.getByTestId('back_header_button').last().tap()
  await expect(app.page.getByTestId('message_input')).toHaveCount(0)

  // The phone ends the app while the specialist looks at the calendar.
  await field.fill('Здравствуйте! Возьмусь.')
  // Going to the background is the last the app hears before `openList` starts it afresh, so the
  // draft must be stored by then.
  await app.phone(phone => phone.state('background'))
  await openList(app, stand)
  await card(app, dealOrderIdOf('chosenTml')).tap()
  await expect(field).toHaveValue('Здравствуйте! Возьмусь.')

  // Holding the order's reload keeps open the moment between the bid and the fresh order. In it
  // the words already stand in the chat, while the send button is disabled against another press.
  stand.rules.add({name: 'getOrder', hold: true, times: 1})
  await app.page.getByTestId('send_message_button').dblclick()
  await expect(app.page.getByTestId('message_text').getByText('Здравствуйте! Возьмусь.')).toBeVisible()
  await expect.poll(() => requests(stand, 'getOrder')).toHaveLength(3)
  await expect(app.page.getByTestId('send_message_button')).toBeDisabled()

  stand.rules.release()
  await expect(app.page.getByTestId('message_input')).toBeVisible()
  await expect(app.page.getByTestId('info_chosen_view')).toHaveCount(0)
  // The double click gave two chances to bid, and just one request may come of them.
  expect(requests(stand, 'claimPpkOrder')).toHaveLength(1)
  // The stored draft must go once the bid is made, or it would return with the next start.
  expect(await app.stored('unfinished')).not.toContain('Возьмусь')
})

test('a client chooses a specialist who has just seen the order: its chat offers the bid, also once a lost answer has come', async ({
  app,
  page,
  stand,
}) => {
  const orderId = dealOrderIdOf('chosenTml')
  const {stages} = stand.use(createOrderHistory).of(marina.id)
  const asked = () => requests(stand, 'ChatChosenTmlBidAvailable')
  // Without its stage the order isn't yet one whose client waits for a bid. Setting the stage to
  // `awaited` further down is the moment of the choice.
  stages.delete(orderId)
  // The order's screen asks first and gets this "false" late, after the client has chosen. The
  // stale answer must not close the chat.
  const before = {data: {chatChosenTmlBidAvailable: false}, hold: true, times: 1}
  stand.rules.add({name: 'ChatChosenTmlBidAvailable', ...before})
  await openList(app, stand)
  await app.phone((phone, orderId) => phone.app.navigation.goTo('orderDetailsScreen', {orderId}), orderId)
  await expect(page.getByText('Написать клиенту')).toBeVisible()
  await expect.poll(asked).toHaveLength(1)

  stages.set(orderId, 'awaited')
  stand.rules.add({name: 'ChatChosenTmlBidAvailable', drop: 'after'})
  await app.phone((phone, orderId) => phone.app.navigation.goTo('chat', {orderId}), orderId)
  await expect(page.getByText('Возьмётесь?')).toBeVisible()
  stand.rules.release()
  // The card has asked once, and the cache repeats a lost question three times.
  for (const count of [3, 6]) {
    // The card's question and the chat's first one with three repeats make 5, so the sixth shows
    // that the asking goes on after a round was given up. `isVisible()` looks once without
    // waiting, as the check is about this very moment.
    await expect.poll(() => asked().length, {timeout: 20_000}).toBeGreaterThanOrEqual(count)
    expect(await page.getByText('Чат закрыт').isVisible()).toBe(false)
  }
  stand.rules.clear()
  await expect(page.getByTestId('info_chosen_view')).toBeVisible({timeout: 20_000})
})

test('a closed chat says so though nobody answers whether its client waits for a bid', async ({
  app,
  page,
  stand,
}) => {
  const unanswered = dealOrderIdOf('chosenTml')
  // Here the stage is `lost`, so the client waits for no bid, but the app can't learn that because
  // the question is dropped. The ordinary closed chat goes through the same loop for comparison.
  stand.use(createOrderHistory).of(marina.id).stages.set(unanswered, 'lost')
  stand.use(world => showDeal(world, marina, unanswered))
  await openList(app, stand)
  stand.rules.add({name: 'ChatChosenTmlBidAvailable', drop: 'before'})
  for (const orderId of [dealOrderIdOf('closed'), unanswered]) {
    await app.phone((phone, orderId) => phone.app.navigation.goTo('chat', {orderId}), orderId)
    await expect(header(app)).toContainText(chatOf(stand, orderId).partner.name)
    await expect(page.getByText('Чат закрыт')).toBeVisible()
    // Going back takes this chat off before the next one opens, so that its "closed" text isn't
    // found in place of the other's.
    await app.phone(phone => phone.back())
  }
})

test('a bid from the chat that fails after the chat was left does not have to be typed again', async ({
  app,
  stand,
}) => {
  const field = app.page.getByPlaceholder('Написать сообщение...')
  await openList(app, stand)
  await card(app, dealOrderIdOf('chosenTml')).tap()
  await expect(app.page.getByTestId('info_chosen_view')).toBeVisible()
  await field.fill('Здравствуйте! Возьмусь.')
  // The failure waits for the release, which comes after the chat was left. The poll below makes
  // sure that the bid has gone out before that.
  stand.rules.add({name: 'claimPpkOrder', hold: true, status: 500, times: 1})
  await app.page.getByTestId('send_message_button').tap()
  await expect.poll(() => requests(stand, 'claimPpkOrder')).toHaveLength(1)
  await app.phone(phone => phone.back())
  stand.rules.release()
  // A 500 doesn't tell whether the bid was taken, so the toast says only that it may have gone.
  // The text is kept for another try.
  await app.expectToast('Отклик мог уйти')

  await card(app, dealOrderIdOf('chosenTml')).tap()
  await expect(field).toHaveValue('Здравствуйте! Возьмусь.')
})

test(
  'with 500 chats listed, a new message redraws its own card and no other',
  COUNTS,
  async ({app, stand}) => {
    // The list loads `PAGE_SIZE` chats itself, and the rest are made here to reach 500. If a page
    // held 20, this would take 480 orders, from index 50 up to 529.
    const chats = stand.use(createChats)
    // Behind the newest orders, which are samples of their own.
    const more = stand
      .use(createOrders)
      .all()
      .slice(50, 50 + 500 - PAGE_SIZE)
      .map(({id}) => {
        const chat = chats.openOrderChat(marina, id)
        // The early time and the read mark keep these chats from competing with the new message
        // for the top or the unread counts.
        chats.clientWrites(chat, {text: 'Здравствуйте!', at: 1, isRead: true})
        return chat.messenger
      })
    const renders = await watchRenders(app.page)
    await openList(app, stand)
    stand.use(world => announceMessengers(world, marina, more, 'MSG_CHAT_JOINED'))
    const listed = () =>
      app.phone(
        async phone =>
          (await phone.app.getStore()).getState().messengersByRelType.ORDER.messengersList as string[],
      )
    // An index of -1 means that the chat hasn't joined yet. The fallback to an empty id keeps the
    // poll failing if there were no chats to add.
    await expect.poll(async () => (await listed()).indexOf(more[0]?.relValue ?? '')).toBeGreaterThan(0)
    expect(await listed()).toHaveLength(500)
    // Redraws from filling the list must end before the count is emptied; otherwise late ones
    // would be blamed on the message.
    await renders.waitUntilStill()

    const orderId = dealOrderIdOf('twelveMessages')
    await renders.forget()
    clientWrites(stand, orderId, 'Вы ещё свободны?')
    await expect.poll(async () => (await cardsFromTop(app))[0]).toBe(orderId)
    await expect(card(app, orderId).getByTestId('unread_counter')).toHaveText('1')
    // The card moves to the top and shifts the ones above its old place, yet a change of place
    // alone may not redraw them.
    const redrawn = await renders.redrawnViews('messenger_card_view_')
    noteCount('500 chats: cards redrawn for a message', redrawn.length)
    expect(redrawn).toEqual([`messenger_card_view_${orderId}`])
  },
)

test('the banner of an offer that was refused on its own page is gone from the chats', async ({
  app,
  page,
}) => {
  await app.open({as: 'vera'})
  await page.getByText('Понятно').tap()
  await tab(app).tap()
  await page.getByTestId('chats_banner').tap()
  // The refusal itself leads back to the chats, without another tap, and the list must already
  // know of it.
  await page.getByText('Не сейчас').tap()
  await app.expectRoute('myMessengers')
  await expect(page.getByTestId('chats_banner')).toHaveCount(0)
})

test('the back button closes what a newcomer reads after a bid, and leaves the chat beneath it open', async ({
  app,
  page,
  stand,
}) => {
  // The chat has to exist before the app opens, so that something is left beneath the sheet when
  // it closes.
  stand.use(createChats).openOrderChat(SAMPLE_ACCOUNTS.polina, PLAIN)
  await app.open({as: 'polina'})
  await app.expectRoute('OrdersBoard')
  await app.phone(
    (phone, orderId) => phone.app.navigation.goTo('chat', {orderId, needOpenModalInChat: true}),
    PLAIN,
  )
  const sheet = page.getByText('Ваши первые отклики')
  // The sheet can be in the page while still off the screen, so its being in the viewport shows
  // that it has come up before the back button is pressed.
  await expect(sheet).toBeInViewport()
  await app.phone(phone => phone.back())
  await expect(sheet).toHaveCount(0)
  await app.expectRoute('chat')
})
