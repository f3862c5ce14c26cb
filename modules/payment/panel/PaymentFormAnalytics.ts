import {event, eventTable} from '@vandro/analytics/events/eventTable'

export type PaymentAnalyticsInfo = {
  payment_method: string
  payment_available_methods: string[]
  payment_type: string
  /** What is paid in money. */
  price: number
  currency: string
  price_bonus: number
  order_id?: string
}

export const PaymentFormAnalytics = eventTable({
  paymentMethodClick: event<PaymentAnalyticsInfo>('PaymentMethodClick'),
  paymentMethodSelect: event<PaymentAnalyticsInfo>('PaymentMethodSelect'),
  paymentPayClick: event<PaymentAnalyticsInfo>('PaymentPayClick'),
})
