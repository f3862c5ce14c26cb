/*
 * Sends the events of the orders filter through one shared object, whose senders merge two sets of
 * parameters before tracking them.
 */
import {OrdersEventCreator} from './OrdersEventCreator'

/**
 * `as const` keeps the values as literal types. They are the types passed to `track`, so changing
 * a value changes what is sent.
 */
export const OrdersFilterAnalyticsActions = {
  FilterOpen: 'FilterOpen',
  FilterSubmit: 'FilterSubmit',
  FilterReset: 'FilterReset',
  FilterBack: 'FilterBack',
  WidgetInteracted: 'WidgetInteracted',
} as const

class OrdersFilterAnalyticsClass extends OrdersEventCreator {
  FilterOpen = this.senderOf(OrdersFilterAnalyticsActions.FilterOpen)
  FilterSubmit = this.senderOf(OrdersFilterAnalyticsActions.FilterSubmit)
  FilterReset = this.senderOf(OrdersFilterAnalyticsActions.FilterReset)
  FilterBack = this.senderOf(OrdersFilterAnalyticsActions.FilterBack)
  WidgetInteracted = this.senderOf(OrdersFilterAnalyticsActions.WidgetInteracted)
}

export const OrdersFilterAnalytics = new OrdersFilterAnalyticsClass()
