import type {BalanceScreenData} from './balance/BalanceScreenData'
import type {
  CreatePaymentAnswer,
  CreatePaymentRequest,
  PaymentAmount,
  PaymentMethodsAnswer,
  PriceParams,
} from './paymentRecords'

/** Where the history of a month goes on. */
export interface HistoryCursor {
  minPTransId: number
  minMTransId: number
}

declare module '@vandro/network/mobileApi/mobileContract' {
  interface MobileMethods {
    getPaymentMethods: {data: PriceParams; answer: PaymentMethodsAnswer}
    createPayment: {data: CreatePaymentRequest; answer: CreatePaymentAnswer}
    convertAmount: {data: PaymentAmount; answer: {amount: PaymentAmount}}
    validateAppleUrl: {data: Record<string, unknown>}
    getBalanceScreen: {answer: BalanceScreenData}
    deleteSavedBankCard: {data: {cardId: string | number}}
    getTransactionsHistory: {
      data: HistoryCursor & {monthOffset: number}
      answer: HistoryCursor & {hasMore: boolean; transactions: unknown[]}
    }
  }
}
