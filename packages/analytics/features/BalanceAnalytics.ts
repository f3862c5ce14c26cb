import {ClickHouseEventCreator} from './ClickHouseEventCreator'

export const BalanceAnalyticsActions = {
  BalanceInvoiceListOrderClick: 'BalanceInvoiceListOrderClick',
  BalanceInvoiceListShowMore: 'BalanceInvoiceListShowMore',
  BalanceTransactionHistoryClick: 'BalanceTransactionHistoryClick',
  BalanceTransactionHistoryShowMore: 'BalanceTransactionHistoryShowMore',
} as const

type TransactionParams = {order_id?: number; transaction_type?: string; current_page?: string}

class BalanceAnalyticsClass extends ClickHouseEventCreator {
  BalanceInvoiceListOrderClick = (params: TransactionParams) =>
    this.track(BalanceAnalyticsActions.BalanceInvoiceListOrderClick, params)

  BalanceInvoiceListShowMore = () => this.track(BalanceAnalyticsActions.BalanceInvoiceListShowMore)

  BalanceTransactionHistoryClick = (params: TransactionParams) =>
    this.track(BalanceAnalyticsActions.BalanceTransactionHistoryClick, params)

  BalanceTransactionHistoryShowMore = () =>
    this.track(BalanceAnalyticsActions.BalanceTransactionHistoryShowMore)
}

export const BalanceAnalytics = new BalanceAnalyticsClass()
