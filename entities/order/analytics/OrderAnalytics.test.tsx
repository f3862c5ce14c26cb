/*
 * Checks that order events carry the way their card was reached, using the real shared tracker,
 * and that a missing order id is logged without holding the event back.
 */
import {recordEvents} from '@vandro/analytics/testing/recordEvents'
import {logger} from '@vandro/ke-logger'
import {OrderAnalytics} from './OrderAnalytics'
import {OrderNavigationSourceTracker as tracker} from './OrderNavigationSourceTracker'

test("an order's events tell how its card was reached, as long as a card is open", () => {
  const events = recordEvents()
  const report = () => OrderAnalytics.OrderRoute({order_id: 7, from_page: 'own'})

  tracker.trackOrderOpened('7', {from_page: 'board', board_order_index: 3})
  // Raises the count to 2 but has no `from_page`, so the first data stays, with index 3 rather
  // than 0.
  tracker.trackOrderOpened('7', {board_order_index: 0})
  report()
  tracker.trackOrderOpened('7', {from_page: 'bid_form'})
  report()
  // Changes `from_page` alone; the index went when "bid_form" replaced the data. The close then
  // takes the count from 3 to 2.
  tracker.forceRollbackFromPage('7', 'board')
  tracker.trackOrderClosed('7')
  report()
  OrderAnalytics.OrderCrossSellClick({order_id: '7', from_page: 'order_before_zay'})
  // Two closes bring the count to 0 and drop the entry, so the last report keeps its own "own".
  tracker.trackOrderClosed('7')
  tracker.trackOrderClosed('7')
  report()

  expect(events.paramsOf('OrderRoute')).toEqual([
    {order_id: 7, from_page: 'board', board_order_index: 3},
    {order_id: 7, from_page: 'bid_form'},
    {order_id: 7, from_page: 'board'},
    {order_id: 7, from_page: 'own'},
  ])
  expect(events.paramsOf('BoardOrderClick')).toEqual([{order_id: '7', from_page: 'order_before_zay'}])
})

test('an event without an order is logged and sent all the same', () => {
  const events = recordEvents()
  const logged = jest.spyOn(logger, 'error').mockImplementation()
  OrderAnalytics.OrderMoreButtonClosed({order_id: ''})
  expect(logged).toHaveBeenCalledTimes(1)
  expect(events.names()).toEqual(['OrderMoreButtonClose'])
})
