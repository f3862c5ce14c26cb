export {BalanceEntryRow} from './balance/BalanceEntryRow'
export type * from './balance/BalanceScreenData'
export {BalanceService} from './balance/BalanceService'
export {
  BALANCE,
  BALANCE_PAGE,
  BALANCE_TRANSACTIONS,
  BalancePage,
  TransactionsHistory,
  useBalancePage,
} from './balance/balanceQueries'
export {
  type BalanceTransactionPageFragment,
  useBalanceTransactionsPreviewQuery,
  useBalanceTransactionsTypesFilterQuery,
  useInfiniteBalanceTransactionsQuery,
  useInfinitePaymentRefusalsQuery,
} from './balance/transactions.generated'
export {chooseMethod, chosenMethodAtom, goesThroughTopUp, noteTopUp} from './chosenMethods'
export {createPayment} from './createPayment'
export {type Evidence, inHistory} from './evidence'
export {getRequestParams} from './getRequestParams'
export {getPaymentMethodIconComponent, getPaymentMethodIconSource} from './methodIcons'
export {moneyText, roundMoney} from './money'
export {useMovedMoney, useOfferReload} from './offerReloads'
export * from './older/olderCodes'
export {defaultTypeToIconMapper, PAYMENT_METHOD_ICONS} from './older/olderIcons'
export * from './older/paymentMethodsUtils'
export {PaymentService} from './PaymentService'
export * from './paymentCodes'
export {
  comparePaymentMethods,
  getDefaultFromBalance,
  getMainPaymentVariant,
  isPayMethodAvailable,
} from './paymentMethods'
export type * from './paymentRecords'
export type {PaymentState} from './paymentState'
export {
  allLooksFor,
  CHECKING_TEXT,
  confirmPayment,
  isRefusal,
  lastPayment,
  lookForPayment,
  looksFor,
  type PaymentRequest,
  type PaymentTrace,
  resumePayments,
  sendPayment,
  TIME_TO_READ_MS,
} from './sendPayment'
export {showMovedMoney} from './showMovedMoney'
export * from './wallets'
