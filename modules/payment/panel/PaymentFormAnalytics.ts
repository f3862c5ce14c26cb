/*
 * Ties the pay panel's events for opening the method list, saving a method and pressing pay to
 * their action names, all with the same fields.
 */
import {event, eventTable} from '@vandro/analytics/events/eventTable'
import {PaymentAnalyticsAction} from '~/entities/payment'

export type PaymentAnalyticsInfo = {
  payment_method: string
  payment_available_methods: string[]
  payment_type: string
  /** What is paid in money. */
  price: number
  currency: string
  /**
   * Zero where the offer has no bonus.
   */
  price_bonus: number
  order_id?: string
}

export const PaymentFormAnalytics = eventTable({
  paymentMethodClick: event<PaymentAnalyticsInfo>(PaymentAnalyticsAction.ACTION__PAYMENT_METHOD_CLICK),
  paymentMethodSelect: event<PaymentAnalyticsInfo>(PaymentAnalyticsAction.ACTION__PAYMENT_METHOD_SELECT),
  paymentPayClick: event<PaymentAnalyticsInfo>(PaymentAnalyticsAction.ACTION__PAYMENT_PAY_CLICK),
})
