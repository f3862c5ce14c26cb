/*
 * Reports the order chats, their messages and the search among them to ClickHouse. `OrderAppear`
 * leaves as 'MyOrdersOrderShow'; the other rows go under their keys.
 */
import type {EventParams} from '../events/AnalyticsEvent'
import {bareEvent, event, eventTable} from '../events/eventTable'

/**
 * The id may be null or undefined, but the field must be written out, so a caller cannot forget it
 * unnoticed.
 */
type OrderParams = EventParams & {order_id: string | number | null | undefined}

export const MyOrdersAnalytics = eventTable({
  MyOrdersChatTabOpen: event(),
  OrderAppear: event<OrderParams>('MyOrdersOrderShow'),
  OrderChatOpen: event<OrderParams>(),
  OrderChatActionClick: event<OrderParams>(),

  MessageReceived: event<OrderParams>(),
  MessageSent: event<OrderParams>(),
  MessageSendingError: event<OrderParams>(),

  MyOrdersSearchOpen: bareEvent(),
  MyOrdersSearchInput: event(),
  MyOrdersSearchSubmit: event(),
  MyOrdersSearchInputClear: bareEvent(),
})
