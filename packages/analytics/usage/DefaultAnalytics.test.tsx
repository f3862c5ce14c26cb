/*
 * Checks what `DefaultAnalytics` hands to each back-end: attribution calls through a spy, push
 * tags through a mock source, the rest through the platform's recorder. The back-ends are set up
 * once for the whole run, so the recorded calls and the app sources are reset before each test.
 * First-day cases put their state into `JsonStorage` first.
 */
import {JsonStorage} from '@vandro/ke-common/storage/JsonStorage'
import {
  APP_STARTED_DATE_KEY,
  APP_STARTED_DAY_OPENED_ORDERS_IDS_KEY,
} from '@vandro/ke-common/storage/storageKeys'
import {recordedCalls} from '~/platform/recorder'
import {setAppSources} from '../appSources'
import {AppsflyerController} from '../attribution/AppsflyerController'
import {setupAnalytics} from '../setup/setupAnalytics'
import {DefaultAnalytics} from './DefaultAnalytics'

const attributed = jest.spyOn(AppsflyerController, 'trackAppsFlyerEvent').mockImplementation(() => {})
const pushAddTag = jest.fn(async () => {})
const names = () => attributed.mock.calls.map(([name]) => name)

beforeAll(setupAnalytics)
beforeEach(() => {
  jest.clearAllMocks()
  recordedCalls('analytics').length = 0
  // Zero minutes keep `appStart` below the limit for active time, so its cases see no such event.
  setAppSources({pushAddTag, updateAppStartDayTotalActiveTime: async () => 0})
})
afterEach(() => jest.useRealTimers())

test('a bid reaches three back-ends, each in its own form', () => {
  DefaultAnalytics.bidSent(12, true)
  expect(attributed.mock.calls).toEqual([
    ['ActionSendBid', {orderId: 12, facebook: true}],
    ['order_send', {order_id: 12}],
  ])
  expect(pushAddTag.mock.calls).toEqual([['order_send', '12']])
  expect(recordedCalls('analytics')).toEqual([
    {operation: 'logEvent', args: ['ActionSendBid', {orderId: 12, facebook: true}]},
  ])
})

// `PushSenderService` tests the value for truth, so the order id 0 gives `undefined`, not '0'.
test('a tag has no value when the first parameter is empty or missing', () => {
  DefaultAnalytics.viewOrder(0, true)
  DefaultAnalytics.logoutSubmitted()
  expect(pushAddTag.mock.calls).toEqual([
    ['view_order', undefined],
    ['logout_submitted', undefined],
  ])
})

test('a shown number goes by its alias, and a screen change as a screen view', () => {
  DefaultAnalytics.showNumber(7)
  DefaultAnalytics.screenChange(null, 'Orders')
  DefaultAnalytics.screenChange('Orders', null)
  expect(names()).toEqual(['ActionShowNumber'])
  expect(recordedCalls('analytics')).toEqual(
    ['Orders', ''].map(screen_name => ({operation: 'logScreenView', args: [{screen_name}]})),
  )
})

// Calendar days count, not hours: from the 1st at 23:50 to the 3rd at 00:10 is the third day after
// little more than 24 hours, while the 2nd at 23:50 is still the second day. Six orders reach the
// limit, so the event stays out.
test.each([
  [null, '2025-03-03T00:10', [], []],
  ['2025-03-01T23:50', '2025-03-03T00:10', [1, 2, 3], ['open_app_2day_X']],
  ['2025-03-01T23:50', '2025-03-03T00:10', [1, 2, 3, 4, 5, 6], []],
  ['2025-03-01T00:10', '2025-03-02T23:50', [], []],
  ['2025-03-01T23:50', '2025-03-04T00:10', [], []],
])('first start %s, a start at %s, opened %j: also sends %j', async (firstStart, now, ids, expected) => {
  await JsonStorage.saveItem(APP_STARTED_DATE_KEY, firstStart && new Date(firstStart))
  await JsonStorage.saveItem(APP_STARTED_DAY_OPENED_ORDERS_IDS_KEY, ids)
  // The clock is set after the saves, and `advanceTimers` keeps it running while `appStart` waits.
  jest.useFakeTimers({now: new Date(now), advanceTimers: true})
  await DefaultAnalytics.appStart()
  expect(names()).toEqual(['AppStart', ...expected])
})

// Repeated ids count once: 7, 7, 8, 9, 10, 11 are five orders, and the one being opened is the
// sixth.
test.each([
  [null, []],
  [[7, 7, 8, 9, 10], []],
  [[7, 7, 8, 9, 10, 11], ['view_m6orders_0day_X']],
  [[7, 8, 9, 10, 11, 12], []],
])('opening an order after %j sends %j', async (ids, expected) => {
  await JsonStorage.saveItem(APP_STARTED_DAY_OPENED_ORDERS_IDS_KEY, ids)
  await DefaultAnalytics.orderOpened()
  expect(names()).toEqual(expected)
})

test.each([
  [19.9, []],
  [20, ['session_m20min_0day_X']],
])('%d active minutes on the first day send %j', async (minutes, expected) => {
  setAppSources({updateAppStartDayTotalActiveTime: async () => minutes})
  await DefaultAnalytics.logActiveAppTimeFirstDay()
  expect(names()).toEqual(expected)
})
