import type {EventParams} from '../events/AnalyticsEvent'
import {ClickHouseEventCreator} from './ClickHouseEventCreator'

type OrderParams = EventParams & {order_id: string | number | null | undefined}

class MyOrdersAnalyticsClass extends ClickHouseEventCreator {
  MyOrdersChatTabOpen = (params: EventParams) => this.track('MyOrdersChatTabOpen', params)
  OrderAppear = (params: OrderParams) => this.track('MyOrdersOrderShow', params)
  OrderChatOpen = (params: OrderParams) => this.track('OrderChatOpen', params)
  OrderChatActionClick = (params: OrderParams) => this.track('OrderChatActionClick', params)

  MessageReceived = (params: OrderParams) => this.track('MessageReceived', params)
  MessageSent = (params: OrderParams) => this.track('MessageSent', params)
  MessageSendingError = (params: OrderParams) => this.track('MessageSendingError', params)

  MyOrdersSearchOpen = () => this.track('MyOrdersSearchOpen')
  MyOrdersSearchInput = (params: EventParams) => this.track('MyOrdersSearchInput', params)
  MyOrdersSearchSubmit = (params: EventParams) => this.track('MyOrdersSearchSubmit', params)
  MyOrdersSearchInputClear = () => this.track('MyOrdersSearchInputClear')
}

export const MyOrdersAnalytics = new MyOrdersAnalyticsClass()
