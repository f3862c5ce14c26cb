/*
 * Drives the orders board of a running app against a stand and checks three sides of it: what is
 * on screen, which page requests the stand received, and which events were reported. Rules added
 * to the stand hold, lose, fail or replace answers, so a rule has to be in place before the step
 * that sends its request. Held answers wait for `release()`, which is how the tests fix the order
 * in which answers arrive. Orders are published on the stand through `board.orders`, and the app
 * learns of them by a pull, by a press of a button, or after its clock has been moved on.
 */
import {SAMPLE_ACCOUNTS} from '~/stand/accounts'
import type {App} from './App'
import {BOARD_PAGE, Board} from './Board'
import {drag} from './gestures'
import {sentEvents} from './sentEvents'
import {test as base, expect} from './test'
import {watchRenders} from './watchRenders'

/**
 * Built from the same `app` and `stand` that the test itself receives, so the requests the board
 * lists are those that the test's own rules act upon. Playwright sets the fixture up just for
 * tests that name `board`.
 */
const test = base.extend<{board: Board}>({board: ({app, stand}, use) => use(new Board(app, stand))})

const MINUTE = 60_000
/** Events leave in batches. */
const SENT = {timeout: 15_000}

const failure = ({page}: App) => page.getByText('У нас что-то сломалось')
const newOrdersButton = ({page}: App) => page.getByTestId('update_board_button')
const ordersTab = ({page}: App) => page.getByTestId('new_orders_tab')

/**
 * A complete answer with a single row. It carries no `nextCursor`, so nothing in it points to a
 * further page.
 */
const pageOf = (item: object) => ({keSearchBoardItems: {serverTs: 1, totalCount: 1, items: [item]}})

test('the first page is asked for once, before the app knows who is there', async ({app, stand, board}) => {
  // With the profile held, a page request that reaches the stand must have been sent without
  // waiting for it. The page is held as well, so the board has nothing to draw yet.
  stand.rules.add({name: 'KeProfileMe', hold: true})
  stand.rules.add({name: BOARD_PAGE, hold: true})
  await app.open({as: 'marina'})
  await expect.poll(board.pageRequests).toHaveLength(1)
  await expect(app.page.getByTestId('OrdersBoard')).not.toBeAttached()

  // The rules go before the waiting answers are let go, so that a request which follows from those
  // answers doesn't meet a hold in its turn.
  stand.rules.clear()
  stand.rules.release()
  await expect(board.cardAt(0)).toBeInViewport()
  await expect.poll(() => sentEvents(stand, /^BoardOpen$/), SENT).toHaveLength(1)
  // Counted after the event has arrived. A second request, caused by the profile coming in, would
  // have had time to show up by then.
  expect(board.pageRequests()).toHaveLength(1)
})

test('scrolling loads each page once, goes on after a lost one, and the tab leads back up', async ({
  app,
  stand,
  board,
}) => {
  await board.open()
  // A fast finger finds the next rows drawn.
  await expect(board.cardAt(4)).toBeAttached()
  // The loss happens once, so the request after it can succeed. A lost request is listed with
  // status 0.
  stand.rules.add({name: BOARD_PAGE, drop: 'before', times: 1})
  await board.scrollUntil(() => expect(board.pageRequests()).toMatchObject([{status: 200}, {status: 0}]))
  await expect(failure(app)).toBeHidden()

  // One drag may not be enough to make the list ask again, so short drags are repeated until the
  // latest request has succeeded.
  await expect(async () => {
    await drag(app.page, {x: 200, y: 500}, {by: {y: -30}})
    expect(board.pageRequests().at(-1)?.status).toBe(200)
  }).toPass()
  await board.scrollTo(board.cardAt(32))
  // Compares the cursors that were sent. Lost requests are left out, because the repeat rightly
  // sends the same cursor again. The first page has none and gives one `undefined`: [undefined,
  // 'a', 'b'] equals its own set, while [undefined, 'a', 'a'] is one longer than its set and
  // fails.
  const cursors = board
    .pageRequests()
    .flatMap(({status, data}) => (status === 0 ? [] : [Object(data).nextCursor]))
  expect(cursors).toEqual([...new Set(cursors)])

  // A tap on the tab of the board that is already open takes it back to offset 0.
  await ordersTab(app).tap()
  await expect.poll(board.offset).toBe(0)
})

test('the board waits in its place while an order is open', async ({app, board}) => {
  await board.open()
  await board.scrollBy(600)
  await expect.poll(board.offset).toBe(600)
  await board.cardAt(2).tap()
  // The order's screen has no tabs, so a count of 0 shows that it has replaced the view of the
  // board.
  await expect(app.page.getByRole('tab')).toHaveCount(0)

  await app.phone(phone => phone.back())
  await expect(app.page.getByRole('tab')).toHaveCount(5)
  // Read once, without polling: the place has to be right as soon as the tabs are back, not after
  // a later correction. The single page request then shows that the board was kept and not loaded
  // anew.
  expect(await board.offset()).toBe(600)
  expect(board.pageRequests()).toHaveLength(1)
})

test('filters that come after the first page leave the reader in place', async ({app, stand, board}) => {
  // Keeps the filters away while the board is opened and scrolled, so that they arrive when the
  // reader is already 900 pixels down.
  stand.rules.add({name: 'KeSearchBoardFilter', hold: true})
  await board.open()
  await board.scrollBy(900)
  await expect.poll(board.offset).toBe(900)

  stand.rules.release()
  // The event serves as the sign that the released answer has been dealt with. Without this wait
  // the header check could pass before a jump to the top had a chance to happen.
  await expect.poll(() => sentEvents(stand, /^BoardOpen$/), SENT).toHaveLength(1)
  await expect(app.page.getByTestId('board_orders_header')).not.toBeInViewport()
})

test('far down the list a scroll upwards brings the search back', async ({app, board}) => {
  const search = app.page.getByTestId('filter_fulltext_button_overlayed')
  await board.open()
  await board.scrollTo(board.cardAt(6))
  // Passes when less than a tenth of the search is in view, so a thin edge left at the rim doesn't
  // count as visible.
  await expect(search).not.toBeInViewport({ratio: 0.1})

  await board.scrollBy(-120)
  await expect(search).toBeInViewport({ratio: 1})
  await board.scrollBy(120)
  await expect(search).not.toBeInViewport({ratio: 0.1})
})

test('a pull brings the newest orders in, and the rows on screen are reported for the new session', async ({
  stand,
  board,
}) => {
  // A function and not a list, because the poll has to read the sent events afresh at each try.
  const viewed = () => sentEvents(stand, /^BoardOrderView$/).map(({order_id}) => order_id)
  await board.open()
  // The first row's view must be reported before the pull. Otherwise the events looked for below
  // could still belong to the first load.
  await expect.poll(viewed, SENT).toContain(board.orders.all()[0]?.id)
  const [newest] = board.orders.publish()
  await board.pull()

  await expect(board.card(newest)).toBeInViewport()
  await expect.poll(viewed, SENT).toContain(newest?.id)
  // Matching against an array also compares its length, so a second refresh event would fail here.
  expect(sentEvents(stand, /^BoardRefresh$/)).toMatchObject([{initiated_by: 'user', board_type: 'new'}])
})

test('a load that fails while another tab is open is retried, and the board counts as opened', async ({
  app,
  stand,
  board,
}) => {
  // The answer is both held and broken: the app waits on its skeleton, and the error reaches it
  // after `release()`, by which time another tab is open. Since the rule works once, the retry
  // gets a proper page.
  stand.rules.add({name: BOARD_PAGE, errors: [{message: 'Broken'}], times: 1, hold: true})
  await app.open({as: 'marina'})
  await expect(app.page.getByTestId('orders_board_skeleton')).toBeVisible()
  await app.page.getByRole('tab').last().tap()
  stand.rules.release()
  // Attached and not visible, as the board is behind another tab at this moment.
  await expect(failure(app)).toBeAttached()

  await ordersTab(app).tap()
  await app.page.getByText('Попробовать еще раз').tap()
  await expect(board.cardAt(0)).toBeInViewport()
  // One event in total: the load that failed must not have counted as an opening.
  await expect.poll(() => sentEvents(stand, /^BoardOpen$/), SENT).toHaveLength(1)
})

test('a pull whose answer is lost asks again; when none comes, the old list stays beside a word about it', async ({
  app,
  stand,
  board,
}) => {
  await board.open()
  const [newest] = board.orders.publish()
  // Here the answer to the pull gets lost, and the app repeats the request without a further
  // gesture. That gives the statuses 200 for the opening, 0 for the lost answer and 200 for the
  // repeat.
  stand.rules.add({name: BOARD_PAGE, drop: 'after', times: 1})
  await board.pull()
  await expect(board.card(newest)).toBeInViewport()
  expect(board.pageRequests()).toMatchObject([{status: 200}, {status: 0}, {status: 200}])

  // From here a single loss is final. The three requests so far become four, and the list drawn
  // before has to survive next to the toast.
  await app.dontRepeatLoads()
  stand.rules.add({name: BOARD_PAGE, drop: 'after', times: 1})
  await board.pull()
  await app.expectToast('Не удалось обновить заказы')
  await expect(board.card(newest)).toBeInViewport()
  await expect(failure(app)).toBeHidden()
  // The browser doesn't ask again by itself.
  expect(board.pageRequests()).toHaveLength(4)
})

test('new orders that are found while scrolling come in at a press of the button', async ({
  app,
  stand,
  board,
}) => {
  await board.open()
  await expect(newOrdersButton(app)).not.toBeInViewport()
  const [newest] = board.orders.publish()
  // Publishing alone shows nothing in the app. The clock is moved on after it, so that a look for
  // new orders made in those six minutes finds this one.
  await app.letTimePass(6 * MINUTE)
  // Gives the phone a status bar of 48 pixels. The button is expected 14 pixels below it, at y =
  // 62, which would come out as 14 if the inset were ignored.
  await app.phone(phone => phone.insets({top: 48}))
  await board.scrollBy(700)
  await expect(newOrdersButton(app)).toBeInViewport({ratio: 0.9})
  // Below the status bar, although the header has scrolled away.
  await expect.poll(async () => (await newOrdersButton(app).boundingBox())?.y).toBe(48 + 14)

  await newOrdersButton(app).tap()
  await expect(board.card(newest)).toBeInViewport()
  await expect(newOrdersButton(app)).not.toBeInViewport()
  await expect.poll(() => sentEvents(stand, /^BoardNewOrdersClick$/), SENT).toHaveLength(1)
})

test('new orders that come while another tab is open are counted on the tab, and announced on return', async ({
  app,
  board,
}) => {
  await board.open()
  await app.page.getByRole('tab').last().tap()
  // Takes the third of the three published orders, the one that must be in view once the button
  // has been pressed.
  const [, , newest] = board.orders.publish(3)
  await app.letTimePass(6 * MINUTE)
  // Goes to a tab that is not the board's, so the count is read while the board is still out of
  // view.
  await app.page.getByRole('tab').nth(1).tap()
  await expect(ordersTab(app)).toContainText('3')

  await ordersTab(app).tap()
  await expect(newOrdersButton(app)).toBeInViewport({ratio: 0.9})
  await newOrdersButton(app).tap()
  await expect(board.card(newest)).toBeInViewport()
  // The whole label has to match, so a count that was left behind, such as 3, would fail.
  await expect(ordersTab(app)).toHaveText('Заказы')
})

test('after half an hour in the background the board refreshes by itself, and starts at its top', async ({
  app,
  stand,
  board,
}) => {
  await board.open()
  await board.scrollBy(1200)
  await expect.poll(board.offset).toBe(1200)
  await app.page.getByRole('tab').last().tap()
  // The order of steps matters: the app goes to the background first, and the 31 minutes pass
  // there, one more than the half hour after which a return refreshes the board.
  await app.phone(phone => phone.state('background'))
  const [newest] = board.orders.publish()
  await app.letTimePass(31 * MINUTE)
  // Taken just before the return, so it is also the index of the first request made afterwards.
  // With 1 request so far, the poll looks at index 1, which is undefined until that request
  // exists.
  const pagesBefore = board.pageRequests().length
  await app.phone(phone => phone.state('active'))
  await expect.poll(() => board.pageRequests()[pagesBefore]?.status).toBe(200)

  await ordersTab(app).tap()
  // The board was left at 1200 pixels. Seeing the newest order without scrolling shows that it has
  // gone back to its top.
  await expect(board.card(newest)).toBeInViewport()
  await expect.poll(() => sentEvents(stand, /^BoardRefresh$/), SENT).toMatchObject([{initiated_by: 'auto'}])
})

test('a hidden order can be brought back; when the last one stays hidden, the next ones come', async ({
  app,
  stand,
  board,
}) => {
  const snackbar = app.page.getByTestId('snippet_refuse_snackbar')
  // The replaced page borrows the id of an order that the stand knows, so hiding it takes effect
  // in the pages that the stand makes afterwards.
  const [only] = board.orders.all()
  const item = {type: 'SNIPPET', id: only?.id, title: 'Единственный заказ', lastUpdateDate: 1}
  stand.rules.add({name: BOARD_PAGE, times: 1, data: pageOf(item)})
  await board.open()

  await board.swipeAway(board.card(only))
  await expect(board.card(only)).not.toBeAttached()
  await snackbar.getByText('Отменить').tap()
  await expect(board.card(only)).toBeInViewport({ratio: 0.9})
  await expect(snackbar).not.toBeAttached()

  await board.swipeAway(board.card(only))
  await expect(snackbar).toContainText('Заказ скрыт')
  // While the snackbar still offers to undo, no further page may be asked for. The next one comes
  // later, hence the long timeout on the row below and the count of 2 at the end.
  expect(board.pageRequests()).toHaveLength(1)
  await expect(board.cardAt(1)).toBeInViewport(SENT)
  await expect(board.card(only)).not.toBeAttached()
  expect(board.pageRequests()).toHaveLength(2)
})

test('a page without a single row leaves the header, and a pull brings the orders', async ({
  app,
  stand,
  board,
}) => {
  // Not even an `EMPTY_STATE` row, unlike in the next test, so the board has to stay usable with
  // the header alone.
  const noItems = {keSearchBoardItems: {serverTs: 1, totalCount: 0, items: []}}
  stand.rules.add({name: BOARD_PAGE, times: 1, data: noItems})
  await app.open({as: 'marina'})
  await expect(app.page.getByTestId('board_orders_header')).toBeVisible()
  await board.pull()
  await expect(board.cardAt(0)).toBeInViewport()
})

test('a board without orders says why, and its button leads out', async ({app, stand, board}) => {
  const button = {label: 'Сбросить поиск', actionType: 'reset_search'}
  const view = {
    title: 'Ничего не нашлось',
    description: 'Попробуйте другие слова.',
    imageKey: 'FULLTEXT',
    button,
  }
  // The explanation is itself a row of the page, which is why the total is 1 and not 0. The rule
  // is spent by the opening, so the button's search gets ordinary orders.
  stand.rules.add({name: BOARD_PAGE, times: 1, data: pageOf({type: 'EMPTY_STATE', id: 'empty', view})})
  // The page then comes before its session.
  stand.rules.add({name: 'KeSearchBoardFilter', hold: true, times: 1})
  await app.open({as: 'marina'})
  await expect(app.page.getByTestId('orders_board_skeleton')).toBeVisible()
  stand.rules.release()

  await expect(app.page.getByText(view.title)).toBeVisible()
  await expect(app.page.getByTestId('board_orders_header')).toBeVisible()
  await app.page.getByText(button.label).tap()
  await expect(board.cardAt(0)).toBeInViewport()
  // The pattern has no end, so it takes in both events, and the array fixes their order: shown
  // first, then clicked.
  await expect
    .poll(() => sentEvents(stand, /^BoardNotification/), SENT)
    .toMatchObject([{action: 'BoardNotificationShow'}, {action: 'BoardNotificationClick'}])
})

test('the next specialist on the same running app sees nothing of the last one', async ({
  app,
  stand,
  board,
}) => {
  await board.open()
  // Ends the session on the stand alone. The app finds out with its next request, which is what
  // the pull is for.
  await app.page.request.post(`${stand.url}/__stand/revoke`, {data: {accountId: SAMPLE_ACCOUNTS.marina.id}})
  await board.pull()
  await expect(app.page.getByTestId('OrdersBoard')).not.toBeAttached()

  // Holding the first page of the next account leaves a moment in which rows of the previous one
  // would be seen if they had been kept.
  stand.rules.add({name: BOARD_PAGE, hold: true, times: 1})
  const token = stand.signIn('andrey')
  await app.phone((phone, token) => phone.app.signIn(token), token)
  await expect(app.page.getByTestId('orders_board_skeleton')).toBeVisible()
  await expect(app.page.getByTestId(/^order_snippet_view_/)).toHaveCount(0)

  // The request has to carry the new token. An empty screen alone wouldn't show whose orders are
  // on their way.
  await expect.poll(() => board.pageRequests().at(-1)?.headers.authorization).toContain(token)
  stand.rules.release()
  await expect(board.card(board.offeredTo('andrey')[0])).toBeInViewport()
})

test('a changed order redraws its own row only; the header and a short scroll redraw none', async ({
  app,
  board,
}) => {
  // Started before the app is opened, so that it is in place when the first rows are drawn.
  const renders = await watchRenders(app.page)
  const [first] = board.orders.all()
  await board.open()
  await renders.waitUntilStill()

  // Drops the draws of the first load. What is listed from here on comes from the one change that
  // follows.
  await renders.forget()
  await app.phone((phone, id) => phone.app.markOrderOpened(id), first?.id)
  await expect.poll(renders.redrawnOrders).toEqual([first?.id])

  await renders.forget()
  board.orders.publish()
  await app.letTimePass(6 * MINUTE)
  // Two pixels move the header without bringing new rows in. By the time the button is in view,
  // the header has redrawn, and the list of redrawn orders must still be empty.
  await board.scrollBy(2)
  await expect(newOrdersButton(app)).toBeInViewport({ratio: 0.9})
  expect(await renders.redrawnOrders()).toEqual([])
})

test('without a session no orders are asked for', async ({app, board}) => {
  await app.open()

  await expect(app.page.getByTestId('enter_button')).toBeVisible()
  // Meaningful after the enter button is visible: earlier, an empty list could just mean that the
  // app hasn't started yet.
  expect(board.pageRequests()).toEqual([])
})
