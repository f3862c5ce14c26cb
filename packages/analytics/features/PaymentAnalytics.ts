import type {EventParams} from '../events/AnalyticsEvent'
import {ClickHouseEventCreator} from './ClickHouseEventCreator'

export const PaymentAnalyticsAction = {
  ACTION__PAYMENT_METHOD_CLICK: 'PaymentMethodClick',
  ACTION__PAYMENT_METHOD_SELECT: 'PaymentMethodSelect',
  ACTION__PAYMENT_PAY_CLICK: 'PaymentPayClick',
} as const

class PaymentAnalyticsClass extends ClickHouseEventCreator {
  PaymentMethodClick = (params: EventParams) =>
    this.track(PaymentAnalyticsAction.ACTION__PAYMENT_METHOD_CLICK, params)

  PaymentMethodSelect = (params: EventParams) =>
    this.track(PaymentAnalyticsAction.ACTION__PAYMENT_METHOD_SELECT, params)

  PaymentPayClick = (params: EventParams) =>
    this.track(PaymentAnalyticsAction.ACTION__PAYMENT_PAY_CLICK, params)
}

export const PaymentAnalytics = new PaymentAnalyticsClass()
