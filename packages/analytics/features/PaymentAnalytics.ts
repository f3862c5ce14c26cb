// No screen reaches this: the pay panel reports by `PaymentFormAnalytics`.
import {event, eventTable} from '../events/eventTable'

export const PaymentAnalytics = eventTable({
  PaymentMethodClick: event(),
  PaymentMethodSelect: event(),
  PaymentPayClick: event(),
})
