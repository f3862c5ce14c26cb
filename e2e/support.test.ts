/*
 * Checks the help tab and the support chat from the specialist's side: opening the chat, sending
 * an order to it, and recovering when a load, the network or the session fails. Each test prepares
 * the stand, opens the app as marina and follows the screen, with failures made by stand.rules. A
 * rule without times goes on failing until it is cleared, so a test that expects a retry to
 * succeed either clears it or limits it to one use.
 */
import {createAccounts, SAMPLE_ACCOUNTS} from '~/stand/accounts'
import {createOrderHistory} from '~/stand/domains/board/createOrderHistory'
import {createOrders} from '~/stand/domains/board/createOrders'
import {createChats} from '~/stand/domains/chats/createChats'
import {createSupportChats} from '~/stand/domains/support/createSupportChats'
import type {Stand} from '~/stand/startStand'
import {expect, test} from './test'
import {pressAgain, sent} from './writes'

const {marina} = SAMPLE_ACCOUNTS
/**
 * Has the shape that app.open takes under with, to start the app from the link; the bare link also
 * serves to follow it in a running app.
 */
const SUPPORT_LINK = {link: 'kedesk-react-app://zelko.example/support_chat'}

/**
 * Replaces marina's history with the first count orders. A Set keeps the order of insertion, so
 * the reversal makes the first returned order the one opened last: a, b, c are stored as c, b, a.
 */
function openOrders(stand: Stand, count: number) {
  const orders = stand.use(createOrders).all().slice(0, count)
  stand.use(createOrderHistory).of(marina.id).opened = new Set(orders.map(({id}) => id).reverse())
  return orders
}

test('from the help tab to the support chat, where the bot takes an order and an answer raises the badge', async ({
  app,
  page,
  stand,
}) => {
  const [, order] = openOrders(stand, 25)
  await app.open({as: 'marina'})
  await page.getByTestId('help_tab').click()
  await page.getByText('Чат с поддержкой').click()
  await page.getByText('Вопрос по заказу').click()
  await page.getByTestId(`support_order_${order?.id}`).getByRole('radio').click()
  await page.getByTestId('support_order_sheet').getByText('Выбрать заказ').click()
  await expect(page.getByText(`Заказ № ${order?.id}`)).toBeVisible()
  await expect(page.getByText('Нашли ваш заказ')).toBeVisible()

  const chat = stand.use(createSupportChats).chatOf(marina)
  // The bot's reply has to be read before leaving. Otherwise it could count as unread too, and the
  // badge would not stand at 1 for the client's single message.
  await expect.poll(() => chat.messages.at(-1)?.readBy).toContain(chat.me)
  await app.phone(phone => phone.back())
  await app.expectRoute('helpScreen')
  // Waits until the chat is really gone, since a message arriving in an open chat could be read at
  // once and raise no badge.
  await expect(page.getByText('Нашли ваш заказ')).not.toBeAttached()
  stand.use(createChats).clientWrites(chat, 'Здравствуйте, это Анна')
  await expect(page.getByTestId('help_tab')).toContainText('1')
  await expect(page.getByRole('button', {name: 'Чат с поддержкой'})).toContainText('1')
})

test('a support chat that cannot be opened says so, and opens on a retry', async ({app, page, stand}) => {
  stand.rules.add({name: 'createIntercomContainer', errors: [{message: 'Busy'}]})
  await app.open({as: 'marina', with: SUPPORT_LINK})
  await expect(page.getByRole('alertdialog')).toBeVisible()
  stand.rules.clear()
  await page.getByText('Ещё раз', {exact: true}).click()
  await expect(page.getByText('С чем вам помочь?')).toBeVisible()
})

test('without a network the support chat says so, and opens on a retry', async ({app, page, stand}) => {
  await app.open({as: 'marina'})
  await page.getByTestId('help_tab').tap()
  await expect(page.getByText('Чат с поддержкой')).toBeVisible()
  await page.context().setOffline(true)
  // Going offline stops new requests but may leave open sockets alive, so the stand ends those
  // itself.
  stand.dropSockets()
  await app.phone(phone => phone.app.navigation.goTo('supportChat', {}))
  await expect(page.getByRole('alertdialog')).toBeVisible()
  await page.context().setOffline(false)
  await page.getByText('Ещё раз', {exact: true}).tap()
  await expect(page.getByText('С чем вам помочь?')).toBeVisible()
})

test('a session refused on the socket leads to the login, with no retry left over it', async ({
  app,
  page,
  stand,
}) => {
  // Held and failing at once: the refusal is ready but is delivered only on release, after the
  // session has been ended.
  stand.rules.add({name: 'createIntercomContainer', hold: true, errors: [{message: 'Access denied'}]})
  await app.open({as: 'marina'})
  await expect.poll(stand.listenedFields).toContain('messengersMessages')
  await app.follow(SUPPORT_LINK.link)
  await expect(page.getByText('Готовы помочь 24/7')).toBeVisible()
  await expect.poll(() => sent(stand, 'createIntercomContainer')).not.toHaveLength(0)
  // Lets the other requests finish first, so that the refusal reaches the app over the socket and
  // not through one of them. The sessions must end before the release, so that the login is truly
  // required by then.
  await page.waitForLoadState('networkidle')
  stand.use(createAccounts).endSessions(marina.id)
  stand.rules.release()

  await app.expectRoute('onboarding')
  await expect(page.getByRole('alertdialog')).toBeHidden()
})

test('giving up on a chat that was opened anew during its load leaves it', async ({app, page, stand}) => {
  stand.rules.add({name: 'createIntercomContainer', hold: true, errors: [{message: 'Busy'}]})
  await app.open({as: 'marina', with: SUPPORT_LINK})
  const header = page.getByText('Готовы помочь 24/7')
  await expect(header).toBeVisible()
  await expect.poll(() => sent(stand, 'createIntercomContainer')).not.toHaveLength(0)
  await app.phone(phone => phone.back())
  // The first chat must be gone before the second opens, or the next check could be met by the old
  // header. Its load is still held and fails together with the new one.
  await expect(header).not.toBeAttached()
  await app.phone(phone => phone.app.navigation.goTo('supportChat', {}))
  await expect(header).toBeVisible()

  stand.rules.release()
  // One refusal of the retry has to be enough to get back to the board, although two visits to the
  // chat were waiting.
  await page.getByText('Отмена').click()
  await app.expectRoute('OrdersBoard')
})

test("an order that did not reach support stays chosen, and goes as the appeal's order", async ({
  app,
  page,
  stand,
}) => {
  const [order] = openOrders(stand, 3)
  const sheet = page.getByTestId('support_order_sheet')
  stand.rules.add({name: 'SendOrderIdToSupportChat', times: 1, status: 500})
  await app.open({as: 'marina', with: SUPPORT_LINK})
  await page.getByText('Выбрать заказ').click()
  await page.getByTestId(`support_order_${order?.id}`).getByRole('radio').click()
  await sheet.getByText('Выбрать заказ').click()
  await expect(page.getByRole('alertdialog')).toContainText('Не удалось отправить заказ в чат')
  await page.getByText('Хорошо', {exact: true}).click()

  // The order isn't chosen again: the button works only if the choice survived the failure.
  // Pressing goes on until a second request has left, the first being the one that failed.
  await pressAgain(sheet.getByText('Выбрать заказ'), () => sent(stand, 'SendOrderIdToSupportChat').length > 1)
  await expect(sheet).toBeHidden()
  await expect(page.getByText(`Заказ № ${order?.id}`)).toBeVisible()
})

test('an order that a search has hidden is not sent, and is chosen again without the search', async ({
  app,
  page,
  stand,
}) => {
  const [order, other] = openOrders(stand, 25)
  const chosen = page.getByTestId(`support_order_${order?.id}`).getByRole('radio')
  const sheet = page.getByTestId('support_order_sheet')
  const search = sheet.getByRole('textbox')
  const button = sheet.getByRole('button', {name: 'Выбрать заказ'})
  await app.open({as: 'marina', with: SUPPORT_LINK})
  await page.getByText('Вопрос по заказу').click()
  await chosen.click()
  await expect(button).toBeEnabled()

  // Searching for another order's title takes the chosen one out of the list. The button must then
  // be disabled, as it would send an order that isn't on view; emptying the search brings the
  // choice back.
  await search.fill(other?.title ?? '')
  await expect(chosen).toBeHidden()
  await expect(button).toBeDisabled()
  await search.fill('')
  await expect(chosen).toBeChecked()
  await expect(button).toBeEnabled()
})

test('a failed next page of orders keeps the loaded ones and the choice', async ({app, page, stand}) => {
  const [order] = openOrders(stand, 25)
  // Matches only requests with last equal to 20, so the first page loads normally and the one
  // needed further down fails.
  stand.rules.add({name: 'GetLastViewedOrders', match: {last: 20}, status: 500})
  await app.open({as: 'marina', with: SUPPORT_LINK})
  await page.getByText('Вопрос по заказу').click()
  await page.getByTestId(`support_order_${order?.id}`).getByRole('radio').click()
  // Scrolls the lowest row into view again and again until the failed page reports itself. Rows
  // are sorted by position because their order in the page need not be the one on screen, and the
  // digit in the pattern leaves out the sheet's own id.
  await expect(async () => {
    await page.getByTestId(/^support_order_\d/).evaluateAll(rows => {
      const lowest = rows.sort((a, b) => a.getBoundingClientRect().y - b.getBoundingClientRect().y).at(-1)
      lowest?.scrollIntoView()
    })
    await expect(page.getByRole('alertdialog')).toBeVisible({timeout: 300})
  }).toPass()
  await page.getByText('Хорошо', {exact: true}).click()
  await page.getByTestId('support_order_sheet').getByText('Выбрать заказ').click()
  await expect(page.getByText(`Заказ № ${order?.id}`)).toBeVisible()
})

test('help whose failed load was given up loads at the next visit', async ({app, page, stand}) => {
  // Fails the first load only. The retry is declined, so the second visit to the tab has to load
  // by itself.
  stand.rules.add({name: 'getHelp', status: 500, times: 1})
  await app.open({as: 'marina'})
  await page.getByTestId('help_tab').tap()
  await page.getByText('Отмена').tap()
  await page.getByTestId('my_orders_tab').tap()
  await page.getByTestId('help_tab').tap()
  await expect(page.getByText('Чат с поддержкой')).toBeVisible()
})

test('a help item that cannot be handled offers a retry; a letter names the version and the specialist', async ({
  app,
  page,
  stand,
}) => {
  // One item of a type that the app can handle and one of an invented type, which has to end in a
  // message instead of doing nothing.
  const items = [
    {id: 'letter', type: 'email', title: 'Письмо', email: 'app@zelko.example'},
    {id: 'new', type: 'hologram', title: 'Новинка'},
  ]
  stand.rules.add({name: 'getHelp', data: items})
  await app.open({as: 'marina'})
  await page.getByTestId('help_tab').click()
  await page.getByText('Новинка').click()
  await expect(page.getByRole('alertdialog')).toContainText('Не удалось открыть справку')
  await page.getByText('Отмена').click()
  await page.getByText('Письмо').click()
  // Reads the last link handed to the phone and decodes it, so the Russian subject can be matched
  // as text. Before any link is recorded this gives the word undefined, which doesn't match, and
  // the poll goes on.
  await expect
    .poll(() => app.phone(phone => decodeURIComponent(String(phone.calls('links').at(-1)?.args[0]))))
    .toMatch(
      /^mailto:app@zelko\.example\?subject=Поддержка Зелко\. Версия [\d.]+ android \d+ Специалист 1001$/,
    )
})
