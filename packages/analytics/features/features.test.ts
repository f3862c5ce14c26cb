import {AnalyticsServiceType, type EventExtras, type EventParams} from '../events/AnalyticsEvent'
import {AnalyticsService} from '../events/AnalyticsService'
import {setupAnalyticServices} from '../events/analyticsServices'
import {BalanceAnalytics, CommonAnalytics, MyOrdersAnalytics} from './index'

class RecordingClickHouse extends AnalyticsService {
  type = AnalyticsServiceType.CLICKHOUSE
  track = jest.fn<void, [string, EventParams?, EventExtras?]>()
  async sendEvents() {}
}

const widget = {screen_name: 'board', widget_name: 'filters'}
const feedback = {feedback_place: 'chat', feedback_subject: 'app'}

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
  setupAnalyticServices({CLICKHOUSE: clickHouse})
  send()
  expect(clickHouse.track.mock.calls).toEqual([[name, params, {schema: 'kedesk'}]])
})
