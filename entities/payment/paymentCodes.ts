/** The `type` of a payment method. */
export const PaymentMethodTypes = {
  FROM_BALANCE: 'fromBalance',
  NEW_CARD_CAN_SAVE: 'newCardCanSave',
  NEW_CARD: 'newCard',
  SAVED_CARD: 'savedCard',
  APPLE_PAY: 'applePay',
  GOOGLE_PAY: 'googlePay',
  BUSINESS_ACCOUNT: 'businessAccount',
  /** A saved autopayment of the fast bank payments. */
  SBP: 'sbp',
  SBP_CAN_SAVE: 'sbpCanSave',
  SBER_PAY: 'sber_pay',
  CASH: 'cash',
  YOOMONEY: 'yoomoney',
  CLOUD_PAYMENTS: 'cloudpayments',
} as const

/** What is paid for. The server and analytics know it by name. */
export enum PaymentType {
  /** A subscription package of a specialty. */
  ZUBS = 0,
  /** A paid bid. */
  OTCLICK = 1,
  BALANCE = 2,
  /** A bid that is paid for with the client's contact. */
  PPK = 3,
  TML = 4,
  ORDERS = 5,
  PREMIUM_SUBSCRIPTION = 6,
  AUTO_SELECTION_SUBSCRIPTION = 7,
  ZELKO_COMFORT_SUBSCRIPTION = 8,
  /** One rouble that binds a method to the comfort subscription. */
  ZELKO_COMFORT_SUBSCRIPTION_PAYMENT_TYPE = 9,
}

/** Card networks. The server writes them in any case. */
export const PaymentCardTypes = {MASTERCARD: 'MasterCard', VISA: 'Visa', MIR: 'MIR'} as const

/** No screen reaches it. */
export const WidgetType = {CLOUDPAYMENTS: 'cloudpayments'} as const

/** No screen reaches it. */
export const BankBicTypes = {
  ALFABANK: '044525593',
  GAZPROMBANK: '044525823',
  OZONBANK: '044525068',
  POSTBANK: '044525214',
  RAIFFEISENBANK: '044525700',
  ROSSELHOZBANK: '044525111',
  SBERBANK: '044525225',
  SOVKOMBANK: '043469743',
  TBANK: '044525974',
  VTB: '044525187',
  YANDEXBANK: '044525677',
  YOOMONEY: '044525444',
} as const

/** How many milliseconds the server is given to learn of a payment. */
export const PAYMENT_TIMEOUT = 3000

/** How many times more a payment is looked for that doesn't show at the first look. */
export const PAYMENT_RETRY_LIMIT = 1

/** Before one of these pays for a subscription package, the app asks. */
export const PaymentMethodsRequiringConfirm: readonly string[] = [
  PaymentMethodTypes.FROM_BALANCE,
  PaymentMethodTypes.SAVED_CARD,
]

export const PaymentAnalyticsAction = {
  ACTION__PAYMENT_METHOD_CLICK: 'PaymentMethodClick',
  ACTION__PAYMENT_METHOD_SELECT: 'PaymentMethodSelect',
  ACTION__PAYMENT_PAY_CLICK: 'PaymentPayClick',
} as const
