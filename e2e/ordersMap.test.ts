/*
 * Checks the map of orders: its pins and clusters, the list in the sheet above it, its filters,
 * and its way back to the board. A test usually opens the map on a chosen area, taps a marker, and
 * compares the rows with the orders that the stand offers there. What the app asked for is read
 * from the variables of its last request, and that is also how a test learns which cluster was
 * tapped. The board stays alive behind the map, so locators are narrowed to the map or its list
 * where both have the same test ids.
 */
import type {Page} from '@playwright/test'
import {NAVIGATION} from '@vandro/rke-navigation/NAVIGATION'
import range from 'lodash/range'
import type {SampleAccount} from '~/stand/accounts'
import {liesInCell} from '~/stand/domains/map/cells'
import type {Stand} from '~/stand/startStand'
import type {App} from './App'
import {BOARD_PAGE, Board} from './Board'
import {drag, expectGlide, middleOf} from './gestures'
import {sentEvents} from './sentEvents'
import {expect, test} from './test'
import {COUNTS, noteCount, watchRenders} from './watchRenders'
import {pressAgain, requests} from './writes'

const PLACEMARKS = 'KeSearchMapPlacemarks'

/**
 * Matches single pins and clusters alike.
 */
const markers = (page: Page) => page.getByTestId(/^map_marker_/)
const countButton = (page: Page) => page.getByTestId('snippets_count_button')
const list = (page: Page) => page.getByTestId('orders_list_on_map_view')
/**
 * Searched for inside the map's list, because the rows of the board behind it have the same ids.
 */
const rows = (page: Page) => list(page).getByTestId(/^order_snippet_view_/)
/**
 * `Object()` turns a missing request into {}, so a poll may start before the first one was sent.
 * Reading deeper, as in `.coordinates.zoom`, still needs a request to exist.
 */
const lastVariables = (stand: Stand, name: string) => Object(requests(stand, name).at(-1)?.data)

/** Without the permission the map opens on the whole city. */
async function openMap(app: App, params: {coordinates?: string} = {}, as: SampleAccount = 'marina') {
  // Waits for the board's route before going on, and refuses the permissions before the map is
  // opened, as the map decides on its first area then.
  await app.open({as})
  await app.expectRoute(NAVIGATION.OrdersList)
  await app.phone((phone, sent) => {
    phone.permission('locationWhenInUse', 'denied')
    phone.permission('locationCoarse', 'denied')
    phone.app.navigation.goTo('ordersMapScreen', sent)
  }, params)
}

type Order = ReturnType<Board['offeredTo']>[number]

/**
 * Gives the first fitting order in the order of `all()`. It throws when there is none, so that a
 * test stops here and doesn't go on with an undefined place or id.
 */
function newestOrder(board: Board, isMeant: (order: Order) => boolean = () => true) {
  const order = board.orders.all().find(isMeant)
  if (!order) throw new Error('The marketplace has no such order')
  return order
}

/** Until its one order can be seen whole. */
async function pullListUp(page: Page) {
  // Waits for the single row first: a drag made while the list still changes could take hold of
  // something else.
  await expect(rows(page)).toHaveCount(1)
  const belowItsFilters = {x: 200, y: 696}
  await drag(page, belowItsFilters, {by: {y: -250}})
  await expect(rows(page)).toBeInViewport({ratio: 1})
}

/**
 * The route takes its area as text: two opposite corners, latitude first. Around lat 55.75 and lon
 * 37.6 with a radius of 0.001 that is [[55.749,37.599],[55.751,37.601]].
 */
const areaAround = ({lat, lon}: {lat: number; lon: number}, radius: number) =>
  JSON.stringify([
    [lat - radius, lon - radius],
    [lat + radius, lon + radius],
  ])

/**
 * The wait comes first because `allTextContents()` doesn't wait and would give an empty list. A
 * pin's text is no number and counts as 0: 'Ремонт', '12', '30' become 0, 12, 30, so the result is
 * 30 with the marker at index 2. The marker is found by index, so it has to be used before the
 * markers change.
 */
const largestCluster = async (page: Page) => {
  await expect(markers(page).first()).toBeVisible()
  const counts = (await markers(page).allTextContents()).map(text => Number(text) || 0)
  const count = Math.max(...counts)
  return {count, marker: markers(page).nth(counts.indexOf(count))}
}

test('a cluster lists its orders page by page, also after a lost one; a filter then ends its list', async ({
  app,
  page,
  stand,
}) => {
  // A newcomer without services is offered every order.
  await openMap(app, {}, 'polina')
  const {count, marker} = await largestCluster(page)
  // The steps below need a list that goes on after its first page.
  expect(count).toBeGreaterThan(20)
  await marker.tap()
  await expect(rows(page).nth(1)).toBeInViewport()

  // The id of the tapped cluster is taken from the request, and its orders are then worked out
  // from their locations. Their number must equal the one written on the marker.
  const {clusterId} = lastVariables(stand, BOARD_PAGE)
  const board = new Board(app, stand)
  const orders = board.offeredTo('polina')
  const inCluster = orders.filter(({location}) => liesInCell(location, clusterId))
  expect(inCluster).toHaveLength(count)
  // Loses one later page. The small drags that follow give the list a reason to ask for it again.
  stand.rules.add({name: BOARD_PAGE, drop: 'before', times: 1})
  await board.scrollUntil(() => expect(board.pageRequests().at(-1)?.status).toBe(0))
  await expect(async () => {
    await drag(page, {x: 200, y: 600}, {by: {y: -30}})
    expect(board.pageRequests().at(-1)?.status).toBe(200)
  }).toPass()

  // Reaching the cluster's last order shows that the list went on to its end after the loss.
  const last = list(page).getByTestId(`order_snippet_view_${inCluster.at(-1)?.id}`)
  await board.scrollUntil(() => expect(last).toBeInViewport({timeout: 200}), 900)

  await page.getByTestId('orders_map').getByTestId('filter_screen_button').tap()
  await page.getByText('Цена договорная').tap()
  await expect(page.getByText('Сортировка заказов')).toBeHidden()
  // Counted over the orders of the whole map, not those of the cluster, since the filter is to end
  // the cluster's list.
  const priceless = orders.filter(({price}) => !price)
  // The space after the number keeps 12 from matching 120.
  await expect(page.getByTestId('apply_filter_button')).toContainText(`Показать ${priceless.length} `)
  await page.getByTestId('apply_filter_button').tap()

  await expect(page.getByTestId('map_filter_button_is_price_free')).toBeVisible()
  const ids = priceless.map(({id}) => `order_snippet_view_${id}`)
  // It isn't fixed which of these orders comes first, so the first row's id is looked up among
  // them. A row without the attribute gives '', which is not in the list.
  await expect
    .poll(async () => ids.includes((await rows(page).first().getAttribute('data-testid')) ?? ''))
    .toBe(true)
})

test("a pin shows its order, which leads to the card and on to the order's own map", async ({
  app,
  page,
  stand,
}) => {
  // The pin is found by the order's exact coordinates, so the test needs an order at the client's
  // place and a small area around it.
  const order = newestOrder(new Board(app, stand), ({places}) => places.includes('client'))
  const {lat, lon} = order.location
  await openMap(app, {coordinates: areaAround(order.location, 0.001)})
  await page.getByTestId(`map_marker_${lat}_${lon}`).tap()
  await expect(rows(page)).toHaveCount(1)
  // The sheet opens only as far as its one order needs.
  const roomBelowOrder = async () => {
    // Measures from the row's lower edge to the system bar: 915 - 48 = 867, so a row that ends at
    // 820 leaves 47 and passes. Without a row the result is 867, and the poll goes on.
    const box = await rows(page).boundingBox()
    const systemBar = 48
    return Math.abs(915 - systemBar - (box ? box.y + box.height : 0))
  }
  await expect.poll(roomBelowOrder).toBeLessThan(60)
  await rows(page).tap()
  await app.expectRoute(NAVIGATION.OrderDetails)

  await page.getByTestId('order_map_preview').tap()
  await page.getByTestId('accept_button').tap()
  // The test looks at the links the phone was asked to open, as the map they lead to is outside
  // the app.
  await expect
    .poll(() => app.phone(phone => JSON.stringify(phone.calls('links'))))
    .toContain(`geo:${lat},${lon}`)
})

test("a pin whose order couldn't be loaded can be tapped again", async ({app, page, stand}) => {
  const order = newestOrder(new Board(app, stand), ({places}) => places.includes('client'))
  const {lat, lon} = order.location
  await openMap(app, {coordinates: areaAround(order.location, 0.001)})
  const pin = page.getByTestId(`map_marker_${lat}_${lon}`)
  // Fails once, so the second tap on the same pin succeeds if it really starts a new load. A pin
  // that still counted as chosen would do nothing.
  stand.rules.add({name: 'KeSearchSingleSnippet', errors: [{message: 'Broken'}], times: 1})
  await pin.tap()
  await app.expectToast('Не удалось загрузить заказ')
  await pin.tap()
  await expect(rows(page)).toHaveCount(1)
})

test.describe('on a small phone', () => {
  const size = {width: 360, height: 640}
  test.use({viewport: size, screen: size})

  test('a pin that lies low is lifted above the sheet that it opens, which keeps its order', async ({
    app,
    page,
    stand,
  }) => {
    // A row with photos would fill the screen.
    const order = newestOrder(
      new Board(app, stand),
      ({places, photos}) => places.includes('client') && !photos.length,
    )
    const {lat, lon} = order.location
    // The area's centre is moved north, which puts the pin low on the screen: the area begins
    // 0.0004 below it and ends 0.0016 above it, so the pin lies a fifth of the way up.
    await openMap(app, {coordinates: areaAround({lat: lat + 0.0006, lon}, 0.001)})
    const pin = page.getByTestId(`map_marker_${lat}_${lon}`)
    await pin.tap()
    // The search field stands for the sheet's upper edge. A pin at y = 200 that is 40 high, with
    // the field at 260, leaves 20; a result of 0 or less means that the pin is touched or covered.
    const roomBelowPin = async () => {
      const marker = await pin.boundingBox()
      const sheet = await page.getByTestId('orders_map').getByTestId('filter_fulltext_button').boundingBox()
      return marker && sheet && sheet.y - marker.y - marker.height
    }
    await expect.poll(roomBelowPin).toBeGreaterThan(0)
    await expect(rows(page)).toBeInViewport({ratio: 1})
    // Lifting the pin moves the map, which may start a load of its own. Once the network is quiet,
    // the sheet must still show the chosen order and not those of the area.
    await page.waitForLoadState('networkidle')
    await expect(rows(page)).toHaveCount(1)
  })
})

test('the same words searched for as a service search the map anew', async ({app, page, stand}) => {
  const field = page.getByTestId('orders_map').getByTestId('filter_fulltext_button')
  await openMap(app)
  await expect(rows(page).first()).toBeVisible()
  await field.tap()
  await page.getByTestId('fulltext_edit_field').fill('Плиточник')
  await page.getByTestId('fulltext_submit_button').tap()
  await expect
    .poll(() => lastVariables(stand, PLACEMARKS))
    .toMatchObject({searchQuery: 'Плиточник', searchEntities: []})

  // The text stays the same, and the chosen service is the one difference. Comparing just the text
  // would miss it, so the request must now carry an entity of type `PSERVICE`.
  await field.tap()
  await page.getByTestId('Плиточник_pservice_block').tap()
  await page.getByTestId('fulltext_submit_button').tap()
  await expect
    .poll(() => lastVariables(stand, PLACEMARKS))
    .toMatchObject({searchQuery: 'Плиточник', searchEntities: [{type: 'PSERVICE'}]})
})

test('an order swiped away leaves the map and the board, and with the last one the area is loaded again', async ({
  app,
  page,
  stand,
}) => {
  const board = new Board(app, stand)
  const order = newestOrder(board)
  // Changed on the stand before the map loads the order, so that the swipe hides it at once
  // without asking for a reason.
  order.asksRefuseReasons = false
  // An area small enough to hold this single order, which the text of the button then confirms.
  await openMap(app, {coordinates: areaAround(order.location, 0.0002)})
  await expect(countButton(page)).toHaveText('1 заказ')
  await pullListUp(page)

  await board.swipeAway(rows(page))
  await expect(page.getByText('Заказ скрыт')).toBeVisible()
  await expect(list(page).getByText('Здесь пока нет заказов')).toBeVisible()
  await expect(markers(page)).toHaveCount(0)
  await app.phone(phone => phone.back())
  // A neighbouring row has to be in view first. On a board that isn't drawn yet, the check that
  // the hidden order is absent would pass for nothing.
  await expect(board.cardAt(1)).toBeInViewport()
  await expect(board.card(order)).not.toBeAttached()
})

test('the orders below a refused one glide into its place', async ({app, page, stand}) => {
  const board = new Board(app, stand)
  // Which orders the largest cluster holds isn't known yet, so the question for a reason is turned
  // off for all of them.
  for (const order of board.orders.all()) order.asksRefuseReasons = false
  await openMap(app)
  await (await largestCluster(page)).marker.tap()
  // The sheet has its own list from the start. The request that names a cluster shows that the tap
  // has had its effect.
  await expect.poll(() => lastVariables(stand, BOARD_PAGE)).toHaveProperty('clusterId')
  const {clusterId} = lastVariables(stand, BOARD_PAGE)
  const [first, second] = board.offeredTo('marina').filter(({location}) => liesInCell(location, clusterId))
  // Until then the sheet shows the orders of the whole area.
  await expect(rows(page).first()).toHaveAttribute('data-testid', `order_snippet_view_${first?.id}`)
  const next = list(page).getByTestId(`order_snippet_view_${second?.id}`)
  await expect(next).toBeInViewport()
  // The middle of the first row is noted before the swipe. The second row has moved up into its
  // place once its upper edge is above this point.
  const {y} = await middleOf(rows(page).first())

  await expectGlide(next, async () => {
    await board.swipeAway(rows(page).first())
    await expect.poll(async () => (await next.boundingBox())?.y).toBeLessThan(y)
  })
})

test('an order refused on the map has left the board too, although the map was moved at once', async ({
  app,
  page,
  stand,
}) => {
  const board = new Board(app, stand)
  const order = newestOrder(board)
  order.asksRefuseReasons = false
  await openMap(app, {coordinates: areaAround(order.location, 0.0002)})
  await pullListUp(page)

  await board.swipeAway(rows(page))
  await expect(page.getByText('Заказ скрыт')).toBeVisible()
  // Dispatches the click straight to the button, without Playwright's checks that nothing lies
  // over it.
  await page.getByTestId('orders_map_zoom_out_button').dispatchEvent('click')
  // Sooner than the snackbar would go by itself.
  await expect(page.getByText('Заказ скрыт')).toBeHidden({timeout: 2500})
  await app.phone(phone => phone.back())
  await expect(board.cardAt(1)).toBeInViewport()
  await expect(board.card(order)).not.toBeAttached()
})

test('without a first area from the server, or from a broken link, the map opens on Moscow', async ({
  app,
  page,
  stand,
}) => {
  // Takes away both sources of a first area: the server's answer fails, and the link's text breaks
  // off in the middle of its JSON.
  stand.rules.add({name: 'KeSearchMapBBoxCoordinates', errors: [{message: 'Broken'}]})
  await openMap(app, {coordinates: '[[55,'})
  await expect(markers(page).first()).toBeVisible()
  expect(lastVariables(stand, PLACEMARKS).coordinates.zoom).toBe(9)
})

test('a list that is opened before the map has found its place stays open, at each opening', async ({
  app,
  page,
  stand,
}) => {
  // The first opening goes undisturbed and is left again. The second one has its first area held
  // back, so that the list can be opened while the map still has no place.
  await openMap(app)
  await expect(markers(page).first()).toBeVisible()
  await app.phone(phone => phone.back())
  await expect(list(page)).not.toBeAttached()

  stand.rules.add({name: 'KeSearchMapBBoxCoordinates', hold: true})
  await app.phone(phone => phone.app.navigation.goTo('ordersMapScreen', {}))
  await countButton(page).tap()
  stand.rules.release()
  await expect(markers(page).first()).toBeVisible()
  // A map that finds its place late must not close the sheet that was opened in the meantime.
  await expect(list(page)).toBeInViewport({ratio: 0.8})
})

test("the position button of an order's map tells of a lost position, and leads to the settings once it was refused for good", async ({
  app,
  page,
}) => {
  await app.open({as: 'marina'})
  await app.expectRoute(NAVIGATION.OrdersList)
  await app.phone(phone => {
    // An error in place of coordinates makes the search for a position fail, although nothing has
    // been refused yet.
    phone.location(new Error('No satellites'))
    phone.app.navigation.goTo('orderCardMapScreen', {point: {latitude: 55.79, longitude: 37.68}})
  })
  await page.getByLabel('Где я').tap()
  await app.expectToast('Не удалось определить местоположение')

  // `blocked` means a refusal that the system won't ask about again, so the button offers the
  // settings instead of a request.
  await app.phone(phone => {
    phone.permission('locationWhenInUse', 'blocked')
    phone.permission('locationCoarse', 'blocked')
  })
  await page.getByLabel('Где я').tap()
  await page.getByText('Настройки', {exact: true}).tap()
  await expect
    .poll(() => app.phone(phone => phone.calls('permissions').map(({operation}) => operation)))
    .toContain('openSettings')
})

test('the map has the orders that have come during a long absence', async ({app, page, stand}) => {
  await openMap(app)
  await expect(markers(page).first()).toBeVisible()
  // Counted before the absence, so the check asks for exactly one more load after the return.
  const loads = requests(stand, PLACEMARKS).length
  await app.leaveAndReturn()
  await app.phone(phone => phone.state('background'))
  await app.letTimePass(31 * 60_000)
  await app.phone(phone => phone.state('active'))
  await expect.poll(() => requests(stand, PLACEMARKS)).toHaveLength(loads + 1)
})

test('a failed list shows the error, whose retry brings the map back', async ({app, page, stand}) => {
  await openMap(app)
  await expect(rows(page).first()).toBeVisible()
  stand.rules.add({name: BOARD_PAGE, times: 1, errors: [{message: 'Broken'}]})
  const retry = page.getByText('Попробовать еще раз')
  // The map may still be loading by itself, and meet the failure before the press.
  await pressAgain(page.getByTestId('orders_map_zoom_in_button'), () => retry.isVisible())
  // The rule was spent on the failed load, so this one gets an ordinary list.
  await retry.tap()
  await expect(rows(page).first()).toBeVisible()
})

test('zoom, position and cluster are reported, and the position button finds the specialist', async ({
  app,
  page,
  stand,
}) => {
  await openMap(app)
  await (await largestCluster(page)).marker.tap()
  await expect(rows(page).nth(1)).toBeInViewport()
  // Zooming in ends the cluster's list, and the second row goes out of view with it.
  await page.getByTestId('orders_map_zoom_in_button').dispatchEvent('click')
  await expect(rows(page).nth(1)).not.toBeInViewport()
  // The map was opened without the permission. It is granted afterwards, so the position button
  // has to ask anew and not rely on the earlier refusal.
  await app.phone(phone => {
    phone.permission('locationWhenInUse', 'granted')
    phone.permission('locationCoarse', 'granted')
  })
  await page.getByTestId('user_location_button').tap()
  await expect.poll(() => lastVariables(stand, PLACEMARKS).coordinates.zoom).toBe(13)

  await app.phone(phone => phone.location(new Error('No satellites')))
  await page.getByTestId('user_location_button').tap()
  await app.expectToast('Не удалось определить местоположение')
  // A position that wasn't found must leave the map where it was, at zoom 13. The press is
  // reported all the same, which makes two position events below.
  expect(lastVariables(stand, PLACEMARKS).coordinates.zoom).toBe(13)

  await app.phone(phone => phone.app.logging.sendNow())
  await expect
    .poll(() => sentEvents(stand, /^Map/))
    .toMatchObject([{action: 'MapZoomIn'}, {action: 'MapMyPositionClick'}, {action: 'MapMyPositionClick'}])
  // The board and the map's first list report an opening as well, so the events are narrowed to
  // those that name a map filter.
  expect(sentEvents(stand, /^BoardOpen$/).filter(event => event.map_filter)).toMatchObject([
    {board_type: 'map', map_filter: 'cluster'},
  ])
})

test('a map that fails to draw starts again at the retry', async ({app, page, stand}) => {
  // A title that is no text can't be drawn.
  const pin = {key: '1', coordinates: {lat: 55.75, lon: 37.6}, description: {title: 7}}
  stand.rules.add({name: PLACEMARKS, data: {keSearchMapPlacemarks: {pins: [pin], clusters: []}}})
  await openMap(app)
  await expect(page.getByText('Попробовать еще раз')).toBeVisible()
  stand.rules.clear()
  await page.getByText('Попробовать еще раз').tap()
  await expect(rows(page).first()).toBeVisible()
  // The retry starts the map again in its place, without leading back to the board.
  await app.expectRoute(NAVIGATION.OrdersMap)
})

test('a drag over 200 pins loads once, and draws no pin again', COUNTS, async ({app, page, stand}) => {
  // Lays the pins out as a grid of 20 latitudes by 10 longitudes. Index 45 gives lat 55.65 + 0.05
  // = 55.70 and lon 37.45 + 2/30, about 37.517. One in ten is not hidden, which makes 20 of the
  // 200.
  const pins = range(200).map(index => ({
    key: `pin${index}`,
    coordinates: {lat: 55.65 + (index % 20) / 100, lon: 37.45 + Math.floor(index / 20) / 30},
    description: {title: 'Ремонт', isHidden: index % 10 > 0},
  }))
  stand.rules.add({name: PLACEMARKS, data: {keSearchMapPlacemarks: {pins, clusters: []}}})
  const renders = await watchRenders(page)
  await openMap(app)
  await expect(markers(page)).toHaveCount(200)
  await expect(rows(page).first()).toBeVisible()
  expect(await renders.redrawnViews('map_marker_')).toHaveLength(200)

  // Both records are emptied after the first drawing, so what follows belongs to the drag alone.
  await renders.forget()
  stand.journal.clear()
  await drag(page, {x: 200, y: 120}, {by: {x: 90, y: 60}, speed: 300})
  // The 200 here is the status of a single answer, not the number of pins. A second load would add
  // another entry and fail.
  await expect.poll(() => requests(stand, PLACEMARKS).map(({status}) => status)).toEqual([200])
  await expect(rows(page).first()).toBeVisible()
  const redrawn = await renders.redrawnViews('map_marker_')
  // Noted before the check, so the number is on record even when the check fails.
  noteCount('200 pins: redrawn for a drag', redrawn.length)
  expect(redrawn).toEqual([])
})
