interface PageResult {
  /** The address that the payment page reaches with this result. */
  uri: string
  text: string
}

export interface PaymentParams {
  currencyCode?: string
  payInfo?: unknown
}

/** One way to top up, as the older screens take it. */
export interface PaymentVariant {
  type: string
  name?: string
  /** The payment page. */
  actionUri?: string
  success?: PageResult
  fails?: PageResult
  unknown?: PageResult
  paymentParams?: PaymentParams
}

declare module '@vandro/network/mobileApi/mobileContract' {
  interface MobileMethods {
    getPaymentVariants: {answer: {paymentVariants?: PaymentVariant[]} | undefined}
  }
}
