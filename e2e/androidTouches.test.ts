/*
 * Brings up the layers that cover the board, the map and the address form in turn, and asks
 * `deadTouches` at each whether anything pressable would miss its touches on Android.
 */
import {deadTouches} from './androidTouches'
import {Board} from './Board'
import {expect, test} from './test'

test('what lies over the board, a map or its buttons gets its touches on Android too', async ({
  app,
  page,
  stand,
}) => {
  const board = new Board(app, stand)
  await board.open()
  board.orders.publish()
  // The board looks for new orders every five minutes.
  await app.letTimePass(6 * 60_000)
  await board.scrollBy(10)
  await expect(page.getByTestId('update_board_button')).toBeInViewport({ratio: 0.9})
  // A soft check lets the test go on to the other layers. The waits before each one matter,
  // because boxes are measured at a single moment.
  expect.soft(await deadTouches(page)).toEqual([])

  await page.getByTestId('open_orders_map_toggle').tap()
  await page.getByTestId('snippets_count_button').tap()
  await expect(page.getByTestId('orders_list_on_map_view')).toBeInViewport({ratio: 0.8})
  expect.soft(await deadTouches(page)).toEqual([])

  await app.phone(phone => phone.back())
  await page.getByTestId('profile_tab').tap()
  await page.getByTestId('prepAddress_header').tap()
  await page.getByTestId('address_modal').getByTestId('search_bar_input').tap()
  await expect(page.getByTestId('suggestion_list_item').first()).toBeVisible()
  expect.soft(await deadTouches(page)).toEqual([])
})
