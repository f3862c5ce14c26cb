/*
 * Checks the path from a feature's method through `eventTable` and the service registry to a
 * back-end that only records. The first test compares names, parameters and the common schema for
 * ready tables; the second builds a table with options of its own.
 */
import {AnalyticsServiceType, type EventExtras, type EventParams} from '../events/AnalyticsEvent'
import {AnalyticsService} from '../events/AnalyticsService'
import {setupAnalyticServices} from '../events/analyticsServices'
import {bareEvent, event, eventTable} from '../events/eventTable'
import {BalanceAnalytics, CommonAnalytics, MyOrdersAnalytics} from './index'

/**
 * Only `track` is replaced. The inherited `trackEvent` still runs, so its choice between alias and
 * type is part of what is tested.
 */
class RecordingClickHouse extends AnalyticsService {
  type = AnalyticsServiceType.CLICKHOUSE
  /**
   * A field, so each instance starts with no calls.
   */
  track = jest.fn<void, [string, EventParams?, EventExtras?]>()
  /**
   * The registry's type asks this of the ClickHouse back-end.
   */
  async sendEvents() {}
}

const widget = {screen_name: 'board', widget_name: 'filters'}
const feedback = {feedback_place: 'chat', feedback_subject: 'app'}

// `widget` is spread into a new object for each call because `Interacted` writes into what it is
// given.
test.each<[string, () => void, EventParams | undefined]>([
  ['WidgetInteracted', () => CommonAnalytics.Interacted({...widget}), {...widget, interaction_type: 'click'}],
  [
    'WidgetInteracted',
    () => CommonAnalytics.Interacted({...widget, interaction_type: 'turnOn'}),
    {...widget, interaction_type: 'turnOn'},
  ],
  ['FeedbackFormSubmited', () => CommonAnalytics.FeedbackFormSubmitted(feedback), feedback],
  ['MyOrdersOrderShow', () => MyOrdersAnalytics.OrderAppear({order_id: '1'}), {order_id: '1'}],
  ['BalanceInvoiceListShowMore', () => BalanceAnalytics.BalanceInvoiceListShowMore(), undefined],
])('%s reaches ClickHouse under the common schema', (name, send, params) => {
  const clickHouse = new RecordingClickHouse()
  // The registry outlives a test, so each case puts its own recorder over the last one.
  setupAnalyticServices({CLICKHOUSE: clickHouse})
  send()
  expect(clickHouse.track.mock.calls).toEqual([[name, params, {schema: 'kedesk'}]])
})

test("a table's options reach each event, and an event without parameters drops what a press hands it", () => {
  const clickHouse = new RecordingClickHouse()
  setupAnalyticServices({CLICKHOUSE: clickHouse})
  // `Closed` has no parameters, so `complete` gets an empty object and the event leaves as {of:
  // 'Closed'}.
  const table = eventTable(
    {Opened: event<{id: number}>(), closed: bareEvent('Closed')},
    {extras: {schema: 'own'}, complete: (params, name) => ({...params, of: name})},
  )
  // The annotation makes the compiler check that a bare event fits a handler that takes an
  // argument.
  const onPress: (press: object) => void = table.closed

  table.Opened({id: 1})
  onPress({pageX: 10})

  expect(clickHouse.track.mock.calls).toEqual([
    ['Opened', {id: 1, of: 'Opened'}, {schema: 'own'}],
    ['Closed', {of: 'Closed'}, {schema: 'own'}],
  ])
})
