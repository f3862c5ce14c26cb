// No screen reaches this: the codes of the app's payments are in `paymentCodes.ts`.

export const PAY_METHOD_APPLE = 'applePay'
export const PAY_METHOD_GOOGLE = 'googlePay'
export const PAY_METHOD_SAVED_CARD = 'savedCard'
export const PAY_METHOD_BALANCE = 'fromBalance'
export const PAY_METHOD_UP_BALANCE = 'upBalance'
export const PAY_METHOD_NEW_CARD = 'newCard'
export const PAY_METHOD_VISA = 'visa'
export const PAY_METHOD_MASTERCARD = 'mastercard'
export const PAY_METHOD_MIR = 'mir'

export const CARD_NETWORK_VISA = 'visa'
export const CARD_NETWORK_MASTERCARD = 'mastercard'
export const CARD_NETWORK_MIR = 'mir'

export const AUTH_METHOD_CARD = 'card'
export const AUTH_METHOD_TOKENIZED_CARD = 'tokenizedCard'

export const CARD_NETWORK_VISA_WRAPPER = 'cardVisa'
export const CARD_NETWORK_MASTERCARD_WRAPPER = 'cardMasterCard'
export const CARD_NETWORK_MIR_WRAPPER = 'cardMir'

export const ADD_CARD_TO_PROFILE_VARIANT = 'linkCard'
export const PAY_BY_CREDIT_CARD = 'payByCard'

export const PAY_METHOD_ACTION_SUBMIT_DEFAULT = 'submit'
export const PAY_METHOD_ACTION_SUBMIT_WITH_PAYMENT = 'submitWithPayment'
export const PAY_METHOD_ACTION_GO_TO_BALANCE = 'goToBalance'

/** The display type of a method that has no look of its own. */
export const UNKNOWN_DISPLAY_TYPE = 'undefined'
