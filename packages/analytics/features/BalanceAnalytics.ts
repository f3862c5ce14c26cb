/*
 * Reports clicks and "show more" presses in the balance's lists to ClickHouse. The rows give no
 * name of their own, so renaming a key renames the event.
 */
import {bareEvent, event, eventTable} from '../events/eventTable'

type TransactionParams = {order_id?: number; transaction_type?: string; current_page?: string}

export const BalanceAnalytics = eventTable({
  BalanceInvoiceListOrderClick: event<TransactionParams>(),
  BalanceInvoiceListShowMore: bareEvent(),
  BalanceTransactionHistoryClick: event<TransactionParams>(),
  BalanceTransactionHistoryShowMore: bareEvent(),
})
