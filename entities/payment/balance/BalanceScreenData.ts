export interface OrderForPayment {
  id: string | number
  title: string
  payment_deadline: string
  sum: number
}

/** What the blocks of the balance screen show. A block whose field is absent is not drawn. */
export interface BalanceScreenData {
  safeDeal?: {title: string; description: string}
  /** Without any field it counts as absent. */
  comfortSubscription?: {
    icon?: string
    discountLabel?: string
    title?: string
    description?: string
    statusText?: string
    /** The name of a colour of the kit. */
    statusColor?: string
  }
  premiumSubEntryPoint?: {title: string; discountPercent?: string; description?: string; expiresInfo?: string}
  autoSelectionEntryPoint?: {
    title: string
    description?: string
    /** Of a running subscription. */
    expiresInfo?: string
    /** Of an ended one; the date of `expiredAtTs`, in seconds, follows it. */
    expiredAtText?: string
    expiredAtTs?: number
    ordersTotal?: number
    ordersReceived?: number
  }
  /** The orders whose commission is still to be paid. */
  ordersForPayment?: {fullSum: number; orders?: OrderForPayment[]}
}
