import {event, eventTable} from '../events/eventTable'

export const PaymentAnalytics = eventTable({
  PaymentMethodClick: event(),
  PaymentMethodSelect: event(),
  PaymentPayClick: event(),
})
