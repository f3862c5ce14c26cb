export interface PaymentMethodRecord {
  /** One of `PaymentMethodTypes`. */
  type: string
  displayName: string
  iconUrl?: string
  /** The server's default. */
  mainVariant?: boolean
  /** The balance may go below zero. */
  ignoreLowBalance?: boolean
  /** Goes back to the server as it came. */
  payInfo?: unknown
  currencyCode?: string
  /** The network of a saved card. */
  cardTyp?: string
  cardId?: number
  savedPaymentId?: number
}

export interface PaymentBonus {
  /** The part of the price that bonuses pay. */
  value: number
  badge?: {title: string; color: string; background: string}
}

export interface PaymentMethodsAnswer {
  paymentMethods: PaymentMethodRecord[]
  balance: number
  bonus?: PaymentBonus
  basePriceColor?: string
}

/** What is bought and for how much. A top-up names nothing. */
export interface PriceParams {
  orderId?: string
  zubPrice?: number
  otclickPrice?: number
  ppkPrice?: number
  tmlPrice?: number
  ordersPrice?: number
  premiumSubscriptionPrice?: number
  autoSelectionSubscriptionPrice?: number
  zelkoComfortSubscriptionPrice?: number
  zelkoComfortSubscriptionTariffCode?: string
  zelkoComfortSubscriptionPeriodCode?: string
  isZelkoComfortPaymentMethod?: boolean
}

export interface PaymentAmount {
  /** A decimal with a point. */
  value: string
  currency?: string
}

/** What the pay panel hands on with the method. After its question about saving, it has no bonus and no currency. */
export interface PaymentExtra {
  /** The price less what bonuses pay. */
  moneyPrice?: number
  bonusPrice?: number
  currency?: string
  orderId?: string
  saveCard?: boolean
  saveSBP?: boolean
}

export interface CreatePaymentRequest extends PriceParams, PaymentExtra {
  payInfo: unknown
  amount: PaymentAmount
  /** The link into the app that the bank's page ends with. */
  returnUrl?: string

  /** A bid, which the server places with the payment. */
  claimOrder?: boolean
  price_hsh?: string
  claimOrderParams?: {order_id: number}

  /** A subscription package. */
  zubsV2?: boolean
  tariff?: object
  selectedServicesIds?: (string | number)[]
  purchasedId?: string | number | null

  /** Premium access. */
  specIds?: (string | number)[]
  duration?: number

  /** The top-up with one payment variant. */
  prepId?: string
  email?: string
}

export interface CreatePaymentAnswer {
  /** A bank's page that completes the payment. */
  redirect?: string
  isWebview?: boolean
  webviewTitle?: string
  /** The body of a POST to `redirect`. */
  postData?: string
  /** Shown in place of a result. */
  alert?: {title?: string; message: string}

  /** Of a bid that was paid at once. */
  showBidCounter?: boolean
  /** Of a subscription that was paid at once. */
  success?: boolean
  title?: string | null
  description?: string | null
  button?: {text?: string | null; url?: string | null; deeplink?: string | null} | null
}
